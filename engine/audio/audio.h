#pragma once

#include "engine/base/ref.h"

#include <string>
#include <vector>

namespace engine {

class AudioSource;

// The sound device. Without it, as when headless, every source works all the same, as data.
namespace audio {

// False, with one line of log, when there is none.
bool open();
// Instead of a device: all that would be heard goes to a WAV file, as long as frames take.
bool openFile(const std::string& path);
void close();
// All that sounds stands still, and goes on from there.
void setPaused(bool isPaused);

float masterVolume();
void setMasterVolume(float volume);

struct Play {
    std::string path; // of the clip
    Ref<AudioSource> source;
    float volume = 1; // 0 when muted
    bool isOneShot = false;
    double time = 0; // frame::realtime
};
// For tests: keeps everything that begins to play from now on.
void recordPlays();
const std::vector<Play>& recordedPlays();

}

}
