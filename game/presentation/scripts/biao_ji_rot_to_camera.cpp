/*
 * Keeps an object at a fixed distance from a centre, on the side towards the main camera. The
 * distance is measured once on waking, and each frame the centre is turned to the camera and the
 * object set along its forward direction. Disabling puts the object back to its first local
 * position. The centre has to be set before waking, as it is used unchecked.
 */
#include "game/presentation/scripts/biao_ji_rot_to_camera.h"

#include "engine/render/camera.h"

namespace game {

DESCRIBE(BiaoJiRotToCamera, Component, FIELDS(rotCenter, orilocalPosition, self, dis, camTrans))

void BiaoJiRotToCamera::onWake() {
    self = &object();
    orilocalPosition = object().localPosition();
    // Must come before onFrame below, which moves the object.
    dis = engine::distance(object().position(), rotCenter->position());
    // Looked up only here. Without a main camera at this moment camTrans stays empty and the
    // object isn't moved.
    if (const engine::Camera* camera = engine::Camera::main()) camTrans = &camera->object();
    onFrame();
}

void BiaoJiRotToCamera::onFrame() {
    if (!camTrans) return;
    rotCenter->lookAt(camTrans->position());
    // Needs the turn above first, as forward comes from it. With the centre at the origin, dis 2
    // and the camera at (0, 0, 10), the object lands at (0, 0, 2).
    object().setPosition(rotCenter->position() + rotCenter->forward() * dis);
}

void BiaoJiRotToCamera::onDisabled() {
    object().setLocalPosition(orilocalPosition);
}

}
