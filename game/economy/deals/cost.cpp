/*
 * Reads from a price row how many of which item are asked, and takes that amount from the player
 * or gives it back. The makers yield an empty Cost when the row asks for nothing of their kind.
 * Taking comes first; logging, delivery and any refund follow.
 */
#include "game/economy/deals/cost.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"

namespace game {

namespace {

constexpr auto coin = static_cast<int32_t>(ItemID::Coin), diamond = static_cast<int32_t>(ItemID::Diamond);

int32_t owned(int32_t itemId) {
    return ItemManager::instance->GetItem(itemId)->Count();
}

}

// Coins win when a row names both: 50 coins and 10 diamonds give {coin, 50}.
Cost Cost::inCurrency(const PayConfigItem& price) {
    if (price.priceInCoin >= 1) return {coin, price.priceInCoin};
    if (price.priceInDiamond >= 1) return {diamond, price.priceInDiamond};
    return {};
}

Cost Cost::ofRow(int32_t payConfigId) {
    const auto price = PayConfigManager::getPayConfig(payConfigId);
    return price ? inCurrency(*price) : Cost{};
}

// The amount isn't checked: a fragment id with amount 0 still reads as true, so some callers test
// count instead.
Cost Cost::inFragments(const PayConfigItem& price) {
    if (price.buyInFragmentId < 1) return {};
    return {price.buyInFragmentId, price.priceInFragment};
}

bool Cost::canPay() const {
    return owned(itemId) >= count;
}

bool Cost::take() const {
    return ItemManager::instance->UseItem(itemId, count);
}

void Cost::giveBack() const {
    if (itemId > 0) ItemManager::instance->AddItem(itemId, count);
}

int32_t Cost::missingPack() const {
    return GameHelper::GetrequestCountByCha(itemId == coin ? 0 : 1, count - owned(itemId));
}

// An id other than coin is treated as diamonds, so this is for currency, not for fragments.
void Cost::offerMore() const {
    if (GameHelper::isAndroid()) {
        GameHelper::ShowAlertTipStright(itemId == coin ? "金币不足!" : "钻石不足!");
        return GameHelper::ShowStoreUI();
    }
    GameHelper::CostNullCallback(itemId, missingPack());
}

bool Cost::takeOrOfferMore() const {
    const bool isTaken = take();
    if (!isTaken) offerMore();
    return isTaken;
}

// The balance is read here, so after take() it is what the player has left.
void Cost::log(int32_t page, int32_t objectItem, int32_t levelId) const {
    GameHelper::evtSendUseLog(itemId, count, page, objectItem, owned(itemId), levelId);
}

}
