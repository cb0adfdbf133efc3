#pragma once

#include "game/engine.h"

namespace game {

// How a model stands below its parent.
struct PosInfo {
    DESCRIBED(PosInfo)
    Vector3 pos, rotate; // degrees
    float size = 1;
};

}
