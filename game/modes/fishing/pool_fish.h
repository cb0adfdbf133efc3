#pragma once

#include "game/engine.h"

namespace game {

// A fish on its way across the pool.
class PoolFish : public Component {
    DESCRIBED(PoolFish)
public:
    int32_t fishID = 0;
    float speed = 90;  // units of the picture a second
    float radius = 50; // in which a net gets it
    float swing = 30;  // up and down
    float size = 90;
    Ref<SceneObject> tail;

    // From one side of the pool to the other, at this height.
    void Enter(float halfWidth, float height, bool toRight, float start);
    void Swim(float seconds);
    void Flee() { hurry_ = 1; } // a net was near
    Vector2 place() const;
    float pace() const { return way_ * speed; } // to the right
    bool isGone() const;

private:
    float halfWidth_ = 0, height_ = 0, way_ = 1, gone_ = 0, time_ = 0, hurry_ = 0;
};

}
