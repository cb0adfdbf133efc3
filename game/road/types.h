#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// A step of the road's sequence. Library, package and group numbers count from 1.
enum class MapType : int32_t {
    指定,   // this very piece
    随机,   // one drawn from a library
    打组,   // all of a package, in order
    特殊,   // a control step, see GroundManager::Special_Type_…
    随机组, // one package drawn from a group
    分叉路, // a fork into other sequences
};
// The kind of road being laid.
enum class GroundType : int32_t { Normal, IsLoading, Rainbow, Boss, Tutorial, Choose };
enum class TimeTravelExitType : int32_t {
    默认, // ends when its sequence has run through
    进出口相连,
    出口在道路尽头, // then no piece follows, and an exit ends it
};
ENUM_NAMES(MapType)
ENUM_NAMES(GroundType)
ENUM_NAMES(TimeTravelExitType)

}
