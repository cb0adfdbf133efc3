#pragma once

#include "game/engine.h"

namespace game {

struct FlyThroughBase;

// What waits below a flight, besides what GroundManager's own fields keep.
struct RoadBelow {
    std::weak_ptr<FlyThroughBase> fly; // the one that is up
    Ref<SceneObject> nextMap;
    Quaternion endRot;
    Vector3 nextMapPos;
    Quaternion nextMapRot;
    bool isTimeTravel = false, isTimeTravelEnd = false;
    float left = 0; // to the goal
};

inline RoadBelow roadBelow;

inline bool isAboveRoad() {
    return !roadBelow.fly.expired();
}

}
