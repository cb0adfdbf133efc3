/*
 * Delays the hiding of a panel until its animation has run backwards. Close bars input, starts the
 * animation and schedules invoke_close, which asks the UIManager to hide the panel. That pending
 * call is itself the closing state, so whatever cancels it also ends the closing; onPanelEvent
 * does so when the panel is shown or hidden meanwhile.
 */
#include "game/ui/widgets/ui_tween_helper_close.h"

#include "game/ui/panels/ui_manager.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/canvas.h"

namespace game {

DESCRIBE(UITweenHelperClose, Component, FIELDS(m_animation) METHODS(Close, invoke_close))

void UITweenHelperClose::onWake() {
    if (UIManager* ui = UIManager::instance) ui->PanelEvent += {this, &UITweenHelperClose::onPanelEvent};
}

void UITweenHelperClose::onRemoved() {
    if (UIManager* ui = UIManager::instance) ui->PanelEvent -= {this, &UITweenHelperClose::onPanelEvent};
}

void UITweenHelperClose::onEnabled() {
    // A close left pending would hide the panel that has just come up.
    cancelCalls("invoke_close");
    bar(false);
    if (m_animation)
        m_animation->restart();
    else
        engine::logError("name: " + object().name() + " 打开脚本异常 ");
}

void UITweenHelperClose::Close(const std::string& name, bool isDestroy) {
    if (isClosing()) return;
    m_stringName = name;
    m_isDestroy = isDestroy;
    // With nothing to play there is nothing to wait for, so the panel is hidden at once.
    if (!m_animation) {
        engine::logError("name: " + name + " 关闭脚本异常 ");
        return invoke_close();
    }
    bar(true);
    m_animation->playBackwards();
    // From here on isClosing is true, and a second Close returns early.
    callLater("invoke_close", m_animation->duration + m_animation->delay);
}

void UITweenHelperClose::invoke_close() {
    UIManager::instance->HidePanel(m_stringName, m_isDestroy);
}

void UITweenHelperClose::onPanelEvent(const std::string& panelName, bool isShow,
                                      const std::vector<Ref<SceneObject>>&) {
    if (panelName != m_stringName || !isClosing()) return;
    // Dropped in both cases: a hidden panel needs no second hiding, and one shown again has to
    // stay.
    cancelCalls("invoke_close");
    if (!isShow) return;
    bar(false);
    m_animation->play();
}

void UITweenHelperClose::bar(bool isBarred) {
    object().getOrAdd<engine::CanvasGroup>().isInteractable = !isBarred;
}

}
