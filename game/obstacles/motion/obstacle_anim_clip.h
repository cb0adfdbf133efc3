#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>
#include <string>

namespace engine {
enum class WrapMode : int32_t;
struct Class;
struct Describe;
}

namespace game {

// A clip of an animation player, and how it plays.
struct ObstacleAnimClip {
    DESCRIBED(ObstacleAnimClip)
    std::string name;
    float speed = 1;
    engine::WrapMode wrapMode{};
};

}
