/*
 * Describes CameraShakeEffects as a Component, with its curves, shake state and shake methods. The
 * frame hooks are not listed; the turn-based curves stand as fields beside the ordinary ones.
 */
#include "game/presentation/camera_shake_effects.h"

#include "game/presentation/camera_follow.h"

namespace game {

DESCRIBE(CameraShakeEffects, Component,
         FIELDS(shakeAmplitudeCurve, distanceAmplitudeCurve, shakeAmplitudeCurveTurnBased,
                distanceAmplitudeCurveTurnBased, _shakeAmplitudeCurve, _distanceAmplitudeCurve, cam,
                timeCounter, shakeLength, shakeIntensity, target, tVel, shaking)
             METHODS(ShakeCamera, LightCameraShake, MediumCameraShake, HeavyCameraShake,
                     ShakeCameraByDistance, LightCameraShakeTurnBased, SetToTurnBased))

}
