/*
 * Moves a distance smoothly between two values and works out the field of view that keeps the
 * framed height the same. StartFx fixes that height and the goal, onFrame moves dzDistance and
 * sets the lens, and StopFx sends the distance back to the start. ResetFx then restores the
 * defaults taken in onWake. This code changes only the lens; the distance itself is offered
 * through DzDistance.
 */
#include "game/presentation/camera/camera_dolly_zoom_fx.h"

#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/camera_follow_player.h"
#include "game/presentation/camera/math_utils.h"

#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(CameraDollyZoomFx, Component,
         FIELDS(fxActive, fxStopping, initHeightAtDist, defaultFOV, defaultFollowZ, dzDistance, dzStart,
                dzEnd, dzSmoothTime, dzDistanceSmoothVelocity, time, cam, camFollowPlayer)
             METHODS(FxActive, FxStopping, DzDistance, StartFx, StopFx, ResetFx))

void CameraDollyZoomFx::onWake() {
    cam = object().get<engine::Camera>();
    // Read once at waking, so the camera must have its normal field of view by then; StartFx and
    // ResetFx rely on it.
    if (cam) defaultFOV = cam->fieldOfView;
    camFollowPlayer = object().get<CameraFollowPlayer>();
    if (camFollowPlayer) defaultFollowZ = camFollowPlayer->FollowDelta.z;
}

float CameraDollyZoomFx::FrustumHeightAtDistance(float distance, float fov) {
    // Half the height is distance * tan(fov / 2): at distance 10 and 90 degrees the height is 2 *
    // 10 * 1 = 20.
    return 2 * distance * std::tan(fov * engine::degreesToRadians / 2);
}

float CameraDollyZoomFx::FOVForHeightAndDistance(float height, float distance) {
    // Reverses FrustumHeightAtDistance: height 20 seen from distance 20 gives 2 * atan(0.5), about
    // 53 degrees. The distance must not be 0.
    const float fov = 2 * std::atan(height / 2 / distance) * engine::radiansToDegrees;
    const Ref<CameraFollow> rig = CameraFollow::Instance;
    // Where the cap applies, the framed height is no longer kept. With a MaxFOV of 70, a result of
    // 90 becomes 70.
    return rig ? std::fmin(static_cast<float>(rig->MaxFOV), fov) : fov;
}

void CameraDollyZoomFx::StartFx(float startDistance, float endDistance, float smoothTime) {
    // A second start is ignored while the effect is active, but one that is still stopping can be
    // started again.
    if (fxActive) return;
    fxActive = true;
    fxStopping = false;
    dzDistanceSmoothVelocity = time = 0;
    dzStart = startDistance;
    dzEnd = endDistance;
    dzSmoothTime = smoothTime;
    // Jumps to the start only from rest, which is 0 or the normal follow distance. If the effect
    // is still on its way back, it goes on from the distance it has reached.
    if (dzDistance == 0 || dzDistance == defaultFollowZ) dzDistance = startDistance;
    initHeightAtDist = FrustumHeightAtDistance(startDistance, defaultFOV);
}

void CameraDollyZoomFx::StopFx() {
    if (!fxActive || fxStopping) return;
    // The time now counts how long the stopping takes, and the speed left from the way out is
    // dropped.
    dzDistanceSmoothVelocity = time = 0;
    fxActive = false;
    fxStopping = true;
}

void CameraDollyZoomFx::ResetFx() {
    fxActive = fxStopping = false;
    dzDistance = defaultFollowZ;
    if (cam) cam->fieldOfView = defaultFOV;
}

void CameraDollyZoomFx::onFrame() {
    if (!cam || (!fxActive && !fxStopping)) return;
    // The smoothing only comes near its goal, so once the summed frame time reaches 2 the defaults
    // are set outright.
    if (fxStopping && time >= 2) return ResetFx();
    // SmoothDamp keeps its speed in dzDistanceSmoothVelocity between frames, so that field must
    // not be changed while the effect runs.
    dzDistance = MathUtils::SmoothDamp(dzDistance, fxActive ? dzEnd : dzStart, dzDistanceSmoothVelocity,
                                       fxActive ? dzSmoothTime : 0.4f);
    cam->fieldOfView = FOVForHeightAndDistance(initHeightAtDist, dzDistance);
    time += engine::frame::delta();
}

}
