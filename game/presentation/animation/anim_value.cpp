/*
 * Copies a speed and a wrap mode onto the player's state for a clip, without starting it.
 */
#include "game/presentation/animation/anim_value.h"

#include "game/enemies/enemy_clips.h"

namespace game {

DESCRIBE(animValue, void, FIELDS(speed, wrapMode))

void animValue::set(const Ref<engine::ClipPlayer>& player, const std::shared_ptr<engine::Clip>& clip) const {
    engine::ClipPlayer::State* state = enemyClips::find(player, clip);
    if (!state) return;
    state->speed = speed;
    state->wrap = wrapMode;
}

}
