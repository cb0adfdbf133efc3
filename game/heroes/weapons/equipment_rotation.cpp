/*
 * Turns an object about its y axis by the time passed, so a full turn takes 3.6 seconds at any
 * frame rate.
 */
#include "game/heroes/weapons/equipment_rotation.h"

#include "engine/base/describe.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(EquipmentRotation, Component)

void EquipmentRotation::onFrame() {
    constexpr float speed = 100; // degrees a second
    Vector3 angles = object().localEulerAngles();
    angles.y += speed * engine::frame::delta();
    object().setLocalEulerAngles(angles);
}

}
