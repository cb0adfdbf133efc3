#pragma once

#include "game/engine.h"

namespace game {

// How the hand of an obstacle holds an item.
struct CatchObstacleInfo {
    DESCRIBED(CatchObstacleInfo)
    Vector3 localPosition;
    Vector3 localRotation; // degrees
    Vector3 localScale;
};

}
