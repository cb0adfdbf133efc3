#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// Of the buildings beside the road.
enum class BuildStyle : int32_t { 普通, 雪地, None };
ENUM_NAMES(BuildStyle)

enum class ObstacleEndPointsMode : int32_t { AUTO, AUTOCLOSED, EXPLICIT };
enum class ObstacleWrapMode : int32_t { ONCE, LOOP };
ENUM_NAMES(ObstacleEndPointsMode)
ENUM_NAMES(ObstacleWrapMode)

}
