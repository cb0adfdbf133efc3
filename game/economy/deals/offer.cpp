/*
 * Fills a pop-up from two records: the one shown gives the model, name and description, the one
 * sold gives the price and decides ownership. offer() must come first, since the button, the
 * purchase and the answer all use what it stores. buy() reports to the callback it is handed,
 * while answer() is what reaches the opener.
 */
#include "game/economy/deals/offer.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/packs/stage_name.h"
#include "game/economy/types.h"
#include "game/menu/models/ui_model_helper.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(Offer, AutoFitLanguage,
         FIELDS(m_payData, m_model, m_textName, m_textSkillDiscrition, m_buttonUnlock, m_stringUnlock,
                m_stringUnlocked))

void Offer::offer(std::shared_ptr<IPayData> shown, std::shared_ptr<IPayData> sold, CallBack_Void_B callback) {
    m_payData = std::move(shown);
    m_sold = std::move(sold);
    m_callback = std::move(callback);
    const std::shared_ptr<Item> item = m_payData->Iitem();
    if (m_model) m_model->init(item, false, 0, true);
    if (m_textName) m_textName->text = GameHelper::GetStrByCHS(stageName(*item));
    describe(*item);
    RefreshButton();
}

// Pets say what they do in several sentences, each of them a text of its own.
void Offer::describe(const Item& item) {
    if (!m_textSkillDiscrition) return;
    std::string text;
    // Of "a;b|c" only "a;b" is used and gives two lines; the break is added only once there is
    // text before it.
    for (const std::string& sentence : engine::split(GameHelper::splitByIndex(item.description, 0, '|'), ";"))
        text += (text.empty() ? "" : "\n") + GameHelper::GetStrByCHS(sentence);
    m_textSkillDiscrition->text = text;
}

void Offer::RefreshButton() {
    // The condition holds its own pointer to the sold record, so a later offer() doesn't change
    // what it asks about.
    if (m_buttonUnlock)
        m_buttonUnlock->init(
            m_sold->getPayConfigIDUnlock(), [sold = m_sold] { return !sold->isGet(); }, m_stringUnlock,
            m_stringUnlocked, TypeButtonPay::Unlock, 0);
}

void Offer::buy(const CallBack_Void_B& paid, int32_t logPage) {
    // For an owned thing paid isn't called at all, so nothing may wait for it.
    if (!m_sold->isGet())
        GameHelper::dealPay(m_sold, DealReason::Unlock, paid, static_cast<int32_t>(PayPosCustom::AUTO),
                            logPage);
}

void Offer::answer(bool isBought) {
    // Emptied before the call, so that an opener that makes a new offer from inside it keeps the
    // callback it has just set.
    const CallBack_Void_B opener = std::exchange(m_callback, {});
    opener(isBought);
}

}
