/*
 * Turns its object about one chosen axis every frame, in world space or its own. Waking records
 * the first rotation, and enabling can restore it so that each showing starts alike.
 */
#include "game/menu/models/rotate_around.h"

#include "engine/base/describe.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE_ENUM(RotateType, X轴, Y轴, Z轴)
DESCRIBE_ENUM(RotateSpace, World, Self)
DESCRIBE(RotateAround, Component,
         FIELDS(space, rotateType, rotateSpeed, isResetRotate, isRotateRecord, startRotate))

void RotateAround::onWake() {
    startRotate = object().localRotation();
    isRotateRecord = true;
}

void RotateAround::onEnabled() {
    if (isResetRotate && isRotateRecord) object().setLocalRotation(startRotate);
}

void RotateAround::onFrame() {
    const Vector3 axis = rotateType == RotateType::X轴   ? Vector3(1, 0, 0)
                         : rotateType == RotateType::Y轴 ? Vector3(0, 1, 0)
                                                         : Vector3(0, 0, 1);
    // Scaling by the frame's seconds keeps the speed steady: 20 degrees a second makes 1 degree in
    // 0.05 seconds.
    object().turn(axis * (rotateSpeed * engine::frame::delta()), space == RotateSpace::Self);
}

}
