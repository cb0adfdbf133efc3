#pragma once

#include "game/engine.h"

namespace game {

// The button on its object clicks.
class ButtonSound : public Component {
    DESCRIBED(ButtonSound)
public:
    void clickSound();

protected:
    void onWake() override;
};

}
