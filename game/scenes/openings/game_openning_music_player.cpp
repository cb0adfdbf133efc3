/*
 * Gives the events of an opening's clips plain methods to call. The numbered ones pass their own
 * number to MusicManager, and PlayEffect starts one of the effects held by the GameBossFight above
 * this object.
 */
#include "game/scenes/openings/game_openning_music_player.h"

#include "game/presentation/sound/music_manager.h"
#include "game/run/runner/character_control.h"
#include "game/scenes/openings/game_boss_fight.h"

#include "engine/animation/animator.h"

namespace game {

DESCRIBE(GameOpenningMusicPlayer, Component,
         METHODS(PlayOpenning0, PlayOpenning1, PlayOpenning2, PlayOpenning3, PlayOpenning4, PlayOpenning5,
                 PlayOpenning6, PlayOpenning7, PlayOpenning8, PlayOpenning9, PlayOpenning10, PlayOpenning11,
                 PlayOpenning12, PlayOpenning13, PlayOpenning14, PlayOpenning15, PlayEffect))

namespace {

// Sixteen methods without a parameter share this one call, so the number in a method's name has to
// match the one it passes.
void play(int32_t sound) {
    MusicManager::PlayOpenning(sound);
}

}

void GameOpenningMusicPlayer::PlayOpenning0() {
    play(0);
}

void GameOpenningMusicPlayer::PlayOpenning1() {
    play(1);
}

void GameOpenningMusicPlayer::PlayOpenning2() {
    play(2);
}

void GameOpenningMusicPlayer::PlayOpenning3() {
    play(3);
}

void GameOpenningMusicPlayer::PlayOpenning4() {
    play(4);
}

void GameOpenningMusicPlayer::PlayOpenning5() {
    play(5);
}

void GameOpenningMusicPlayer::PlayOpenning6() {
    play(6);
}

void GameOpenningMusicPlayer::PlayOpenning7() {
    play(7);
}

void GameOpenningMusicPlayer::PlayOpenning8() {
    play(8);
}

void GameOpenningMusicPlayer::PlayOpenning9() {
    play(9);
}

void GameOpenningMusicPlayer::PlayOpenning10() {
    play(10);
}

void GameOpenningMusicPlayer::PlayOpenning11() {
    play(11);
}

void GameOpenningMusicPlayer::PlayOpenning12() {
    play(12);
}

void GameOpenningMusicPlayer::PlayOpenning13() {
    play(13);
}

void GameOpenningMusicPlayer::PlayOpenning14() {
    play(14);
}

void GameOpenningMusicPlayer::PlayOpenning15() {
    play(15);
}

// The index counts from 0 in bossEffect: with three effects, 0 to 2 play, while -1 and 3 do
// nothing. The same goes for a set without a GameBossFight among its parents.
void GameOpenningMusicPlayer::PlayEffect(int32_t index) {
    GameBossFight* opening = object().getInParents<GameBossFight>();
    if (!opening || index < 0 || index >= static_cast<int32_t>(opening->bossEffect.size())) return;
    const Ref<SceneObject> effect = opening->bossEffect[static_cast<size_t>(index)];
    effect->setActive(true);
    CharacterControl::PlayEffect(effect);
    // Rebinding puts the effect's animators back to their start, so an effect that was shown
    // before doesn't go on from where it stood.
    for (engine::Animator* animator : effect->getAllBelow<engine::Animator>(true)) animator->rebind();
}

}
