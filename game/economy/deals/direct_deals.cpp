/*
 * Carries out a purchase of an item, a skill or a skin in one go: charge the price, then change
 * the item through ItemManager. pay() reports whether the charge was done, refused or had nothing
 * to take, and the three dealPay methods differ in how they treat that last case. Each holds a
 * preferences group from before the charge until it returns.
 */
#include "game/economy/deals/direct_deals.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/helper/word_config_ui.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/cost.h"
#include "game/economy/deals/pay_config_item.h"

#include "engine/base/log.h"
#include "engine/device/preferences.h"

namespace game {

namespace {

enum class Payment { Refused, Done, NoPrice };

// The || chain stops at the first payment that succeeds, so a price isn't charged twice: for 20
// fragments or 100 coins, a player with 20 fragments keeps the coins. Without coins or diamonds in
// the price, missing fragments end as NoPrice too; isPaid() tells the two apart.
Payment pay(const PayConfigItem* price) {
    if (!price) {
        engine::logError("A deal without a price");
        return Payment::Refused;
    }
    const Cost currency = Cost::inCurrency(*price), fragments = Cost::inFragments(*price);
    if ((fragments && fragments.take()) || (currency && currency.take()) || price->priceInMoney > 0)
        return Payment::Done;
    return currency ? Payment::Refused : Payment::NoPrice;
}

// What costs nothing is free, unless it was a matter of fragments.
bool isPaid(const PayConfigItem* price, bool isForFragments) {
    const Payment payment = pay(price);
    if (payment != Payment::NoPrice) return payment == Payment::Done;
    if (isForFragments) GameHelper::ShowAlertTip(WordConfigUI::FRAGMENT_NOT_ENOUGH);
    return !isForFragments;
}

void own(ItemID id) {
    if (ItemManager::instance->GetItem(id)->Count() < 1) ItemManager::instance->AddItem(id, 1);
}

// Doesn't lower: an item at level 5 asked for 3 stays at 5.
void raiseTo(ItemID id, int32_t level) {
    if (ItemManager::instance->GetItem(id)->Level() < level) ItemManager::instance->UpgradeItemTo(id, level);
}

}

void PayItemManager::dealPay(const std::shared_ptr<PayConfigItem>& payItem, ItemID itemId, int32_t count) {
    const auto saved = engine::preferences().group();
    // NoPrice delivers nothing here, while the two deals below may let it pass as free.
    if (pay(payItem.get()) == Payment::Done) ItemManager::instance->AddItem(itemId, count);
}

void SkillUpgradeManager::dealPay(const std::shared_ptr<PayConfigItem>& payItem, ItemID roleId,
                                  int32_t toLevel, int32_t maxLevel, DealSkillReason reason) {
    const auto saved = engine::preferences().group();
    // payItem is tested before it is read, so that a missing price still reaches pay(), which logs
    // and refuses it.
    if (!isPaid(payItem.get(), payItem && Cost::inFragments(*payItem).count >= 1)) return;
    switch (reason) {
    case DealSkillReason::Unlock:
        own(roleId);
        return raiseTo(roleId, 1);
    case DealSkillReason::Upgrade:
        return raiseTo(roleId, toLevel);
    case DealSkillReason::QuickUpgrade:
        return ItemManager::instance->UpgradeItemTo(roleId, maxLevel);
    }
}

void SkinUpgradeManager::dealPay(const std::shared_ptr<PayConfigItem>& payItem, ItemID roleId,
                                 int32_t toLevel, DealSkinReason reason) {
    const auto saved = engine::preferences().group();
    if (!isPaid(payItem.get(), payItem && payItem->priceInFragment >= 1)) return;
    if (reason == DealSkinReason::Unlock) own(roleId);
    if (reason == DealSkinReason::Upgrade) raiseTo(roleId, toLevel);
}

}
