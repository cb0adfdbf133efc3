/*
 * Starts the named state on the animator of the same object from the chosen time, or logs an error
 * if there's none.
 */
#include "game/core/widgets/tobrin_animator.h"

#include "game/core/log/tobrin_log.h"

#include "engine/animation/animator.h"
#include "engine/base/describe.h"

namespace game {

DESCRIBE(TobrinAnimator, Component, FIELDS(anim, layer, time) METHODS(PlayAnim))

void TobrinAnimator::PlayAnim() {
    const auto animator = object().get<engine::Animator>();
    if (!animator) return TobrinLog::Error("找不到动画控制器");
    animator->play(anim, time);
    animator->advance(0);
}

}
