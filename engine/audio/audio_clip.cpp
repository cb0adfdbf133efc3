/*
 * Loads .ogg and .wav files and hands out readers that give their sound as 16 bit samples. A WAVE
 * file is cut down to its samples on loading, while a Vorbis file stays packed and is opened then
 * just to learn its channels, rate and length. Readers share the bytes with the clip, which they
 * never change, and keep a position of their own, so several can read one clip at once and even
 * outlive it.
 */
#include "engine/audio/audio_clip.h"

#include "engine/base/files.h"
#include "engine/base/log.h"

#include <algorithm>
#include <cstring>
#include <string_view>

#include <vorbis/vorbisfile.h>

namespace engine {
namespace {

class PlainReader final : public AudioClip::Reader {
public:
    explicit PlainReader(std::shared_ptr<const std::string> samples) : samples_(std::move(samples)) {}
    size_t read(std::span<int16_t> into) override {
        // Rounded down to whole samples of two bytes: with 7 bytes left, 6 are copied and 3
        // returned. At the end this is 0.
        const size_t size = std::min(into.size_bytes(), samples_->size() - at_) / 2 * 2;
        std::memcpy(into.data(), samples_->data() + at_, size);
        at_ += size;
        return size / 2;
    }
    void restart() override { at_ = 0; }

private:
    std::shared_ptr<const std::string> samples_;
    size_t at_ = 0;
};

class VorbisReader final : public AudioClip::Reader {
public:
    explicit VorbisReader(std::shared_ptr<const std::string> bytes) : bytes_(std::move(bytes)) {
        // There is no closing call, since the bytes belong to the shared pointer. The library
        // keeps `this` as its source, so a reader must stay where it was made and can't be copied.
        const ov_callbacks calls{readBytes, seekBytes, nullptr, tellBytes};
        isOpen_ = ov_open_callbacks(this, &file_, nullptr, 0, calls) == 0;
    }
    ~VorbisReader() override {
        if (isOpen_) ov_clear(&file_);
    }
    VorbisReader(const VorbisReader&) = delete;
    VorbisReader& operator=(const VorbisReader&) = delete;

    OggVorbis_File* file() { return isOpen_ ? &file_ : nullptr; }
    size_t read(std::span<int16_t> into) override {
        size_t done = 0;
        // One call may give less than asked for, so it goes on until `into` is full or the sound
        // ends.
        while (isOpen_ && done < into.size()) {
            int part = 0;
            const long size = ov_read(&file_, reinterpret_cast<char*>(into.data() + done),
                                      static_cast<int>((into.size() - done) * 2), 0, 2, 1, &part);
            // A gap in the data is skipped, and decoding goes on behind it. Other errors end the
            // reading like the end of the sound.
            if (size == OV_HOLE) continue;
            if (size <= 0) break;
            done += static_cast<size_t>(size) / 2;
        }
        return done;
    }
    void restart() override {
        if (isOpen_) ov_pcm_seek(&file_, 0);
    }

private:
    static size_t readBytes(void* into, size_t size, size_t count, void* self) {
        auto& reader = *static_cast<VorbisReader*>(self);
        // Only whole items are given: with 10 bytes left and items of 4, two. The test for 0
        // avoids a division by zero.
        count = size == 0 ? 0 : std::min(count, (reader.bytes_->size() - reader.at_) / size);
        std::memcpy(into, reader.bytes_->data() + reader.at_, count * size);
        reader.at_ += count * size;
        return count;
    }
    static int seekBytes(void* self, ogg_int64_t way, int from) {
        auto& reader = *static_cast<VorbisReader*>(self);
        const auto size = static_cast<ogg_int64_t>(reader.bytes_->size());
        const auto start = from == SEEK_SET   ? 0
                           : from == SEEK_CUR ? static_cast<ogg_int64_t>(reader.at_)
                                              : size;
        // The end itself is allowed, as the library seeks there to measure the file. Keeping the
        // position within the bytes also keeps the subtraction in readBytes() from wrapping round.
        if (start + way < 0 || start + way > size) return -1;
        reader.at_ = static_cast<size_t>(start + way);
        return 0;
    }
    static long tellBytes(void* self) { return static_cast<long>(static_cast<VorbisReader*>(self)->at_); }

