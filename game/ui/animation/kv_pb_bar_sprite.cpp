/*
 * Moves an image's fill amount towards a target once per frame and disables itself on arrival. The
 * show and hide methods call begin, which sets the direction and enables the component, and then
 * setWay, which reads that direction to fix the start.
 */
#include "game/ui/animation/kv_pb_bar_sprite.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE_ENUM(KVPbBarSprite::TYPE, Time, Delta)

DESCRIBE(KVPbBarSprite, Component,
         FIELDS(progress, _tag, time, delta, mShowType, curAmount, fromAmount, targetAmount, isIntentToShow,
                mCurTime, onStart, onEnd) PROPERTY(TAG)
             METHODS(showByTime, showByDelta, hideByTime, hideByDelta, setSprite))

void KVPbBarSprite::onWake() {
    setFill(0);
}

void KVPbBarSprite::setFill(float amount) {
    // Without an image the amounts still advance and onEnd still comes.
    if (progress) progress->fillAmount = amount;
}

void KVPbBarSprite::begin(TYPE type, bool isShowing) {
    onStart(isShowing);
    mShowType = type;
    isIntentToShow = isShowing;
    mCurTime = 0;
    setEnabled(true);
}

void KVPbBarSprite::setWay(float from, float to) {
    // Emptying from 0 leaves the bar as it is.
    if (isIntentToShow ? from >= 0 : from > 0) {
        curAmount = from;
        setFill(from);
    }
    // For a start below 0, say -1 with the bar at 0.4, the way runs from 0.4.
    fromAmount = from < 0 ? curAmount : from;
    targetAmount = to;
}

void KVPbBarSprite::showByTime(float seconds, float from, float to) {
    begin(TYPE::Time, true);
    time = seconds;
    setWay(from, to);
}

void KVPbBarSprite::showByDelta(float step, float from, float to) {
    begin(TYPE::Delta, true);
    delta = step;
    setWay(from, to);
}

void KVPbBarSprite::hideByTime(float seconds, float from, float to) {
    begin(TYPE::Time, false);
    if (seconds > 0) time = seconds;
    setWay(from, to);
}

void KVPbBarSprite::hideByDelta(float step, float from, float to) {
    begin(TYPE::Delta, false);
    if (step > 0) delta = step;
    setWay(from, to);
}

void KVPbBarSprite::onFrame() {
    // Tested before the step, so a value past the target is corrected one frame later: steps of
    // 0.3 from 0 to 1 give 0.3, 0.6, 0.9 and 1.2, and the fifth frame sets 1 and ends.
    if (isIntentToShow ? curAmount >= targetAmount : curAmount <= targetAmount) {
        setFill(targetAmount);
        setEnabled(false); // first: the listener may start the next change
        onEnd(isIntentToShow);
        return;
    }
    if (mShowType == TYPE::Delta) {
        curAmount += isIntentToShow ? delta : -delta;
    } else {
        mCurTime += engine::frame::delta();
        curAmount = engine::lerp(fromAmount, targetAmount, time > 0 ? mCurTime / time : 1);
    }
    setFill(curAmount);
}

}
