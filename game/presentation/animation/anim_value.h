#pragma once

#include "game/engine.h"

#include "engine/animation/clip.h"

namespace game {

// How a clip is played.
struct animValue {
    DESCRIBED(animValue)
    float speed = 1;
    engine::WrapMode wrapMode = engine::WrapMode::ClampForever;
};

}