    std::shared_ptr<const std::string> bytes_;
    size_t at_ = 0;
    OggVorbis_File file_{};
    bool isOpen_ = false;
};

}

std::unique_ptr<AudioClip::Reader> AudioClip::reader() const {
    if (!bytes_) return nullptr;
    if (isPlain_) return std::make_unique<PlainReader>(bytes_);
    return std::make_unique<VorbisReader>(bytes_);
}

struct AudioFiles {
    // Why it can't be read, or nothing.
    static const char* readVorbis(AudioClip& clip) {
        VorbisReader reader(clip.bytes_);
        const vorbis_info* info = reader.file() ? ov_info(reader.file(), -1) : nullptr;
        if (!info || info->rate <= 0) return "no Vorbis sound";
        if (info->channels > 2) return "more than two channels";
        clip.channels = info->channels;
        clip.rate = static_cast<int>(info->rate);
        // The library answers with a negative number when it can't tell the length; that becomes
        // 0.
        clip.length = static_cast<float>(std::max(0.0, ov_time_total(reader.file(), -1)));
        return nullptr;
    }

    template <class T> static T number(std::string_view bytes, size_t at) {
        T value{};
        // A number that would reach past the end reads as 0. The bytes are taken in the machine's
        // own order, which must be little-endian to fit WAVE files.
        if (at + sizeof value <= bytes.size()) std::memcpy(&value, bytes.data() + at, sizeof value);
        return value;
    }

    static const char* readWave(AudioClip& clip) {
        const std::string_view file = *clip.bytes_;
        if (file.substr(0, 4) != "RIFF" || file.size() < 12 || file.substr(8, 4) != "WAVE")
            return "no WAVE file";
        uint16_t kind = 0, bits = 0;
        std::string_view samples;
        for (size_t at = 12; at + 8 <= file.size();) {
            const std::string_view name = file.substr(at, 4);
            const size_t size = number<uint32_t>(file, at + 4);
            // Cut at the end of the file, so a chunk that claims more than there is gives what is
            // left.
            const std::string_view content = file.substr(at + 8, size);
            if (name == "data") samples = content;
            if (name == "fmt ") {
                kind = number<uint16_t>(content, 0);
                clip.channels = number<uint16_t>(content, 2);
                clip.rate = static_cast<int>(number<uint32_t>(content, 4));
                bits = number<uint16_t>(content, 14);
            }
            // Chunks have a heading of 8 bytes and are padded to an even size: one of 5 bytes
            // moves on by 14.
            at += 8 + size + size % 2;
        }
        // Both are still 0 when there was no format chunk, so such a file is refused here too.
        if (kind != 1 || bits != 16) return "only 16 bit samples are read";
        if (clip.channels < 1 || clip.channels > 2 || clip.rate <= 0) return "no mono or stereo sound";
        // Stereo at 44100 takes 2 * 2 * 44100 = 176400 bytes a second, so that many bytes last 1
        // second.
        clip.length = static_cast<float>(samples.size()) / static_cast<float>(2 * clip.channels * clip.rate);
        // Copies the samples before the whole file is let go. The views above point into the old
        // bytes and must not be used after this.
        clip.bytes_ = std::make_shared<const std::string>(samples);
        clip.isPlain_ = true;
        return nullptr;
    }

    static std::shared_ptr<Resource> read(const std::string& file, const std::string&) {
        std::optional<std::string> bytes = files::read(file);
        if (!bytes) return nullptr;
        auto clip = std::make_shared<AudioClip>();
        clip->bytes_ = std::make_shared<const std::string>(std::move(*bytes));
        const char* reason = file.ends_with(".wav") ? readWave(*clip) : readVorbis(*clip);
        if (!reason) return clip;
        logError(file + ": " + reason);
        return nullptr;
    }

    // An ending added here would go to readVorbis(), as read() sends only .wav elsewhere.
    static inline const resources::Kind kind{typeid(AudioClip), ".ogg .wav", read};
};

}
