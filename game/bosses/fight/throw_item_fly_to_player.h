#pragma once

#include "game/engine.h"

namespace game {

// What a fight boss throws: pops out, then flies in an arc to the runner and hurts him unless it is shot
// down.
class ThrowItemFlyToPlayer : public Component {
    DESCRIBED(ThrowItemFlyToPlayer)
public:
    float curHealth = 0; // 0 once shot down

    void Init(float delayTime, int32_t atk, int32_t health);
    void OnHurt(int32_t damage);
};

}
