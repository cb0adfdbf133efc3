#pragma once

#include "game/engine.h"

namespace game {

// A part of a vehicle that turns.
class ShipMotor : public Component {
    DESCRIBED(ShipMotor)
public:
    Ref<SceneObject> Self;
    int32_t Mode = 2; // 1 about its forward axis, 2 about its upright one

protected:
    void onFirstFrame() override;
    void onFrame() override;
};

}
