/*
 * Plays the guess game's sounds through one audio source, so a new sound cuts off the one before.
 */
#include "game/minigames/guess/guess_the_size_audio_manager.h"

#include "game/minigames/guess/ui_guess_manager.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/audio/audio_source.h"

namespace game {

DESCRIBE(GuessTheSizeAudioManager, Component,
         FIELDS(mGuessTouchDownOgg, mGuessWinOgg, mGuessLoseOgg, mGuessButtonOgg))

void GuessTheSizeAudioManager::onWake() {
    instance = this;
    object().surviveSceneChange();
}

void GuessTheSizeAudioManager::playAudio(std::shared_ptr<engine::AudioClip> clip) {
    // Both the guess game's own switch and the general music switch must be on. UIGuessManager
    // must exist by then.
    if (!UIGuessManager::instance->isMusicOn || !MusicManager::isMusicOn()) return;
    const auto source = object().get<engine::AudioSource>();
    source->stop();
    source->clip = std::move(clip);
    source->play();
}

}
