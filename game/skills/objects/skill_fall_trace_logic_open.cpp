/*
 * Bodies that only pass their own name to engine::notBuilt: Init and Start set nothing up, the
 * target search returns an empty reference, and Logic returns true, which SkillLogicBase takes to
 * mean done.
 */
#include "game/skills/objects/skill_fall_trace_logic.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SkillTrackBase::Init(std::vector<Ref<SceneObject>>&, float, float, int32_t) { engine::notBuilt("SkillTrackBase::Init"); }
void SkillTrackBase::Start(float) { engine::notBuilt("SkillTrackBase::Start"); }
Ref<SceneObject> SkillTrackBase::GetSkillTarget(std::vector<engine::Collider*>&) { engine::notBuilt("SkillTrackBase::GetSkillTarget"); return {}; }
bool SkillTrackBase::CheckOldList(const SceneObject&) const { engine::notBuilt("SkillTrackBase::CheckOldList"); return {}; }
void SkillFallTraceLogic::Start(float) { engine::notBuilt("SkillFallTraceLogic::Start"); }
bool SkillFallTraceLogic::Logic() { engine::notBuilt("SkillFallTraceLogic::Logic"); return true; }

}
