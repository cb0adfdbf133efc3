/*
 * Keeps the voices of each source and moves them on in time, whether or not a speaker makes them
 * heard. Starting a voice puts its source into a shared list; the sound phase steps the listed
 * sources by the real time passed, drops those that are gone or have no voice left, and then steps
 * the speakers. A voice ends by its own time and not by its speaker, so silent ones last just as
 * long.
 */
#include "engine/audio/audio_source.h"

#include "engine/audio/audio.h"
#include "engine/audio/speaker.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <utility>

namespace engine {

DESCRIBE(AudioSource, Component,
         FIELDS(clip, volume, pitch, isMuted, loops, autoplay) METHODS(play, pause, stop))

// Those that play.
struct AudioSources {
    static inline std::vector<Ref<AudioSource>> all;
    static inline double last = 0;
    static inline bool isRecording = false;
    static inline std::vector<audio::Play> plays;

    static void add(AudioSource& source) {
        // A source listed twice would be stepped twice in a frame, and its voices would run too
        // fast.
        if (std::find(all.begin(), all.end(), &source) == all.end()) all.emplace_back(&source);
    }
    static void step() {
        const double seconds = frame::realtime() - std::exchange(last, frame::realtime());
        std::erase_if(all, [seconds](const Ref<AudioSource>& source) {
            if (source) source->step(seconds);
            // Asked after the step, which may have ended the last voice.
            return !source || source->voices_.empty();
        });
        Speaker::stepAll(seconds);
    }
    static inline const frame::Hook hook{frame::Phase::Sound, step};
};

void audio::setPaused(bool isPaused) {
    Speaker::pauseAll(isPaused);
    // Restarts the clock, so that the time since the last step isn't added to the voices in one
    // jump.
    AudioSources::last = frame::realtime();
}

void audio::recordPlays() {
    AudioSources::isRecording = true;
}
const std::vector<audio::Play>& audio::recordedPlays() {
    return AudioSources::plays;
}

void AudioSource::tell(const Voice& voice) const {
    // The lower limit for pitch is the same as in step(), which keeps speaker and voice time
    // together.
    if (voice.speaker)
        voice.speaker->set(isMuted ? 0 : volume * voice.volume, std::max(0.01f, pitch),
                           loops && !voice.isOneShot);
}

// The same sound at the same moment would only be louder.
bool AudioSource::isHeardAlready(const AudioClip* clip) {
    constexpr double moment = 0.03;
    return std::ranges::any_of(AudioSources::all, [clip](const Ref<AudioSource>& source) {
        return source && std::ranges::any_of(source->voices_, [clip](const Voice& voice) {
                   // Voices without a speaker don't count, only one that really sounds.
                   return voice.speaker && voice.clip.get() == clip && voice.isOneShot && voice.time < moment;
               });
    });
}

void AudioSource::start(const std::shared_ptr<AudioClip>& clip, float volume, bool isOneShot) {
    if (!clip || !isEnabled() || !object().isActive()) return;
    const bool isHeard = isOneShot && isHeardAlready(clip.get());
    // A doubled sound gets a voice without a speaker: it stays silent but still counts as playing
    // until its time is up.
    const Voice& voice = voices_.emplace_back(
        Voice{clip, isHeard ? nullptr : Speaker::start(clip), 0, volume, isOneShot, false});
    tell(voice);
    AudioSources::add(*this);
    if (AudioSources::isRecording)
        AudioSources::plays.push_back(
            {clip->path(), this, isMuted ? 0 : this->volume * volume, isOneShot, frame::realtime()});
}

void AudioSource::play() {
    const auto main =
        std::find_if(voices_.begin(), voices_.end(), [](const Voice& v) { return !v.isOneShot; });
    const bool isResumed = main != voices_.end() && main->isPaused && main->clip == clip;
    // One-shots that were paused go on as well, even when the main sound starts anew.
    for (Voice& voice : voices_)
        if (std::exchange(voice.isPaused, false) && voice.speaker) voice.speaker->setPaused(false);
    if (isResumed) return;
    // The old main voice makes way before the new one starts, so there is one at most. One-shots
    // are left alone.
    if (main != voices_.end()) voices_.erase(main);
    start(clip, 1, false);
}

void AudioSource::pause() {
    for (Voice& voice : voices_)
        if (!std::exchange(voice.isPaused, true) && voice.speaker) voice.speaker->setPaused(true);
}

void AudioSource::stop() {
    voices_.clear();
}

void AudioSource::playOneShot(const std::shared_ptr<AudioClip>& clip, float volume) {
    start(clip, volume, true);
}

bool AudioSource::isPlaying() const {
    return std::any_of(voices_.begin(), voices_.end(), [](const Voice& voice) { return !voice.isPaused; });
}

void AudioSource::onEnabled() {
    if (autoplay && !isPlaying()) play();
}

void AudioSource::step(double seconds) {
    for (Voice& voice : voices_) {
        if (voice.isPaused) continue;
        // Counts in seconds of the clip: 0.02 real seconds at pitch 2 add 0.04.
        voice.time += seconds * std::max(0.01f, pitch);
        // Told at every step, so changes to volume, pitch, muting or looping are heard while it
        // plays.
        tell(voice);
    }
    std::erase_if(voices_, [this](Voice& voice) {
        const bool isOver = voice.time >= voice.clip->length && (voice.isOneShot || !loops);
        // The speaker is handed over before the voice that holds it is erased.
        if (isOver) Speaker::release(std::move(voice.speaker));
        return isOver;
    });
}

}
