/*
 * Measures one finger's way from an anchor and reports a swipe once it is long enough. A result
 * locks further ones until a call finds no touches, which also clears the anchor. With two or more
 * fingers the answer is 0.
 */
#include "game/modes/special/scroll.h"

namespace game {

DESCRIBE(Scroll, Component,
         FIELDS(mouse, touchActive, angleValue, touchCount, point, v, length)
             METHODS(GetScrollResult, doSlide))

int32_t Scroll::GetScrollResult() {
    const auto& touches = engine::input::touches();
    touchCount = static_cast<int32_t>(touches.size());
    if (touchCount == 0) {
        mouse = {};
        touchActive = true;
    }
    if (touchCount != 1 || !touchActive) return 0;
    touch = touches.front();
    if (mouse.lengthSquared() < 1e-10f) {
        mouse = touch.position;
        return 0;
    }
    v = touch.position;
    const int32_t result = Direction();
    if (result != 0) touchActive = false;
    return result;
}

int32_t Scroll::Direction() {
    const Vector2 way = v - mouse;
    // The vertical share of the way: (30, 10) gives 0.32, below 0.7, so it leads aside and returns
    // -1; (10, 30) gives 0.95 and returns 2.
    point = way.length() > 1e-5f ? way.y / way.length() : 0;
    if (point > -angleValue && point < angleValue) return way.x <= -length ? 1 : way.x >= length ? -1 : 0;
    if (point <= -angleValue) return way.y <= -length ? -2 : 0;
    return point > angleValue && way.y >= length ? 2 : 0;
}

Routine Scroll::doSlide() {
    touchActive = false;
    co_await engine::seconds(0.2);
    mouse = touch.position;
    touchActive = true;
}

}
