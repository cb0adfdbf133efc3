/*
 * Plays clips as OpenAL sources on one device, which is either the system's sound output or a
 * loopback device rendered into a WAV file. A short clip is unpacked once into a buffer that its
 * speakers share, while a long one streams through a set of small buffers. stepAll drives this: it
 * renders the recording, refills the streams, then drops released speakers that have ended.
 * Device, master volume and speaker lists are global here. A speaker notes which opening of the
 * device it was made in, so one that outlives close() leaves a later device's sources alone.
 */
#include "engine/audio/speaker.h"

#include "engine/audio/audio.h"
#include "engine/base/log.h"
#include "engine/base/math.h"

#include <algorithm>
#include <fstream>
#include <unordered_map>
#include <utility>

#define AL_ALEXT_PROTOTYPES // NOLINT
#include <al.h>
#include <alc.h>
#include <alext.h>

namespace engine {
namespace {

constexpr float longestShortSound = 4; // seconds
constexpr float piece = 0.2f;          // of a long one
// When all are queued, 2.4 seconds of sound lie ready at normal pitch; a longer hold-up between
// steps lets the stream run dry.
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

// Stereo; as floats, for what is too loud to be seen.
struct Recording {
    static constexpr uint32_t rate = 44100, frameSize = 8;
    std::ofstream file;
    double due = 0; // frames of sound

