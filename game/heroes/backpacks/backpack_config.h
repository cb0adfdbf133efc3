/*
 * Describes one backpack as a table row that the shared deal code can use. The overrides answer
 * that code's questions about prices and levels from the row's own fields, so a changed field
 * changes both.
 */
#pragma once

#include "game/economy/deals/item_record.h"
#include "game/heroes/bonuses/i_property_data.h"

#include "engine/base/describe.h"

#include <string>

namespace game {

// A row of "BackpackAttrs".
class BackpackConfig : public ItemRecord, public IPropertyData {
    DESCRIBED(BackpackConfig)
public:
    static constexpr char c_tag[] = "backpack";

    int32_t index = 0; // from 1
    // Also what ownItemID hands to the base class, so it has to name this backpack's own item.
    int32_t itemID = 0;
    int32_t minLevel = 1, maxLevel = 5;
    int32_t unlockPayConfigID = 0;
    // Separated by commas, the first entry for level 1.
    std::string upgradePayConfigID; // by level
    bool off = false;
    std::string propertyInfo;
    int32_t quickUpgradePayConfigId = 0;
    std::string gradeSprite;

    void init() {}
    int32_t getUpgradePayConfigIDByLevel(int32_t level) const; // -1 for none
    // The level doesn't matter here, nor in getPropertyDataByLevel: both give -1.
    static int32_t getPropertyInfoByLevel(int32_t) { return -1; }
    static int32_t getRebornOffset() { return 0; }

    void dealSuccess(DealReason reason, int32_t toLevel) override;
    int32_t getPayConfigIDUnlock() const override { return unlockPayConfigID; }
    // Passes on the -1 of a level without a price, so callers have to expect it.
    int32_t getPayConfigIDUpgradeByLevel(int32_t level) const override {
        return getUpgradePayConfigIDByLevel(level);
    }
    int32_t getPayConfigIDQuickReborn() const override; // throws: there is none
    int32_t getPayConfigIDQuickUpgrade() const override { return quickUpgradePayConfigId; }
    int32_t getMaxLevel() const override { return maxLevel; }
    int32_t getMinLevel() const override { return minLevel; }
    int32_t getPropertyDataByLevel(int32_t) const override { return -1; } // all share that row

protected:
    int32_t ownItemID() const override { return itemID; }
};

}
