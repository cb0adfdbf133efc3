/*
 * Holds the guess game's clips and the one player for them, reached through a shared instance.
 */
#pragma once

#include "game/engine.h"

#include <memory>

namespace engine {
class AudioClip;
}

namespace game {

// The sounds of the guess game, one at a time.
class GuessTheSizeAudioManager : public Component {
    DESCRIBED(GuessTheSizeAudioManager)
public:
    // Set in onWake; callers use it unchecked, so the component must have woken before the first
    // guess.
    static inline Ref<GuessTheSizeAudioManager> instance;

    std::shared_ptr<engine::AudioClip> mGuessTouchDownOgg, mGuessWinOgg, mGuessLoseOgg, mGuessButtonOgg;

    static Ref<GuessTheSizeAudioManager> SharedGuessTheSizeAudioManager() { return instance; }
    void playAudio(std::shared_ptr<engine::AudioClip> clip);

protected:
    void onWake() override;
};

}
