/*
 * Holds the direction that the player's touch passes on to PlayerControl's HandleSwipe.
 */
#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace game {

// Swipes for the player.
class RoadChangeTrigger : public Component {
    DESCRIBED(RoadChangeTrigger)
public:
    SwipeDir swipeDir = SwipeDir::Up;

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
