/*
 * Pairs of bounds, float and whole, both 0 until filled in; GetValue is const and leaves them
 * unchanged.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

struct FloatRange {
    DESCRIBED(FloatRange)
    float min = 0, max = 0;

    // At random, both ends included.
    float GetValue() const;
};

struct IntRange {
    DESCRIBED(IntRange)
    int32_t min = 0, max = 0;

    int32_t GetValue() const;
};

}
