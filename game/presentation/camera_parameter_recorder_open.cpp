/*
 * Gives CameraParameterRecorder's methods bodies that only pass their name to engine::notBuilt. No
 * camera values are applied or restored, and no spline state moves on.
 */
#include "game/presentation/camera_parameter_recorder.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void CameraParameterRecorder::TriggerResult() { engine::notBuilt("CameraParameterRecorder::TriggerResult"); }
void CameraParameterRecorder::UpdateCameraParameter() { engine::notBuilt("CameraParameterRecorder::UpdateCameraParameter"); }
void CameraParameterRecorder::RestoreCameraParam() { engine::notBuilt("CameraParameterRecorder::RestoreCameraParam"); }
// The empty braces give 0, whatever the duration field holds.
float CameraParameterRecorder::Duration() { engine::notBuilt("CameraParameterRecorder::Duration"); return {}; }
float CameraParameterRecorder::GetSplineNodeTime(int32_t) { engine::notBuilt("CameraParameterRecorder::GetSplineNodeTime"); return {}; }
void CameraParameterRecorder::InitSpline() { engine::notBuilt("CameraParameterRecorder::InitSpline"); }
// The vector comes by const reference, so calling this copies no list; neither the interpolator
// nor the nodes are used.
void CameraParameterRecorder::SetupSplineInterpolator(Ref<SplineInterpolator>, const std::vector<Ref<SceneObject>>&) { engine::notBuilt("CameraParameterRecorder::SetupSplineInterpolator"); }
// The result is false on each call, so a loop that waits for true would not end.
bool CameraParameterRecorder::UpdateSpline() { engine::notBuilt("CameraParameterRecorder::UpdateSpline"); return {}; }
void CameraParameterRecorder::onTriggerEnter(engine::Collider&) { engine::notBuilt("CameraParameterRecorder::onTriggerEnter"); }

}
