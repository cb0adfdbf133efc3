#pragma once

#include "game/engine.h"

namespace game {

// Throws the player and the camera ahead.
class MoveInstantlyTrigger : public Component {
    DESCRIBED(MoveInstantlyTrigger)
public:
    float distance = 10;

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
