#pragma once

#include "game/economy/deals/i_pay_data.h"

#include "engine/base/describe.h"

#include <string>
#include <vector>

namespace game {

// Many things for one price: a row of "PackageAttr". Month cards hand them out again each day.
class PackageConfigUI : public IPayData {
    DESCRIBED(PackageConfigUI)
public:
    int32_t itemID = 0;   // counts how often it was bought
    std::string GiftItem; // "id_count_level#…"
    int32_t unlockPayID = 0;

    static int32_t s_isShowSpecialText(); // how the buttons speak of buying
    static bool s_isBigButton();

    void init() {}
    const std::vector<std::shared_ptr<Item>>& listItemReward() const;
    int32_t specailCount() const; // claims of this card
    void setSpecailCount(int32_t count);
    int32_t getSpecailMonthCount() const { return specailCount(); }
    bool isTodayHasCollected() const;
    void setTodayHasCollected(bool isCollected);
    bool isGetFinish() const;
    void getUnlockGift(); // today's claim

    void dealSuccess(DealReason reason, int32_t toLevel) override;
    int32_t getPayConfigIDUnlock() const override { return unlockPayID; }
    // Packs have no levels to buy: these throw.
    int32_t getPayConfigIDUpgradeByLevel(int32_t level) const override;
    int32_t getPayConfigIDQuickReborn() const override;
    int32_t getPayConfigIDQuickUpgrade() const override;
    int32_t getMaxLevel() const override { return 1; }
    int32_t getMinLevel() const override { return 1; }
    bool isGet() const override;
    int32_t getRebornMaxCount() const override { return 0; }
    int32_t getMaxLevelOffset() const override { return 0; }
    int32_t getRebornOffset() const { return 0; }
    bool isQuickUpgradeAndQuickReborn() const override { return false; }
    std::shared_ptr<Item> Iitem() const override;

private:
    std::string claimsKey() const;
    std::string todayKey() const;

    mutable std::vector<std::shared_ptr<Item>> rewards;
    mutable std::shared_ptr<Item> item;
};

}
