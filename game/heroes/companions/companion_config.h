/*
 * Describes one companion as a table row that can be bought and improved like other item records,
 * and that names a bonus row like other records with levels. The defaults hold for a row until
 * other values are set.
 */
#pragma once

#include "game/economy/deals/item_record.h"
#include "game/heroes/bonuses/i_property_data.h"

#include "engine/base/describe.h"

#include <string>

namespace game {

// A row of "CompanionAttr".
class CompanionConfig : public ItemRecord, public IPropertyData {
    DESCRIBED(CompanionConfig)
public:
    // The cards of UICompanion run through these numbers without gaps, page by page.
    int32_t index = 0; // from 1
    // The key in CompanionManager, so it must be unique in the table. The places save this id, not
    // the index.
    int32_t itemID = 1;
    int32_t skillID = 0;
    int32_t maxLevel = 5, minLevel = 1;
    std::string starNumber; // by level
    int32_t unlockPayID = 1;
    std::string upgradePayID;
    // One deal for the quick upgrade at whatever level, while upgradePayID has one by level.
    int32_t quickPayID = 5;
    std::string headIcon;
    std::string property;

    void init() {}
    int32_t getStarNumberByLevel(int32_t level) const;
    static int32_t getPropertyByLevel(int32_t) { return -1; }
    static int32_t getRebornOffset() { return 0; }

    void dealSuccess(DealReason reason, int32_t toLevel) override;
    int32_t getPayConfigIDUnlock() const override { return unlockPayID; }
    int32_t getPayConfigIDUpgradeByLevel(int32_t level) const override;
    int32_t getPayConfigIDQuickReborn() const override; // throws: there is none
    int32_t getPayConfigIDQuickUpgrade() const override { return quickPayID; }
    int32_t getMaxLevel() const override { return maxLevel; }
    int32_t getMinLevel() const override { return minLevel; }
    int32_t getPropertyDataByLevel(int32_t) const override { return -1; } // all share that row

protected:
    int32_t ownItemID() const override { return itemID; }
};

}
