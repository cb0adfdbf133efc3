#pragma once

#include "game/engine.h"

namespace game {

// Lets the button on its object give way under the finger.
class ButtonEffect : public Component {
    DESCRIBED(ButtonEffect)
public:
    float PressScale = 0.8f;
    float scaleTime = 0.2f; // seconds

protected:
    void onFrame() override;

private:
    bool isPressed = false;
};

}
