#pragma once

#include "game/engine.h"

#include <memory>

namespace engine {
class AudioClip;
}

namespace game {

// How one fruit is thrown and cut.
struct CuterProperty {
    DESCRIBED(CuterProperty)
    float throwDistance = 70;     // of the runner from the control
    float throwHeight = 17;       // degrees above the way to the runner
    float slowStartDistance = 22; // of the fruit from the runner: slow motion between these
    float slowEndDistance = 10;
    int32_t cutCount = 10; // cuts that drop coins; the next one ends it
    int32_t dropCoinPerCut = 5;
    std::shared_ptr<engine::AudioClip> cutSound;
};

}
