#pragma once

#include "game/economy/deals/offer.h"
#include "game/ui/panels/panel.h"

namespace game {

// Offers the hero whose wings the player wants. Who opened it hears of each tap, and hides it.
class UIUniversalViewWing : public Panel<UIUniversalViewWing, Offer> {
    DESCRIBED(UIUniversalViewWing)
public:
    static constexpr char c_name[] = "UIUniversalViewWing";

    Ref<ButtonPayConfig> m_button;
    Ref<engine::Text> m_text;
    std::string m_stringFormat; // with a place for his name

    static Ref<UIUniversalViewWing> instanceWing() { return instance; }
    // As far above the top panel, -1 for below all others.
    static void Show(const std::shared_ptr<IPayData>& payData, const CallBack_Void_B& callback,
                     int32_t depth);
    static void Hide() { close(); }
    void init(const std::shared_ptr<IPayData>& payData, const CallBack_Void_B& callback);
    void OnClickOK() { m_callback(true); }
    void OnClose() { m_callback(false); }
};

}
