#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

// A stage of a reward that comes back: a row of "RewardTimeAttr".
class RewardTimeItem {
    DESCRIBED(RewardTimeItem)
public:
    int32_t version = 0; // which reward
    int32_t time = 60;   // seconds
    std::string stringReward = "2_500#1_500";

    const std::vector<std::shared_ptr<Item>>& rewardItems() const;
    // The place of its version's present stage, saved.
    int32_t count() const;
    void setcount(int32_t value) const;

private:
    mutable std::vector<std::shared_ptr<Item>> items;
    mutable bool isRead = false;
};

}
