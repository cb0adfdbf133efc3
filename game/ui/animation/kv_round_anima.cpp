/*
 * Moves a target on a circle or ellipse about origon, deriving its position from an angle and a
 * radius that change with each fixed step. onAnimaStart loads the start values, and onUpdate hands
 * the step length over in mDeltaTime, which setPosition and turn read.
 */
#include "game/ui/animation/kv_round_anima.h"

#include <cmath>

namespace game {

DESCRIBE(KVRoundAnima, KVAnimation,
         FIELDS(origon, radio, minRadio, maxRadio, radioAccelerate, stopBaseOnRadio, xRate, yRate, startAngle,
                angleCount, rotateSpeed, accelerate, isClockwise, useTag, tag1, tag2)
             FIELDS(mDeltaTime, mCurAngle, rotatedAngle, mCurSpeed, mCurRadio, tempX, tempY, temp, mCurPos)
                 METHODS(setPosition))

void KVRoundAnima::onAwake() {
    if (!useTag || (!tag1 && !tag2)) return;
    const Vector2 a = (tag1 ? tag1 : tag2)->localPosition().xy(),
                  b = (tag2 ? tag2 : tag1)->localPosition().xy();
    // The two tags lie at opposite ends of the circle: (0, 0) and (200, 0) give the centre (100,
    // 0) and the radius 100. A single tag stands for both and gives radius 0.
    origon = (a + b) / 2;
    radio = engine::distance(a, b) / 2;
}

void KVRoundAnima::reset() {
    KVAnimation::reset();
    mDeltaTime = rotatedAngle = 0;
    mCurAngle = startAngle;
    mCurSpeed = rotateSpeed;
    mCurRadio = radio;
}

void KVRoundAnima::onAnimaStart() {
    autoEnabled = false;
    mCurAngle = isOutro() ? 0 : startAngle;
    mDeltaTime = rotatedAngle = 0;
    mCurSpeed = rotateSpeed;
    mCurRadio = radio;
    // With mDeltaTime at 0 this places the target without advancing it.
    setPosition();
}

void KVRoundAnima::onUpdate(float deltaTime) {
    mDeltaTime = deltaTime;
    setPosition();
}

void KVRoundAnima::setPosition() {
    if (rotatedAngle >= angleCount) {
        stop();
        return;
    }
    mCurSpeed += accelerate * mDeltaTime;
    mCurRadio += (isIntro() ? radioAccelerate : -radioAccelerate) * mDeltaTime;
    // With stopBaseOnRadio set, radio has to start within these bounds, as otherwise the first
    // call already stops.
    if (mCurRadio > maxRadio || mCurRadio < minRadio) {
        mCurRadio = mCurRadio > maxRadio ? maxRadio : minRadio;
        if (stopBaseOnRadio) stop();
    }
    turn();
    tempX = origon.x + xRate * mCurRadio * std::cos(mCurAngle * AngleToRadio);
    tempY = origon.y + yRate * mCurRadio * std::sin(mCurAngle * AngleToRadio);
    mCurPos = {tempX, tempY, mTrans().localPosition().z};
    mTrans().setLocalPosition(mCurPos);
}

void KVRoundAnima::turn() {
    temp = mCurSpeed * mDeltaTime;
    rotatedAngle += temp;
    // Past the end the exact final angle is used: a clockwise intro from 0 over 90 degrees ends at
    // -90 even if the last step would reach -91.
    const bool isOver = rotatedAngle > angleCount;
    const float side = isClockwise ? -1.0f : 1.0f;
    if (isIntro())
        mCurAngle = isOver ? startAngle + side * angleCount : mCurAngle + side * temp;
    else
        mCurAngle = isOver ? startAngle : mCurAngle - side * temp;
}

}
