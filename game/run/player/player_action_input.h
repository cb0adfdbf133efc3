#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace game {

// A volume on the road that acts for the player, once each time it is switched on.
class PlayerActionInput : public Component {
    DESCRIBED(PlayerActionInput)
public:
    PlayerAction action = PlayerAction::SwipeRight;
    bool isTriggered = false;

protected:
    void onEnabled() override;
    void onTriggerEnter(engine::Collider& other) override;
};

}
