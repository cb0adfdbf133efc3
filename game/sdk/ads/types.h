#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// Both the pool that a unit belongs to and the unit's own format.
enum class AdType : int32_t {
    Null = -1,
    AD,    // over the whole screen, between two pages
    Video, // with a reward
    Banner,
    ScreenVideo,
    NativeModel,
    NatveRendering,
    OpenScreen,
    InformationFlow,
    FloatIcon,
};
ENUM_NAMES(AdType)

// What became of a call to show one.
enum class AdStatus : int32_t {
    NO_ADVANCE = 1, // the place has no rules
    RATE_SKIP,      // left out by chance
    NO_CONFIG,
    NO_READY, // none is loaded
    ERROR,
    PLAYING,
    PALY_TIMES_LIMIT, // enough for today
    READY,
};
ENUM_NAMES(AdStatus)

}
