#pragma once

#include "game/engine.h"

namespace game {

// What a battle prop does, by its BuffPropType.
struct BuffPropConfig {
    DESCRIBED(BuffPropConfig)
    int32_t type = 0;
    float buffKeepDuration = 0, autoDestroyTime = 0; // seconds
    std::string UI_Sprite_Name;
};

}
