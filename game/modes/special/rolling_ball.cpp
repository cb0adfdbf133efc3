/*
 * Moves ball and rider by the distance run since enabling: it sets the width, keeps the ball
 * touching the ground, turns it and stands the rider on top.
 */
#include "game/modes/special/rolling_ball.h"

#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"

#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(RollingBall, Component, FIELDS(ball, body, startSize, size, growWay, rollSpeed) METHODS(Grow))

void RollingBall::Grow(float newSize, float newRollSpeed) {
    size = newSize;
    rollSpeed = newRollSpeed;
}

void RollingBall::onLateFrame() {
    if (!Master::IsGameRun()) return;
    const float step = PlayerControl::Instance()->GetCurrentSpeed() * engine::frame::delta();
    way_ += step;
    const float width = engine::lerp(startSize, size, std::min(1.0f, way_ / growWay));
    ball->setLocalScale(Vector3::one() * width);
    ball->setLocalPosition({0, width / 2, 0});
    // Distance over radius is the angle in radians: 1 unit at width 2 and rollSpeed 1 turns it by
    // 1 radian, about 57 degrees.
    ball->turn({step * rollSpeed / (width / 2) * engine::radiansToDegrees, 0, 0});
    body->setLocalPosition({0, width, 0});
}

}
