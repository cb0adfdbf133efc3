#pragma once

#include "game/engine.h"

#include "engine/scene/event.h"

namespace game {

// Shakes its object when it is shown, once or every so often.
class TweenShake : public Component {
    DESCRIBED(TweenShake)
public:
    float delay = 0.2f, duration = 0.3f;
    int32_t vibrato = 50; // swings a second
    float randomess = 90; // 0: along one line
    bool oneTime = false;
    float cycleTime = 4; // from one shake to the next

protected:
    void onEnabled() override;
    virtual void rest() = 0;
    virtual void shake() = 0;

private:
    Routine coroutne_play();
};

class TweenShakePosition : public TweenShake {
    DESCRIBED(TweenShakePosition)
public:
    Vector3 strenth{15, 15, 0};
    Vector3 position; // at rest; zero: as it comes up

protected:
    void onWake() override;
    void rest() override { object().setLocalPosition(position); }
    void shake() override;
};

class TweenShakeRotation : public TweenShake {
    DESCRIBED(TweenShakeRotation)
public:
    Vector3 strength{0, 0, 45}; // degrees
    Quaternion rotation;        // at rest; none: as it comes up

protected:
    void onWake() override;
    void rest() override { object().setLocalRotation(rotation); }
    void shake() override;
};

class TweenShakeScale : public TweenShake {
    DESCRIBED(TweenShakeScale)
public:
    Vector3 strength{0.5f, 0.5f, 0.5f};
    engine::Event<> m_event; // each shake has ended
    Vector3 m_vec3Scale;     // at rest; zero: as it comes up

    TweenShakeScale() { delay = 0.3f, duration = 1.5f, vibrato = 7; }

protected:
    void onWake() override;
    void rest() override { object().setLocalScale(m_vec3Scale); }
    void shake() override;
};

}
