/*
 * Shows the cover and keeps the caller's callback, which Hide runs before it takes the panel down.
 */
#include "game/app/loading/game_loading.h"

#include "game/core/helper/game_helper_panels.h"
#include "game/ui/panels/ui_manager.h"

namespace game {

DESCRIBE(GameLoading, Component, METHODS(Hide))

namespace {
constexpr char panel[] = "GameLoading";
}

void GameLoading::Show(const CallBack_Void& callback) {
    GameHelper::ShowPanelPoor(UIManager::instance, panel, 0);
    // The panel's onWake sets s_instance, so the panel has to be shown first.
    s_instance->m_callBack = callback;
}

void GameLoading::Hide() {
    // Runs while the cover is still up, so changes made by the callback happen behind it.
    if (s_instance) s_instance->m_callBack();
    UIManager::instance->HidePanel(panel, false);
}

}
