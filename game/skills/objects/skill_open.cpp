/*
 * Bodies of Skill and SkillMech that do no work of their own: each passes its name to
 * engine::notBuilt and returns nothing. The setup calls leave their arguments unread, and the
 * handlers for waking, frames and triggers move and hit nothing.
 */
#include "game/skills/objects/skill.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void Skill::InitPushData(float, float) { engine::notBuilt("Skill::InitPushData"); }
void Skill::InitFallTraceData(std::vector<Ref<SceneObject>>&, float, int32_t, float) { engine::notBuilt("Skill::InitFallTraceData"); }
void Skill::InitSpreadCoinData(float, float) { engine::notBuilt("Skill::InitSpreadCoinData"); }
void Skill::OnStart() { engine::notBuilt("Skill::OnStart"); }
void Skill::UseShield() { engine::notBuilt("Skill::UseShield"); }
void Skill::UseMagnet() { engine::notBuilt("Skill::UseMagnet"); }
void Skill::OnTouched(engine::Collider&) { engine::notBuilt("Skill::OnTouched"); }
void Skill::onWake() { engine::notBuilt("Skill::onWake"); }
void Skill::onFrame() { engine::notBuilt("Skill::onFrame"); }
void Skill::onTriggerEnter(engine::Collider&) { engine::notBuilt("Skill::onTriggerEnter"); }
void SkillMech::InitPushData(float, float) { engine::notBuilt("SkillMech::InitPushData"); }

}
