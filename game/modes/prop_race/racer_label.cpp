/*
 * Scales the object by its distance from the main camera: 0 below nearest, then away / full, at
 * most 1. With the defaults, 7 away gives half size.
 */
#include "game/modes/prop_race/racer_label.h"

#include "engine/render/camera.h"

namespace game {

DESCRIBE(RacerLabel, Component, FIELDS(nearest, full))

void RacerLabel::onLateFrame() {
    const engine::Camera* camera = engine::Camera::main();
    if (!camera) return;
    const float away = distance(object().position(), camera->object().position());
    object().setLocalScale(Vector3::one() * (away < nearest ? 0 : std::min(away / full, 1.0f)));
}

}
