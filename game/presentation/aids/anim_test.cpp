/*
 * Plays one named state on two animators, either of which may be empty.
 */
#include "game/presentation/aids/anim_test.h"

#include "engine/animation/animator.h"

namespace game {

DESCRIBE(AnimTest, Component, FIELDS(playerAnimator, wingAnimator, stateName) METHODS(PlayAnim))

void AnimTest::PlayAnim() const {
    for (const Ref<engine::Animator>& animator : {playerAnimator, wingAnimator}) {
        if (!animator) continue;
        animator->play(stateName);
        // Advances by no time, so the state is taken up without moving on in it.
        animator->advance(0);
    }
}

}
