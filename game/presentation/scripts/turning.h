#pragma once

#include "game/engine.h"

namespace game {

// Three ways to turn without end.

// By the clock, so that several stay in step.
class SimpleRotation : public Component {
    DESCRIBED(SimpleRotation)
public:
    float velocity = 0;
    Vector3 rotationVector; // degrees a second, times the velocity
    bool mantainOriginalRotation = false;
    Ref<SceneObject> trans;
    Quaternion originalRotation;

protected:
    void onFirstFrame() override;
    void onFrame() override;
};

class Turn : public Component {
    DESCRIBED(Turn)
public:
    Vector3 angle; // degrees a second

protected:
    void onFrame() override;
};

class SM_rotateThis : public Component {
    DESCRIBED(SM_rotateThis)
public:
    float rotationSpeedX = 90, rotationSpeedY = 0, rotationSpeedZ = 0; // degrees a second
    bool local = true;                                                 // about its own axes
    Vector3 rotationVector;

protected:
    void onWake() override { rotationVector = {rotationSpeedX, rotationSpeedY, rotationSpeedZ}; }
    void onFrame() override;
};

}
