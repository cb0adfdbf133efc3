/*
 * Runs the panel for a hero who can be bought, earned through fragments or reached by exchange.
 * Show and OpenedByName both lead to init, which stores the record and redraws everything from it.
 * While enabled, the panel listens for level events and closes itself once the record is owned.
 * The ways to fragments and exchange close it before opening the next screen.
 */
#include "game/menu/heroes/ui_main_fragment.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/packs/stage_name.h"
#include "game/economy/store/exchange_panel_ui.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/types.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/page/ui_model_level_show_panel.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/types.h"
#include "game/menu/hub/ui_main.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIMainFragment, AutoFitLanguage,
         FIELDS(m_buttonBuy, m_stringUnlock, m_stringUnlocked, picture, itemName)
             METHODS(Refresh, RefreshButton, OnClickBuy, OnClickFragment, OnClickExchange, OnClose,
                     OpenedByName, startGame))

static const DeveloperScreens::Entry mainFragmentScreen(UIMainFragment::c_name, [] {
    UIMainFragment::Show(RoleManager::instance().getRoleAttr(101));
});

void UIMainFragment::Show(const std::shared_ptr<IPayData>& payData) {
    open();
    instance->init(payData);
}

// Bound to the panel being enabled, so a hidden one isn't called. The removal below has to name
// the same object and method to match this listener.
void UIMainFragment::onEnabled() {
    GameHelper::addListenerLevel({this, &UIMainFragment::OnLevel});
}

void UIMainFragment::onDisabled() {
    GameHelper::removeListenerLevel({this, &UIMainFragment::OnLevel});
}

// Without a hero for the hub's id, the panel keeps what it had.
void UIMainFragment::OpenedByName() {
    if (const auto hero = RoleManager::instance().getRoleAttr(UIMain::s_roleItemID())) init(hero);
}

// The level itself doesn't matter; the event is just the moment to look at ownership again. The
// record can still be null, because opening the panel may enable it before init has stored one.
void UIMainFragment::OnLevel(int32_t) {
    if (m_payData && m_payData->isGet()) OnClose();
}

void UIMainFragment::init(const std::shared_ptr<IPayData>& payData) {
    m_payData = payData;
    Refresh();
}

// Needs a record, so init sets it first. A sprite name may hold several parts: of "a|b" only "a"
// is shown.
void UIMainFragment::Refresh() {
    const Item& item = *m_payData->Iitem();
    GameHelper::SetSpriteCustom(picture, GameHelper::splitByIndex(item.spriteName, 0, '|'));
    itemName->text = GameHelper::GetStrByCHS(stageName(item));
    RefreshButton();
}

// The check holds its own copy of the record, not the panel. It therefore keeps asking about the
// old record until this runs again, which is why init goes through Refresh.
void UIMainFragment::RefreshButton() {
    m_buttonBuy->init(
        m_payData->getPayConfigIDUnlock(), [record = m_payData] { return !record->isGet(); }, m_stringUnlock,
        m_stringUnlocked, TypeButtonPay::Unlock, 0);
}

// An owned record is not paid for a second time.
void UIMainFragment::OnClickBuy() {
    if (!m_payData->isGet()) GameHelper::dealPay(m_payData, DealReason::Unlock, {}, -3, 10000);
}

// The special level, 600, is made the current one before its panel is shown. That panel gets
// startGame as its callback, which is static because this panel is already closed by then.
void UIMainFragment::OnClickFragment() {
    OnClose();
    ModelLevelManager::instance().setCurLevelID(static_cast<int32_t>(TypeLevelSpecial::特殊关卡));
    UI_ModelLevelShowPanel::Show(static_cast<int32_t>(TypeLevelSpecial::特殊关卡),
                                 &UIMainFragment::startGame);
}

void UIMainFragment::OnClickExchange() {
    OnClose();
    ExchangePanelUI::open();
}

// Game data is saved before the hub is hidden and the level entered.
void UIMainFragment::startGame() {
    DataController::instance->SaveGameData(false, false, false);
    ModelLevelUIController::ModelLevelImpl().HideMain();
    ModelLevelUIController::Enter(static_cast<int32_t>(TypeLevelSpecial::特殊关卡), GameModel::Boss模式);
}

}
