#pragma once

#include "game/engine.h"

namespace game {

// Arrows for the moves that the player hasn't made yet, as long as they do something.
class ControlsHint : public Component {
    DESCRIBED(ControlsHint)
public:
    Ref<SceneObject> left, right, jump, slide;
    float beat = 1.2f; // seconds between two nudges

protected:
    void onFrame() override;
};

}
