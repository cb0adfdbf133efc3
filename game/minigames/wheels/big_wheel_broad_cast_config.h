#pragma once

#include "game/minigames/ladder/winner_row.h"

namespace game {

// What somebody won on the big wheel: a row of "BigWheelBroadCastConfigList".
struct BigWheelBroadCastConfig : WinnerRow {
    DESCRIBED(BigWheelBroadCastConfig)
    int32_t competition_version = 0;
};

}
