/*
 * Trades fragments for other items, one offer per button. Waking up ties the buttons to
 * OnClickButton, and every time the panel is enabled the offer texts are parsed anew into
 * modelArr. A tap finds its offer by the number in the button's name, checks the cost, takes the
 * fragments and gives the item or unlocks a role.
 */
#include "game/economy/store/exchange_panel_ui.h"

#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/store/toy_exchange_ui.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"

#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/ui/control.h"

namespace game {

DESCRIBE(ExchangePanelUI, Component,
         FIELDS(exchangeConfig, items, goodsReward)
             METHODS(SetData, parseConfig, OnClickButton, OnGoodsReward, OnClose) RECORDS(GetItemById))

void ExchangePanelUI::onWake() {
    Panel::onWake();
    for (const Ref<SceneObject>& item : items)
        item->getBelow<engine::Button>(true)->onClick += {this, [this, item] { OnClickButton(item); }};
}

void ExchangePanelUI::onEnabled() {
    const auto server = QuorlinManager::Instance();
    // Hidden only when there is a server object and its SDK answers IsCM. Without a server it is
    // shown.
    if (goodsReward) goodsReward->setActive(!server || !server->quorlinSDK->IsCM());
    parseConfig();
}

void ExchangePanelUI::parseConfig() {
    // This runs on each enabling, so without clearing the offers would pile up. "20|1040|10|1"
    // becomes item 20 for 10 of item 1040, repeatable. An offer with fewer than four parts makes
    // at() throw.
    modelArr.clear();
    for (const std::string& offer : exchangeConfig) {
        const std::vector<std::string> parts = engine::split(offer, "|");
        modelArr.push_back({GetItemById(parts.at(0)), GetItemById(parts.at(1)),
                            engine::parseInt(parts.at(2), 0), parts.at(3) == "1"});
    }
}

std::shared_ptr<Item> ExchangePanelUI::GetItemById(const std::string& itemID) {
    return ItemManager::instance->GetItem(engine::parseInt(itemID, 0));
}

void ExchangePanelUI::OnClickButton(SceneObject* obj) {
    if (!obj) return;
    TobrinLog::Log(obj->name());
    // Skips the six letters of "Button": "Button2" gives 2 and so modelArr[1]. A 0 would wrap
    // round in the subtraction and make at() throw.
    const auto number = static_cast<size_t>(engine::parseInt(obj->name().substr(6), 0));
    const ExchangeModel offer = modelArr.at(number - 1);
    if (offer.debrisItem->Count() < offer.exchangeNum)
        return GameHelper::ShowAlertTip(offer.debrisItem->name + "不足!");
    // Taken only after the check above: with a price of 10, having 9 ends in the tip and having
    // exactly 10 goes through.
    ItemManager::instance->AddItem(offer.debrisItem->itemId, -offer.exchangeNum);
    if (offer.isExchangeAgain)
        ItemManager::instance->AddItem(offer.exchangeItem->itemId, 1);
    else if (offer.exchangeNum == 50 || offer.exchangeNum == 80)
        KVUIInterface::instance->UnlockRole(offer.exchangeNum == 50 ? 1 : 2, false);
    GameHelper::ShowAlertTip("兑换" + offer.exchangeItem->name + "成功!");
}

void ExchangePanelUI::OnGoodsReward() {
    ToyExchangeUI::open();
}

}
