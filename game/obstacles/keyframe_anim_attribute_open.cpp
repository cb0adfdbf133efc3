/*
 * Every method here just reports its own name through engine::notBuilt and ignores its arguments.
 */
#include "game/obstacles/keyframe_anim_attribute.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void KeyframeAnimAttribute::InitTargetPos(Ref<Ground>, Ref<engine::ClipPlayer>) { engine::notBuilt("KeyframeAnimAttribute::InitTargetPos"); }
// The empty braces mean false, so a caller cannot tell progress from this result.
bool KeyframeAnimAttribute::Update() { engine::notBuilt("KeyframeAnimAttribute::Update"); return {}; }
void KeyframeAnimAttribute::KeyFrameAnimLogic(Ref<SceneObject>, Ref<engine::ClipPlayer>, int32_t) { engine::notBuilt("KeyframeAnimAttribute::KeyFrameAnimLogic"); }
// Gives a default Vector3, whatever points and times are passed.
Vector3 KeyframeAnimAttribute::GetPoint(float, const std::vector<Vector3>&, const std::vector<float>&, float, float) const { engine::notBuilt("KeyframeAnimAttribute::GetPoint"); return {}; }
void KeyframeAnimAttribute::DrawGizmosSelected(Ref<ObstacleComponent>) { engine::notBuilt("KeyframeAnimAttribute::DrawGizmosSelected"); }

}
