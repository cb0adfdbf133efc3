/*
 * Holds one row of the weapon table and answers what a deal asks about it: the prices of
 * unlocking, upgrading and the quick deals, and the limits of level and stage. Values by level
 * arrive as text. init turns three of them into number lists, while upgradePayConfigID and
 * propertyInfo stay text and are searched at each call.
 */
#pragma once

#include "game/economy/deals/item_record.h"
#include "game/heroes/bonuses/i_property_data.h"

#include "engine/base/describe.h"

#include <string>
#include <vector>

namespace game {

class RoleAttr;

// A weapon: a row of "equipmentattrs". A level may take several paid upgrades.
class EquipmentConfig : public ItemRecord, public IPropertyData {
    DESCRIBED(EquipmentConfig)
public:
    static constexpr char c_tag[] = "equipment";

    // Serves as the item id too, so the item's level and the saved payments both hang on it.
    int32_t equipmentID = 0;
    int32_t unlockPayConfigId = 0, quickUpgradePayConfigId = 0, quickEvolutionPayConfigId = 0;
    std::string gradeSprite = "grade_A"; // by stage, with |
    std::string strUpgradeCount = "1,2,3,4,5";
    std::vector<int32_t> upgradeCounts; // paid upgrades that a level takes
    std::string upgradePayConfigID;
    std::string propertyInfo; // bonus rows by level
    int32_t skillID = 0, skillIDEvolution = 0;
    std::string strBulletType = "1,2,3,4,5";
    std::string strBulletNumber = "1,2,3,4,5,1,2,3,4,5";
    // Levels count on through the stages: with 5 here, the second stage begins at level 6.
    int32_t maxLevel = 5, minLevel = 1; // of one stage
    int32_t index = 0;                  // from 1
    // Stages after the first; with 0 a quick deal never moves on to another stage.
    int32_t maxEvolution = 0;

    void init(); // reads the lists
    int32_t itemID() const { return equipmentID; }
    std::shared_ptr<RoleAttr> roleAttr() const; // whose weapon it is
    int32_t bulletType() const;
    int32_t bulletNumber() const;
    int32_t getUpgradePayConfigID(int32_t level) const;
    static int32_t getRebornOffset() { return 0; }

    void dealSuccess(DealReason reason, int32_t toLevel) override;
    int32_t getPayConfigIDUnlock() const override { return unlockPayConfigId; }
    int32_t getPayConfigIDUpgradeByLevel(int32_t level) const override {
        return getUpgradePayConfigID(level);
    }
    int32_t getPayConfigIDQuickReborn() const override { return quickEvolutionPayConfigId; }
    int32_t getPayConfigIDQuickUpgrade() const override { return quickUpgradePayConfigId; }
    int32_t getMaxLevel() const override { return maxLevel; }
    int32_t getMinLevel() const override { return minLevel; }
    int32_t getRebornMaxCount() const override { return maxEvolution; }
    bool isQuickUpgradeAndQuickReborn() const override { return true; }
    int32_t getPropertyDataByLevel(int32_t level) const override;

protected:
    int32_t ownItemID() const override { return equipmentID; }

private:
    // Empty until init has run.
    std::vector<int32_t> bulletTypes, bulletNumbers;
};

}
