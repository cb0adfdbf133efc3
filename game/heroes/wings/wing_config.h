/*
 * Holds one row of the wings' table and answers from it what a deal needs: the prices, the range
 * of levels and the item to own. Prices and bonuses that differ by level are kept as text and
 * looked up in the source file.
 */
#pragma once

#include "game/economy/deals/item_record.h"
#include "game/heroes/bonuses/i_property_data.h"

#include "engine/base/describe.h"

#include <string>

namespace game {

class RoleAttr;

// A hero's wings: a row of "wingAttr". He wears them as soon as they're owned.
class WingConfig : public ItemRecord, public IPropertyData {
    DESCRIBED(WingConfig)
public:
    int32_t itemID = 1500;
    int32_t minLevel = 1, maxLevel = 5;
    int32_t quickUpgradePayConfigID = 0, unlockPayConfigID = 0;
    // One price for each level, hence text where the other two prices are plain numbers; the
    // default has five entries for maxLevel 5.
    std::string upgradePayConfigID = "1,1,1,1,1";
    int32_t roleID = 0;
    std::string GradeSprite;
    std::string propertyID; // bonus rows by level

    std::shared_ptr<RoleAttr> roleAttr() const;

    void dealSuccess(DealReason reason, int32_t toLevel) override;
    int32_t getPayConfigIDUnlock() const override { return unlockPayConfigID; }
    int32_t getPayConfigIDUpgradeByLevel(int32_t level) const override;
    int32_t getPayConfigIDQuickUpgrade() const override { return quickUpgradePayConfigID; }
    int32_t getMaxLevel() const override { return maxLevel; }
    int32_t getMinLevel() const override { return minLevel; }
    int32_t getPropertyDataByLevel(int32_t level) const override;

protected:
    int32_t ownItemID() const override { return itemID; }
};

}
