/*
 * Slides a target along a line by elapsed time, and in the derived classes scales and turns it on
 * the way. Each layer sets its own part of the transform and hands on to its base, down to
 * KVSlideAnima2, which moves the target and stops at the end. Scale and rotation both follow
 * progress(), so they depend on the way covered, not on the time.
 */
#include "game/ui/animation/kv_slide_anima2.h"

#include "game/core/log/tobrin_log.h"

namespace game {

DESCRIBE(KVSlideAnima2, KVAnimation,
         FIELDS(startPos, endPos, startSpeed, accelerate, horizon, distance, mCurPos, speed, oriPos, destPos,
                direct, mDeltaTime) METHODS(init))
DESCRIBE(KVSlideScaleAnima, KVSlideAnima2,
         FIELDS(startScale, endScale, revertProgress, oriScale, destScale, rate))
DESCRIBE(KVSlideScaleRotAnima, KVSlideScaleAnima, FIELDS(rotaTotal, rotaDiect, curRotate))

void KVSlideAnima2::init(Vector3 start, Vector3 end, float speedAtStart, float acceleration) {
    startPos = mCurPos = start;
    endPos = end;
    startSpeed = speedAtStart;
    accelerate = acceleration;
}

void KVSlideAnima2::onAnimaStart() {
    autoEnabled = false;
    oriPos = isIntro() ? startPos : endPos;
    destPos = isIntro() ? endPos : startPos;
    // Both ends take the object's height at this moment, so the way and its length are purely
    // sideways.
    if (horizon) oriPos.y = destPos.y = object().localPosition().y;
    mCurPos = oriPos;
    direct = (destPos - oriPos).normalized();
    speed = direct * startSpeed;
    mTrans().setLocalPosition(oriPos);
    distance = (destPos - oriPos).lengthSquared();
}

void KVSlideAnima2::onUpdate(float deltaTime) {
    // An exception from the step is logged under the target's name and goes no further; the
    // animation isn't stopped by it.
    try {
        mDeltaTime = deltaTime;
        speed += direct * (accelerate * deltaTime);
        if (mCurve == CURVE::LINE) mCurPos += speed * deltaTime;
        const bool isThere = (mCurPos - oriPos).lengthSquared() >= distance;
        mTrans().setLocalPosition(isThere ? destPos : mCurPos);
        if (isThere) stop();
    } catch (const std::exception& error) {
        engine::logWarning((target ? target->name() : "Null") + "__onUpdate Error : " + error.what());
    }
}

float KVSlideAnima2::progress() const {
    // A ratio of squares: half way gives 0.25. Without any way to go it is 1, which also avoids
    // dividing by zero.
    return distance > 0 ? (mCurPos - oriPos).lengthSquared() / distance : 1;
}

void KVSlideScaleAnima::onAnimaStart() {
    KVSlideAnima2::onAnimaStart();
    oriScale = isIntro() ? startScale : endScale;
    destScale = isIntro() ? endScale : startScale;
    mTrans().setLocalScale(oriScale);
}

void KVSlideScaleAnima::onUpdate(float deltaTime) {
    rate = progress();
    // With revertProgress 0.5, a rate of 0.25 is half way to destScale, 0.5 reaches it, and 0.75
    // is half way back to oriScale.
    if (revertProgress <= 0)
        mTrans().setLocalScale(lerp(oriScale, destScale, rate));
    else if (rate < revertProgress)
        mTrans().setLocalScale(lerp(oriScale, destScale, rate / revertProgress));
    else
        mTrans().setLocalScale(lerp(destScale, oriScale, 1 - (1 - rate) / revertProgress));
    // Comes last, as it moves the target and may stop the animation; the scale above thus belongs
    // to the position of the update before.
    KVSlideAnima2::onUpdate(deltaTime);
}

void KVSlideScaleAnima::onAnimationEnd() {
    // After a way there and back the scale ends where it began.
    mTrans().setLocalScale(revertProgress > 0 ? oriScale : destScale);
}

void KVSlideScaleRotAnima::onAnimaStart() {
    curRotate = 0;
    mTrans().setLocalEulerAngles({});
    mTrans().setLocalScale(Vector3::one());
    KVSlideScaleAnima::onAnimaStart();
}

void KVSlideScaleRotAnima::onUpdate(float deltaTime) {
    curRotate = rotaTotal * engine::clamp01(progress());
    mTrans().setLocalEulerAngles(rotaDiect * curRotate);
    KVSlideScaleAnima::onUpdate(deltaTime);
}

void KVSlideScaleRotAnima::onAnimationEnd() {
    mTrans().setLocalEulerAngles({});
    KVSlideScaleAnima::onAnimationEnd();
}

}
