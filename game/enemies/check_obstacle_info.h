#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace game {

class ObstacleComponent;

// What a computer-run runner sees in a lane.
struct CheckObstacleInfo {
    Ref<ObstacleComponent> roadObjInfo;
    bool isHaveObstacle = false;
    SwipeDir dir = SwipeDir::None; // the way past it
    int32_t trackId = 0;
    bool isProp = false;
};

}
