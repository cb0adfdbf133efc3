#pragma once

#include "game/engine.h"

namespace engine {
class Collider;
}

namespace game {

// Begins a dialogue when the player comes.
class StoryControl : public Component {
    DESCRIBED(StoryControl)
public:
    int32_t storyID = 0;
    bool openTimeTrigger = false; // a stop does it after time instead
    float time = 0;

    void ShowStory();

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
