/*
 * Opens the panel first, since instance is used right after, then restarts the animation and keeps
 * the callback for callback_whiter.
 */
#include "game/hud/run/ui_game_run_white.h"

#include "engine/animation/animator.h"

namespace game {

DESCRIBE(UIGameRunWhite, Component, FIELDS(m_animatorWhiter) METHODS(Show, init, callback_whiter, Close))

void UIGameRunWhite::Show(CallBack_Void callback) {
    open();
    instance->init(std::move(callback));
}

void UIGameRunWhite::init(CallBack_Void callback) {
    m_animatorWhiter->playAgain();
    m_callback = std::move(callback);
}

}
