/*
 * Declares four sorting directions as a 32-bit enum, numbered from 0.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

enum class SortDirect : int32_t { TopToBottm, BottomToTop, LeftToRight, RightToLeft };
ENUM_NAMES(SortDirect)

}
