/*
 * Runs the month cards, which are bought once and then give a gift by the day. One button serves
 * both: OnClickBuy() pays while the card isn't owned and collects today's gift when it is. The
 * second card puts a question before the payment, whose answer comes back through answered(). The
 * common buying of the packs is replaced by buy(), which keeps the screen open after a success as
 * well as a refusal.
 */
#include "game/economy/packs/ui_package_month.h"

#include "game/app/types.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/types.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIPackageMonthCard, UIPackageEquipment,
         FIELDS(m_textGetCould, m_stringGetCould, m_stringCouldFormat))
DESCRIBE(UIPackageMonth, UIPackageMonthCard, METHODS(Show))
DESCRIBE(UIPackageMonthCT, UIPackageMonthCard, METHODS(Show, OnClickInfo))
DESCRIBE(UIPackageMonthCTInfo, Component, FIELDS(m_textPay, m_textButton) METHODS(Show, OnClickBuy, OnClose))

static const UIPackageMonth::Entry month;
static const UIPackageMonthCT::Entry monthCT;
// For the developers' list: an empty callback and a sample price of 150, without the card's own
// screen.
static const DeveloperScreens::Entry info(UIPackageMonthCTInfo::c_name, [] {
    UIPackageMonthCTInfo::Show({}, engine::format(GameHelper::GetStrByCHS("花费{0}钻石即可获得"), 150),
                               GameHelper::GetStrByCHS("立即购买"));
});

void UIPackageMonthCard::Refresh() {
    RefreshButton();
    RefreshPrice();
    RefreshModel();
    const int32_t taken = m_config->specailCount();
    // The format gets the number taken, the total and the rest: with 5 taken of 30 these are 5, 30
    // and 25. A card that isn't owned has no count to show.
    m_textGetCould->text = m_config->isGet() ? engine::format(GameHelper::GetStrByCHS(m_stringCouldFormat),
                                                              taken, claims(), claims() - taken)
                                             : "";
}

void UIPackageMonthCard::RefreshButton() {
    if (!m_textButton) return;
    // One branch makes a new string, so the whole choice yields a temporary; binding it to a const
    // reference keeps it alive to the end of the function.
    const std::string& label = m_config->isGet()
                                   ? m_config->isTodayHasCollected() ? m_stringGetNot : m_stringGetCould
                               : PackageConfigUI::s_isShowSpecialText() != 0 ? std::string("立即领取")
                                                                             : m_stringGet;
    m_textButton->text = GameHelper::GetStrByCHS(label);
}

void UIPackageMonthCard::OnClickBuy() {
    sendLogBuy();
    if (!m_config->isGet()) return buy();
    // A second click on the same day ends in a tip, before the gift is asked for.
    if (m_config->isTodayHasCollected()) return GameHelper::ShowAlertTip(m_stringGetNot);
    m_config->getUnlockGift();
    // Brings the count and the button's label up to date after the gift.
    Refresh();
}

void UIPackageMonthCard::buy() {
    const auto paid = [this](bool isPaid) {
        if (!isPaid) return;
        // Kept until the screen is closed, when OnClose() reports it to the opener.
        m_isBuy = true;
        Refresh();
    };
    GameHelper::dealPay(m_config, DealReason::Unlock, {this, paid}, static_cast<int32_t>(PayPosCustom::AUTO),
                        static_cast<int32_t>(LogPageId::None));
}

void UIPackageMonth::Show(const CallBack_Void_B& callback) {
    // For other SIMs nothing opens, and the callback isn't called.
    if (GameHelper::isCardCU()) PackagePanel::Show(callback);
}

// ---------------------------------------------------------------- the second card asks once more

void UIPackageMonthCT::Show(const CallBack_Void_B& callback) {
    if (!GameHelper::isCardCT() || GameHelper::isChannelCU()) return;
    const auto card = PackageManager::instance().getPackConfigByItemID(c_pack);
    // Without a connection a card in this state gives a tip instead of the screen.
    if (card && card->isGetFinish() && !GameHelper::isInternet())
        return GameHelper::ShowAlertTip("网络未连接，无法领取奖励");
    PackagePanel::Show(callback);
}

void UIPackageMonthCT::OnClickInfo() {
    if (m_config->isGet()) return OnClickBuy(); // nothing to pay: today's gift
    // Passes on the texts as they stand on this screen, so the question names the same price and
    // the same action.
    UIPackageMonthCTInfo::Show({this, &UIPackageMonthCT::answered}, m_textPayfig ? m_textPayfig->text : "",
                               m_textButton->text);
}

// The purchase is logged only after a yes. Ownership is asked again because it may have changed
// while the question was open; going through OnClickBuy() would then collect a gift instead of
// doing nothing.
void UIPackageMonthCT::answered(bool isSure) {
    if (!isSure) return;
    sendLogBuy();
    if (!m_config->isGet()) buy();
}

void UIPackageMonthCTInfo::Show(const CallBack_Void_B& callback, const std::string& pay,
                                const std::string& button) {
    openOnTop(2000);
    instance->m_callback = callback;
    instance->m_textPay->text = pay;
    instance->m_textButton->text = button;
}

void UIPackageMonthCTInfo::OnClickBuy() {
    // Closed before the answer is given, so that the payment it starts doesn't come up beneath the
    // question.
    close();
    m_callback(true);
}

void UIPackageMonthCTInfo::OnClose() {
    close();
    m_callback(false);
}

}
