/*
 * Runs a purchase for a record, from the reason a screen gives to the delivery. termsOf() turns
 * the reason into a price row and a target level; the next dealPay notes the purpose and picks the
 * path: the world stores' deal, an early refusal or free delivery on Android, or the shared deal.
 * Items are taken before deliver(), which gives them back if the record throws. Purchases without
 * a record use the shared deal too, which then only charges and answers.
 */
#include "game/economy/deals/game_helper_deals.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/helper/word_config_ui.h"
#include "game/core/tables/item_manager.h"
#include "game/core/types.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/cost.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/deals/pay_purpose.h"
#include "game/economy/types.h"

#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/pointer.h"

#include <stdexcept>

namespace game {

using GameHelper::Price;
using GameHelper::Record;

namespace {

constexpr int32_t pageWithoutRecord = 10000;

// Called with the item id, the level before and the level asked for, once the record has its
// goods.
Callback_V_III s_callbackUpgrade;

// payID and toLevel stay -1 where the record offers no such deal.
struct Terms {
    DealReason reason;
    int32_t payID = -1, toLevel = -1;
};

// The record must not be null. QuickUpgrade becomes QuickReborn when the record joins the two and
// has stages left, so callers must go on with the returned reason, not their own.
Terms termsOf(const Record& record, DealReason reason) {
    const IPayData& data = *record;
    if (reason == DealReason::QuickUpgrade && data.isQuickUpgradeAndQuickReborn() &&
        !GameHelper::isRebornMax(data))
        reason = DealReason::QuickReborn;
    switch (reason) {
    case DealReason::Unlock:
        return {reason, data.getPayConfigIDUnlock(), GameHelper::getLevel(data)};
    case DealReason::Upgrade: {
        // The price row belongs to the present level and the target is one above: at level 4 it is
        // the row for 4, and toLevel is 5.
        const int32_t level = GameHelper::getLevel(data);
        return {reason, data.getPayConfigIDUpgradeByLevel(level), level + 1};
    }
    case DealReason::QuickUpgrade:
        return {reason, data.getPayConfigIDQuickUpgrade(), GameHelper::getRebornLevel(data)};
    case DealReason::QuickReborn:
        return {reason, data.getPayConfigIDQuickReborn(), GameHelper::getRebornLevel(data)};
    case DealReason::UnlockExtended:
        if (const auto extended = std::dynamic_pointer_cast<IPayDataExtended>(record))
            return {reason, extended->getPayConfigIDUnlockExtended(), extended->getMinLevelExtended()};
        break;
    case DealReason::Other:
        break;
    }
    return {reason};
}

// A record that fails gets its price back.
bool deliver(const Record& record, DealReason reason, int32_t toLevel, const Cost& paid) {
    try {
        record->dealSuccess(reason, toLevel);
        // The next level is more of the same; what follows a purchase isn't.
        if (reason == DealReason::Unlock || reason == DealReason::UnlockExtended)
            engine::pointers::forgetClick();
        return true;
    } catch (const std::exception& error) {
        engine::logError(engine::str("A deal for ", record->Iitem()->itemId, " failed: ", error.what()));
        // Free and money deals pass an empty Cost, for which this does nothing.
        paid.giveBack();
        return false;
    }
}

void logUse(const Cost& paid, int32_t page, const Record& record) {
    paid.log(page, record->Iitem()->itemId, PlayerUtils::GetInt("missionDeliveredNum", 0) != 0 ? 1 : 0);
}

// Coins and diamonds are taken here, all else by the store's own deal.
void dealInWorldStores(const Price& price, const Record& record, DealReason reason, int32_t toLevel,
                       const CallBack_Void_B& callback, int32_t page) {
    const Cost cost = Cost::inCurrency(*price);
    if (!cost) {
        if (!GameHelper::evtGPDocharge) {
            engine::logError("No store takes part in this deal");
            return callback(false);
        }
        const Cost fragments = Cost::inFragments(*price);
        // The copies keep the price and the record alive until the store answers, even if that is
        // after this call has ended. For a money price the refund is empty, as no item was asked
        // in exchange.
        const auto answer = [=](bool isPaid) {
            callback(isPaid);
            if (isPaid) deliver(record, reason, toLevel, price->priceInMoney > 0 ? Cost{} : fragments);
        };
        return GameHelper::evtGPDocharge(reason, record, 1, record->Iitem()->itemId, 1, answer,
                                         pageWithoutRecord);
    }
    const auto saved = engine::preferences().group();
    if (!cost.take()) {
        cost.offerMore();
        return callback(false);
    }
    logUse(cost, page, record);
    callback(deliver(record, reason, toLevel, cost));
}

// Looks at the amount of fragments, since a row with a fragment id and amount 0 costs nothing
// either.
bool isFree(const PayConfigItem& price) {
    return !Cost::inCurrency(price) && price.priceInMoney <= 0 && Cost::inFragments(price).count < 1;
}

// At home the player hears what is missing, and the store opens; the screen gets no answer.
bool isRefusedAtHome(const PayConfigItem& price) {
    const Cost asked = price.priceInDiamond > 0
                           ? Cost{static_cast<int32_t>(ItemID::Diamond), price.priceInDiamond}
                           : Cost::inCurrency(price);
    if (!asked || asked.canPay()) return false;
    asked.offerMore();
    return true;
}

}

void GameHelper::dealPay(const Record& payData, DealReason reason, const CallBack_Void_B& callback,
                         int32_t pos, int32_t logpageid) {
    if (!payData) return callback(false);
    const Terms terms = termsOf(payData, reason);
    dealPay(payData, terms.reason, terms.payID, terms.toLevel, callback, pos, logpageid);
}

void GameHelper::dealPay(const Record& payData, DealReason reason, int32_t payID, int32_t toLevel,
                         const CallBack_Void_B& callback, int32_t pos, int32_t logpageid) {
    const Price price = PayConfigManager::getPayConfig(payID);
    if (!payData || !price) {
        engine::logError(engine::str("There is no price ", payID));
        return callback(false);
    }
    // Noted before the path is chosen, so refused deals are noted too.
    recordPurpose(*payData->Iitem(), reason, toLevel, pos);
    if (IsGP()) return dealInWorldStores(price, payData, reason, toLevel, callback, logpageid);
    if (isAndroid()) {
        if (isRefusedAtHome(*price)) return;
        // The shared deal is passed by here, so the level listeners aren't told.
        if (isFree(*price)) return callback(deliver(payData, reason, toLevel, {}));
    }
    dealPay(price, payData, toLevel, reason, callback, false, 1, logpageid);
}

void GameHelper::dealPay(const Price& payItem, const Record& payData, int32_t toLevel, DealReason reason,
                         const CallBack_Void_B& callback, bool, int32_t, int32_t Logpageid) {
    s_payItem = payItem;
    s_payData = payData;
    s_toLevel = toLevel;
    s_reason = reason;
    s_callback = callback;
    // Another deal may begin inside this one: only what was handed in counts from here.
    const Price price = payItem;
    const Record record = payData;
    // The callback is copied because the parameter could refer to s_callback itself, which is
    // emptied just before the call. Emptying it afterwards would wipe the request of a deal begun
    // inside the callback.
    const auto answer = [call = callback](bool isPaid) {
        s_callback = {};
        call(isPaid);
    };
    if (!price) {
        engine::logError("A deal without a price");
        return answer(false);
    }

    const auto saved = engine::preferences().group();
    const Cost currency = Cost::inCurrency(*price), fragments = Cost::inFragments(*price);
    // Stays empty for money and for free deals, so a failed delivery then returns nothing.
    Cost paid;
    // One way of paying is used, in this order. With 20 fragments or 100 coins asked, a player who
    // has 15 and 120 keeps the 15 fragments and is left with 20 coins.
    if (fragments && fragments.take()) {
        paid = fragments;
    } else if (currency && currency.take()) {
        paid = currency;
    } else if (price->priceInMoney > 0) {
        // given
    } else if (currency) {
        currency.offerMore();
        return answer(false);
    } else if (fragments.count >= 1) {
        // Ends without an answer, so s_callback keeps the callback until the next shared deal
        // replaces it.
        return ShowAlertTip(WordConfigUI::FRAGMENT_NOT_ENOUGH);
    }

    if (record) {
        // Read before delivery, which may raise it.
        const int32_t oldLevel = record->Iitem()->Level();
        // Fragments aren't logged. Testing currency first keeps out the case where both costs are
        // empty and both ids are 0.
        if (currency && paid.itemId == currency.itemId) logUse(paid, Logpageid, record);
        if (!deliver(record, reason, toLevel, paid)) return answer(false);
        // Listeners hear the level asked for, not one read back from the item, and they hear it
        // before the caller gets its answer.
        s_callbackUpgrade(record->Iitem()->itemId, oldLevel, toLevel);
    }
    answer(true);
}

// The shared deal takes them in every store.
bool GameHelper::unlockForFragments(const Record& payData, const CallBack_Void_B& callback,
                                    int32_t logpageid) {
    // The record must not be null. With the fragments checked first, the shared deal starts only
    // when it can charge them; on false nothing was taken and the callback isn't called.
    const Price price = PayConfigManager::getPayConfig(payData->getPayConfigIDUnlock());
    if (!price || !isFragmentEnough(*price)) return false;
    dealPay(price, payData, getLevel(*payData), DealReason::Unlock, callback, false, 1, logpageid);
    return true;
}

void GameHelper::dealPay(int32_t itemID, int32_t payID, int32_t payPos, const CallBack_Void_B& callback,
                         int32_t payCount, int32_t payLogWantedItemID) {
    // A missing price isn't caught here; the shared deal logs it and answers false.
    dealPay(itemID, PayConfigManager::getPayConfig(payID), payPos, callback, payCount, payLogWantedItemID);
}

void GameHelper::dealPay(int32_t itemID, const Price& payItem, int32_t payPos,
                         const CallBack_Void_B& callback, int32_t payCount, int32_t payLogWantedItemID) {
    // Thrown before anything is noted or taken.
    if (!callback) throw std::invalid_argument("callback 不能为空----");
    dealPay(payItem, itemID, payCount, payLogWantedItemID, static_cast<int32_t>(DealReason::Other), payPos,
            callback);
}

void GameHelper::dealPay(const Price& payItem, int32_t itemID, int32_t, int32_t, int32_t reason,
                         int32_t payPos, const CallBack_Void_B& callback) {
    if (const auto item = ItemManager::instance->GetItem(itemID))
        recordPurpose(*item, static_cast<DealReason>(reason), item->Level(), payPos);
    // Without a record nothing is delivered and no listener is told; itemID fills the place of
    // toLevel and so ends up in s_toLevel.
    dealPay(payItem, nullptr, itemID, DealReason::Other, callback, false, 1, pageWithoutRecord);
}

Price GameHelper::GetPaycopnfigByPaydata(const Record& payData, DealReason reason) {
    // Goes through termsOf() as the deal does, so both find the same row, also when QuickUpgrade
    // turns into QuickReborn.
    return payData ? PayConfigManager::getPayConfig(termsOf(payData, reason).payID) : nullptr;
}

int32_t GameHelper::getPayConfigIDUnlockExtended(const Record& payData) {
    return termsOf(payData, DealReason::UnlockExtended).payID;
}

void GameHelper::addListenerLevelChange(const Callback_V_III& callback) {
    removeListenerLevelChange(callback);
    s_callbackUpgrade += callback;
}
void GameHelper::removeListenerLevelChange(const Callback_V_III& callback) {
    s_callbackUpgrade -= callback;
}

void GameHelper::RegisterSaveUpgradeItemId(const SaveUpgradeItemId& callback) {
    // Other builds drop the callback without a word.
    if (isAndroid()) delSaveUpgradeItemId = callback;
}

}
