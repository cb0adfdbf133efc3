#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

enum class ObstacleEndPointsMode : int32_t { AUTO, AUTOCLOSED, EXPLICIT };
enum class ObstacleWrapMode : int32_t { ONCE, LOOP };
ENUM_NAMES(ObstacleEndPointsMode)
ENUM_NAMES(ObstacleWrapMode)

}
