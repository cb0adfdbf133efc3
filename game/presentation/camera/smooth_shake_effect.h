#pragma once

#include "game/engine.h"
#include "game/presentation/types.h"

namespace game {

struct SmoothShakeAttribute {
    DESCRIBED(SmoothShakeAttribute)
    SmoothShakeDirect shakeDirect = SmoothShakeDirect::Center;
    float shakeSpeed = 0;
    float shakeOffset = 0; // from rest
};

struct SmoothShakeInfo {
    DESCRIBED(SmoothShakeInfo)
    std::vector<SmoothShakeAttribute> shakeAttributes; // of one round
    int32_t loopTimer = 0;
};

// Moves something to and fro between given points, in the menus.
class SmoothShakeEffect : public Component {
    DESCRIBED(SmoothShakeEffect)
public:
    Ref<SceneObject> shakeTarget;
    std::vector<SmoothShakeInfo> shakeList;
    Vector3 m_originalPos; // at rest
    bool isShowEffect = false;
    SmoothShakeInfo curShakeInfo;
    int32_t timer = 0, index = 0; // rounds done, and the present step
    Vector3 shakePoint;

    // Counts from 1.
    void ShowEffect(int32_t shakeId);
    void StopEffect();
    void SetOriginalPos();
    Vector3 GetShakePoint(const SmoothShakeAttribute& attribute) const;
    Vector3 GetCenterPoint() const { return m_originalPos; }

protected:
    void onWake() override { SetOriginalPos(); }
    void onLateFrame() override;
};

}
