#pragma once

#include "game/track/data/road_system_math_utils.h"

namespace game {

// As cameras and scene scripts call them.
using MathUtils = RoadSystemMathUtils;

}
