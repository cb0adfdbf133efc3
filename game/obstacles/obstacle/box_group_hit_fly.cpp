/*
 * Throws a group of boxes along paths computed from the time since their start, not summed frame
 * by frame. A trigger entry or a call of OnStart records each box's pose; onFrame then advances
 * its delay and flight, and Reset puts it back. OnDrawGizmos draws the same path through Way.
 */
#include "game/obstacles/obstacle/box_group_hit_fly.h"

#include "game/run/rules/game_control.h"

#include "engine/render/debug_draw.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(BoxHitFlyData, void,
         FIELDS(box, delay, duration, velocity, acceleration, angular, angularDrag, startPos, startRot,
                isRunning, curDelay, curTime)
             METHODS(Init, OnStart, Reset, OnUpdate, UpdateParabola, OnDrawGizmos))
DESCRIBE(BoxGroupHitFly, Component,
         FIELDS(boxes, isTriggerClosed) METHODS(OnStart, CloseTrigger, Reset, OnDrawGizmos))

namespace {

// Until it would turn back; a stop before the start keeps it where it is.
float slowingWay(float velocity, float acceleration, float duration, float time) {
    // With velocity 10 and acceleration -5 the stop comes at 2 seconds, so any later time still
    // gives 10 * 2 - 5 * 4 / 2 = 10. Zero acceleration has no stop and would divide by zero, so
    // the duration is the limit.
    const float stop = acceleration == 0 ? duration : -velocity / acceleration;
    const float t = std::max(0.0f, std::min(time, stop));
    return velocity * t + acceleration * t * t / 2;
}

}

void BoxHitFlyData::Init() {
    if (box) {
        startPos = box->position();
        startRot = box->rotation();
    }
    isRunning = false;
}

void BoxHitFlyData::OnStart() {
    // A second trigger in mid-flight must not record the flying pose as the start.
    if (isRunning) return;
    Init();
    curDelay = curTime = 0;
    isRunning = true;
}

void BoxHitFlyData::Reset() {
    // Only a started box has a fresh start pose to go back to.
    if (box && isRunning) box->setPose(startPos, startRot);
    isRunning = false;
}

void BoxHitFlyData::OnUpdate(float dt) {
    if (!box || !isRunning) return;
    if (curDelay < delay) {
        curDelay += dt;
        if (curDelay < delay) return;
        // The part of the frame beyond the delay counts as flight: a delay of 0.5 reached at 0.52
        // starts at 0.02.
        curTime = std::clamp(curDelay - delay, 0.0f, duration);
    } else {
        // A finished box rests at its end with isRunning still true, so only Reset lets it start
        // again.
        if (curTime >= duration) return;
        curTime = std::clamp(curTime + dt, 0.0f, duration);
    }
    UpdateParabola(curTime);
}

Vector3 BoxHitFlyData::Way(float time) const {
    return {slowingWay(velocity.x, acceleration.x, duration, time),
            velocity.y * time + acceleration.y * time * time / 2,
            slowingWay(velocity.z, acceleration.z, duration, time)};
}

void BoxHitFlyData::UpdateParabola(float time) {
    box->setPosition(startPos + Way(time));
    const float spin = angular.length();
    if (spin <= 0) return;
    // Spin of 90 with a drag of 45 ends after 2 seconds, at 90 degrees.
    const float angle = slowingWay(spin, -angularDrag, duration, time);
    box->setRotation(startRot * Quaternion::angleAxis(angle, angular.normalized()));
}

void BoxHitFlyData::OnDrawGizmos() const {
    if (!box || duration <= 0) return;
    const Vector3 start = isRunning ? startPos : box->position();
    Vector3 last = start;
    for (float time = 0; time < duration;) {
        time = std::min(time + 0.01f, duration);
        const Vector3 next = start + Way(time);
        engine::debugDraw::line(last, next, {1, 0, 0, 1});
        last = next;
    }
}

void BoxGroupHitFly::OnStart() {
    for (BoxHitFlyData& box : boxes) box.OnStart();
}

void BoxGroupHitFly::Reset() {
    for (BoxHitFlyData& box : boxes) box.Reset();
}

void BoxGroupHitFly::onDisabled() {
    Reset();
    isTriggerClosed = false;
}

void BoxGroupHitFly::onFrame() {
    const float dt = engine::frame::delta() * GameControl::gameTimeScale;
    for (BoxHitFlyData& box : boxes) box.OnUpdate(dt);
}

void BoxGroupHitFly::onTriggerEnter(engine::Collider&) {
    if (!isTriggerClosed) OnStart();
}

void BoxGroupHitFly::OnDrawGizmos() const {
    for (const BoxHitFlyData& box : boxes) box.OnDrawGizmos();
}

}
