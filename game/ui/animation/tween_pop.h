#pragma once

#include "game/engine.h"

#include "engine/tween/ease.h"

namespace game {

// Lets its object pop up whenever it is shown, once or every so often.
class TweenPop : public Component {
    DESCRIBED(TweenPop)
public:
    float delay = 0, duration = 0.8f;
    engine::Ease easeType = engine::Ease::OutElastic;
    float cycleTime = 4; // from the start of a pop to the next one's delay
    bool oneTime = true;
    Vector3 m_vec3Scale; // at rest; zero: as it comes up
    bool auto_ = true;   // "auto"

    void init();
    void init(float delayTime) { delay = delayTime, init(); }

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void keepRest();
    Routine coroutne_play();
};

}
