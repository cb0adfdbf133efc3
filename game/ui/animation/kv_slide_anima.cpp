/*
 * Moves a target in a straight line between two positions. Intro or outro decides at the start
 * which end is the origin, and each update moves on until the way from there is as long as the
 * whole, then settles on destPos. KVSlideAnima steps per update, whatever time has passed;
 * KVSlideBoundAnima keeps a velocity, scales it by the frame's time and may be thrown back at the
 * end.
 */
#include "game/ui/animation/kv_slide_anima.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(KVSlideAnima, KVAnimation,
         FIELDS(startPos, endPos, startSpeed, accelerate, distance, mCurPos, oriPos, destPos, direct,
                mCurSpeed) METHODS(init))
DESCRIBE(KVSlideBoundAnima, KVAnimation,
         FIELDS(startPos, endPos, startSpeed, accelerate, boundIntro, boundOutro, boundFactory)
             FIELDS(direction, oriPos, destPos, speed, mCurPos, mDeltaTime, moved) METHODS(calc))

void KVSlideAnima::init(Vector3 start, Vector3 end, float speed, float acceleration) {
    startPos = mCurPos = start;
    endPos = end;
    startSpeed = mCurSpeed = speed;
    accelerate = acceleration;
    distance = (end - start).lengthSquared();
}

void KVSlideAnima::onAnimaStart() {
    autoEnabled = false;
    oriPos = isIntro() ? startPos : endPos;
    destPos = isIntro() ? endPos : startPos;
    mCurPos = oriPos;
    mCurSpeed = startSpeed;
    direct = (destPos - oriPos).normalized();
    mTrans().setLocalPosition(oriPos);
    distance = (destPos - oriPos).lengthSquared();
}

void KVSlideAnima::onUpdate(float) {
    // The step grows before it is taken: with startSpeed 10 and accelerate 0.1 the first is 11
    // long, the second 12.1.
    mCurSpeed *= 1 + accelerate;
    mCurPos = mTrans().localPosition() + direct * mCurSpeed;
    const bool isThere = (mCurPos - oriPos).lengthSquared() >= distance;
    mTrans().setLocalPosition(isThere ? destPos : mCurPos);
    if (isThere) stop();
}

void KVSlideBoundAnima::onAnimaStart() {
    autoEnabled = false;
    mDeltaTime = 0;
    oriPos = isIntro() ? startPos : endPos;
    destPos = isIntro() ? endPos : startPos;
    mCurPos = oriPos;
    mTrans().setLocalPosition(oriPos);
    direction = (destPos - oriPos).normalized();
    speed = isIntro() ? direction * startSpeed : Vector3();
}

void KVSlideBoundAnima::onUpdate(float) {
    calc();
}

void KVSlideBoundAnima::calc() {
    mDeltaTime = engine::frame::delta();
    if (mCurve == CURVE::LINE) speed += direction * (accelerate * mDeltaTime);
    mCurPos += speed * mDeltaTime;
    const Vector3 way = mCurPos - oriPos;
    if (way.lengthSquared() < (destPos - oriPos).lengthSquared() || !(way.normalized() == direction)) {
        moved = true;
        mTrans().setLocalPosition(mCurPos);
        return;
    }
    mTrans().setLocalPosition(destPos);
    const bool bounces = (isIntro() && boundIntro) || (isOutro() && boundOutro);
    // Arriving at 10 with a boundFactory of -0.2, it goes back at 2, and accelerate returns it at
    // about 2. The square, 4, is still above 2, so it goes back at 0.4; the next arrival, 0.16,
    // ends it. Between two bounces at least one step must fall short of the end, or it stops.
    if (bounces && speed.lengthSquared() > 2 && moved) {
        moved = false;
        mCurPos = destPos;
        speed *= boundFactory;
    } else {
        stop();
    }
}

}
