#include "game/skills/skill_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SkillManager::InitSkillPrefab(int32_t) { engine::notBuilt("SkillManager::InitSkillPrefab"); }
void SkillManager::EndSkill() { engine::notBuilt("SkillManager::EndSkill"); }
Routine SkillManager::PlayYiJiBiSha() { engine::notBuilt("SkillManager::PlayYiJiBiSha"); co_return; }
Routine SkillManager::PlayMechSkill1() { engine::notBuilt("SkillManager::PlayMechSkill1"); co_return; }
Vector3 SkillManager::GetCameraPosition() { engine::notBuilt("SkillManager::GetCameraPosition"); return {}; }
void SkillManager::CreateClearSkill() { engine::notBuilt("SkillManager::CreateClearSkill"); }
bool SkillManager::StartPetSeries(const SkillV2&) { engine::notBuilt("SkillManager::StartPetSeries"); return false; }
bool SkillManager::StartMechSkill() { engine::notBuilt("SkillManager::StartMechSkill"); return false; }
bool SkillManager::StartSuperSkill() { engine::notBuilt("SkillManager::StartSuperSkill"); return false; }

}
