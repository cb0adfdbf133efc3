#pragma once

#include "game/engine.h"

namespace game {

struct ObstacleAnimClip;

// What an obstacle's TriggerResult needs to know.
struct TriggerResultData {
    DESCRIBED(TriggerResultData)
    TriggerResultData();

    Ref<SceneObject> newPrefab;                        // left in its place
    std::shared_ptr<ObstacleAnimClip> triggerAnimClip; // played when knocked away; never none
    float upSpeed = 15;
    float flySpeed = 15; // away from the runner; of a bounce, forward
    float gravity = 15;
    Ref<SceneObject> bounceTarget, bounceStart;
    // Parts shown by the bits of mechanismCount; without bits the start's parent shows instead.
    Ref<SceneObject> openMechanism1, openMechanism2, openMechanism3, openMechanism4;
    int32_t mechanismCount = 0;
    bool isCanShift = false; // between lanes in a bounce
    float accTime = 0.7f;
    std::vector<Ref<SceneObject>> pickupTrigger; // their pickup groups appear
};

}
