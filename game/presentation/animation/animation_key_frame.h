#pragma once

#include "game/engine.h"

namespace game {

// A moment of an animation, by its frames.
struct AnimationKeyFrame {
    DESCRIBED(AnimationKeyFrame)
    int32_t keyFrame = 0, totalFrame = 0;

    // In an animation that lasts so long.
    float GetKeyFrameTime(float time) const {
        return totalFrame ? static_cast<float>(keyFrame) * time / static_cast<float>(totalFrame) : 0;
    }
};

}
