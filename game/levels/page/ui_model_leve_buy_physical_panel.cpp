/*
 * Sells stamina for the levels, either a fixed number of points or permanent stamina. Show opens
 * the panel and leads to Refresh, which restarts the once-a-second counter and sets up both
 * buttons. The two purchase handlers take the same path: refuse when there is nothing to gain,
 * take the price of a config row, then have ModelLevelManager grant the stamina. While enabled,
 * the panel also redraws when the VIP item's count changes.
 */
#include "game/levels/page/ui_model_leve_buy_physical_panel.h"

#include "game/core/helper/game_helper.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/cost.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_config.h"

#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UI_ModelLeveBuyPhysicalPanel, AutoFitLanguage,
         FIELDS(m_textInfo, m_buttonAdd, m_buttonEndless, m_stringAddFormat, m_stringEndless,
                m_stringEndlessPermanent) METHODS(Show, init, Refresh, OnClickBuyPhysical, buyPhysical,
                                                  OnClickBuyPermanentPhysical, OnClickVIP, OnClose))

namespace {

ModelLevelManager& levels() {
    return ModelLevelManager::instance();
}

// An empty price counts as not paid, so a missing cost never grants anything.
bool pay(const Cost& price) {
    return price && price.takeOrOfferMore();
}

}

void UI_ModelLeveBuyPhysicalPanel::Show() {
    open();
    instance->init();
}

void UI_ModelLeveBuyPhysicalPanel::onEnabled() {
    GameHelper::addListenerCount({this, &UI_ModelLeveBuyPhysicalPanel::OnCount});
}
void UI_ModelLeveBuyPhysicalPanel::onDisabled() {
    GameHelper::removeListenerCount({this, &UI_ModelLeveBuyPhysicalPanel::OnCount});
}
void UI_ModelLeveBuyPhysicalPanel::OnCount(int32_t itemID) {
    if (itemID == static_cast<int32_t>(ItemID::VIP)) Refresh();
}

void UI_ModelLeveBuyPhysicalPanel::Refresh() {
    // Refresh runs on opening, after a purchase and on a VIP change; without this stop, several
    // counters would write the same text.
    stopRoutines("Count");
    startRoutine(Count(), "Count");
    // Shared by both buttons, since permanent stamina makes the smaller offer pointless too.
    const CallBack_Bool_V isSold = [] { return !levels().isPermanent(); };
    m_buttonAdd->init(ModelLevelConfig::physicPayConfigId, isSold,
                      engine::format(GameHelper::GetStrByCHS(m_stringAddFormat), ModelLevelConfig::physicAdd),
                      m_stringEndlessPermanent, TypeButtonPay::None, 0);
    m_buttonEndless->init(ModelLevelConfig::endLessPayConfigId, isSold, m_stringEndless,
                          m_stringEndlessPermanent, TypeButtonPay::None, 0);
}

Routine UI_ModelLeveBuyPhysicalPanel::Count() {
    while (object().isActive() && !levels().isPermanent()) {
        m_textInfo->text = engine::str(levels().getPhysicalNumber(), '/', levels().getMaxPhysicalNumber());
        co_await engine::seconds(1);
    }
    m_textInfo->text = GameHelper::GetStrByCHS("无限体力");
}

void UI_ModelLeveBuyPhysicalPanel::OnClickBuyPhysical() {
    constexpr int32_t points = ModelLevelConfig::physicAdd;
    // Only a full bar refuses: at 99 of 100 the purchase still goes ahead with the whole amount.
    if (levels().getPhysicalNumber() >= levels().getMaxPhysicalNumber())
        return GameHelper::ShowAlertTip("体力已满，无需购买体力！");
    const Cost price = Cost::ofRow(ModelLevelConfig::physicPayConfigId);
    {
        // Held until the brace closes, so it spans both the payment and the grant, and has ended
        // before the refresh and the tip.
        const auto saved = engine::preferences().group();
        if (!pay(price)) return;
        levels().buyPhysical(points);
    }
    Refresh();
    // Any currency other than coins is worded as diamonds. A price of 50 coins for 20 points would
    // read "消耗50金币，体力增加20点！".
    const char* tip = price.itemId == static_cast<int32_t>(ItemID::Coin) ? "消耗{0}金币，体力增加{1}点！"
                                                                         : "消耗{0}钻石，体力增加{1}点！";
    GameHelper::ShowAlertTipStright(engine::format(GameHelper::GetStrByCHS(tip), price.count, points));
}

void UI_ModelLeveBuyPhysicalPanel::OnClickBuyPermanentPhysical() {
    if (levels().isPermanent()) return GameHelper::ShowAlertTip("你已拥有无限体力,无需购买!");
    {
        const auto saved = engine::preferences().group();
        if (!pay(Cost::ofRow(ModelLevelConfig::endLessPayConfigId))) return;
        levels().buyPermanent();
    }
    close();
    GameHelper::ShowAlertTip("恭喜！已经购买了永久体力！");
}

void UI_ModelLeveBuyPhysicalPanel::OnClickVIP() {
    ModelLevelUIController::ModelLevelImpl().ShowVIP(PayPosCustom::VIP界面, -1, -1);
}

}
