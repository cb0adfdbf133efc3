/*
 * Copies the seat bone's pose onto the rider late in each frame, and zeroes the rider's local pose
 * on removal.
 */
#include "game/skills/saddle.h"

namespace game {

DESCRIBE(Saddle, Component, FIELDS(seat))

void Saddle::Take(Ref<SceneObject> who) {
    rider = who;
    bone = object().findDepthFirst(seat);
}

void Saddle::onLateFrame() {
    if (rider && bone) rider->setPose(bone->position(), bone->rotation());
}

void Saddle::onRemoved() {
    if (!rider) return;
    rider->setLocalPosition({});
    rider->setLocalRotation({});
}

}
