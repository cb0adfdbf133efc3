/*
 * Defines the methods of SplineObstacleAttribute as calls to engine::notBuilt, each passing its
 * own qualified name. None reads its arguments or touches a field, so no state passes between them
 * and they need no order of calls. Where a result is due, a value-initialized one follows the
 * call.
 */
#include "game/obstacles/spline_obstacle_attribute.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SplineObstacleAttribute::Init(Ref<SceneObject>, Ref<SceneObject>) { engine::notBuilt("SplineObstacleAttribute::Init"); }
void SplineObstacleAttribute::Reset() { engine::notBuilt("SplineObstacleAttribute::Reset"); }
void SplineObstacleAttribute::Update(float) { engine::notBuilt("SplineObstacleAttribute::Update"); }
// The result is false and the reference isn't written, so the caller's vector keeps the value it
// came with.
bool SplineObstacleAttribute::UpdateLocalPos(Vector3&) { engine::notBuilt("SplineObstacleAttribute::UpdateLocalPos"); return {}; }
// Both overloads pass the same name, so the report doesn't tell a component record from a
// container record.
void SplineObstacleAttribute::Deserialize(const ObstacleComponentFieldInfo&, Ref<SceneObject>) { engine::notBuilt("SplineObstacleAttribute::Deserialize"); }
void SplineObstacleAttribute::Deserialize(const ObstacleContainerFieldInfo&, Ref<SceneObject>) { engine::notBuilt("SplineObstacleAttribute::Deserialize"); }
void SplineObstacleAttribute::SetupSplineController(const std::vector<Ref<SceneObject>>&) { engine::notBuilt("SplineObstacleAttribute::SetupSplineController"); }
void SplineObstacleAttribute::SetupSplineInterpolator(Ref<SplineObstacleInterpolator>, const std::vector<Ref<SceneObject>>&) { engine::notBuilt("SplineObstacleAttribute::SetupSplineInterpolator"); }
void SplineObstacleAttribute::Clear() { engine::notBuilt("SplineObstacleAttribute::Clear"); }
// The result doesn't depend on the time: 0.5 and 2 give the same default Vector3. The same goes
// for getPoint, and for the two methods that return a Quaternion.
Vector3 SplineObstacleAttribute::getPointAtTime(float) const { engine::notBuilt("SplineObstacleAttribute::getPointAtTime"); return {}; }
Quaternion SplineObstacleAttribute::GetQuaternionAtTime(float) const { engine::notBuilt("SplineObstacleAttribute::GetQuaternionAtTime"); return {}; }
Vector3 SplineObstacleAttribute::getPoint(float) const { engine::notBuilt("SplineObstacleAttribute::getPoint"); return {}; }
Quaternion SplineObstacleAttribute::getQuaternion(float) const { engine::notBuilt("SplineObstacleAttribute::getQuaternion"); return {}; }
void SplineObstacleAttribute::KeyFrameAnimLogic(Ref<SceneObject>, Ref<engine::ClipPlayer>) { engine::notBuilt("SplineObstacleAttribute::KeyFrameAnimLogic"); }
void SplineObstacleAttribute::DrawGizmos(Ref<SceneObject>) { engine::notBuilt("SplineObstacleAttribute::DrawGizmos"); }
void SplineObstacleAttribute::RenameChildren() { engine::notBuilt("SplineObstacleAttribute::RenameChildren"); }
void SplineObstacleAttribute::Inverse() { engine::notBuilt("SplineObstacleAttribute::Inverse"); }
void SplineObstacleAttribute::Sort() { engine::notBuilt("SplineObstacleAttribute::Sort"); }
// For int32_t the braces give 0, whichever strings come in and in whichever order.
int32_t SplineObstacleAttribute::CompareString(const std::string&, const std::string&) { engine::notBuilt("SplineObstacleAttribute::CompareString"); return {}; }

}
