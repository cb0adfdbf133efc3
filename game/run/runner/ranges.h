/*
 * Value types for settings: two ranges that draw a number between their ends, and the label data
 * of a field.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>
#include <string>
#include <utility>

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

    // Both ends can come up; max + 1 has to fit in an int32_t.
    int32_t GetValue() const;
};

struct RandomRange {};

// How an authoring tool shows a field.
struct UniName {
    std::string cnName;
    bool showSaveLoadBtn = false, enable = true, visible = true;

    UniName(std::string cnName, bool showSaveLoadBtn)
        : cnName(std::move(cnName)), showSaveLoadBtn(showSaveLoadBtn) {}
};

}
