/*
 * Gives five methods of SkillManager bodies that only report their own name through notBuilt: the
 * routines then end at once, GetCameraPosition returns a default vector and both starts return
 * false.
 */
#include "game/skills/skill_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

Routine SkillManager::PlayYiJiBiSha() { engine::notBuilt("SkillManager::PlayYiJiBiSha"); co_return; }
Routine SkillManager::PlayMechSkill1() { engine::notBuilt("SkillManager::PlayMechSkill1"); co_return; }
Vector3 SkillManager::GetCameraPosition() { engine::notBuilt("SkillManager::GetCameraPosition"); return {}; }
bool SkillManager::StartMechSkill() { engine::notBuilt("SkillManager::StartMechSkill"); return false; }
bool SkillManager::StartSuperSkill() { engine::notBuilt("SkillManager::StartSuperSkill"); return false; }

}
