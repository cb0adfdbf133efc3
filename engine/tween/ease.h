#pragma once

#include "engine/base/describe.h"

#include <cstdint>

namespace engine {

// How a motion is spread over its time. In: starts slowly. Out: ends slowly.
enum class Ease : int32_t {
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,
    InElastic,
    OutElastic,
    InOutElastic,
    InBack,
    OutBack,
    InOutBack,
    InBounce,
    OutBounce,
    InOutBounce,
};
ENUM_NAMES(Ease)

// From 0 at 0 to 1 at 1; elastic and back ones leave that range on the way.
float eased(Ease ease, float t);

}
