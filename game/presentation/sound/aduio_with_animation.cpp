/*
 * Watches the normalized time of a clip and starts the sound once it passes playAudioTime, with
 * isPlay holding it to one start a round. The component switches itself on and off with visibility
 * and the music setting.
 */
#include "game/presentation/sound/aduio_with_animation.h"

#include "game/presentation/sound/music_manager.h"
#include "game/run/rules/master.h"

#include "engine/animation/clip_player.h"
#include "engine/audio/audio_source.h"
#include "engine/base/random.h"

namespace game {

DESCRIBE(AduioWithAnimation, Component, FIELDS(animation, ani, playAudioTime, isPlay))

void AduioWithAnimation::onEnabled() {
    if (MusicManager::instance) setEnabled(MusicManager::isMusicOn());
    // A random start keeps several of these from moving and sounding in unison.
    animation->state(ani->name()).setNormalizedTime(static_cast<float>(engine::random::range(0, 100)) / 100);
    animation->play(ani->name());
}

void AduioWithAnimation::onFrame() {
    if (!Master::IsGameRun()) return;
    engine::ClipPlayer::State& state = animation->state(ani->name());
    if (!isPlay) {
        if (state.normalizedTime() <= playAudioTime) return;
        isPlay = true;
        object().get<engine::AudioSource>()->play();
    }
    if (state.normalizedTime() <= 1) return;
    // Keeps the overshoot, so 1.03 becomes 0.03 and the rhythm doesn't drift.
    state.setNormalizedTime(engine::repeat(state.normalizedTime(), 1));
    isPlay = false;
}

void AduioWithAnimation::onSeen() {
    setEnabled(!MusicManager::instance || MusicManager::isMusicOn());
}

}
