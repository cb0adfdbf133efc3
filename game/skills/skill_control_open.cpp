#include "game/skills/skill_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SkillControl::SpeedUp(float) { engine::notBuilt("SkillControl::SpeedUp"); }
void SkillControl::UseMagnet(float, SkillLauncher) { engine::notBuilt("SkillControl::UseMagnet"); }
void SkillControl::EquipShield(float) { engine::notBuilt("SkillControl::EquipShield"); }
void SkillControl::GrowUp(float) { engine::notBuilt("SkillControl::GrowUp"); }
void SkillControl::SnowBall(float) { engine::notBuilt("SkillControl::SnowBall"); }
void SkillControl::UseMusic(int32_t) { engine::notBuilt("SkillControl::UseMusic"); }
void SkillControl::UseDoubleCoin(float) { engine::notBuilt("SkillControl::UseDoubleCoin"); }
void SkillControl::startDriverTiger() { engine::notBuilt("SkillControl::startDriverTiger"); }
void SkillControl::CleanObstacle() { engine::notBuilt("SkillControl::CleanObstacle"); }
void SkillControl::ObstacleToGold(bool) { engine::notBuilt("SkillControl::ObstacleToGold"); }
void SkillControl::CreateSkillMusic() { engine::notBuilt("SkillControl::CreateSkillMusic"); }
void SkillControl::endSkill(game::SkillType) { engine::notBuilt("SkillControl::endSkill"); }
void SkillControl::endAllSkill() { engine::notBuilt("SkillControl::endAllSkill"); }
void SkillControl::Reset() { engine::notBuilt("SkillControl::Reset"); }
void SkillControl::EndGrowUp() { engine::notBuilt("SkillControl::EndGrowUp"); }
void SkillControl::EndMagnet() { engine::notBuilt("SkillControl::EndMagnet"); }
void SkillControl::EndSpeedUp() { engine::notBuilt("SkillControl::EndSpeedUp"); }
void SkillControl::EndShield() { engine::notBuilt("SkillControl::EndShield"); }
void SkillControl::EndMusic() { engine::notBuilt("SkillControl::EndMusic"); }
void SkillControl::stopDriverTiger() { engine::notBuilt("SkillControl::stopDriverTiger"); }
void SkillControl::ShowShield(bool) { engine::notBuilt("SkillControl::ShowShield"); }
void SkillControl::DestroyShield() { engine::notBuilt("SkillControl::DestroyShield"); }
void SkillControl::ClearShield() { engine::notBuilt("SkillControl::ClearShield"); }
void SkillControl::DestroyShieldST() { engine::notBuilt("SkillControl::DestroyShieldST"); }
void SkillControl::init() { engine::notBuilt("SkillControl::init"); }
void SkillControl::getDriverSkillInfo(int32_t) { engine::notBuilt("SkillControl::getDriverSkillInfo"); }
void SkillControl::getPetSKillInfo(int32_t) { engine::notBuilt("SkillControl::getPetSKillInfo"); }
void SkillControl::UseRolePassiveSkill(int32_t) { engine::notBuilt("SkillControl::UseRolePassiveSkill"); }
void SkillControl::UseDriverSkill(int32_t) { engine::notBuilt("SkillControl::UseDriverSkill"); }
bool SkillControl::canUseDriver() { engine::notBuilt("SkillControl::canUseDriver"); return {}; }
void SkillControl::useSkill(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillControl::useSkill"); }
std::shared_ptr<SkillV2> SkillControl::getCurSkill() { engine::notBuilt("SkillControl::getCurSkill"); return {}; }
void SkillControl::UseSleighCarSkill() { engine::notBuilt("SkillControl::UseSleighCarSkill"); }
void SkillControl::EditorSkillUser() { engine::notBuilt("SkillControl::EditorSkillUser"); }
void SkillControl::checkPetSkill() { engine::notBuilt("SkillControl::checkPetSkill"); }
void SkillControl::PlaySkillEquip(SkillEquip, float) { engine::notBuilt("SkillControl::PlaySkillEquip"); }
void SkillControl::StopSkillEquipAni() { engine::notBuilt("SkillControl::StopSkillEquipAni"); }
Routine SkillControl::playSkillEquipAni(float) { engine::notBuilt("SkillControl::playSkillEquipAni"); co_return; }
void SkillControl::startSkillShow() { engine::notBuilt("SkillControl::startSkillShow"); }
void SkillControl::onSkillShowOver(bool) { engine::notBuilt("SkillControl::onSkillShowOver"); }
void SkillControl::onSkillStartAniOver() { engine::notBuilt("SkillControl::onSkillStartAniOver"); }
Routine SkillControl::doSkillStartAniOverI() { engine::notBuilt("SkillControl::doSkillStartAniOverI"); co_return; }
void SkillControl::destroyAllParticle() { engine::notBuilt("SkillControl::destroyAllParticle"); }
void SkillControl::CreatBoomParticle(Ref<SceneObject>) { engine::notBuilt("SkillControl::CreatBoomParticle"); }
Ref<SceneObject> SkillControl::getBoomParticleEffect() { engine::notBuilt("SkillControl::getBoomParticleEffect"); return {}; }
void SkillControl::playObsToGoldEffect() { engine::notBuilt("SkillControl::playObsToGoldEffect"); }
Ref<SceneObject> SkillControl::findChildByName(Ref<SceneObject>, const std::string&) { engine::notBuilt("SkillControl::findChildByName"); return {}; }
void SkillControl::OnCharacterGetProp(const engine::Value&, const GameEvent&) { engine::notBuilt("SkillControl::OnCharacterGetProp"); }
void SkillControl::onGotPetProp(int32_t) { engine::notBuilt("SkillControl::onGotPetProp"); }
void SkillControl::SwitchEnemyMode() { engine::notBuilt("SkillControl::SwitchEnemyMode"); }
std::string SkillControl::StartFly(float, int32_t) { engine::notBuilt("SkillControl::StartFly"); return {}; }
Routine SkillControl::WiatSetStatus(float, float) { engine::notBuilt("SkillControl::WiatSetStatus"); co_return; }
void SkillControl::EndFly() { engine::notBuilt("SkillControl::EndFly"); }
void SkillControl::RunEndFly() { engine::notBuilt("SkillControl::RunEndFly"); }
void SkillControl::FlyByPetStart() { engine::notBuilt("SkillControl::FlyByPetStart"); }
void SkillControl::FlyByPetEnd() { engine::notBuilt("SkillControl::FlyByPetEnd"); }
void SkillControl::FlyByItemStart() { engine::notBuilt("SkillControl::FlyByItemStart"); }
void SkillControl::FlyByItemEnd() { engine::notBuilt("SkillControl::FlyByItemEnd"); }
bool SkillControl::CheckStartFly() { engine::notBuilt("SkillControl::CheckStartFly"); return {}; }
Routine SkillControl::PlayPlaneToPersionAni() { engine::notBuilt("SkillControl::PlayPlaneToPersionAni"); co_return; }
Routine SkillControl::waitSetValue() { engine::notBuilt("SkillControl::waitSetValue"); co_return; }
void SkillControl::onWake() { engine::notBuilt("SkillControl::onWake"); }
void SkillControl::onFirstFrame() { engine::notBuilt("SkillControl::onFirstFrame"); }
void SkillControl::onFrame() { engine::notBuilt("SkillControl::onFrame"); }
void SkillControl::onRemoved() { engine::notBuilt("SkillControl::onRemoved"); }

}
