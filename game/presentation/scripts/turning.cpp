/*
 * SimpleRotation works out its rotation anew from the clock in each frame, so missed frames leave
 * no trace, while the other two add a step in proportion to the frame's length.
 */
#include "game/presentation/scripts/turning.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(SimpleRotation, Component,
         FIELDS(velocity, rotationVector, mantainOriginalRotation, trans, originalRotation))
DESCRIBE(Turn, Component, FIELDS(angle))
DESCRIBE(SM_rotateThis, Component,
         FIELDS(rotationSpeedX, rotationSpeedY, rotationSpeedZ, local, rotationVector))

void SimpleRotation::onFirstFrame() {
    trans = &object();
    // Kept here because onFrame overwrites the object's rotation.
    originalRotation = object().localRotation();
}

void SimpleRotation::onFrame() {
    const auto time = static_cast<float>(engine::frame::now());
    // With a velocity of 2 and a vector of (0, 45, 0), 3 seconds give 270 degrees about y.
    const Quaternion turned = Quaternion::euler(rotationVector * velocity * time);
    object().setLocalRotation(mantainOriginalRotation ? originalRotation * turned : turned);
}

void Turn::onFrame() {
    object().turn(angle * engine::frame::delta());
}

void SM_rotateThis::onFrame() {
    // The three speeds were combined on waking; later changes must go to rotationVector.
    object().turn(rotationVector * engine::frame::delta(), local);
}

}
