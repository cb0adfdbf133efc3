/*
 * Turns the object in each frame, by rotSpeed on three axes or, with isAngle, by rotAngle around
 * one axis through its own position.
 */
#include "game/core/widgets/tobrin_mono_rotation.h"

#include "engine/base/describe.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(TobrinMonoRotation, Component, FIELDS(rotSpeed, rotAxis, rotAngle, isAngle, rotSpace))

void TobrinMonoRotation::onFrame() {
    const float seconds = engine::frame::delta();
    const bool isOwn = rotSpace == Space::Self;
    if (!isAngle) return object().turn(rotSpeed * seconds, isOwn);
    // turnAround gets a world axis in both cases, so an axis of the object is converted first.
    const Vector3 axis = isOwn ? object().directionToWorld(rotAxis) : rotAxis;
    object().turnAround(object().position(), axis, rotAngle * seconds);
}

}
