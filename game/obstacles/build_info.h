#pragma once

#include "game/engine.h"

namespace game {

struct BuildComponentInfo;

// A building's place in a plan.
struct BuildInfo {
    DESCRIBED(BuildInfo)
    std::string buildName; // of its template
    Vector3 localPosition;
    Vector3 localRotation; // degrees
    Vector3 localScale;
    std::shared_ptr<BuildComponentInfo> buildCompInfo;
    bool isSpawned = false; // its turn has come since the plan was shown
    bool isHide = false;    // and is over
};

}
