#pragma once

#include "game/engine.h"

namespace game {

// For developers: who comes along in the boats, what he does, and the last swipe.
class BoatTest : public Component {
    DESCRIBED(BoatTest)
public:
    int32_t swipe = 0;

protected:
    void onFrame() override;
    void onGui() override;
};

}
