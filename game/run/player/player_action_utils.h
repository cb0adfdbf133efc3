#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace engine {
class Animator;
}

namespace game {

class PlayerControl;

// A volume on the road that takes every runner to a lane. What stands below it is startled by the player.
class PlayerActionUtils : public Component {
    DESCRIBED(PlayerActionUtils)
public:
    PlayerActionType actionType = PlayerActionType::移到指定道路;
    int32_t param = 0; // the lane
    float turnSpeed = 60;
    float hitAniDistance = 7;
    Ref<engine::Animator> ani;
    Ref<PlayerControl> player;
    bool ishitAni = false; // since it was switched on

protected:
    void onWake() override;
    void onEnabled() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;
};

}
