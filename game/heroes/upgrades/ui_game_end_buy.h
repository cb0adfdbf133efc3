#pragma once

#include "game/heroes/upgrades/ui_strenthen.h"

namespace game {

// The same after a level, for what helped there or could have.
class UIGameEndBuy : public UIStrenthen {
    DESCRIBED(UIGameEndBuy)
public:
    static inline Ref<UIGameEndBuy> instance;
    static constexpr char c_name1[] = "UIGameEndBuy";

    static void Show(const std::shared_ptr<IPayData>& payData, const CallBack_Void_B& callback, bool other);
    void RefreshModel() override;
    void OnClose() override;
    void OnClickBuyLog();

protected:
    void onWake() override;
};

}
