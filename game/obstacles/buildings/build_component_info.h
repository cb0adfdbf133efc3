/*
 * Plain motion settings for one building, with both enums held as numbers.
 */
#pragma once

#include "game/engine.h"

namespace game {

struct ObstacleAnimClip;

// How a building moves: see BuildComponent.
struct BuildComponentInfo {
    DESCRIBED(BuildComponentInfo)
    int32_t moveType = 0, rotateType = 0;
    int32_t cameraParamType = 0;
    Vector3 target;
    float speed = 0, acceration = 0, activeDis = 0;
    // Null until set; activeAnimClip stays so when the record has none.
    std::shared_ptr<ObstacleAnimClip> animClip, activeAnimClip;
};

}
