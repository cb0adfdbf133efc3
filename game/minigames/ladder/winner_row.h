#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <string>
#include <vector>

namespace game {

// What somebody won, for the lines that tell of it.
struct WinnerRow {
    DESCRIBED(WinnerRow)
    int32_t id = 0;
    std::string desc, itemname; // follow the player's name
    int32_t itemnum = 0, chance = 0;
};

using WinnerRows = std::vector<const WinnerRow*>;

}