    // Written at opening with a size of 0 and again at closing, when the file position gives the
    // real one. The header takes 46 bytes, so position 1046 means 1000 bytes of sound.
    void writeHeader() {
        const auto size = static_cast<uint32_t>(std::max<std::streamoff>(file.tellp(), 46)) - 46;
        const auto number = [this](uint32_t value, int bytes) {
            for (; bytes > 0; --bytes, value >>= 8) file.put(static_cast<char>(value));
        };
        file.seekp(0);
        file << "RIFF", number(size + 38, 4), file << "WAVEfmt ", number(18, 4);
        number(3, 2), number(2, 2), number(rate, 4), number(rate * frameSize, 4), number(frameSize, 2);
        number(32, 2), number(0, 2), file << "data", number(size, 4);
    }
    void step(double seconds) {
        // The fraction of a frame stays due, or the sound would drift from the steps: 1/64 s is
        // 689.0625 frames, so 689 are rendered and 0.0625 wait.
        due += seconds * rate;
        std::vector<float> samples(static_cast<size_t>(due) * 2);
        due -= static_cast<double>(samples.size() / 2);
        alcRenderSamplesSOFT(device.device, samples.data(), static_cast<ALCsizei>(samples.size() / 2));
        file.write(reinterpret_cast<const char*>(samples.data()),
                   static_cast<std::streamsize>(samples.size() * sizeof(float)));
    }
};
Recording recording;

// Must stand before `released`: globals die in reverse order, and speakers still held there erase
// themselves from this list.
std::vector<Speaker*> speakers;
std::vector<std::shared_ptr<Speaker>> released;

void store(uint32_t buffer, const AudioClip& clip, const std::vector<int16_t>& samples, size_t count) {
    alBufferData(buffer, clip.channels == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.data(),
                 static_cast<ALsizei>(count * 2), clip.rate);
}

size_t samplesIn(const AudioClip& clip, float seconds) {
    return static_cast<size_t>(seconds * static_cast<float>(clip.rate)) * static_cast<size_t>(clip.channels);
}

// The map goes by address, and the weak owner tells whether the unpacked clip still lives. Once it
// has expired, a new clip may stand at that address, and its sound replaces the old in the same
// buffer. A speaker holds its clip, so none is playing that buffer by then.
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

static bool start(ALCdevice* opened, const ALCint* format) {
    device.device = opened;
    device.context = opened ? alcCreateContext(opened, format) : nullptr;
    if (!device.context || !alcMakeContextCurrent(device.context)) {
        audio::close();
        return false;
    }
    ++device.opening;
    audio::setMasterVolume(master);
    return true;
}

bool audio::open() {
    if (device.context || start(alcOpenDevice(nullptr), nullptr)) return true;
    logWarning("There is no sound device; the game plays on without sound");
    return false;
}

bool audio::openFile(const std::string& path) {
    close();
    recording.file.open(path, std::ios::binary);
    if (!recording.file) return false;
    recording.writeHeader();
    constexpr ALCint format[] = {ALC_FORMAT_CHANNELS_SOFT,
                                 ALC_STEREO_SOFT,
                                 ALC_FORMAT_TYPE_SOFT,
                                 ALC_FLOAT_SOFT,
                                 ALC_FREQUENCY,
                                 Recording::rate,
                                 0};
    return start(alcLoopbackOpenDeviceSOFT(nullptr), format);
}

void audio::close() {
    if (recording.file.is_open()) recording.writeHeader(), recording.file.close();
    // Released speakers go while the context still stands, because their destructors delete
    // sources in it. Buffer names mean nothing to the next device, so they are forgotten too.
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
    // Kept without a device as well; start() applies it when one opens.
    master = clamp01(volume);
    if (device.context) alListenerf(AL_GAIN, master);
}

// ---------------------------------------------------------------- one sound

std::shared_ptr<Speaker> Speaker::start(const std::shared_ptr<AudioClip>& clip) {
    if (!device.context || !clip) return nullptr;
    uint32_t source = 0;
    // Clears any older error, so the check below speaks only of alGenSources.
    alGetError();
    alGenSources(1, &source);
    if (alGetError() != AL_NO_ERROR) return nullptr;
    const std::shared_ptr<Speaker> speaker(new Speaker);
    speaker->clip_ = clip;
    speaker->source_ = source;
    speaker->device_ = device.opening;
    speakers.push_back(speaker.get());
    // At the default position, relative to the listener, it sounds the same wherever the listener
    // is.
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
    // Stopping marks the queued buffers as processed, and only then can they be unqueued and
    // deleted. A short sound's buffer stays, since device.buffers keeps it for other speakers.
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
    // A stream's source must not loop by itself: it would repeat the queued pieces and give none
    // back. fill() restarts the reader instead.
    if (!reader_) alSourcei(source_, AL_LOOPING, loops);
}

void Speaker::setPaused(bool isPaused) {
    // Pausing leaves a source that ran dry in the stopped state, so step() needs this flag to know
    // that it mustn't start it.
    isPaused_ = isPaused;
    isPaused ? alSourcePause(source_) : alSourcePlay(source_);
}

void Speaker::fill(size_t pieces) {
    static std::vector<int16_t> samples;
    samples.resize(samplesIn(*clip_, piece));
    for (; pieces > 0 && !free_.empty() && !isRead_; --pieces) {
        size_t count = reader_->read(samples);
        // Reading 0 samples means the end. If the restarted reader gives none either, the clip
        // counts as read even though it loops.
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
    // Catches up faster while more than half the buffers are free. After start() with 10 free,
    // steps in which no piece ends leave 7, 4, 3, 2, 1 and 0.
    fill(free_.size() > mostPieces / 2 ? 3 : 1);
    // It ran dry while the program was busy.
    alGetSourcei(source_, AL_SOURCE_STATE, &state);
    if (state == AL_STOPPED && free_.size() < mostPieces && !isPaused_) alSourcePlay(source_);
}

bool Speaker::isOver() const {
    ALint state = 0;
    alGetSourcei(source_, AL_SOURCE_STATE, &state);
    // A stream also stops when it runs dry, so it is over only once the reader has ended and all
    // its buffers are back.
    return state == AL_STOPPED && (!reader_ || (isRead_ && free_.size() == mostPieces));
}

void Speaker::pauseAll(bool isPaused) {
    if (!device.device) return;
    isPaused ? alcDevicePauseSOFT(device.device) : alcDeviceResumeSOFT(device.device);
}

void Speaker::stepAll(double seconds) {
    if (!device.context) return;
    if (recording.file.is_open()) recording.step(seconds);
    for (Speaker* speaker : speakers) speaker->step();
    // Only after the loop above: a speaker that dies here takes itself out of `speakers`, which
    // would upset the iteration.
    std::erase_if(released, [](const std::shared_ptr<Speaker>& speaker) { return speaker->isOver(); });
}
}
