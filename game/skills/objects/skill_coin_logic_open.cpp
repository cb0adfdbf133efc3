/*
 * Gives SkillCoinLogic bodies that do no work beyond passing their own name to engine::notBuilt;
 * no object is moved and no coin laid.
 */
#include "game/skills/objects/skill_coin_logic.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SkillCoinLogic::Init(float, float) { engine::notBuilt("SkillCoinLogic::Init"); }
void SkillCoinLogic::Start(float) { engine::notBuilt("SkillCoinLogic::Start"); }
// True tells Skill::onFrame that the logic is done, so the object goes back at once.
bool SkillCoinLogic::Logic() { engine::notBuilt("SkillCoinLogic::Logic"); return true; }
void SkillCoinLogic::Initalization() { engine::notBuilt("SkillCoinLogic::Initalization"); }
void SkillCoinLogic::CheckSlope(float) { engine::notBuilt("SkillCoinLogic::CheckSlope"); }
void SkillCoinLogic::DoAttack(engine::Collider&) { engine::notBuilt("SkillCoinLogic::DoAttack"); }

}
