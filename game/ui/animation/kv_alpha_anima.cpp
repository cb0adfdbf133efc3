/*
 * Fades a widget between two alphas, forwards as the intro and backwards as the outro. Each start
 * sets the direction and limits, and each update moves the alpha until it meets a limit. Then the
 * fade stops or, with revert, turns round. The flicker chains both directions for a number of
 * cycles.
 */
#include "game/ui/animation/kv_alpha_anima.h"

#include <algorithm>

namespace game {

DESCRIBE(KVAlphaAnima, KVAnimation,
         FIELDS(startAlpha, endAlpha, startSpeed, accelerate, revert, mCurAlpha, speed, oriAlpha, destAlpha,
                minAlpha, maxAlpha, widget) METHODS(setAlpha))
DESCRIBE(KVFlickerAnima, KVAlphaAnima, FIELDS(times, startAtIntro, curTimes))

void KVAlphaAnima::setAlpha(float alpha) {
    // Found on first use and then kept, even if the target changes.
    if (!widget && target) widget = target->get<engine::Graphic>();
    if (widget) widget->fade = alpha;
}

void KVAlphaAnima::reset() {
    KVAnimation::reset();
    setAlpha(startAlpha);
}

void KVAlphaAnima::onAnimaStart() {
    autoEnabled = false;
    if (isIntro()) {
        speed = startSpeed;
        oriAlpha = startAlpha;
        destAlpha = endAlpha;
    } else {
        // The outro goes back with the speed that the intro had reached: 2 becomes -2.
        speed = -speed;
        oriAlpha = endAlpha;
        destAlpha = startAlpha;
    }
    minAlpha = std::min(oriAlpha, destAlpha);
    maxAlpha = std::max(oriAlpha, destAlpha);
    setAlpha(oriAlpha);
}

void KVAlphaAnima::onUpdate(float deltaTime) {
    if (!widget) { // nothing to fade
        stop();
        return;
    }
    speed += accelerate * deltaTime;
    mCurAlpha = widget->color.a + speed * deltaTime;
    // Touching a limit already counts as arrived; the clamp then removes any overshoot.
    const bool isOnItsWay = minAlpha < mCurAlpha && mCurAlpha < maxAlpha;
    mCurAlpha = engine::clamp(mCurAlpha, minAlpha, maxAlpha);
    setAlpha(mCurAlpha);
    if (isOnItsWay) return;
    if (!revert)
        stop();
    else if (isIntro())
        startOutro();
    else
        startIntro(false);
}

void KVFlickerAnima::onAnimationEnd() {
    const bool isShown = mStatus == AnimaStatus::SHOW;
    // A cycle is both directions, so it ends in the state opposite to the first one reached. With
    // times at 3 and a start at the intro, it stops when hidden for the third time; the count is
    // cleared for another run.
    if (isShown != startAtIntro) { // a cycle has ended
        if (++curTimes >= times) {
            curTimes = 0;
            return;
        }
    }
    if (isShown)
        startOutro();
    else
        startIntro(false);
}

}
