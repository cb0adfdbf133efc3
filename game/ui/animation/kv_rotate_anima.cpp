/*
 * Turns a target about an axis: once by a set angle, to and fro between two angles, or as a shake
 * with pauses. Each onUpdate adds the speed to mCurAngle, handles the limits and writes the result
 * as an absolute rotation, not as an addition to the last one. The card variant hooks in through
 * onTurned, after the angle is limited and before it shows.
 */
#include "game/ui/animation/kv_rotate_anima.h"

#include <cmath>

namespace game {

DESCRIBE(KVRotateAnima, KVAnimation,
         FIELDS(rotateAngle, direct, startSpeed, accelerate, mDeltaTime, mCurSpeed, mCurAngle))
DESCRIBE(CardAnima, KVRotateAnima, FIELDS(temp, tempAngle))
DESCRIBE(KVRotateRevertAnima, KVAnimation,
         FIELDS(startAngle, endAngle, loop, direct, startSpeed, accelerate, mDeltaTime, mCurSpeed, mCurAngle))
DESCRIBE(KVShakeAnima, KVAnimation,
         FIELDS(startSpeed, minAngle, maxAngle, direction, angleAfterOutro, timeBeteenTimes, timeBetween,
                mTimeBetween, mTimeBetweenTimes, mCurSpeed, mCurAngle, mDeltaTime))

void KVRotateAnima::onAnimaStart() {
    autoEnabled = false;
    mCurSpeed = isOutro() ? -mCurSpeed : startSpeed;
    mCurAngle = 0;
}

void KVRotateAnima::onUpdate(float deltaTime) {
    mDeltaTime = deltaTime;
    mCurSpeed += accelerate * deltaTime;
    mCurAngle += mCurSpeed * deltaTime;
    const float turned = std::abs(mCurAngle);
    // Passing the limit in either direction gives +rotateAngle, which the stop test below needs;
    // with 180 degrees, -183 becomes 180, the same pose as -180.
    if (turned > rotateAngle) mCurAngle = rotateAngle;
    onTurned(turned);
    mTrans().setLocalEulerAngles(direct * mCurAngle);
    if (mCurAngle >= rotateAngle) stop();
}

void CardAnima::onAnimaStart() {
    KVRotateAnima::onAnimaStart();
    temp = false;
}

void CardAnima::onTurned(float turned) {
    tempAngle = turned;
    if (turned > rotateAngle) mHalfEvent(2);
    if (temp || turned < rotateAngle * 0.5f) return;
    // The intro step that passes half way shows exactly half: with rotateAngle 180, a turn of 95
    // is set back to 90 and the next step goes on from there.
    mCurAngle = rotateAngle * 0.5f;
    mHalfEvent(1);
    temp = true;
}

void KVRotateRevertAnima::onAnimaStart() {
    autoEnabled = false;
    mDeltaTime = 0;
    mCurSpeed = startSpeed;
}

void KVRotateRevertAnima::onUpdate(float deltaTime) {
    mDeltaTime = deltaTime;
    mCurSpeed += accelerate * deltaTime;
    mCurAngle += mCurSpeed * deltaTime;
    if (mCurAngle > endAngle) {
        mDeltaTime = 0;
        // Set directly, so the way back begins without a start callback; startOutro does nothing
        // in this class.
        mStatus = AnimaStatus::OUTRO;
        mCurAngle = endAngle;
        mCurSpeed = -startSpeed;
    } else if (mCurAngle < startAngle) {
        if (loop) {
            mCurAngle = startAngle;
            mStatus = AnimaStatus::INTRO;
            mDeltaTime = 0;
            mCurSpeed = startSpeed;
        } else {
            stop();
        }
    }
    mTrans().setLocalEulerAngles(direct * mCurAngle);
}

void KVShakeAnima::startOutro() {
    stop();
    if (!target) target = &object();
    turnTo(angleAfterOutro);
}

void KVShakeAnima::onAnimaStart() {
    autoEnabled = false;
    mCurSpeed = startSpeed;
    mCurAngle = dot(mTrans().localEulerAngles(), direction);
}

void KVShakeAnima::onUpdate(float deltaTime) {
    mDeltaTime = deltaTime;
    if (mTimeBetween > 0) {
        mTimeBetween -= deltaTime;
        // mCurAngle keeps its limit value during the pause, and the shake resumes from there.
        turnTo(0);
        return;
    }
    mCurAngle += mCurSpeed * deltaTime;
    if (mCurAngle > maxAngle || mCurAngle < minAngle) {
        mCurAngle = mCurAngle > maxAngle ? maxAngle : minAngle;
        mCurSpeed = -mCurSpeed;
        // The counter starts at 0, so the first limit begins a pause; with timeBeteenTimes 2, the
        // next two limits only turn round and the third pauses again.
        if (mTimeBetweenTimes > 0) {
            --mTimeBetweenTimes;
        } else {
            mTimeBetween = timeBetween;
            mTimeBetweenTimes = static_cast<float>(timeBeteenTimes);
        }
    }
    turnTo(mCurAngle);
}

}
