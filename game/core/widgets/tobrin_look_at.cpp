/*
 * Turns the object towards its target in each frame. onWake fills an empty target with the main
 * camera, or disables the component when there is neither, and SetLook runs both steps at once.
 */
#include "game/core/widgets/tobrin_look_at.h"

#include "engine/base/describe.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(TobrinLookAt, Component, FIELDS(target) METHODS(SetLook))

void TobrinLookAt::SetLook() {
    onWake();
    onFrame();
}

void TobrinLookAt::onWake() {
    if (const engine::Camera* camera = engine::Camera::main(); camera && !target) target = &camera->object();
    if (!target) setEnabled(false);
}

void TobrinLookAt::onFrame() {
    if (target) object().lookAt(target->position());
}

}
