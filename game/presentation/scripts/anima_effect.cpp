/*
 * Times things by animation. AnimaEffect works through a copy of its list made on enabling, and
 * switches on the objects of the front entry once the animator has passed its point.
 * AnimationDelay does the reverse: it holds animators still for a set time and then lets them go.
 */
#include "game/presentation/scripts/anima_effect.h"

#include "engine/animation/animator.h"

namespace game {

using engine::Animator;

DESCRIBE(EffectPointTool, void, FIELDS(animaPoint, effects))
DESCRIBE(AnimaEffect, Component, FIELDS(effects, cureffects, animator, animaInfo))
DESCRIBE(AnimationDelay, Component, FIELDS(delay, aniamtors) METHODS(Hold))

void AnimaEffect::onFrame() {
    if (!animator) return;
    animaInfo = animator->normalizedTime();
    // Only the front is looked at, so the points must be in rising order: a late one in front
    // holds back all behind it.
    if (cureffects.empty() || animaInfo <= cureffects.front().animaPoint) return;
    // Copied, since the erase below destroys the entry. One entry goes per frame: with points 0.2
    // and 0.5 and the animation at 0.6, the second follows a frame later.
    const EffectPointTool due = cureffects.front();
    cureffects.erase(cureffects.begin());
    for (const Ref<SceneObject>& effect : due.effects)
        if (effect) effect->setActive(true);
}

void AnimationDelay::onEnabled() {
    aniamtors.clear();
    for (Animator* animator : object().getAllBelow<Animator>()) aniamtors.emplace_back(animator);
    // Ends a wait left from an earlier enabling, which would otherwise release the animators too
    // soon.
    stopRoutines("Hold");
    startRoutine("Hold");
}

Routine AnimationDelay::Hold() {
    const auto setOn = [this](bool isOn) {
        for (const Ref<Animator>& animator : aniamtors)
            if (animator) animator->setEnabled(isOn);
    };
    // The animators are tested for null on each pass, as some may have gone during the wait.
    setOn(false);
    co_await engine::seconds(delay);
    setOn(true);
}

}
