/*
 * Works out a random offset for the run camera, one shake at a time. Each shake request ends in
 * ShakeCamera, which only stores length and intensity and restarts the clock; onFrame then turns
 * them into cam->shakeOffset until the time is up. The two working curves, chosen by
 * SetToTurnBased, give the strength over time and over distance, and go back to the ordinary pair
 * when a shake ends.
 */
#include "game/presentation/camera/camera_shake_effects.h"

#include "game/presentation/camera/camera_follow.h"

#include "engine/base/random.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(CameraShakeEffects, Component,
         FIELDS(shakeAmplitudeCurve, distanceAmplitudeCurve, shakeAmplitudeCurveTurnBased,
                distanceAmplitudeCurveTurnBased, _shakeAmplitudeCurve, _distanceAmplitudeCurve, cam,
                timeCounter, shakeLength, shakeIntensity, target, tVel, shaking)
             METHODS(ShakeCamera, LightCameraShake, MediumCameraShake, HeavyCameraShake,
                     ShakeCameraByDistance, LightCameraShakeTurnBased, SetToTurnBased))

void CameraShakeEffects::onFirstFrame() {
    cam = object().get<CameraFollow>();
    SetToTurnBased(false);
}

void CameraShakeEffects::SetToTurnBased(bool isTo) {
    _shakeAmplitudeCurve = isTo ? shakeAmplitudeCurve : shakeAmplitudeCurveTurnBased;
    _distanceAmplitudeCurve = isTo ? distanceAmplitudeCurve : distanceAmplitudeCurveTurnBased;
}

// A new call replaces a running shake instead of adding to it; target and tVel carry on from where
// they are.
void CameraShakeEffects::ShakeCamera(float intensity, float length, bool) {
    shaking = true;
    timeCounter = 0;
    shakeLength = length;
    shakeIntensity = intensity;
}

void CameraShakeEffects::LightCameraShake(float length) {
    ShakeCamera(0.2f, length, true);
}

void CameraShakeEffects::MediumCameraShake(float length) {
    ShakeCamera(0.75f, length, true);
}

void CameraShakeEffects::HeavyCameraShake(float length) {
    ShakeCameraByDistance({}, 200, 1, length);
}

void CameraShakeEffects::ShakeCameraByDistance(Vector3 source, float maxDistance, float intensity,
                                               float length) {
    // With a maxDistance of 200 and a source 50 away the curve is read at 0.25; from 200 on, or
    // without a positive maxDistance, at 1.
    const float away = engine::distance(object().position(), source);
    const float part = maxDistance > 0 ? engine::clamp01(away / maxDistance) : 1;
    ShakeCamera(_distanceAmplitudeCurve.evaluate(part) * intensity, length, true);
}

void CameraShakeEffects::LightCameraShakeTurnBased(float length) {
    SetToTurnBased(true);
    LightCameraShake(length);
}

void CameraShakeEffects::onFrame() {
    if (!cam) return;
    // Cleared before the return below, so that nothing of a finished shake stays on the camera.
    cam->shakeOffset = {};
    if (!shaking) return;
    const float dt = engine::frame::delta();
    timeCounter += dt;
    const float strength = _shakeAmplitudeCurve.evaluate(shakeLength > 0 ? timeCounter / shakeLength : 1);
    const Vector3 goal = chance.onUnitSphere() * (shakeIntensity * strength);
    // Counted in frames: after a moment of slow motion the pace of a second would throw it far off.
    if (dt > 0) target = engine::smoothDamp(target, goal, tVel, 2, 1);
    if (timeCounter > shakeLength) {
        shaking = false;
        SetToTurnBased(false);
    }
    cam->shakeOffset = target;
}

}
