#include "engine/audio/speaker.h"

#include "engine/audio/audio.h"
#include "engine/base/log.h"
#include "engine/base/math.h"

#include <algorithm>
#include <unordered_map>
#include <utility>

#include <al.h>
#include <alc.h>

namespace engine {
namespace {

constexpr float longestShortSound = 4; // seconds
constexpr float piece = 0.2f;          // of a long one
constexpr size_t mostPieces = 12;

struct Device {
    ALCdevice* device = nullptr;
    ALCcontext* context = nullptr;
    int opening = 0;
    // Short sounds, unpacked.
    std::unordered_map<const AudioClip*, std::pair<std::weak_ptr<AudioClip>, uint32_t>> buffers;
};
Device device;
float master = 1;

std::vector<Speaker*> speakers;
std::vector<std::shared_ptr<Speaker>> released;

void store(uint32_t buffer, const AudioClip& clip, const std::vector<int16_t>& samples, size_t count) {
    alBufferData(buffer, clip.channels == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.data(),
                 static_cast<ALsizei>(count * 2), clip.rate);
}

size_t samplesIn(const AudioClip& clip, float seconds) {
    return static_cast<size_t>(seconds * static_cast<float>(clip.rate)) * static_cast<size_t>(clip.channels);
}

uint32_t bufferOf(const std::shared_ptr<AudioClip>& clip) {
    auto& [owner, buffer] = device.buffers[clip.get()];
    if (!owner.expired()) return buffer;
    if (buffer == 0) alGenBuffers(1, &buffer);
    owner = clip;
    std::vector<int16_t> samples(samplesIn(*clip, clip->length + 0.1f));
    const auto reader = clip->reader();
    store(buffer, *clip, samples, reader ? reader->read(samples) : 0);
    return buffer;
}

}

// ---------------------------------------------------------------- device

bool audio::open() {
    if (device.context) return true;
    device.device = alcOpenDevice(nullptr);
    device.context = device.device ? alcCreateContext(device.device, nullptr) : nullptr;
    if (!device.context || !alcMakeContextCurrent(device.context)) {
        close();
        logWarning("There is no sound device; the game plays on without sound");
        return false;
    }
    ++device.opening;
    setMasterVolume(master);
    return true;
}

void audio::close() {
    released.clear();
    device.buffers.clear();
    alcMakeContextCurrent(nullptr);
    if (device.context) alcDestroyContext(std::exchange(device.context, nullptr));
    if (device.device) alcCloseDevice(std::exchange(device.device, nullptr));
}

float audio::masterVolume() {
    return master;
}
void audio::setMasterVolume(float volume) {
    master = clamp01(volume);
    if (device.context) alListenerf(AL_GAIN, master);
}

// ---------------------------------------------------------------- one sound

std::shared_ptr<Speaker> Speaker::start(const std::shared_ptr<AudioClip>& clip) {
    if (!device.context || !clip) return nullptr;
    uint32_t source = 0;
    alGetError();
    alGenSources(1, &source);
    if (alGetError() != AL_NO_ERROR) return nullptr;
    const std::shared_ptr<Speaker> speaker(new Speaker);
    speaker->clip_ = clip;
    speaker->source_ = source;
    speaker->device_ = device.opening;
    speakers.push_back(speaker.get());
    alSourcei(source, AL_SOURCE_RELATIVE, AL_TRUE);
    if (clip->length <= longestShortSound) {
        alSourcei(source, AL_BUFFER, static_cast<ALint>(bufferOf(clip)));
    } else {
        speaker->reader_ = clip->reader();
        speaker->free_.resize(mostPieces);
        alGenBuffers(static_cast<ALsizei>(mostPieces), speaker->free_.data());
        speaker->fill(2);
    }
    alSourcePlay(source);
    return speaker;
}

Speaker::~Speaker() {
    std::erase(speakers, this);
    if (!device.context || device_ != device.opening) return;
    alSourceStop(source_);
    if (reader_) {
        ALint queued = 0;
        alGetSourcei(source_, AL_BUFFERS_QUEUED, &queued);
        const size_t waiting = free_.size();
        free_.resize(waiting + static_cast<size_t>(queued));
        if (queued > 0) alSourceUnqueueBuffers(source_, queued, free_.data() + waiting);
    }
    alDeleteSources(1, &source_);
    if (!free_.empty()) alDeleteBuffers(static_cast<ALsizei>(free_.size()), free_.data());
}

void Speaker::release(std::shared_ptr<Speaker> speaker) {
    if (speaker) released.push_back(std::move(speaker));
}

void Speaker::set(float volume, float pitch, bool loops) {
    loops_ = loops;
    alSourcef(source_, AL_GAIN, clamp01(volume));
    alSourcef(source_, AL_PITCH, pitch);
    if (!reader_) alSourcei(source_, AL_LOOPING, loops);
}

void Speaker::setPaused(bool isPaused) {
    isPaused_ = isPaused;
    isPaused ? alSourcePause(source_) : alSourcePlay(source_);
}

void Speaker::fill(size_t pieces) {
    static std::vector<int16_t> samples;
    samples.resize(samplesIn(*clip_, piece));
    for (; pieces > 0 && !free_.empty() && !isRead_; --pieces) {
        size_t count = reader_->read(samples);
        if (count == 0 && loops_) {
            reader_->restart();
            count = reader_->read(samples);
        }
        isRead_ = count == 0;
        if (isRead_) return;
        store(free_.back(), *clip_, samples, count);
        alSourceQueueBuffers(source_, 1, &free_.back());
        free_.pop_back();
    }
}

void Speaker::step() {
    if (!reader_) return;
    ALint done = 0, state = 0;
    alGetSourcei(source_, AL_BUFFERS_PROCESSED, &done);
    for (; done > 0; --done) alSourceUnqueueBuffers(source_, 1, &free_.emplace_back());
    fill(free_.size() > mostPieces / 2 ? 3 : 1);
    // It ran dry while the program was busy.
    alGetSourcei(source_, AL_SOURCE_STATE, &state);
    if (state == AL_STOPPED && free_.size() < mostPieces && !isPaused_) alSourcePlay(source_);
}

bool Speaker::isOver() const {
    ALint state = 0;
    alGetSourcei(source_, AL_SOURCE_STATE, &state);
    return state == AL_STOPPED && (!reader_ || (isRead_ && free_.size() == mostPieces));
}

void Speaker::stepAll() {
    if (!device.context) return;
    for (Speaker* speaker : speakers) speaker->step();
    std::erase_if(released, [](const std::shared_ptr<Speaker>& speaker) { return speaker->isOver(); });
}

}
