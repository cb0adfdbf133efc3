#include "game/skills/skill_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SkillManager::Initialize() { engine::notBuilt("SkillManager::Initialize"); }
void SkillManager::InitSkillPrefab(int32_t) { engine::notBuilt("SkillManager::InitSkillPrefab"); }
std::string SkillManager::CanUseSkill(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillManager::CanUseSkill"); return {}; }
std::string SkillManager::UseSkill(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillManager::UseSkill"); return {}; }
std::string SkillManager::UsePetSkill(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillManager::UsePetSkill"); return {}; }
bool SkillManager::UseMechSkill(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillManager::UseMechSkill"); return {}; }
bool SkillManager::UseProp(int32_t, float) { engine::notBuilt("SkillManager::UseProp"); return {}; }
void SkillManager::UseDriverSkill(int32_t, Ref<CharacterControl>) { engine::notBuilt("SkillManager::UseDriverSkill"); }
void SkillManager::UsePkShield() { engine::notBuilt("SkillManager::UsePkShield"); }
void SkillManager::ClearPkShield() { engine::notBuilt("SkillManager::ClearPkShield"); }
bool SkillManager::CantUseSkill() { engine::notBuilt("SkillManager::CantUseSkill"); return {}; }
void SkillManager::EndSkill() { engine::notBuilt("SkillManager::EndSkill"); }
void SkillManager::SpeedUp(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillManager::SpeedUp"); }
void SkillManager::RideDriver(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillManager::RideDriver"); }
void SkillManager::FlyByPet(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillManager::FlyByPet"); }
void SkillManager::GrowUp(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillManager::GrowUp"); }
void SkillManager::UseMagnet(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillManager::UseMagnet"); }
void SkillManager::ClearObstacle(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillManager::ClearObstacle"); }
void SkillManager::ObstacleToGold(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillManager::ObstacleToGold"); }
void SkillManager::EquipShield(std::shared_ptr<SkillV2>) { engine::notBuilt("SkillManager::EquipShield"); }
Routine SkillManager::PlayYiJiBiSha() { engine::notBuilt("SkillManager::PlayYiJiBiSha"); co_return; }
Routine SkillManager::PlayMechSkill1() { engine::notBuilt("SkillManager::PlayMechSkill1"); co_return; }
Vector3 SkillManager::GetCameraPosition() { engine::notBuilt("SkillManager::GetCameraPosition"); return {}; }
void SkillManager::CreateClearSkill() { engine::notBuilt("SkillManager::CreateClearSkill"); }
void SkillManager::onFrame() { engine::notBuilt("SkillManager::onFrame"); }

}
