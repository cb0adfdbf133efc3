/*
 * Gives the methods of PlayerModelController bodies that do no work on the model: each passes its
 * own qualified name to engine::notBuilt and, where a result is due, returns an empty value. No
 * body reads its arguments or touches a field, so the calls need no order and leave the
 * component's state as it was. The two Routine methods end as coroutines instead of returning a
 * value.
 */
#include "game/scenes/player_model_controller.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PlayerModelController::init(Ref<CharacterControl>, bool, int32_t) { engine::notBuilt("PlayerModelController::init"); }
void PlayerModelController::Init(int32_t) { engine::notBuilt("PlayerModelController::Init"); }
void PlayerModelController::getAnimatorCtrl() { engine::notBuilt("PlayerModelController::getAnimatorCtrl"); }
void PlayerModelController::AutoFit() { engine::notBuilt("PlayerModelController::AutoFit"); }
void PlayerModelController::initDataSelf(int32_t) { engine::notBuilt("PlayerModelController::initDataSelf"); }
void PlayerModelController::initEffectTurnBased(int32_t) { engine::notBuilt("PlayerModelController::initEffectTurnBased"); }
void PlayerModelController::initTransformBody() { engine::notBuilt("PlayerModelController::initTransformBody"); }
// The default of 0 for the second parameter stands in the class and may not be repeated here.
// Parameters are left unnamed because nothing reads them.
void PlayerModelController::OnAnimatorEvent(AnimatorEventType, int32_t) { engine::notBuilt("PlayerModelController::OnAnimatorEvent"); }
void PlayerModelController::OnCharacterAcc(const engine::Value&, const GameEvent&) { engine::notBuilt("PlayerModelController::OnCharacterAcc"); }
void PlayerModelController::Play(const std::string&) { engine::notBuilt("PlayerModelController::Play"); }
void PlayerModelController::PlayRun() { engine::notBuilt("PlayerModelController::PlayRun"); }
void PlayerModelController::PlayMechShow() { engine::notBuilt("PlayerModelController::PlayMechShow"); }
void PlayerModelController::PlayRoleIdle() { engine::notBuilt("PlayerModelController::PlayRoleIdle"); }
void PlayerModelController::PlayRoleFailAnim() { engine::notBuilt("PlayerModelController::PlayRoleFailAnim"); }
void PlayerModelController::playSelectRoleAni(int32_t) { engine::notBuilt("PlayerModelController::playSelectRoleAni"); }
// The co_return is what makes this a coroutine. Without it the body would run off its end with no
// Routine to return. Whether the call to notBuilt happens at once or on the first resume is
// settled by Routine's promise type.
Routine PlayerModelController::FixedSelectRoleAni(int32_t) { engine::notBuilt("PlayerModelController::FixedSelectRoleAni"); co_return; }
void PlayerModelController::PlayUpgradeAnima() { engine::notBuilt("PlayerModelController::PlayUpgradeAnima"); }
void PlayerModelController::PlaySelectAnima() { engine::notBuilt("PlayerModelController::PlaySelectAnima"); }
void PlayerModelController::startDriver(int32_t) { engine::notBuilt("PlayerModelController::startDriver"); }
void PlayerModelController::endDriver() { engine::notBuilt("PlayerModelController::endDriver"); }
void PlayerModelController::startDriverTiger() { engine::notBuilt("PlayerModelController::startDriverTiger"); }
void PlayerModelController::stopDriverTiger() { engine::notBuilt("PlayerModelController::stopDriverTiger"); }
void PlayerModelController::playSlingShot(bool) { engine::notBuilt("PlayerModelController::playSlingShot"); }
void PlayerModelController::startFlyByPet() { engine::notBuilt("PlayerModelController::startFlyByPet"); }
void PlayerModelController::PlayMotorcycle() { engine::notBuilt("PlayerModelController::PlayMotorcycle"); }
// Has no co_await or co_yield, so once the body starts it runs straight to its end.
Routine PlayerModelController::PlayWingShowCoroutine() { engine::notBuilt("PlayerModelController::PlayWingShowCoroutine"); co_return; }
// Neither fills selectParticles nor saves any delays, so the lists stay as they were.
void PlayerModelController::PlayUIOpenningEffect(bool, float) { engine::notBuilt("PlayerModelController::PlayUIOpenningEffect"); }
void PlayerModelController::ShowPoliceLightEffect(bool) { engine::notBuilt("PlayerModelController::ShowPoliceLightEffect"); }
// isResetPlayerModelScale is not raised here, nor lowered by the method after it, so the pair
// leaves both flag and scale alone.
void PlayerModelController::SetPlayerModelNormalScale() { engine::notBuilt("PlayerModelController::SetPlayerModelNormalScale"); }
void PlayerModelController::ResetPlayerModelScale() { engine::notBuilt("PlayerModelController::ResetPlayerModelScale"); }
// m_isNew keeps its value here and in SetMaterialGame, so it goes on describing the last material
// really applied.
void PlayerModelController::SetMaterial(bool) { engine::notBuilt("PlayerModelController::SetMaterial"); }
void PlayerModelController::SetMaterialGame(bool) { engine::notBuilt("PlayerModelController::SetMaterialGame"); }
// Leaves Master::particleMode alone as well, so a speed of 0 pauses nothing through this body.
void PlayerModelController::SetAnimatorSpeed(float) { engine::notBuilt("PlayerModelController::SetAnimatorSpeed"); }
void PlayerModelController::activeBossWeaponsModel(bool) { engine::notBuilt("PlayerModelController::activeBossWeaponsModel"); }
void PlayerModelController::hidePhoneAndGun() { engine::notBuilt("PlayerModelController::hidePhoneAndGun"); }
void PlayerModelController::activeChildRender(Ref<SceneObject>, bool) { engine::notBuilt("PlayerModelController::activeChildRender"); }
void PlayerModelController::PlayEffect(Ref<SceneObject>) { engine::notBuilt("PlayerModelController::PlayEffect"); }
void PlayerModelController::PutOnEquipInTutorial() { engine::notBuilt("PlayerModelController::PutOnEquipInTutorial"); }
void PlayerModelController::OnCGJump() { engine::notBuilt("PlayerModelController::OnCGJump"); }
void PlayerModelController::OnCGEnd() { engine::notBuilt("PlayerModelController::OnCGEnd"); }
void PlayerModelController::PlayUIAni(const std::string&) { engine::notBuilt("PlayerModelController::PlayUIAni"); }
void PlayerModelController::PlayChangeToPlane() { engine::notBuilt("PlayerModelController::PlayChangeToPlane"); }
void PlayerModelController::PlayChangeToPerson() { engine::notBuilt("PlayerModelController::PlayChangeToPerson"); }
void PlayerModelController::PlayWingShowAni(int32_t) { engine::notBuilt("PlayerModelController::PlayWingShowAni"); }
void PlayerModelController::PlayWingUpgrade() { engine::notBuilt("PlayerModelController::PlayWingUpgrade"); }
void PlayerModelController::playIdleAni(int32_t) { engine::notBuilt("PlayerModelController::playIdleAni"); }
void PlayerModelController::SetShaderTurnbased() { engine::notBuilt("PlayerModelController::SetShaderTurnbased"); }
void PlayerModelController::OnHurtTurnBased() { engine::notBuilt("PlayerModelController::OnHurtTurnBased"); }
void PlayerModelController::UpdateShader() { engine::notBuilt("PlayerModelController::UpdateShader"); }
// The empty braces give false, so a change of skill is refused for every id, even when no skill is
// playing.
bool PlayerModelController::isChangeTurnBasedSkill(int32_t) { engine::notBuilt("PlayerModelController::isChangeTurnBasedSkill"); return {}; }
// The result is 0, not the neutral factor 1, so damage multiplied by it comes to nothing.
float PlayerModelController::GetTurnSkillMultiple() { engine::notBuilt("PlayerModelController::GetTurnSkillMultiple"); return {}; }
// An empty list makes a loop over the frames run zero times. No hero is looked up, so the role
// index does not matter here.
std::vector<AnimationTurnBasedFrameName> PlayerModelController::GetFrames() { engine::notBuilt("PlayerModelController::GetFrames"); return {}; }
std::vector<std::string> PlayerModelController::GetFramesName() { engine::notBuilt("PlayerModelController::GetFramesName"); return {}; }
std::vector<Ref<SceneObject>> PlayerModelController::GetFramesEffect() { engine::notBuilt("PlayerModelController::GetFramesEffect"); return {}; }
// Reports false, the same answer as for a model without an animator.
bool PlayerModelController::isTurnSkill() { engine::notBuilt("PlayerModelController::isTurnSkill"); return {}; }
void PlayerModelController::SetEffectTurnBasedFalse() { engine::notBuilt("PlayerModelController::SetEffectTurnBasedFalse"); }
int32_t PlayerModelController::GetRunType() { engine::notBuilt("PlayerModelController::GetRunType"); return {}; }
// The word static belongs to the declaration in the class only. The result is an empty Ref, like a
// member that was never set, so it has to be tested before use.
Ref<SceneObject> PlayerModelController::FindChildByName(Ref<SceneObject>, const std::string&) { engine::notBuilt("PlayerModelController::FindChildByName"); return {}; }
// Empty even if the given object itself carries the tag, since the object is not looked at.
std::vector<Ref<SceneObject>> PlayerModelController::FindChildrenObjectByTag(Ref<SceneObject>, const std::string&) { engine::notBuilt("PlayerModelController::FindChildrenObjectByTag"); return {}; }
Ref<SceneObject> PlayerModelController::FindChildObjectByTag(Ref<SceneObject>, const std::string&) { engine::notBuilt("PlayerModelController::FindChildObjectByTag"); return {}; }
// The same result as for a parent that has no child named level1.
std::vector<Ref<SceneObject>> PlayerModelController::GetSkin(Ref<SceneObject>) { engine::notBuilt("PlayerModelController::GetSkin"); return {}; }
bool PlayerModelController::CheckSelectAnim() { engine::notBuilt("PlayerModelController::CheckSelectAnim"); return {}; }
// This hook and the two below override Component. The override keyword in the class makes the
// compiler check their signatures, and it is not repeated here. None of them calls the base
// version.
void PlayerModelController::onFirstFrame() { engine::notBuilt("PlayerModelController::onFirstFrame"); }
// Does not call UpdateShader, so the hurt flash does not advance from this hook.
void PlayerModelController::onFrame() { engine::notBuilt("PlayerModelController::onFrame"); }
void PlayerModelController::onRemoved() { engine::notBuilt("PlayerModelController::onRemoved"); }

}
