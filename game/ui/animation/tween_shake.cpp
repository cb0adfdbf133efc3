/*
 * Shakes an object's position, rotation or scale around a rest value. TweenShake keeps the rhythm:
 * on enabling it restores the rest, drops the old tween and routine, then calls shake() once or in
 * a loop. Each derived class notes its rest in onWake, which must come before the first rest().
 */
#include "game/ui/animation/tween_shake.h"

#include "engine/tween/tween.h"

namespace game {

DESCRIBE(TweenShake, Component, FIELDS(delay, duration, vibrato, randomess, oneTime, cycleTime))
DESCRIBE(TweenShakePosition, TweenShake, FIELDS(strenth, position))
DESCRIBE(TweenShakeRotation, TweenShake, FIELDS(strength, rotation))
DESCRIBE(TweenShakeScale, TweenShake, FIELDS(strength, m_event, m_vec3Scale))

namespace {

bool isUnset(Vector3 v) {
    return dot(v, v) < 1e-10f;
}

}

void TweenShake::onEnabled() {
    rest();
    engine::tween::pause(this);
    stopRoutines("coroutne_play"); // one that still waits from before
    startRoutine(coroutne_play(), "coroutne_play");
}

Routine TweenShake::coroutne_play() {
    do {
        // The delay lies within the tween and doesn't lengthen the cycle: with 0.2 and a cycleTime
        // of 4, shakes begin at 0.2, 4.2 and so on.
        shake();
        if (oneTime) co_return;
        co_await engine::seconds(cycleTime);
    } while (isOn());
}

void TweenShakePosition::onWake() {
    if (isUnset(position)) position = object().localPosition();
}

void TweenShakePosition::shake() {
    engine::tween::pause(this);
    engine::tween::shakePosition(object(), duration, strenth, vibrato, randomess).delay(delay).id(this);
}

void TweenShakeRotation::onWake() {
    // w is the cosine of half the angle, so a turn below about 0.16 degrees counts as none.
    if (rotation.w > 0.999999f) rotation = object().localRotation();
}

void TweenShakeRotation::shake() {
    engine::tween::pause(this);
    engine::tween::shakeRotation(object(), duration, strength, vibrato, randomess).delay(delay).id(this);
}

void TweenShakeScale::onWake() {
    if (isUnset(m_vec3Scale)) m_vec3Scale = object().localScale();
}

void TweenShakeScale::shake() {
    rest();
    engine::tween::shakeScale(object(), duration, strength, vibrato, randomess)
        .delay(delay)
        .id(this)
        .onComplete({this, [this] { m_event(); }});
}

}
