/*
 * Bodies of the push logic that pass their own name to engine::notBuilt and neither move, strike
 * nor hold the runner.
 */
#include "game/enemies/enemy_track_info.h"
#include "game/skills/objects/skill_push_logic.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SkillPushLogic::Init(float, float) { engine::notBuilt("SkillPushLogic::Init"); }
void SkillPushLogic::Start(float) { engine::notBuilt("SkillPushLogic::Start"); }
// True means done, so a caller that waits for the end of the push is not kept waiting.
bool SkillPushLogic::Logic() { engine::notBuilt("SkillPushLogic::Logic"); return true; }
void SkillPushLogic::ShowSkillObjs(int32_t) { engine::notBuilt("SkillPushLogic::ShowSkillObjs"); }
void SkillPushLogic::DoAttack(engine::Collider&) { engine::notBuilt("SkillPushLogic::DoAttack"); }
void SkillPushLogic::InitStartPoint() { engine::notBuilt("SkillPushLogic::InitStartPoint"); }
void SkillPushLogic::InitNextPosition(float) { engine::notBuilt("SkillPushLogic::InitNextPosition"); }
void SkillPushLogic::InitPrePosition(float) { engine::notBuilt("SkillPushLogic::InitPrePosition"); }
// The empty braces give three null lanes, the same answer as finding no road on the left, in the
// middle or on the right.
std::array<std::shared_ptr<EnemyTrackInfo>, 3> SkillPushLogic::GetStartTrackInfo(Vector3, Quaternion, float, bool) { engine::notBuilt("SkillPushLogic::GetStartTrackInfo"); return {}; }
void SkillPushLogic::ChangeMoveTarget() { engine::notBuilt("SkillPushLogic::ChangeMoveTarget"); }

}
