/*
 * Turns a drag into a lean measured from where the press landed, and holds it until release.
 * Switching the component on or off releases too, so no push is left over.
 */
#include "game/playground/thumbstick.h"

#include "engine/ui/canvas.h"

namespace game {

DESCRIBE(Thumbstick, Component, FIELDS(ring, knob, reach))

void Thumbstick::pointerDown(const engine::Pointer& pointer) {
    if (!toRectangle(object(), pointer.position, start_)) return;
    if (!ring || !knob) return;
    ring->setActive(true);
    ring->setAnchoredPosition(start_);
    knob->setAnchoredPosition({});
}

void Thumbstick::drag(const engine::Pointer& pointer) {
    Vector2 now;
    if (!toRectangle(object(), pointer.position, now)) return;
    // With a reach of 90, 45 units to the right lean (0.5, 0); 180 units are cut to length 1, so
    // the knob stops at 90.
    lean_ = (now - start_) / reach;
    if (lean_.length() > 1) lean_ = lean_ / lean_.length();
    if (knob) knob->setAnchoredPosition(lean_ * reach);
}

void Thumbstick::release() {
    lean_ = {};
    if (ring) ring->setActive(false);
}

}
