/*
 * Scales a target along the straight line between two scales with an accelerated speed, and stops
 * once the distance from the starting scale covers the whole way. onAnimaStart fixes the end
 * points, direction and distance that onUpdate relies on. In the second class the position has no
 * speed of its own but follows the share of the scale already travelled.
 */
#include "game/ui/animation/kv_pop_up_animation.h"

#include <utility>

namespace game {

DESCRIBE(KVStarAnima, KVAnimation,
         FIELDS(startScale, endScale, startSpeed, accelerate, mCurSpeed, mCurScale, oriScale, destScale,
                direct, tmpScale, distance))
DESCRIBE(KVPopUpAnimation, KVAnimation,
         FIELDS(startScale, endScale, startPos, endPos, mTarget, useTarget, speed, accelerata,
                outroSpeedAtEnd) FIELDS(mCurSpeed, mCurScale, mCurPos, tmpScale, oriScale, destScale, oriPos,
                                        destPos, direct, posDirect, distance, posDistance))

void KVStarAnima::onAnimaStart() {
    autoEnabled = false;
    // An outro keeps the intro's end points and speed, so after a finished intro with a positive
    // speed the next update finds the distance covered and stops.
    if (!isIntro()) return;
    oriScale = startScale;
    destScale = endScale;
    mCurSpeed = startSpeed;
    direct = (destScale - oriScale).normalized();
    distance = engine::distance(destScale, oriScale);
    mTrans().setLocalScale(oriScale);
}

void KVStarAnima::onUpdate(float deltaTime) {
    mCurSpeed += accelerate * deltaTime;
    tmpScale = mTrans().localScale() + direct * (mCurSpeed * deltaTime);
    const bool isThere = engine::distance(tmpScale, oriScale) >= distance;
    mCurScale = isThere ? destScale : tmpScale;
    if (isThere) stop();
    mTrans().setLocalScale(mCurScale);
}

void KVPopUpAnimation::onAnimaStart() {
    autoEnabled = false;
    if (isIntro() || !outroSpeedAtEnd) mCurSpeed = speed;
    oriScale = startScale;
    destScale = endScale;
    oriPos = useTarget && mTarget ? mTarget->vectorToLocal(mTarget->position()) : startPos;
    destPos = endPos;
    if (!isIntro()) {
        // With the ends exchanged, onUpdate serves both directions. An outro begins at the full
        // end pose even if it interrupts an intro.
        std::swap(oriScale, destScale);
        std::swap(oriPos, destPos);
    }
    distance = engine::distance(oriScale, destScale);
    direct = (destScale - oriScale).normalized();
    posDistance = engine::distance(oriPos, destPos);
    posDirect = (destPos - oriPos).normalized();
    mTrans().setLocalPosition(oriPos);
    mTrans().setLocalScale(oriScale);
}

void KVPopUpAnimation::onUpdate(float deltaTime) {
    mCurSpeed += accelerata * deltaTime;
    tmpScale = mTrans().localScale() + direct * (mCurSpeed * deltaTime);
    const float travelled = engine::distance(tmpScale, oriScale);
    const bool isThere = travelled >= distance;
    mCurScale = isThere ? destScale : tmpScale;
    // The division is only reached while the way isn't covered, so a distance of 0 never divides.
    // With a scale way of 2, 0.5 travelled puts the position a quarter along: 87.5 of 350.
    mCurPos = isThere ? destPos : oriPos + posDirect * (travelled / distance * posDistance);
    mTrans().setLocalScale(mCurScale);
    mTrans().setLocalPosition(mCurPos);
    if (isThere) stop();
}

}
