#pragma once

#include "game/engine.h"

#include "engine/base/curve.h"
#include "engine/base/random.h"

namespace game {

class CameraFollow;

// Shakes the run camera, one shake at a time.
class CameraShakeEffects : public Component {
    DESCRIBED(CameraShakeEffects)
public:
    // The pairs are named the other way round: the first is that of turn-based fights.
    engine::Curve shakeAmplitudeCurve, distanceAmplitudeCurve;
    engine::Curve shakeAmplitudeCurveTurnBased, distanceAmplitudeCurveTurnBased;
    engine::Curve _shakeAmplitudeCurve, _distanceAmplitudeCurve; // those at work
    Ref<CameraFollow> cam;
    float timeCounter = 0, shakeLength = 0, shakeIntensity = 0;
    Vector3 target, tVel;
    bool shaking = false;

    void ShakeCamera(float intensity, float length, bool vibrate);
    void LightCameraShake(float length);
    void MediumCameraShake(float length);
    void HeavyCameraShake(float length);
    void ShakeCameraByDistance(Vector3 source, float maxDistance, float intensity, float length);
    void LightCameraShakeTurnBased(float length);
    void SetToTurnBased(bool isTo);

protected:
    void onFirstFrame() override;
    void onFrame() override;

private:
    engine::RandomSource chance; // only for looks: the run's own chance stays as it is
};

}
