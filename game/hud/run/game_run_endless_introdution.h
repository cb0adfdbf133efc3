#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

namespace game {

// Explains the endless run before it goes on.
class GameRunEndlessIntrodution : public Panel<GameRunEndlessIntrodution> {
    DESCRIBED(GameRunEndlessIntrodution)
public:
    static constexpr char c_name[] = "GameRunEndlessIntrodution";

    CallBack_Void m_callback; // once it is closed

    static void Show(CallBack_Void callback);
    void init(CallBack_Void callback) { m_callback = std::move(callback); }
    void OnClose();
};

}
