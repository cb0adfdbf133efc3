/*
 * Lets enemies use clips without checking for them: a missing player or clip gives false, null or
 * 0. Starting a clip goes through find, which first gives the player a clip it doesn't have.
 */
#include "game/enemies/enemy_clips.h"

namespace game {

using engine::ClipPlayer;

ClipPlayer::State* enemyClips::find(const Ref<ClipPlayer>& player, const ClipRef& clip) {
    if (!player || !clip) return nullptr;
    // The player knows clips by name, so of two with the same name the one added first is used.
    if (!player->has(clip->name())) player->add(clip);
    return &player->state(clip->name());
}

bool enemyClips::play(const Ref<ClipPlayer>& player, const ClipRef& clip) {
    return find(player, clip) && player->play(clip->name());
}

bool enemyClips::crossFade(const Ref<ClipPlayer>& player, const ClipRef& clip) {
    return find(player, clip) && player->crossFade(clip->name());
}

bool enemyClips::queue(const Ref<ClipPlayer>& player, const ClipRef& clip) {
    return find(player, clip) && player->queue(clip->name());
}

bool enemyClips::isPlaying(const Ref<ClipPlayer>& player) {
    return player && player->isPlaying();
}

bool enemyClips::isPlaying(const Ref<ClipPlayer>& player, const ClipRef& clip) {
    return player && clip && player->isPlaying(clip->name());
}

float enemyClips::length(const ClipRef& clip) {
    return clip ? clip->length : 0;
}

// Sets each state to 0 or 1, so other speeds aren't kept.
void enemyClips::hold(const Ref<ClipPlayer>& player, bool isHeld) {
    if (!player) return;
    for (ClipPlayer::State& state : player->states()) state.speed = isHeld ? 0.0f : 1.0f;
}

}
