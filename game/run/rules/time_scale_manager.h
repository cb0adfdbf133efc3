#pragma once

#include "game/engine.h"

namespace game {

// Eases the engine's time scale.
class TimeScaleManager : public Component {
    DESCRIBED(TimeScaleManager)
public:
    static inline Ref<TimeScaleManager> instance;
    bool isStart = false;
    float targetScale = 0;
    float tweenTime = 0; // share of the way gone in each frame

    void TweenTo(float targetScale, float time);
    // To 1.
    void Reset(bool isTween);

protected:
    void onWake() override;
    void onFrame() override;
};

}
