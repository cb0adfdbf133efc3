#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <string>

namespace game {

// What somebody won on the big wheel: a row of "BigWheelBroadCastConfigList".
struct BigWheelBroadCastConfig {
    DESCRIBED(BigWheelBroadCastConfig)
    int32_t id = 0;
    std::string desc, itemname; // follow the player's name
    int32_t itemnum = 0, chance = 0;
    int32_t competition_version = 0;
};

}
