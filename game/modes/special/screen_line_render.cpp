/*
 * Hangs a trail renderer under the main camera and moves it to the pointer each frame while that
 * is held. startTrail must come first, as it finds the camera and the renderer that the others
 * use. stopTrail only switches the renderer off, and a new start resumes it.
 */
#include "game/modes/special/screen_line_render.h"

#include "engine/input/input.h"
#include "engine/render/camera.h"
#include "engine/render/particles.h"

namespace game {

DESCRIBE(ScreenLineRender, Component,
         FIELDS(isStart, mTrans, liner, cameraTrans) METHODS(startTrail, stopTrail, destroyThis))

namespace {

constexpr float depth = 3.3f; // before the camera

}

void ScreenLineRender::startTrail() {
    const engine::Camera* camera = engine::Camera::main();
    if (!camera) return;
    mTrans = &object();
    cameraTrans = &camera->object();
    mTrans->setParent(cameraTrans, false);
    mTrans->setLocalPosition({0, 0, depth});
    follow(); // no streak from the middle
    liner = object().get<engine::TrailRenderer>();
    liner->setEnabled(true);
    isStart = true;
}

void ScreenLineRender::onFrame() {
    // The renderer's own state counts too, since isStart stays true after stopTrail().
    if (isStart && liner && liner->isEnabled()) follow();
}

void ScreenLineRender::follow() {
    const engine::Camera* camera = cameraTrans ? cameraTrans->get<engine::Camera>() : nullptr;
    // With the pointer up, the trail stays at its last place.
    if (!camera || !engine::input::isPointerHeld()) return;
    const Vector2 finger = engine::input::pointer();
    // The same depth as the local z, so the point stays on one plane before the camera.
    mTrans->setPosition(camera->screenToWorld({finger.x, finger.y, depth}));
}

void ScreenLineRender::stopTrail() {
    if (liner) liner->setEnabled(false);
}

void ScreenLineRender::destroyThis() {
    isStart = false;
    if (liner) engine::destroy(liner);
    engine::destroy(&object());
}

}
