/*
 * Gives CameraFollow's methods bodies that hand their own name to engine::notBuilt and touch
 * neither the camera nor any field. No order of calls matters among them, since no state passes
 * from one to the next. Where a result is due, a value-initialised one follows the call, and the
 * routines end with co_return.
 */
#include "game/presentation/camera_follow.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void CameraFollow::Init() { engine::notBuilt("CameraFollow::Init"); }
void CameraFollow::Reset() { engine::notBuilt("CameraFollow::Reset"); }
// The parameters here and below have no names because the bodies don't read them. The types still
// have to match the declarations in the class, or the definition belongs to no member.
void CameraFollow::replaceCameraParam(std::shared_ptr<CameraParam>, bool, float) { engine::notBuilt("CameraFollow::replaceCameraParam"); }
void CameraFollow::RestoreCameraParam(std::shared_ptr<CameraParam>, bool) { engine::notBuilt("CameraFollow::RestoreCameraParam"); }
void CameraFollow::RestoreTempCameraParam() { engine::notBuilt("CameraFollow::RestoreTempCameraParam"); }
// The co_return makes this a coroutine. Without it the body would be a plain function that ends
// without returning its Routine, which is undefined behaviour. As in any coroutine, the promise
// type of Routine decides whether the body, with its notBuilt call, runs at once or only when
// resumed.
Routine CameraFollow::resetParamAfterTime(float) { engine::notBuilt("CameraFollow::resetParamAfterTime"); co_return; }
void CameraFollow::OnCameraAttriChange(const engine::Value&, const GameEvent&) { engine::notBuilt("CameraFollow::OnCameraAttriChange"); }
void CameraFollow::ShowWaterEffect() { engine::notBuilt("CameraFollow::ShowWaterEffect"); }
void CameraFollow::HideWaterEffect() { engine::notBuilt("CameraFollow::HideWaterEffect"); }
void CameraFollow::StartSpeedEffect(float) { engine::notBuilt("CameraFollow::StartSpeedEffect"); }
Routine CameraFollow::SpeedEffect(float) { engine::notBuilt("CameraFollow::SpeedEffect"); co_return; }
void CameraFollow::ShowFog(float) { engine::notBuilt("CameraFollow::ShowFog"); }
Routine CameraFollow::TweenFog(float) { engine::notBuilt("CameraFollow::TweenFog"); co_return; }
void CameraFollow::ShowSkyBox() { engine::notBuilt("CameraFollow::ShowSkyBox"); }
Routine CameraFollow::TweenSkyBox() { engine::notBuilt("CameraFollow::TweenSkyBox"); co_return; }
// Both overloads of ShakeCamera pass the same text to notBuilt, so the name alone does not tell
// which of them was called.
void CameraFollow::ShakeCamera() { engine::notBuilt("CameraFollow::ShakeCamera"); }
void CameraFollow::ShakeCameraTurnBased() { engine::notBuilt("CameraFollow::ShakeCameraTurnBased"); }
void CameraFollow::ShakeCamera(float, float) { engine::notBuilt("CameraFollow::ShakeCamera"); }
void CameraFollow::SetCameraParam(Ref<engine::Camera>) { engine::notBuilt("CameraFollow::SetCameraParam"); }
void CameraFollow::SetTargetPos(Vector3, float, float) { engine::notBuilt("CameraFollow::SetTargetPos"); }
void CameraFollow::SetCameraPos(Vector3) { engine::notBuilt("CameraFollow::SetCameraPos"); }
void CameraFollow::AdjustCameraPos() { engine::notBuilt("CameraFollow::AdjustCameraPos"); }
void CameraFollow::SetCameraTargetRot() { engine::notBuilt("CameraFollow::SetCameraTargetRot"); }
// The empty braces give a value-initialised Vector3, not the place of any target, so a caller
// can't tell it from a real result.
Vector3 CameraFollow::GetCameraTargetPos() { engine::notBuilt("CameraFollow::GetCameraTargetPos"); return {}; }
void CameraFollow::CheckPlayerUnderGround(bool, float) { engine::notBuilt("CameraFollow::CheckPlayerUnderGround"); }
void CameraFollow::ChangePath(Vector3) { engine::notBuilt("CameraFollow::ChangePath"); }
void CameraFollow::ResetSlopeLerp() { engine::notBuilt("CameraFollow::ResetSlopeLerp"); }
void CameraFollow::SlopeLerpGrounded(bool) { engine::notBuilt("CameraFollow::SlopeLerpGrounded"); }
void CameraFollow::StartFly() { engine::notBuilt("CameraFollow::StartFly"); }
void CameraFollow::EndFly() { engine::notBuilt("CameraFollow::EndFly"); }
void CameraFollow::CutSceneEnd(Quaternion, float, float) { engine::notBuilt("CameraFollow::CutSceneEnd"); }
void CameraFollow::UpdateChildState(Vector3, Vector3) { engine::notBuilt("CameraFollow::UpdateChildState"); }
// The reference is left unwritten and the result is false. A caller has to give its float a value
// beforehand or read it only on true.
bool CameraFollow::GetGroundTrackY(float&) { engine::notBuilt("CameraFollow::GetGroundTrackY"); return {}; }
void CameraFollow::UpdateMultiper() { engine::notBuilt("CameraFollow::UpdateMultiper"); }
void CameraFollow::UpdateCameraData() { engine::notBuilt("CameraFollow::UpdateCameraData"); }
// No step is awaited, so once its body runs the routine is over without any movement spread across
// frames.
Routine CameraFollow::SmoothToPosition(Quaternion) { engine::notBuilt("CameraFollow::SmoothToPosition"); co_return; }
void CameraFollow::UpdateDollyZoom() { engine::notBuilt("CameraFollow::UpdateDollyZoom"); }
void CameraFollow::SetCameraState(int32_t, float) { engine::notBuilt("CameraFollow::SetCameraState"); }
// False is the value-initialised bool; the scene isn't looked at.
bool CameraFollow::HasBoss() { engine::notBuilt("CameraFollow::HasBoss"); return {}; }
// This hook and the two frame hooks below make the same kind of call, so the frame hooks reach
// notBuilt each time they are run, not just once.
void CameraFollow::onWake() { engine::notBuilt("CameraFollow::onWake"); }
void CameraFollow::onFrame() { engine::notBuilt("CameraFollow::onFrame"); }
void CameraFollow::onLateFrame() { engine::notBuilt("CameraFollow::onLateFrame"); }

}
