#pragma once

#include "game/engine.h"

namespace game {

// The saved place of a prop on a road piece.
struct PropSpawnInfo {
    DESCRIBED(PropSpawnInfo)
    Vector3 localPosition;
    Quaternion localRotation;
    Vector3 localScale{1, 1, 1};
    int32_t spawnID = 0;
    float duration = 0, colliderRadius = 1, showRate = 1;
    bool isShow = true;
    int32_t turnBasedEnergy = 1;
};

}
