#pragma once

#include "game/minigames/ladder/lamp.h"

#include <string>

namespace game {

// A big wheel: a row of "BigWheelConfigList". Lists have commas between.
struct BigWheelConfig {
    DESCRIBED(BigWheelConfig)
    int32_t id = 0;
    std::string use_payconfigs; // the price of a spin, for each level of stars
    int32_t competition_version = 0;
    std::string results;              // stars that each segment gives or takes
    std::string chancesid;            // for each level, the place of its row in the table of chances
    std::string fromserver, ifsingle; // "Y": a server has a say; nobody wins the prize twice

    // Kept among the saved values, under the row's id: tables name it behind the id.
    int32_t rewarditem_id() const;
    void setrewarditem_id(int32_t value) const;

    bool isFromServer() const { return fromserver == "Y"; }
    bool isOwned() const; // a prize that there is only one of
};

struct BigWheelChanceConfig {
    DESCRIBED(BigWheelChanceConfig)
    int32_t id = 0;
    std::string chances; // of each segment, in percent
};

struct BigWheelDengColorsConfig : LampColor {
    DESCRIBED(BigWheelDengColorsConfig)
};

// The wheels that belong together; its place in the table is its number.
struct CompetitionConfig {
    DESCRIBED(CompetitionConfig)
    int32_t competition_id = 0;
    std::string freeitem_ids, freeitem_needNums; // what pays for a spin as well; "-1": nothing does
    int32_t buystar_payid = 0;
};

}
