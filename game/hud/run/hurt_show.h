#pragma once

#include "game/engine.h"

namespace engine {
class CanvasGroup;
}

namespace game {

// What a lost heart looks like: time stands still for a moment, the picture's edge turns red, the heart
// jumps.
class HurtShow : public Component {
    DESCRIBED(HurtShow)
public:
    Ref<engine::CanvasGroup> edge;
    Ref<SceneObject> heart;
    float pause = 0.06f, edgeTime = 0.25f, heartTime = 0.4f, heartSize = 1.6f;

protected:
    void onFrame() override;

private:
    void Pause();
    void GoOn();

    int32_t hearts = 0;    // last seen
    float sinceHit = 1000; // real seconds
    bool isPaused = false;
};

}
