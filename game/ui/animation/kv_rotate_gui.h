#pragma once

#include "game/engine.h"

namespace game {

// Spins its object, and brings it to rest at an angle if asked to.
class KVRotateGUI : public Component {
    DESCRIBED(KVRotateGUI)
public:
    float Speed = 100; // degrees per second
    Vector3 Axis{0, 0, 1};
    float angle = 0, toAngle = 0, maxAngle = 360;
    float origSpeed = 0; // as configured
    bool freeRot = true; // without a goal
    bool greater = false;
    float rotatedAngle = 0; // since it has its goal, which counts from there

    void RotateFree();
    void RotateTo(float angle);
    void RotateTo(float angle, float newSpeed);
    // Takes one more round for small angles. Returns the angle where it will rest.
    float RotateToAtLeastRound(float angle, float newSpeed);

protected:
    void onWake() override;
    void onEnabled() override;
    void onFrame() override;

private:
    void approach();
};

}
