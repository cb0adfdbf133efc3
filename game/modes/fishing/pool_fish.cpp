/*
 * Moves one fish across the pool on a sine wave. Enter sets side, height and start; each Swim then
 * advances clock and distance and places the object, until isGone finds the full width behind it.
 */
#include "game/modes/fishing/pool_fish.h"

#include <algorithm>
#include <cmath>

namespace game {

DESCRIBE(PoolFish, Component, FIELDS(fishID, speed, radius, swing, size, tail))

void PoolFish::Enter(float halfWidth, float height, bool toRight, float start) {
    halfWidth_ = halfWidth;
    height_ = height;
    way_ = toRight ? 1.0f : -1.0f;
    // A positive start lies outside the edge: with halfWidth 400 and start 50, a fish going right
    // begins at x = -450.
    gone_ = -start;
    time_ = start * 0.02f;
    hurry_ = 0;
    object().setLocalScale({size, size, size});
    Swim(0);
}

void PoolFish::Swim(float seconds) {
    hurry_ = std::max(0.0f, hurry_ - seconds);
    // Flee sets hurry_ to 1, so the pace jumps to 2.6 and sinks back to 1 within a second.
    const float pace = 1 + 1.6f * hurry_;
    time_ += seconds * pace;
    gone_ += seconds * speed * pace;
    const Vector2 at = place();
    object().setLocalPosition({at.x, at.y, -100});
    // It looks where it swims, and a little towards who fishes.
    const float climb = std::cos(time_ * 1.3f) * 9;
    object().setLocalRotation(Quaternion::euler({0, way_ > 0 ? 14.0f : 166.0f, climb}));
    if (tail) tail->setLocalRotation(Quaternion::euler({0, std::sin(time_ * 9) * 26, 0}));
}

Vector2 PoolFish::place() const {
    return {way_ * (gone_ - halfWidth_), height_ + std::sin(time_ * 1.3f) * swing};
}

bool PoolFish::isGone() const {
    return gone_ > 2 * halfWidth_;
}

}
