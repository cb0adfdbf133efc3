/*
 * Pairs a level number with a road name.
 */
#pragma once

#include "game/engine.h"

namespace game {

struct RoadScense {
    DESCRIBED(RoadScense)
    int32_t levelID = 0;
    std::string roadName;
};

}
