#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Animator;
}

namespace game {

// A white flash over everything. The scene behind it changes while nobody can see it.
class UIGameRunWhite : public Panel<UIGameRunWhite, Component> {
    DESCRIBED(UIGameRunWhite)
public:
    static constexpr char c_name[] = "UIGameRunWhite";

    Ref<engine::Animator> m_animatorWhiter;
    CallBack_Void m_callback; // when all is white

    static void Show(CallBack_Void callback);
    void init(CallBack_Void callback);
    void callback_whiter() { m_callback(); }
    void Close() { close(); }
};

}
