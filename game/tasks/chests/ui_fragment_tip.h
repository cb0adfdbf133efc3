#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Text;
}

namespace game {

// Says what jigsaw pieces that the player had already were worth.
class UIFragmentTip : public Panel<UIFragmentTip> {
    DESCRIBED(UIFragmentTip)
public:
    static constexpr char c_name[] = "UITipFragment";
    static constexpr int32_t c_coins = 1000; // for each

    static inline CallBack_Void callback;
    static inline int32_t num = 0;
    Ref<engine::Text> InstruMess;

    static void Show(int32_t count, const CallBack_Void& callback);
    void SetMessage(int32_t count);
    void Onclickok();
    void Onclose() { OnClose(); }
};

}
