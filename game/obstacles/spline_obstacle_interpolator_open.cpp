/*
 * Defines the methods of SplineObstacleInterpolator, from adding points to the quaternion
 * arithmetic, as calls to engine::notBuilt with the method's own name. The arguments go unread and
 * the nodes stay as they are. Methods with a result return a value-initialized one after the call.
 */
#include "game/obstacles/spline_obstacle_interpolator.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SplineObstacleInterpolator::Reset() { engine::notBuilt("SplineObstacleInterpolator::Reset"); }
// The point, rotation, time and ease values are dropped, so mNodes doesn't grow here.
void SplineObstacleInterpolator::AddPoint(Vector3, Quaternion, float, Vector2) { engine::notBuilt("SplineObstacleInterpolator::AddPoint"); }
void SplineObstacleInterpolator::SetAutoCloseMode(float) { engine::notBuilt("SplineObstacleInterpolator::SetAutoCloseMode"); }
void SplineObstacleInterpolator::SetExplicitMode() { engine::notBuilt("SplineObstacleInterpolator::SetExplicitMode"); }
void SplineObstacleInterpolator::StartInterpolation(bool, ObstacleWrapMode) { engine::notBuilt("SplineObstacleInterpolator::StartInterpolation"); }
// Gives a default Vector3 for whatever time is asked; it doesn't go through GetHermiteInternal.
Vector3 SplineObstacleInterpolator::GetHermiteAtTime(float) const { engine::notBuilt("SplineObstacleInterpolator::GetHermiteAtTime"); return {}; }
Quaternion SplineObstacleInterpolator::GetQuaternionAtTime(float) const { engine::notBuilt("SplineObstacleInterpolator::GetQuaternionAtTime"); return {}; }
Vector3 SplineObstacleInterpolator::GetHermiteInternal(int32_t, float) const { engine::notBuilt("SplineObstacleInterpolator::GetHermiteInternal"); return {}; }
// This and the quaternion helpers below don't call one another, so each reports only its own name.
Quaternion SplineObstacleInterpolator::GetQuatConjugate(Quaternion) { engine::notBuilt("SplineObstacleInterpolator::GetQuatConjugate"); return {}; }
Quaternion SplineObstacleInterpolator::GetQuatLog(Quaternion) { engine::notBuilt("SplineObstacleInterpolator::GetQuatLog"); return {}; }
Quaternion SplineObstacleInterpolator::GetQuatExp(Quaternion) { engine::notBuilt("SplineObstacleInterpolator::GetQuatExp"); return {}; }
// The braces give 0 for a float, whatever the quaternion; Ease below does the same.
float SplineObstacleInterpolator::GetQuatLength(Quaternion) { engine::notBuilt("SplineObstacleInterpolator::GetQuatLength"); return {}; }
Quaternion SplineObstacleInterpolator::Slerp(Quaternion, Quaternion, float) { engine::notBuilt("SplineObstacleInterpolator::Slerp"); return {}; }
Quaternion SplineObstacleInterpolator::GetQuatSquad(float, Quaternion, Quaternion, Quaternion, Quaternion) { engine::notBuilt("SplineObstacleInterpolator::GetQuatSquad"); return {}; }
Quaternion SplineObstacleInterpolator::GetSquadIntermediate(Quaternion, Quaternion, Quaternion) { engine::notBuilt("SplineObstacleInterpolator::GetSquadIntermediate"); return {}; }
float SplineObstacleInterpolator::Ease(float, float, float) { engine::notBuilt("SplineObstacleInterpolator::Ease"); return {}; }

}
