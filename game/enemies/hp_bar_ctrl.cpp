/*
 * Shows a health bar that slides towards its latest value and hides when no new value has come for
 * hideTime. SetInitValue sets the numbers and hides it, SetValue brings it up and restarts the
 * timer, and onFrame moves the fill and keeps it turned to the camera.
 */
#include "game/enemies/hp_bar_ctrl.h"

#include "game/presentation/camera/camera_follow.h"

#include "engine/base/text.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"
#include "engine/ui/world_text.h"

namespace game {

DESCRIBE(HPBarCtrl, Component,
         FIELDS(levelText, rendererHP, hideTime, self, camTrans, curValue, targetValue, showTime)
             METHODS(SetInitValue, SetValue))

void HPBarCtrl::onWake() {
    self = &object();
    if (rendererHP) matHP = rendererHP->material();
}

void HPBarCtrl::SetInitValue(float curvalue, float targetvalue, int32_t level) {
    curValue = curvalue;
    targetValue = targetvalue;
    object().setActive(false);
    if (levelText) levelText->text = engine::str(level);
}

void HPBarCtrl::SetValue(float value) {
    showTime = 0;
    targetValue = value;
    if (matHP) matHP->setNumber("_Alpha", 1);
    // A bar already in view has its camera and is turned in onFrame.
    if (object().activeSelf()) return;
    object().setActive(true);
    if (CameraFollow::Instance) camTrans = &CameraFollow::Instance->cam->object();
    FaceCamera();
}

void HPBarCtrl::onFrame() {
    const float dt = engine::frame::delta();
    // Covers a share of the remaining gap: at dt 0.02 a tenth, so from 1 towards 0.5 the first
    // step gives 0.95.
    curValue = engine::lerp(curValue, targetValue, 5 * dt);
    if (matHP) matHP->setNumber("_FillAmount", curValue);
    showTime += dt;
    if (showTime > hideTime) object().setActive(false);
    FaceCamera();
}

void HPBarCtrl::FaceCamera() {
    if (!camTrans)
        if (engine::Camera* main = engine::Camera::main()) camTrans = &main->object();
    if (!camTrans) return;
    object().setRotation(camTrans->rotation());
    // The half turn after copying the camera's rotation makes the bar look back at it.
    object().turn({0, 180, 0});
}

}
