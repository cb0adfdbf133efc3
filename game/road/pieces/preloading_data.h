#pragma once

#include "game/engine.h"

namespace game {

struct PreloadingBuildData {
    DESCRIBED(PreloadingBuildData)
    std::string buildName;
    int32_t count = 0;
};

struct PreloadingObstacleData {
    DESCRIBED(PreloadingObstacleData)
    int32_t obstacleID = 0; // from 1
    int32_t count = 0;
};

// How many buildings and obstacles of each kind a run needs at a time.
struct PreloadingData {
    DESCRIBED(PreloadingData)
    std::vector<int32_t> subMapRandomIDs; // other sequences counted in; -1: the PK race
    std::vector<PreloadingBuildData> buildDataList;
    std::vector<PreloadingObstacleData> obstacleDataList;
};

}
