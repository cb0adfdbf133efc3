#pragma once

#include "engine/scene/component.h"

namespace engine {

// Says that code moves this object and what is below it: their colliders then take part in trigger notices.
// With gravity or after a push it also moves by itself, and lies down on solid ground.
class Body final : public Component {
    DESCRIBED(Body)
public:
    float mass = 1;
    Vector3 velocity;

    bool usesGravity() const { return usesGravity_; }
    void setGravity(bool on) { usesGravity_ = on, keepMoving(); }
    // An impulse: the velocity grows by it divided by the mass.
    void push(Vector3 impulse);

    // All free bodies, by one fixed step.
    static void moveAll();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void keepMoving();
    void move(float seconds);
    void reshapeColliders();

    bool usesGravity_ = false, isMoving_ = false;
};

}
