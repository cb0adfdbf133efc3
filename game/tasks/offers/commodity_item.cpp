/*
 * Fills one card of the activity shop and carries out its purchase. Init binds the card to a row
 * and copies out the values that OnClickBuy works with; Refresh decides between price and owned
 * label and between the two kinds of picture. Pets and heroes are recognised by id alone and count
 * as owned from one piece on, while other goods can be bought repeatedly. Each path through
 * OnClickBuy ends in Refresh, so the card follows the new state.
 */
#include "game/tasks/offers/commodity_item.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/packs/stage_name.h"
#include "game/ui/panels/show.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/render/texture.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(CommodityItem, Component,
         FIELDS(commod, commodityImage, commodityrawImage, petSP, roleSp, commodityName, amount, price,
                payIcon, getLabel, priceBtn, rewardIndex, rewardCount, payType, payPrice)
             METHODS(OnClickBuy, idPetOrRole, isPet, getLogBtnIDByItem))

static constexpr int32_t logPage = 10017;

bool CommodityItem::isPet(int32_t id) {
    return id >= 31 && id <= 37;
}
bool CommodityItem::idPetOrRole(int32_t id) {
    return isPet(id) || (id >= 100 && id <= 105);
}

int32_t CommodityItem::getLogBtnIDByItem(int32_t id, int32_t count) {
    switch (id) {
    case 1:
        return 11023;
    case 2:
        return 11024;
    case 6:
        return 11021;
    case 7:
        return 11022;
    case 21:
        // Only here does the amount matter: the same item is logged apart when sold by fifties.
        return count == 50 ? 11026 : 11025;
    case 104:
        return 11020;
    default:
        return 11019;
    }
}

void CommodityItem::Init(const ActiveCommodity& row) {
    commod = row;
    isBound = true;
    Refresh(row);
    price->text = engine::str(row.Price);
    // A single piece leaves the label as the template has it.
    if (amount && row.Count > 1) amount->text = engine::str("X", row.Count);
    commodityName->text = GameHelper::GetStrByCHS(row.ItemName);
    GameHelper::SetSpriteCustom(payIcon, ItemManager::instance->GetItem(row.PayType)->spriteName);
    rewardIndex = row.ItemIndex;
    rewardCount = row.Count;
    payType = row.PayType;
    payPrice = row.Price;
}

void CommodityItem::onEnabled() {
    // A clone can be enabled before Init has given it a row. Later on, this picks up a pet or hero
    // gained elsewhere while the card was hidden.
    if (isBound) Refresh(commod);
}

void CommodityItem::Refresh(const ActiveCommodity& row) {
    const bool isSomebody = idPetOrRole(row.ItemIndex);
    // Goods other than pets and heroes never count as owned, however many the player has, so their
    // price stays.
    const bool isOwned = isSomebody && ItemManager::instance->GetItem(row.ItemIndex)->Count() >= 1;
    show(getLabel, isOwned);
    show(priceBtn, !isOwned);
    commodityrawImage->object().setActive(isSomebody);
    commodityImage->object().setActive(!isSomebody);
    if (isSomebody)
        commodityrawImage->picture = isPet(row.ItemIndex) ? petSP : roleSp;
    else
        GameHelper::SetSpriteCustom(commodityImage, row.SpriteName);
}

void CommodityItem::OnClickBuy() {
    ItemManager& items = *ItemManager::instance;
    const std::shared_ptr<Item> currency = items.GetItem(payType), goods = items.GetItem(rewardIndex);
    // The second of two quick taps.
    if (idPetOrRole(rewardIndex) && goods->Count() >= 1) return Refresh(commod);
    const auto nameOf = [](const Item& item) { return GameHelper::GetStrByCHS(stageName(item)); };
    // The exact price is enough: 30 held for a price of 30 passes.
    if (currency->Count() < payPrice) {
        GameHelper::ShowAlertTipStright(
            engine::format(GameHelper::GetStrByKey("KeySthNotEnough"), nameOf(*currency)));
        return Refresh(commod);
    }
    {
        // Payment and goods share one group, entered only when both refusals are behind it.
        const auto saved = engine::preferences().group();
        items.AddItem(payType, -payPrice);
        items.AddItem(rewardIndex, rewardCount);
    }
    DataController& data = *DataController::instance;
    data.SendBtnClickLog(logPage, getLogBtnIDByItem(rewardIndex, rewardCount));
    data.SendUseLog(payType, payPrice, logPage, rewardIndex, currency->Count(), DataController::LevelId());
    GameHelper::ShowAlertTipStright(
        engine::format(GameHelper::GetStrByKey("KeyRedeemGet"), nameOf(*goods), rewardCount));
    Refresh(commod);
}

}
