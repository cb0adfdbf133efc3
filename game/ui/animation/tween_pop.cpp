/*
 * Pops its object by tweening the scale from 0.8 back to rest. Both init and onWake make sure the
 * rest scale is known, and init restores it before it starts the routine that waits and pops.
 */
#include "game/ui/animation/tween_pop.h"

#include "engine/base/describe.h"
#include "engine/tween/tween.h"

namespace game {

DESCRIBE(TweenPop, Component,
         FIELDS(delay, duration, easeType, cycleTime, oneTime, m_vec3Scale) FIELD_AS("auto", auto_)
             OVERLOAD(init, void()) OVERLOAD(init, void(float)))

void TweenPop::onWake() {
    keepRest();
}

// Its screen may ask for a pop before it comes up itself.
void TweenPop::keepRest() {
    if (dot(m_vec3Scale, m_vec3Scale) < 1e-10f) m_vec3Scale = object().localScale();
}

void TweenPop::onEnabled() {
    if (auto_) init();
}

void TweenPop::onDisabled() {
    stopRoutines("coroutne_play");
}

void TweenPop::init() {
    keepRest();
    object().setLocalScale(m_vec3Scale);
    engine::tween::pause(this);
    // While it is off only the scale is restored; onEnabled calls init again if auto_ is set.
    if (!isOn()) return;
    stopRoutines("coroutne_play");
    startRoutine(coroutne_play(), "coroutne_play");
}

Routine TweenPop::coroutne_play() {
    do {
        if (delay > 0) co_await engine::seconds(delay);
        engine::tween::scale(object(), Vector3{0.8f, 0.8f, 1}, duration).ease(easeType).id(this).from();
        if (oneTime) co_return;
        // The delay comes on top: with delay 1 and cycleTime 4 it pops every 5 seconds.
        co_await engine::seconds(cycleTime);
    } while (isOn());
}

}
