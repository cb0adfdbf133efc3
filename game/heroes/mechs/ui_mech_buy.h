#pragma once

#include "game/economy/deals/offer.h"
#include "game/ui/panels/panel.h"

namespace game {

class MechConfig;

// Offers a robot in the middle of a run. It comes in the robots' pack, or by itself where that doesn't hold
// it.
class UIMechBuy : public Panel<UIMechBuy, Offer> {
    DESCRIBED(UIMechBuy)
public:
    static constexpr char c_name[] = "UIMechBuy";

    bool m_autoClose = false; // once it is bought

    static void Show(const std::shared_ptr<MechConfig>& payData, bool autoClose,
                     const CallBack_Void_B& callback);
    void init(const std::shared_ptr<MechConfig>& payData, bool autoClose, const CallBack_Void_B& callback);
    void OnClickUnlock();
    void OnClose();

private:
    void OnPaid(bool isPaid);
};

}
