#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

// A gift for those who stay: a row of "Online_Reward_Config".
class OnlineRewardData {
    DESCRIBED(OnlineRewardData)
public:
    using Items = std::vector<std::shared_ptr<Item>>;

    int32_t index = 0;
    int32_t time = 0;                   // minutes since the gift before
    std::string rewards, doubleRewards; // groups of "item_count,…" with # between
    int32_t payDoubleID = 0;            // what the second ones cost
    std::vector<Items> onlineRewards, onlineDoubleRewards;

    static std::vector<Items> explainString(const std::string& text);
    void anaylseData();
    Items getRewards() const; // one of the groups
    Items getDoubleRewards() const;
};

}
