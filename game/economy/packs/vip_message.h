#pragma once

#include "game/economy/deals/i_pay_data.h"

#include "engine/base/describe.h"

#include <string>
#include <vector>

namespace game {

// A VIP level, which is owned as its card: a row of "VipCfg".
class VipMessage : public IPayData {
    DESCRIBED(VipMessage)
public:
    int32_t itemID = 0;                          // the card
    std::string rewards = "1_2";                 // each day: "id_count,…"
    int32_t additionId = 1;                      // its bonus row
    int32_t bindItemId = 100, bindItemLevel = 1; // comes with it, at this level at least
    int32_t timeToRefresh = 100;
    int32_t unlock = 0; // its price

    void Init() {}
    std::vector<std::shared_ptr<Item>> getRewards() const;

    void dealSuccess(DealReason reason, int32_t toLevel) override;
    int32_t getPayConfigIDUnlock() const override { return unlock; }
    // A card has no levels to buy: these throw.
    int32_t getPayConfigIDUpgradeByLevel(int32_t level) const override;
    int32_t getPayConfigIDQuickReborn() const override;
    int32_t getPayConfigIDQuickUpgrade() const override;
    int32_t getMaxLevel() const override { return 3; }
    int32_t getMinLevel() const override { return 1; }
    bool isGet() const override;
    int32_t getRebornMaxCount() const override { return 0; }
    int32_t getMaxLevelOffset() const override { return 0; }
    bool isQuickUpgradeAndQuickReborn() const override { return false; }
    std::shared_ptr<Item> Iitem() const override;

private:
    mutable std::shared_ptr<Item> item;
};

}
