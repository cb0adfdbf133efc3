#pragma once

#include "game/engine.h"

namespace engine {
class Button;
}

namespace game {

// Guards the price buttons of a panel against a second tap: after one they all rest for a moment.
class ButtonClick : public Component {
    DESCRIBED(ButtonClick)
public:
    static constexpr float c_duration = 0.5f; // seconds

    std::vector<Ref<engine::Button>> m_buttonClick; // none: all below that show a price
    std::vector<bool> m_isEnable;                   // as they were at first
    bool m_isInit = false;
    Ref<engine::Button> m_buttonActive; // the one just tapped

    void initButton();
    void invoke_click();

protected:
    void onWake() override { initButton(); }
    void onEnabled() override { invoke_click(); }
    void onDisabled() override { invoke_click(); }

private:
    void FindButtons();
    void Click(const Ref<engine::Button>& button);
};

}
