#pragma once

#include "game/engine.h"

#include "engine/base/curve.h"
#include "engine/base/delegate.h"

namespace game {

// Runs a value along a curve, frame by frame, and tells it to whoever listens.
class Tween : public Component {
    DESCRIBED(Tween)
public:
    using TweenCompleteEventHandler = engine::Delegate<bool()>; // true: once more
    using TweenUpdateEventHandler = engine::Delegate<void(float value)>;

    TweenCompleteEventHandler OnComplete;
    TweenUpdateEventHandler OnUpdate;
    engine::Curve m_pCurve; // without keys: straight from the least to the largest value
    bool m_bPlaying = false;
    float Duration = 0;          // of one pass
    float m_fLastTime = 0;       // into the pass
    bool m_bAutoManager = false; // the component goes when it has ended
    float m_fMinValue = 0, m_fMaxValue = 1;
    uint32_t RepeatTimes = 1; // 0: for ever
    uint32_t m_iHadRepeatTimes = 0;
    bool Revert = false;

    // Makes one that goes with its end. Play starts it.
    static Tween& AutoManagerTween(SceneObject& object, float duration, const engine::Curve& curve);
    void Play();
    void SetDuration(float duration) { Duration = duration; }
    // Takes the curve's shape: it then runs from 0 to 1 within the duration.
    void SetCurve(const engine::Curve& curve, float duration);

protected:
    void onFrame() override;

private:
    // False when the next pass begins within this frame.
    bool endPass();
};

}
