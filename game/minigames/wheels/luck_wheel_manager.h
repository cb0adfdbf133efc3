#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <string>
#include <vector>

namespace game {

// A prize of the lucky wheel: a row of "LuckWheelConfig".
struct LuckWheelConfig {
    DESCRIBED(LuckWheelConfig)
    int32_t itemID = 0, itemNum = 0;
    int32_t itemWeight = 0; // how often it comes, beside the others
};

class LuckWheelManager {
    DESCRIBED(LuckWheelManager)
public:
    static constexpr char c_fileName[] = "LuckWheelConfig";

    std::vector<LuckWheelConfig> luckWheelCfgList; // around the wheel

    static LuckWheelManager& Instance();
    void initData();
};

}
