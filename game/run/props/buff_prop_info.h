#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace game {

class CharacterControl;

// A battle prop: where its box stands on the road, and later who used it on whom.
struct BuffPropInfo {
    DESCRIBED(BuffPropInfo)
    BuffPropType type{};
    Vector3 localPosition;
    Quaternion localRotation;
    Vector3 localScale;
    int32_t spawnID = 0;
    float buffKeepDuration = 0, showRate = 1;
    Vector3 colliderSize{1, 1, 1};
    bool isShow = true;
    Ref<CharacterControl> buffCatser, buffReciever;
};

}
