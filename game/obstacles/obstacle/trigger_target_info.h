#pragma once

#include "game/engine.h"

namespace game {

// Where the box stands whose touch starts an obstacle.
struct TriggerTargetInfo {
    DESCRIBED(TriggerTargetInfo)
    Vector3 localPosition;
    Quaternion localRotation{0, 0, 0, 0};
    Vector3 localScale, center, size;
};

}
