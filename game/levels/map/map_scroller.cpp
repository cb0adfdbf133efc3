/*
 * Scrolls a map panel vertically by moving its object toward targetPos. Presses, drags and
 * ScrollTo only change that target, and onFrame carries it out, while Reset moves the object at
 * once. onFrame stays idle while isRegisterHeight is false, which generalCollider decides from the
 * height it is given.
 */
#include "game/levels/map/map_scroller.h"

#include "engine/base/describe.h"
#include "engine/physics/collider.h"

#include <cmath>

namespace game {

DESCRIBE(MapScroller, Component,
         FIELDS(targetPos, minY, panelHeight, maxHeight, isDragLocked, isRegisterHeight, scroller, rate)
             METHODS(OnPress, OnDrag, ScrollTo, Reset, LockDrag))

void MapScroller::onWake() {
    instance = this;
}

Routine MapScroller::generalCollider(float minY, float maxY) {
    maxHeight = maxY - minY;
    // A height of 2000 puts the lower limit at -700, so y may run from -700 to 0.
    this->minY = 1300 - maxHeight;
    auto& box = object().add<engine::BoxCollider>();
    box.setSize({720, maxHeight + 200, 1});
    box.setCenter({0, (maxY - 200) * 0.5f, 0});
    isRegisterHeight = maxHeight > panelHeight;
    // The name means the parameter here, not the scroll limit in the field.
    if (!isRegisterHeight) object().setLocalPosition({0, minY, 0});
    co_await engine::nextFrame();
}

void MapScroller::Limit() {
    if (targetPos.y < minY)
        targetPos.y = minY;
    else if (targetPos.y > 0)
        targetPos.y = 0;
}

void MapScroller::OnPress(bool isPressed) {
    if (isPressed) return;
    const float y = object().localPosition().y;
    if (y < minY)
        targetPos.y = minY;
    else if (y > 0)
        targetPos.y = 0;
}

void MapScroller::OnDrag(Vector2 delta) {
    if (isDragLocked) return;
    scroller = false;
    targetPos.y += delta.y;
}

void MapScroller::ScrollTo(Vector3 pos) {
    targetPos = pos;
    scroller = true;
}

void MapScroller::Reset(Vector3 pos) {
    targetPos = pos;
    object().setLocalPosition(pos);
}

void MapScroller::onFrame() {
    constexpr float nearEnd = 20;
    if (!isRegisterHeight) return;
    const Vector3 place = object().localPosition();
    const bool isAtEnd = std::abs(place.y - minY) <= nearEnd || std::abs(place.y) <= nearEnd;
    // Between the ends a drag is followed at once; near an end, or after ScrollTo, the object
    // glides instead.
    if (!isAtEnd && !scroller) {
        Limit();
        return object().setLocalPosition(targetPos);
    }
    // From 0 toward -100 at a rate of 0.1 the steps reach -10, then -19. The target is clamped
    // only afterwards, so a pull past an end shows briefly and then eases back.
    object().setLocalPosition(place + (targetPos - place) * rate);
    Limit();
}

}
