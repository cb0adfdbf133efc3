/*
 * Each SplineController method here reports its own name through engine::notBuilt and leaves the
 * nodes and Duration as they were. The samplers then return a value-initialized point or rotation,
 * whatever time they are given.
 */
#include "game/run/spline_controller.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SplineController::Setup(bool) { engine::notBuilt("SplineController::Setup"); }
// Takes the nodes by const reference, so the caller's list cannot be changed through it.
void SplineController::SetupSplineInterpolator(Ref<SplineInterpolator>, const std::vector<Ref<SceneObject>>&) { engine::notBuilt("SplineController::SetupSplineInterpolator"); }
Vector3 SplineController::getPoint(float) { engine::notBuilt("SplineController::getPoint"); return {}; }
Vector3 SplineController::getPointAtTime(float) { engine::notBuilt("SplineController::getPointAtTime"); return {}; }
Quaternion SplineController::getQuaternion(float) { engine::notBuilt("SplineController::getQuaternion"); return {}; }
Quaternion SplineController::GetQuaternionAtTime(float) { engine::notBuilt("SplineController::GetQuaternionAtTime"); return {}; }
void SplineController::RenameChildren() { engine::notBuilt("SplineController::RenameChildren"); }

}
