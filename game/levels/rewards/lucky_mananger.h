/*
 * Declares the lucky reward rows and the single manager that steps through them by a saved ID.
 */
#pragma once

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

// A row of "LuckyAtts".
struct LuckyReward {
    DESCRIBED(LuckyReward)
    int32_t ID = 10;
    std::string reward = "1,100#200,300"; // item,count

    // Empty until Parse has filled it from reward.
    std::vector<std::shared_ptr<Item>> listItem;

    void Parse();
};

// Rewards one after the other.
class LuckyMananger {
    DESCRIBED(LuckyMananger)
public:
    static LuckyMananger& instance();
    void init();
    int32_t getCount() const { return static_cast<int32_t>(m_dictLucky.size()); }
    std::shared_ptr<LuckyReward> getLuckyRewardByID(int32_t ID) const; // or none
    // None when the saved ID has no row.
    std::shared_ptr<LuckyReward> getCurLuckyReward() const { return getLuckyRewardByID(m_curRewardID()); }
    // Adds one to the saved ID without looking at the table, so rows are reached in turn only if
    // their IDs are consecutive.
    void setNextLuckReward() { setM_curRewardID(m_curRewardID() + 1); }
    int32_t m_curRewardID() const;
    void setM_curRewardID(int32_t value);

private:
    // The first call of instance() loads the table.
    LuckyMananger() { init(); }

    engine::OrderedMap<int32_t, std::shared_ptr<LuckyReward>> m_dictLucky;
};

}
