/*
 * Sells a fixed number of one prop and reports to a callback whether it was bought. Show stores
 * the item and the callback through init, which then fills in texts, picture and button from the
 * item. A click either ends in a hint about diamonds or starts a deal whose result comes back to
 * paid. Both a successful payment and OnClose leave through answer, which closes the panel and
 * calls back.
 */
#include "game/hud/buttons/ui_game_prop_buy.h"

#include "game/app/types.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/types.h"
#include "game/pickups/types.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIGamePropBuy, AutoFitLanguage,
         FIELDS(m_item, m_imageItem, m_textName, m_textDescription, m_button, m_stringUnlock)
             METHODS(Refresh, RefreshItem, RefreshButton, OnClickBuy, OnClose))

namespace {

// Used for the deal and again for the stock in paid, so that what is offered and what is handed
// out stay equal.
constexpr int32_t pieces = 5;

const DeveloperScreens::Entry gamePropBuyScreen(UIGamePropBuy::c_name, [] {
    UIGamePropBuy::Show(ItemManager::instance->GetItem(static_cast<int32_t>(TypeProp::Shield)), {});
});

}

void UIGamePropBuy::Show(std::shared_ptr<Item> item, CallBack_Void_B callback) {
    open();
    instance->init(std::move(item), std::move(callback));
}

// The item has to be stored before Refresh, which reads its texts, sprite and price through m_item
// without a null check.
void UIGamePropBuy::init(std::shared_ptr<Item> item, CallBack_Void_B callback) {
    m_callback = std::move(callback);
    m_item = std::move(item);
    Refresh();
}

void UIGamePropBuy::Refresh() {
    RefreshItem();
    RefreshButton();
}

void UIGamePropBuy::RefreshItem() {
    m_textDescription->text = GameHelper::GetStrByCHS(m_item->description);
    m_textName->text = GameHelper::GetStrByCHS(m_item->name);
    GameHelper::SetSpriteCustom(m_imageItem, m_item->spriteName);
}

void UIGamePropBuy::RefreshButton() {
    m_button->init(
        m_item->price, [] { return true; }, GameHelper::GetStrByCHS(m_stringUnlock), "",
        TypeButtonPay::Unlock, 0);
}

void UIGamePropBuy::OnClickBuy() {
    constexpr int32_t leastDiamonds = 50, diamondsOffered = 70;
    constexpr auto diamond = static_cast<int32_t>(ItemID::Diamond);
    // With 49 diamonds the player gets the hint, called with 70, and no deal starts; with 50 the
    // deal goes ahead. The limit does not depend on the item's price.
    if (ItemManager::instance->GetItem(diamond)->Count() < leastDiamonds)
        return GameHelper::CostNullCallback(diamond, diamondsOffered);
    GameHelper::dealPay(m_item->itemId, m_item->price, static_cast<int32_t>(PayPosCustom::游戏中界面),
                        {this, &UIGamePropBuy::paid}, pieces, m_item->itemId);
}

// A failed payment changes nothing: the panel stays open and keeps its callback for the next try.
// On success the pieces are added before answer runs, so the callback already finds them in stock.
void UIGamePropBuy::paid(bool isPaid) {
    if (!isPaid) return;
    ItemManager::instance->AddItem(m_item->itemId, pieces);
    answer(true);
}

void UIGamePropBuy::OnClose() {
    answer(false);
}

void UIGamePropBuy::answer(bool isBought) {
    close();
    // The callback is moved out of the member before it runs. If it shows this panel again, the
    // new callback that init stores is not wiped afterwards.
    const CallBack_Void_B callback = std::exchange(m_callback, {});
    callback(isBought);
}

}
