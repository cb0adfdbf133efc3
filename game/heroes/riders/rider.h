/*
 * Holds one rider's row as plain fields and fits it to IPayData. Init turns two of the text lists
 * into vectors, while the lists for upgrades, bonuses and properties stay text and are searched at
 * each call. Questions about rebirth get 0 or false; the other overrides throw.
 */
#pragma once

#include "game/economy/deals/i_pay_data.h"

#include "engine/base/describe.h"

#include <string>
#include <vector>

namespace game {

// A mount: a row of "riderAttrCfg". Riders aren't for sale, so what a deal would ask of them throws.
class Rider : public IPayData {
    DESCRIBED(Rider)
public:
    static constexpr char c_tag[] = "rider";

    // RiderManager's key for the row.
    int32_t itemId = 930;
    int32_t unlockPayItemId = 20, quickPayItemId = 21;
    std::string gradeSpriteName = "grade_A", smallLogo;
    // Init reads it into riderLevelIds, which is empty until then.
    std::string riderLevelIdStrs;
    std::vector<int32_t> riderLevelIds;
    int32_t skillId = 0;
    int32_t useable = 0;
    // maxLevel is also the stride within propertyInfosStr, and minLevel is where
    // RiderManager::UnLockAllRider lifts a rider to.
    int32_t maxLevel = 5, minLevel = 1;
    // Init reads it into upgradeCounts; this default gives five numbers.
    std::string strUpgradeCount = "1,2,3,4,5";
    std::vector<int32_t> upgradeCounts;
    std::string upgradePayConfigId;
    std::string additionId; // bonus rows
    std::string desc;
    std::string propertyInfosStr; // maxLevel entries for each property
    bool off = false;

    void Init(); // reads the lists
    void Save() {}
    int32_t getAddtionIDByLevel(int32_t level) const; // from 0
    int32_t getUpgradePayConfigIDByLevel(int32_t level) const;
    int32_t getPropertyInfosIDByLevel(int32_t level, int32_t index) const;
    static int32_t getRebornOffset() { return 0; }

    int32_t getRebornMaxCount() const override { return 0; }
    int32_t getMaxLevelOffset() const override { return 0; }
    bool isQuickUpgradeAndQuickReborn() const override { return false; }
    void dealSuccess(DealReason reason, int32_t toLevel) override;
    int32_t getPayConfigIDUnlock() const override;
    int32_t getPayConfigIDUpgradeByLevel(int32_t level) const override;
    int32_t getPayConfigIDQuickReborn() const override;
    int32_t getPayConfigIDQuickUpgrade() const override;
    // Throws like the rest; code that wants the number reads the field maxLevel.
    int32_t getMaxLevel() const override;
    int32_t getMinLevel() const override;
    bool isGet() const override;
    std::shared_ptr<Item> Iitem() const override;
};

// "rideUrlrCfg"
struct RiderConfig {
    DESCRIBED(RiderConfig)
    std::string mServerURL;
};

}
