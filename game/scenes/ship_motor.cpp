/*
 * Turns its own object a little each frame, about the axis Mode picks.
 */
#include "game/scenes/ship_motor.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(ShipMotor, Component, FIELDS(Self, Mode))

void ShipMotor::onFirstFrame() {
    Self = &object();
}

void ShipMotor::onFrame() {
    // Frame time keeps the speed even: 0.02 gives a step of 10.
    const float angle = 500 * engine::frame::delta();
    if (Mode == 1) Self->setLocalRotation(Self->localRotation() * Quaternion::euler({0, 0, -angle}));
    if (Mode == 2) Self->setLocalRotation(Self->localRotation() * Quaternion::euler({0, angle, 0}));
}

}
