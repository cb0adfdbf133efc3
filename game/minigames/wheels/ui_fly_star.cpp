/*
 * Moves and scales its object by tweens once it is enabled and destroys it on arrival; SetParams
 * has to come before that, since the tweens take their values then.
 */
#include "game/minigames/wheels/ui_fly_star.h"

#include "engine/tween/tween.h"

namespace game {

DESCRIBE(UIFlyStar, Component,
         FIELDS(targetposition, moveType, movetime, delay, changescale) METHODS(SetParams, AnimationEnd))

void UIFlyStar::SetParams(float x, float y, float z, engine::Ease ease, float time, float wait, float scaleX,
                          float scaleY, float scaleZ) {
    targetposition = {x, y, z};
    moveType = ease;
    movetime = time;
    delay = wait;
    changescale = {scaleX, scaleY, scaleZ};
}

void UIFlyStar::onEnabled() {
    engine::tween::position(object(), targetposition, movetime)
        .delay(delay)
        .ease(moveType)
        .onComplete({this, &UIFlyStar::AnimationEnd});
    // No delay here: with delay 0.5 and movetime 1 the scale ends at 1, the move at 1.5.
    engine::tween::scale(object(), changescale, movetime);
}

void UIFlyStar::AnimationEnd() {
    engine::destroy(&object());
}

}
