/*
 * Runs an animation as a small state machine. startIntro and startOutro set the status;
 * onFixedStep spends the start delay, moves the target through onUpdate, spends the showing time
 * and then lets rest() report the end and switch things off. A derived class ends a motion with
 * stop(), which settles the status, while the finish callback comes from a later fixed step.
 */
#include "game/ui/animation/kv_animation.h"

#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(KVAnimation::AnimaType, ALPHA, SCALE, POSITION, SLIDEBOUNCE, SCALEBOUND)
DESCRIBE_ENUM(KVAnimation::CURVE, LINE, LN, CONIC, COS)
DESCRIBE_ENUM(KVAnimation::AnimaStatus, SHOW, INTRO, HIDE, OUTRO)

DESCRIBE(KVAnimation, Component,
         FIELDS(target, mType, mStatus, mCurve)
             FIELDS(timeToShow, timerToEnd, mStartTime, mEndTime, stopAtEnd)
                 FIELDS(startOnEnable, startOnDisable, hideAfterIntro, hideAfterFinish, disableAfterIntro,
                        disableAfterOutro, removeAnimaAfterFinished, autoEnabled)
                     FIELDS(callback, onTimeReach) METHODS(startIntro, startOutro, stop, reset, bindTarget))

void KVAnimation::onWake() {
    mType = getAnimaType();
    target = &object();
    mStartTime = timeToShow;
    onAwake();
}

void KVAnimation::onEnabled() {
    if (!startOnEnable || !autoEnabled) return;
    reset();
    startIntro(false);
}

void KVAnimation::onDisabled() {
    if (startOnDisable && autoEnabled) startOutro();
}

void KVAnimation::startIntro(bool force) {
    callback(this, true, false);
    // The showing time starts afresh here, but the start delay does not: reset() renews that one.
    mEndTime = timerToEnd;
    stopAtEnd = timerToEnd > 0;
    if (!target) target = &object();
    target->setActive(true);
    mStatus = AnimaStatus::INTRO;
    // Comes before setEnabled because it clears autoEnabled; otherwise onEnabled could start the
    // intro a second time.
    onAnimaStart();
    if (force || !isEnabled()) setEnabled(true);
}

void KVAnimation::startOutro() {
    callback(this, false, false);
    if (!target) target = &object();
    mStatus = AnimaStatus::OUTRO;
    onAnimaStart();
    setEnabled(true);
}

void KVAnimation::stop() {
    if (isIntro())
        mStatus = AnimaStatus::SHOW;
    else if (isOutro())
        mStatus = AnimaStatus::HIDE;
    onAnimationEnd();
    if (removeAnimaAfterFinished) engine::destroy(this);
}

void KVAnimation::reset() {
    mStartTime = timeToShow;
    mEndTime = timerToEnd;
    stopAtEnd = timerToEnd > 0;
}

void KVAnimation::onFixedStep() {
    const float step = engine::frame::delta();
    if (mStartTime > 0) {
        // Clamping to exactly 0 lets the test below succeed, and -1 then marks it as done: a delay
        // of 0.05 with steps of 0.02 leaves 0.03, 0.01 and 0, and the fourth step announces it and
        // moves.
        mStartTime = std::max(mStartTime - step, 0.0f);
        return;
    }
    if (mStartTime == 0 && timeToShow > 0) {
        onTimeReach(this, true);
        mStartTime = -1;
    }
    if (isIntro() || isOutro()) {
        onUpdate(step);
        return;
    }
    if (mEndTime > 0) {
        mEndTime = std::max(mEndTime - step, 0.0f);
        return;
    }
    if (mEndTime == 0 && timerToEnd > 0) {
        onTimeReach(this, false);
        mEndTime = -1;
    }
    rest();
}

void KVAnimation::rest() {
    // With timerToEnd set, the intro's finish is reported after the countdown, not on arrival.
    callback(this, mStatus == AnimaStatus::SHOW, true);
    if (isIntro() || isOutro()) return; // a listener has started it anew
    if (mStatus == AnimaStatus::SHOW) {
        if (stopAtEnd) {
            startOutro();
            return;
        }
        if (hideAfterIntro) object().setActive(false);
        if (disableAfterIntro) setEnabled(false);
    } else if (mStatus == AnimaStatus::HIDE && hideAfterFinish) {
        object().setActive(false);
    }
    if (disableAfterOutro) setEnabled(false);
    // Comes last, so that the setEnabled(false) above can't make onDisabled start an outro.
    autoEnabled = true;
}

}
