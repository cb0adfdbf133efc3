/*
 * Charges prices for the world stores' deal and answers through the callback. onWake() hangs
 * GpitemCharge on GameHelper::evtGPDocharge; dealInWorldStores() then calls it for prices without
 * coins or diamonds and delivers to the record when the answer is true. GpitemCharge itself hands
 * over nothing.
 */
#include "game/economy/deals/gp_charge_manager.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/helper/word_config_ui.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/cost.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/deals/pay_config_item.h"

#include "engine/device/preferences.h"

namespace game {

DESCRIBE(GPChargeManager, Component, METHODS(CostNullCallback, GetrequestCountByCha))

void GPChargeManager::onWake() {
    // Until this has run, dealInWorldStores() logs an error for such prices and answers false.
    GameHelper::evtGPDocharge = GpitemCharge;
}

int32_t GPChargeManager::GetrequestCountByCha(int32_t type, int32_t D_Value) {
    return GameHelper::GetrequestCountByCha(type, D_Value);
}

void GPChargeManager::GpitemCharge(DealReason reason, const std::shared_ptr<IPayData>& payData, int32_t,
                                   int32_t, int32_t, const CallBack_Void_B& callback, int32_t logpageid) {
    // A null record gives a null price, so past the check below payData can be used without
    // another test.
    const GameHelper::Price price = GameHelper::GetPaycopnfigByPaydata(payData, reason);
    if (!price) {
        TobrinLog::Error("GameHelper:sendPayLog-----支付失败-----LogSender发送失败");
        return callback(false);
    }
    // With what the caller does when it hears true.
    const auto saved = engine::preferences().group();
    // Coins or diamonds come before fragments here, the other way round from the shared deal.
    const Cost currency = Cost::inCurrency(*price), fragments = Cost::inFragments(*price);
    if (currency) {
        if (!currency.take()) {
            CostNullCallback(currency.itemId, currency.missingPack());
            return callback(false);
        }
        // Without a DataController the log is left out and the deal goes on. The balance is read
        // after the take, so it is what remains.
        if (const Ref<DataController> data = DataController::instance)
            data->SendUseLog(currency.itemId, currency.count, logpageid, payData->Iitem()->itemId,
                             ItemManager::instance->GetItem(currency.itemId)->Count(),
                             DataController::LevelId());
    } else if (price->priceInMoney <= 0 && fragments.count >= 1 && !fragments.take()) {
        // Missing fragments end with a message, and the callback isn't called.
        return GameHelper::ShowAlertTip(WordConfigUI::FRAGMENT_NOT_ENOUGH);
    }
    callback(true);
}

}
