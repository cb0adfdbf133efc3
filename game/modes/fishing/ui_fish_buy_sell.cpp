/*
 * Trades one kind of fish against the pay item at the current price. Show opens the panel and init
 * sets the mode and looks up the fish, after which the buttons and title are drawn. The count
 * buttons go through trade() to buySell() in the panel's mode, while the sell-all button sells in
 * either mode. buySell() changes the fish's weight and the pay item's count together, and a change
 * reported by the FishManager redraws the panel.
 */
#include "game/modes/fishing/ui_fish_buy_sell.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item_manager.h"
#include "game/modes/fishing/fish_manager.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE_ENUM(TypeFishBuySell, Buy, Sell)
DESCRIBE(UIFishBuySell, AutoFitLanguage,
         FIELDS(m_typeFish, m_fish, m_listButton, m_buttonAll, m_stringLabelSell, m_stringLabelBuy,
                m_stringSpriteSell, m_stringSpriteBuy, m_stringLabelBuyAll, m_payItemID, m_stringTipSell,
                m_labelName, m_stringLabelName, m_listCount)
             METHODS(Show, init, Refresh, RefreshButton, RefreshTitle, OnClickBuySell1, OnClickBuySell5,
                     OnClickBuySell10, OnClickSellAll, OnClose, OpenedByName))

static const DeveloperScreens::Entry fishBuySellScreen("UIFishBuySell", [] {
    UIFishBuySell::Show(FishManager::instance().getFishConfigList().at(0)->itemID, TypeFishBuySell::Buy);
});

void UIFishBuySell::Show(int32_t itemID, TypeFishBuySell type) {
    // Opening comes first, because init is called on the instance that it provides.
    openOnTop(800);
    instance->init(itemID, type);
}

void UIFishBuySell::init(int32_t itemID, TypeFishBuySell type) {
    m_typeFish = type;
    m_fish = FishManager::instance().getFishConfigByItemID(itemID);
    Refresh();
}

void UIFishBuySell::onWake() {
    Panel::onWake();
    s_instance = this;
}

void UIFishBuySell::onEnabled() {
    Panel::onEnabled();
    FishManager::instance().addListener({this, &UIFishBuySell::Refresh});
}

void UIFishBuySell::OpenedByName() {
    const auto fish = FishManager::instance().getFishConfigList();
    // A fish from an earlier visit is kept; otherwise the first one is taken. With an empty list
    // there is none, and RefreshTitle leaves the name as it was.
    if (!m_fish && !fish.empty()) m_fish = fish.front();
    Refresh();
}

void UIFishBuySell::onDisabled() {
    FishManager::instance().removeListener({this, &UIFishBuySell::Refresh});
    Panel::onDisabled();
}

void UIFishBuySell::Refresh() {
    RefreshButton();
    RefreshTitle();
}

void UIFishBuySell::RefreshButton() {
    const bool isSale = m_typeFish == TypeFishBuySell::Sell;
    const std::string label = GameHelper::GetStrByCHS(isSale ? m_stringLabelSell : m_stringLabelBuy);
    // Stops at the shorter list. Button i shows m_listCount[i], and trade(i) uses the same entry,
    // so the order of both lists must match for the label to tell what is traded.
    for (size_t i = 0; i < m_listButton.size() && i < m_listCount.size(); ++i) {
        m_listButton[i]->object().getBelow<engine::Text>()->text = engine::format(label, m_listCount[i]);
        GameHelper::SetSpriteCustom(m_listButton[i], isSale ? m_stringSpriteSell : m_stringSpriteBuy);
    }
    // The same label in both modes, since this button sells even while the panel buys.
    m_buttonAll->object().getBelow<engine::Text>()->text = GameHelper::GetStrByCHS(m_stringLabelBuyAll);
}

void UIFishBuySell::RefreshTitle() {
    if (m_fish)
        m_labelName->text = engine::format(GameHelper::GetStrByCHS(m_stringLabelName),
                                           GameHelper::GetStrByCHS(m_fish->Iitem()->name), m_fish->weight());
}

void UIFishBuySell::OnClickSellAll() {
    buySell(m_fish->weight(), TypeFishBuySell::Sell);
}

void UIFishBuySell::buySell(float count, TypeFishBuySell type) {
    // Kept in a variable until the function returns, so that it spans both the weight and the coin
    // change.
    const auto saved = engine::preferences().group();
    const auto currency = static_cast<int32_t>(m_payItemID);
    // Both are taken before anything changes. At a price of 12, a count of 5 is worth 60.
    const float stock = m_fish->weight(), worth = static_cast<float>(m_fish->getCurrentPrice()) * count;
    if (type == TypeFishBuySell::Sell) {
        // Selling exactly the stock passes, which OnClickSellAll needs. Selling more shows the tip
        // and changes nothing.
        if (count > stock) return GameHelper::ShowAlertTip(GameHelper::GetStrByCHS(m_stringTipSell));
        // With 8 in stock, selling 5 at a price of 12 leaves 3 and adds 60 of the pay item.
        m_fish->setWeight(stock - count);
        ItemManager::instance->AddItem(currency, engine::toInt(worth));
    } else if (worth < static_cast<float>(ItemManager::instance->GetItem(currency)->Count())) {
        TobrinLog::Log(engine::str("buySell: ", worth));
        m_fish->setWeight(stock + count);
        ItemManager::instance->AddItem(currency, -engine::toInt(worth));
    }
}

}
