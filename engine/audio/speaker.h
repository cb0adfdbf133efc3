#pragma once

#include "engine/audio/audio_clip.h"

#include <memory>
#include <vector>

namespace engine {

// One sound on the device. Short ones are unpacked once for all, long ones while they play.
class Speaker {
public:
    // None without a device, or when too many sound already.
    static std::shared_ptr<Speaker> start(const std::shared_ptr<AudioClip>& clip);
    // Lets it sound to its end by itself.
    static void release(std::shared_ptr<Speaker> speaker);
    // Once a frame, which took so long.
    static void stepAll(double seconds);
    static void pauseAll(bool isPaused);

    ~Speaker();
    Speaker(const Speaker&) = delete;
    Speaker& operator=(const Speaker&) = delete;

    void set(float volume, float pitch, bool loops);
    void setPaused(bool isPaused);

private:
    Speaker() = default;
    bool isOver() const;
    void fill(size_t pieces);
    void step();

    std::shared_ptr<AudioClip> clip_;
    std::unique_ptr<AudioClip::Reader> reader_; // of a long sound
    std::vector<uint32_t> free_;                // its buffers that wait for sound
    uint32_t source_ = 0;
    int device_ = 0; // which opening of the device it belongs to
    bool loops_ = false, isPaused_ = false, isRead_ = false;
};

}
