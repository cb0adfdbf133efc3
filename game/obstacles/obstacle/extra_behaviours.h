#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"

namespace game {

// Clears away the obstacles that it touches.
class Troublemaker : public Component {
    DESCRIBED(Troublemaker)
protected:
    void onEnabled() override;
    void onTriggerEnter(engine::Collider& other) override;
};

// Disappears when the player touches it.
class PowerUp : public Component {
    DESCRIBED(PowerUp)
protected:
    void onTriggerEnter(engine::Collider& other) override;
};

// Tells computer-run runners where to turn.
class AssistComponent : public Component {
    DESCRIBED(AssistComponent)
public:
    TriggerResult triggerResult{};
    std::vector<int32_t> CollisionNPCIdList; // who has turned already
    bool up = false, down = false, left = false, right = false;
};

class BounceObstacleFixCollider : public Component {
    DESCRIBED(BounceObstacleFixCollider)
};

class ObstacleRecycle : public Component {
    DESCRIBED(ObstacleRecycle)
public:
    float distance = 0;
};

}
