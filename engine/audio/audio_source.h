#pragma once

#include "engine/audio/audio_clip.h"
#include "engine/scene/component.h"

#include <memory>
#include <vector>

namespace engine {

class Speaker;

// Plays sounds, the same everywhere in the scene. Only its own calls pause it: time scale and a paused game
// don't. Switching it off stops it.
class AudioSource : public Component {
    DESCRIBED(AudioSource)
public:
    std::shared_ptr<AudioClip> clip;
    float volume = 1, pitch = 1;
    bool isMuted = false, loops = false;
    bool autoplay = true; // whenever it's switched on

    void play(); // from the beginning, or on after a pause
    void pause();
    void stop(); // one-shots too
    // Over whatever plays already.
    void playOneShot(const std::shared_ptr<AudioClip>& clip, float volume = 1);
    // One-shots count; a paused source doesn't play.
    bool isPlaying() const;

protected:
    void onEnabled() override;
    void onDisabled() override { stop(); }

private:
    friend struct AudioSources;
    struct Voice {
        std::shared_ptr<AudioClip> clip;
        std::shared_ptr<Speaker> speaker; // none without a sound device
        double time = 0;
        float volume = 1;
        bool isOneShot = false, isPaused = false;
    };

    void start(const std::shared_ptr<AudioClip>& clip, float volume, bool isOneShot);
    static bool isHeardAlready(const AudioClip* clip);
    void step(double seconds);
    void tell(const Voice& voice) const;

    std::vector<Voice> voices_;
};

}
