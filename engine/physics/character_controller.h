#pragma once

#include "engine/physics/collider.h"

namespace engine {

// An upright capsule that code moves: it slides along solid colliders, climbs slopes and steps, and rests a
// skin's width above the ground. Triggers and its own object's colliders don't stop it. One that is a trigger
// itself runs through other controllers, and they through it.
class CharacterController final : public Collider {
    DESCRIBED(CharacterController)
public:
    enum Side : uint8_t { Sides = 1, Above = 2, Below = 4 };

    // Returns the sides touched. Does nothing while it is off.
    uint8_t move(Vector3 way);
    // After the last move. True on each step of a run along the ground, false as soon as a jump rises.
    bool isGrounded() const { return isGrounded_; }
    uint8_t touchedSides() const { return touchedSides_; }

    Vector3 center() const { return center_; }
    void setCenter(Vector3 center) { center_ = center, reshape(); }
    float radius() const { return radius_; }
    void setRadius(float radius) { radius_ = radius, reshape(); }
    float height() const { return height_; }
    void setHeight(float height) { height_ = height, reshape(); }

    float skinWidth = 0.08f;
    float stepHeight = 0.3f;
    float steepestSlope = 45; // degrees that it can climb

    Convex shape() const override;

private:
    Vector3 center_;
    float radius_ = 0.5f, height_ = 2;
    uint8_t touchedSides_ = 0;
    bool isGrounded_ = false;
    float steepness_ = 0; // of the last move along the ground
};

// Told to the components on the controller's own object, once a collider and move, after the move.
struct ControllerHit {
    CharacterController& controller;
    Collider& collider;
    Vector3 point, normal;
    Vector3 way; // of the whole move
};

}
