/*
 * Turns a sideways drag of one finger, or the keys A and D, into a call of mOnSliderListener while
 * the owner panel is on top. A touch has to pass several gates over the frames: it must be seen to
 * begin, leave a start point, then move far and level enough. lockPos throws away whatever was
 * under way when the panel was covered or enabled.
 */
#include "game/ui/panels/touch_listener.h"

#include "game/ui/panels/ui_manager.h"

#include "engine/base/describe.h"
#include "engine/input/input.h"
#include "engine/ui/canvas.h"

namespace game {

DESCRIBE(TouchListener, Component, FIELDS(mouseUp, angleValue, length, ownerContainer))

void TouchListener::onWake() {
    if (!ownerContainer) ownerContainer = &object();
}

bool TouchListener::isOnTop() const {
    const SceneObject* top = UIManager::instance ? UIManager::instance->GetTopPanel() : nullptr;
    return top && top == ownerContainer.get() && !engine::CanvasGroup::bars(*top);
}

void TouchListener::onFrame() {
    if (!isOnTop()) {
        lockPos = true;
        return;
    }
    if (engine::input::isDown(engine::Key::A))
        mOnSliderListener(false);
    else if (engine::input::isDown(engine::Key::D))
        mOnSliderListener(true);

    const auto& touches = engine::input::touches();
    if (touches.empty() || lockPos) {
        mouse = {};
        lockPos = startTouch = false;
        activeT = true;
        return;
    }
    if (touches.size() != 1 || !activeT) return;
    const engine::Touch touch = touches.front();
    // A finger that was already down when the lock was lifted never shows its Begin here, so it
    // can't swipe.
    startTouch = startTouch || touch.phase == engine::TouchPhase::Begin;
    if (!startTouch) return;
    if (mouse == Vector2()) {
        mouse = touch.position;
        return;
    }
    const Vector2 way = touch.position - mouse;
    // With mouseUp (0, 1) a move of (-30, 10) gives 0.32 and counts, while (-30, 30) gives 0.71
    // and is too steep. A failed test ends nothing: the start point stays, and the same touch may
    // still pass later.
    if (std::abs(dot(mouseUp, way.normalized())) >= angleValue || std::abs(way.x) < length) return;
    activeT = false;
    mOnSliderListener(way.x < 0);
}

}
