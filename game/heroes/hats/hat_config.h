/*
 * Describes one hat: which item it is, its range of levels, and its price rows for unlocking and
 * upgrading. The overrides answer questions about price and level from these fields, and
 * dealSuccess applies the result of a deal. ownItemID tells the base record which item is meant.
 */
#pragma once

#include "game/economy/deals/item_record.h"

#include "engine/base/describe.h"

#include <string>

namespace game {

// A row of "HatAttrs". No screen shows hats yet.
class HatConfig : public ItemRecord {
    DESCRIBED(HatConfig)
public:
    static constexpr char c_tag[] = "hat";

    int32_t index = 0;
    int32_t itemID = 0;
    int32_t minLevel = 1, maxLevel = 5;
    int32_t unlockPayConfigID = 0;
    // Price rows for the levels, as text; getUpgradePayConfigIDByLevel picks one.
    std::string upgradePayConfigID;
    bool off = false;
    std::string propertyInfo; // maxLevel values for each attribute
    int32_t quickUpgradePayConfigId = 0;
    std::string gradeSprite = "grade_A";

    void init() {}
    // rebornCount is ignored: the level alone picks the row.
    int32_t getUpgradePayConfigIDByLevel(int32_t level, int32_t rebornCount = 0) const;
    int32_t getPropertyInfoByLevel(int32_t level, int32_t index) const;
    static int32_t getRebornOffset() { return 0; }

    void dealSuccess(DealReason reason, int32_t toLevel) override;
    int32_t getPayConfigIDUnlock() const override { return unlockPayConfigID; }
    int32_t getPayConfigIDUpgradeByLevel(int32_t level) const override {
        return getUpgradePayConfigIDByLevel(level);
    }
    int32_t getPayConfigIDQuickReborn() const override; // throws: there is none
    int32_t getPayConfigIDQuickUpgrade() const override { return quickUpgradePayConfigId; }
    int32_t getMaxLevel() const override { return maxLevel; }
    int32_t getMinLevel() const override { return minLevel; }

protected:
    int32_t ownItemID() const override { return itemID; }
};

}
