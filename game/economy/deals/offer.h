#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/localisation/auto_fit_language.h"

#include <memory>
#include <string>

namespace engine {
class Text;
}

namespace game {

class ButtonPayConfig;
class IPayData;
class Item;
class UIModelHelper;

// Base of the pop-ups that offer one thing for one price and tell their opener whether he has it now:
//     class UIMechBuy : public Panel<UIMechBuy, Offer>
// Its layout begins with `UI/Theme/Offer`; what one leaves out isn't shown.
class Offer : public AutoFitLanguage {
    DESCRIBED(Offer)
public:
    Ref<UIModelHelper> m_model; // its picture where it has no model
    Ref<engine::Text> m_textName, m_textSkillDiscrition;
    Ref<ButtonPayConfig> m_buttonUnlock;
    std::string m_stringUnlock = "购买", m_stringUnlocked = "已拥有";

protected:
    // `sold` is paid for: a mech comes in a pack.
    void offer(std::shared_ptr<IPayData> shown, std::shared_ptr<IPayData> sold, CallBack_Void_B callback);
    void offer(const std::shared_ptr<IPayData>& record, CallBack_Void_B callback) {
        offer(record, record, std::move(callback));
    }
    void describe(const Item& item); // says what this item does, as the thing's skill
    void RefreshButton();
    // Unlocks what is sold; owned things aren't paid for again, however often the button is pressed.
    void buy(const CallBack_Void_B& paid, int32_t logPage);
    void answer(bool isBought); // once

    std::shared_ptr<IPayData> m_payData, m_sold;
    CallBack_Void_B m_callback;
};

}
