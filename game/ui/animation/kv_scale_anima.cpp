/*
 * Scales a target between two sizes, directly or with a bounce of ever smaller swings around the
 * end scale. onAnimaStart lays out a leg from oriScale to destScale, and step() moves along it
 * until it is near enough or past. The bouncing class then lets endLeg decide whether to stop or
 * go on, with changeDest laying out each swing. Speeds count per fixed step, not per second, as
 * onUpdate ignores the time it is given.
 */
#include "game/ui/animation/kv_scale_anima.h"

namespace game {

DESCRIBE(KVScaleAnima, KVAnimation,
         FIELDS(startScale, endScale, startSpeed, accelerate, limitRate, mCurScale, oriScale, destScale,
                direct, mCurSpeed, limit) METHODS(init))
DESCRIBE(KVScaleBoundAnima, KVAnimation,
         FIELDS(startScale, endScale, startSpeed, accelerate, BounceFactor, boundInIntro, boundInOutro,
                limitRate, boundLimitRate, changeRate)
             FIELDS(mCurScale, oriScale, destScale, direct, mCurSpeed, power, limit, limit2, upper, bounding)
                 METHODS(init, changeDest))

namespace {

// A rate of 0 leaves nothing.
float share(float whole, int32_t rate) {
    return rate != 0 ? whole / static_cast<float>(rate) : 0;
}

// One step of a scale on its way; true when it has arrived or passed.
template <class T> bool step(T& anima, SceneObject& target) {
    // The speed grows by a factor, so a start speed of 0 never moves; 0.1 with an acceleration of
    // 0.1 gives 0.11, then 0.121.
    anima.mCurSpeed *= 1 + anima.accelerate;
    anima.mCurScale = target.localScale() + anima.direct * anima.mCurSpeed;
    // The limit is a share of a squared length, so a limitRate of 100 means arrival within a tenth
    // of the way. The second test catches a step that jumps past the goal.
    return (anima.mCurScale - anima.destScale).lengthSquared() <= anima.limit ||
           (anima.destScale - anima.oriScale).lengthSquared() <=
               (anima.mCurScale - anima.oriScale).lengthSquared();
}

}

void KVScaleAnima::init(Vector3 start, Vector3 end, float speed, float acceleration) {
    startScale = mCurScale = start;
    endScale = end;
    startSpeed = mCurSpeed = speed;
    accelerate = acceleration;
    // onAnimaStart doesn't renew this, so scales changed later without init keep the old limit.
    limit = share((end - start).lengthSquared(), limitRate);
}

void KVScaleAnima::onAnimaStart() {
    autoEnabled = false;
    oriScale = isIntro() ? startScale : endScale;
    destScale = isIntro() ? endScale : startScale;
    mCurScale = oriScale;
    mCurSpeed = startSpeed;
    direct = (destScale - oriScale).normalized();
    mTrans().setLocalScale(oriScale);
}

void KVScaleAnima::onUpdate(float) {
    const bool isThere = step(*this, mTrans());
    mTrans().setLocalScale(isThere ? destScale : mCurScale);
    if (isThere) stop();
}

void KVScaleAnima::onAnimationEnd() {
    mTrans().setLocalScale(destScale);
}

void KVScaleBoundAnima::init(Vector3 start, Vector3 end, float speed, float acceleration) {
    startScale = mCurScale = start;
    endScale = end;
    startSpeed = mCurSpeed = speed;
    accelerate = acceleration;
}

void KVScaleBoundAnima::onAnimaStart() {
    autoEnabled = false;
    power = 1;
    bounding = !isIntro() && boundInOutro;
    oriScale = isIntro() ? startScale : endScale;
    // A bouncing outro first swells: an endScale of 1 and a BounceFactor of 0.2 give 1.2.
    destScale = isIntro() ? endScale : bounding ? endScale * (1 + BounceFactor) : startScale;
    mCurScale = oriScale;
    mCurSpeed = startSpeed;
    direct = (destScale - oriScale).normalized();
    mTrans().setLocalScale(oriScale);
    limit = share((destScale - oriScale).lengthSquared(), limitRate);
    limit2 = share((destScale * (1 - BounceFactor)).lengthSquared(), boundLimitRate);
}

void KVScaleBoundAnima::onUpdate(float) {
    if (step(*this, mTrans())) {
        mTrans().setLocalScale(destScale);
        endLeg();
    } else {
        mTrans().setLocalScale(mCurScale);
    }
}

void KVScaleBoundAnima::endLeg() {
    if (!bounding) {
        if (isIntro() && boundInIntro) {
            bounding = true;
            changeDest();
        } else {
            stop();
        }
    } else if ((destScale - endScale).lengthSquared() > limit2) {
        changeDest();
    } else if (isIntro()) {
        stop();
    } else { // now it shrinks
        bounding = false;
        oriScale = endScale;
        destScale = startScale;
        mTrans().setLocalScale(mCurScale);
        direct = (destScale - oriScale).normalized();
    }
}

void KVScaleBoundAnima::changeDest() {
    // Starts from the exact goal, so that what step() overshot doesn't add up.
    oriScale = mCurScale = destScale;
    mCurSpeed = startSpeed;
    mTrans().setLocalScale(oriScale);
    // Two swings share one power: from power 1 with upper false, a BounceFactor of 0.2 and a
    // changeRate of 1 give 0.2 / 2 below, 0.2 / 2 above, then 0.2 / 3 below.
    if (!upper) ++power;
    const float swing = share(BounceFactor, changeRate * power);
    destScale = endScale * (upper ? 1 + swing : 1 - swing);
    direct = (destScale - oriScale).normalized();
    upper = !upper;
    limit = share((destScale - oriScale).lengthSquared(), limitRate);
}

void KVScaleBoundAnima::onAnimationEnd() {
    power = 0;
    mTrans().setLocalScale(destScale);
}

}
