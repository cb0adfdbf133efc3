#pragma once

#include "game/engine.h"

namespace game {

// In a scene that may be started by itself: does what the loading screen does elsewhere.
class QuickStart : public Component {
    DESCRIBED(QuickStart)
protected:
    void onFirstFrame() override;
};

}
