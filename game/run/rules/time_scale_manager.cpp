/*
 * Moves the engine's time scale towards targetScale, one step per frame, from TweenTo until the
 * two are exactly equal.
 */
#include "game/run/rules/time_scale_manager.h"

#include "game/run/rules/run_scope.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(TimeScaleManager, Component, FIELDS(isStart, targetScale, tweenTime) METHODS(TweenTo, Reset))

void TimeScaleManager::TweenTo(float targetScale, float time) {
    this->targetScale = targetScale;
    tweenTime = time;
    isStart = true;
}

void TimeScaleManager::Reset(bool isTween) {
    if (isTween)
        TweenTo(1, 1);
    else
        engine::frame::setTimeScale(1);
}

void TimeScaleManager::onWake() {
    instance = this;
    RunScope::watch(*this);
}

void TimeScaleManager::onFrame() {
    if (!isStart) return;
    // The step is a share of what is left, not seconds: from 1 to 0 with 0.5 it gives 0.5, then
    // 0.25.
    const float scale = engine::lerp(engine::frame::timeScale(), targetScale, tweenTime);
    engine::frame::setTimeScale(scale);
    isStart = scale != targetScale;
}

}
