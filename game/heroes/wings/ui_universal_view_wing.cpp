/*
 * Fills an offer of one record with its text and button and shows it at a chosen depth. Show opens
 * the panel first and then hands record and callback to init on the instance.
 */
#include "game/heroes/wings/ui_universal_view_wing.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/packs/stage_name.h"

#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIUniversalViewWing, Offer,
         FIELDS(m_button, m_text, m_stringFormat) METHODS(Show, Hide, OnClickOK, OnClose))

void UIUniversalViewWing::Show(const std::shared_ptr<IPayData>& payData, const CallBack_Void_B& callback,
                               int32_t depth) {
    depth == -1 ? open() : openOnTop(depth);
    instance->init(payData, callback);
}

void UIUniversalViewWing::init(const std::shared_ptr<IPayData>& payData, const CallBack_Void_B& callback) {
    offer(payData, callback);
    // The format is translated first and then filled with the translated stage name.
    m_text->text = engine::format(GameHelper::GetStrByCHS(m_stringFormat),
                                  GameHelper::GetStrByCHS(stageName(*payData->Iitem())));
    // The condition given to the button always holds, so the second label can stay empty.
    m_button->init(
        payData->getPayConfigIDUnlock(), [] { return true; }, "确定", "", TypeButtonPay::Unlock, 0);
}

}
