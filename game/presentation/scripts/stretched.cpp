/*
 * Turns its object towards a target each frame and scales it along z to the distance between them.
 */
#include "game/presentation/scripts/stretched.h"

namespace game {

DESCRIBE(Stretched, Component, FIELDS(to))

void Stretched::onLateFrame() {
    const Vector3 way = to->position() - object().position();
    object().setRotation(Quaternion::lookRotation(way));
    object().setLocalScale({1, 1, way.length()});
}

}
