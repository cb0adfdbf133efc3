#pragma once

#include "game/engine.h"

namespace game {

// Counts the starts of the game.
class TestLog : public Component {
    DESCRIBED(TestLog)
protected:
    void onWake() override;
};

}
