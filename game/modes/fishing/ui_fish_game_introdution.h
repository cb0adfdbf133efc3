/*
 * Declares a panel that holds one callback from Show until OnClose, where it is taken out and run.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

namespace game {

// How one fishes.
class UIFishGameIntrodution : public Panel<UIFishGameIntrodution> {
    DESCRIBED(UIFishGameIntrodution)
public:
    static constexpr char c_name[] = "UIFishGameIntrodution";

    CallBack_Void m_callback; // once it has closed

    static void Show(CallBack_Void callback);
    // Replaces a callback that is still waiting; the old one is then not run.
    void init(CallBack_Void callback) { m_callback = std::move(callback); }
    void OnClose();
};

}
