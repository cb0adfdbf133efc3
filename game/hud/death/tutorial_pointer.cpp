/*
 * Places an animated hand beside a point of the canvas, and shows or hides a finger as
 * DataController says. Initialize has to run before ShowPointerOver, which scales by the canvas
 * size stored there. ShowPointerOver turns an element's position into canvas coordinates and
 * leaves the placing to ShowPointerAt.
 */
#include "game/hud/death/tutorial_pointer.h"

#include "game/app/data_controller.h"

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(TutorialPointer, Component,
         FIELDS(_pointer, _uiCamera, _canvas, _icon)
             METHODS(Initialize, ShowPointerAt, Hide, IsOnTop, IsOnBottom, IsOnRight, IsOnLeft))
DESCRIBE(UIFinger, Component)

void TutorialPointer::Initialize() {
    canvasSize = _canvas->object().rect().size();
}

void TutorialPointer::Hide() {
    _pointer->setBool("IsVisible", false);
}

void TutorialPointer::ShowPointerAt(float x, float y) {
    // A hand that is still visible is hidden first and called again half a second later. By then
    // Hide has cleared IsVisible, so the second call gets past this branch.
    if (_pointer->getBool("IsVisible")) {
        engine::tween::sequence()
            .call({this, &TutorialPointer::Hide})
            .wait(0.5f)
            .call({this, [this, x, y] { ShowPointerAt(x, y); }})
            .id("UI");
        return;
    }
    const Vector2 half = _icon->object().rect().size() / 2;
    const bool isTop = IsOnTop(x, y), isRight = IsOnRight(x, y);
    // With half an icon of 50 by 40, a target at (200, 150) is top right and puts the hand at
    // (150, 110), towards the centre.
    const Vector2 offset{isTop && isRight ? -half.x : half.x, isTop || isRight ? -half.y : half.y};
    if (!isTop && !isRight) engine::logInfo(engine::str("底+左=", offset.x, " ", offset.y));
    object().setAnchoredPosition(Vector2{x, y} + offset);
    object().setLocalRotation(Quaternion::angleAxis(isTop && isRight ? 180 : 0, Vector3::up()) *
                              Quaternion::angleAxis(15, Vector3::forward()));
    _pointer->setBool("IsVisible", true);
}

void TutorialPointer::ShowPointerOver(Ref<SceneObject> element, Vector2 offset) {
    const Ref<engine::Camera> camera = _uiCamera ? _uiCamera : Ref<engine::Camera>(engine::Camera::main());
    const Vector3 seen = camera->worldToViewport(element->position());
    const Vector2 pivot = element->layout().pivot, size = element->rect().size();
    // The viewport runs from 0 to 1, so subtracting a half moves the origin to the centre. On a
    // canvas 1000 wide, 0.75 gives 250; an element 100 wide with pivot 0 adds 50 to reach its
    // middle.
    ShowPointerAt((seen.x - 0.5f) * canvasSize.x + size.x * (0.5f - pivot.x) + offset.x,
                  (seen.y - 0.5f) * canvasSize.y + size.y * (0.5f - pivot.y) + offset.y);
}

void UIFinger::onWake() {
    object().setActive(DataController::instance->isShowFinger());
}

}
