#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <string>

namespace game {

// A row of "pay_config": what something costs. A row may name several prices; the deal says which one is
// taken.
class PayConfigItem {
    DESCRIBED(PayConfigItem)
public:
    int32_t id = 0;
    std::string desc = "desc"; // for those who write the table
    int32_t priceInCoin = 0;
    int32_t priceInDiamond = 0;
    float priceInMoney = 0;      // never collected: what has no other price is given
    int32_t buyInFragmentId = 0; // -1: not for fragments
    int32_t priceInFragment = 0;
    int32_t priceInLess = 0; // how many a screen hands out or asks for
};

}
