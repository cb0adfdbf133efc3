#pragma once

#include <cstdint>

namespace game {

struct GameRunEquipmentUI {
    // What the road offered for this run: 1 flight, 2 mech, 3 pet, -1 nothing.
    static inline int32_t s_isShowStrenthID = -1;
};

}
