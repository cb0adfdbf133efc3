#pragma once

#include "game/economy/deals/item_record.h"
#include "game/heroes/bonuses/i_property_data.h"

#include "engine/base/describe.h"

#include <string>
#include <string_view>
#include <vector>

namespace game {

// The robot that a hero turns into: a row of "mechAttr".
class MechConfig : public ItemRecord, public IPropertyData {
    DESCRIBED(MechConfig)
public:
    int32_t itemID = 1600;
    int32_t skillID = 100;  // index + 19
    int32_t index = 0;      // as its hero's showIndex
    bool isFreeUse = false; // may be tried for a video
    int32_t minLevel = 1, maxLevel = 5;
    int32_t unlockPayConfigId = 0, quickUpgradePayConfigId = 0;
    std::string upgradePayConfigIDs;
    std::string skillInfoIdsStr;
    std::vector<int32_t> skillInfoIds;
    std::string propertyInfosStr; // bonus rows whose free items addFreeItem gives
    std::vector<int32_t> propertyInfos;
    std::string gradeSprite = "grade_A";
    std::string propertyInfo; // bonus rows by level
    std::string strUpgradeCount = "1,2,3,4,5";
    std::vector<int32_t> upgradeCounts;
    std::string heroName;

    void Init(); // reads the lists
    int32_t getUpgradePayConfigID(int32_t level) const;
    static int32_t getIntFromString(std::string_view text, int32_t i);
    static bool resolve(std::string_view text, std::vector<int32_t>& list);
    int32_t getPropertyInfoIDByLevel(int32_t i) const; // from 0
    void addFreeItem(int32_t level);

    void dealSuccess(DealReason reason, int32_t toLevel) override;
    int32_t getPayConfigIDUnlock() const override { return unlockPayConfigId; }
    int32_t getPayConfigIDUpgradeByLevel(int32_t level) const override {
        return getUpgradePayConfigID(level);
    }
    int32_t getPayConfigIDQuickUpgrade() const override { return quickUpgradePayConfigId; }
    int32_t getMaxLevel() const override { return maxLevel; }
    int32_t getMinLevel() const override { return minLevel; }
    int32_t getPropertyDataByLevel(int32_t level) const override;

protected:
    int32_t ownItemID() const override { return itemID; }
};

}
