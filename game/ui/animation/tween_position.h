#pragma once

#include "game/engine.h"

#include "engine/scene/event.h"

namespace game {

// Brings its object in from outside whenever it is shown.
class TweenPosition : public Component {
    DESCRIBED(TweenPosition)
public:
    float delayTime = 0;
    Vector3 m_vec3From{0, -1280, 0};
    float duration = 0.8f;
    engine::Event<> m_eventStart, m_eventComplete;
    Vector3 m_vec3; // at rest; zero: as it comes up

    void init();

protected:
    void onEnabled() override { init(); }
};

}
