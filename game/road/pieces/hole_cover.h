#pragma once

#include "game/engine.h"

namespace engine {
class Collider;
class Renderer;
}

namespace game {

// A pulsing cover over a hole, as long as the runner is protected.
class HoleCover : public Component {
    DESCRIBED(HoleCover)
public:
    float speed = 1; // pulses a second
    float timeElapsed = 0, timeElapsedLast = 0;
    float percent = 0.3f; // how visible it gets
    Ref<engine::Collider> col;
    Ref<engine::Renderer> m_renderer;
    int32_t flashFrame = 0;
    float offY = 0; // of its texture

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;
};

}
