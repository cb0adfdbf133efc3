/*
 * Switches a group of buttons off at a tap on one of them and brings them back after c_duration.
 * Waking collects the buttons, notes their states and hooks Click to each; Click sets
 * m_buttonActive and books invoke_click by name. Enabling and disabling call invoke_click too, so
 * the group doesn't stay off when the panel closes during the wait.
 */
#include "game/presentation/scripts/button_click.h"

#include "game/economy/deals/button_pay_config.h"

#include "engine/ui/control.h"

namespace game {

using engine::Button;

DESCRIBE(ButtonClick, Component,
         FIELDS(m_buttonClick, m_isEnable, m_isInit, m_buttonActive) METHODS(initButton, invoke_click))

void ButtonClick::FindButtons() {
    for (ButtonPayConfig* price : object().getAllBelow<ButtonPayConfig>(true)) {
        // A price may lie on or above its button, or inside it, so the search goes down first and
        // then up.
        auto button = price->object().getBelow<Button>(true);
        if (!button) button = price->object().getInParents<Button>();
        if (button) m_buttonClick.emplace_back(button);
    }
}

void ButtonClick::initButton() {
    // A second run would hook Click twice and might note the states during a rest, when all are
    // off.
    if (m_isInit) return;
    m_isInit = true;
    if (m_buttonClick.empty()) FindButtons();
    m_isEnable.clear();
    for (const Ref<Button>& button : m_buttonClick) {
        // An empty entry gets a false as well, so that both lists keep the same indices for
        // invoke_click.
        m_isEnable.push_back(button && button->isInteractable);
        // Captures its own copy of the Ref, so it doesn't depend on the vector's storage.
        if (button) button->onClick += {this, [this, button] { Click(button); }};
    }
}

void ButtonClick::Click(const Ref<Button>& button) {
    m_buttonActive = button;
    for (const Ref<Button>& each : m_buttonClick)
        if (each) each->isInteractable = false;
    // Drops a call still waiting from an earlier tap, which would end this rest early.
    cancelCalls("invoke_click");
    callLater("invoke_click", c_duration);
}

void ButtonClick::invoke_click() {
    // No tap is pending, so the buttons are left alone and changes made elsewhere survive.
    if (!m_buttonActive) return;
    m_buttonActive = nullptr;
    // Goes back to the states noted by initButton, not to those just before the tap.
    for (size_t i = 0; i < m_buttonClick.size(); ++i)
        if (m_buttonClick[i]) m_buttonClick[i]->isInteractable = m_isEnable[i];
}

}
