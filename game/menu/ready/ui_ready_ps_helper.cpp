/*
 * Closes the model view and the ready panel, then enters the level in m_level directly, without
 * using the panel's run callback.
 */
#include "game/menu/ready/ui_ready_ps_helper.h"

#include "game/hud/types.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/menu/models/ui_model_show.h"
#include "game/menu/ready/ui_ready.h"

namespace game {

DESCRIBE(UIReadyPSHelper, Component, FIELDS(m_level) METHODS(OnClickStartGame))

void UIReadyPSHelper::OnClickStartGame() {
    UIModelShow::Hide();
    UIReady::Hide();
    ModelLevelUIController::Enter(m_level, GameModel::冒险模式);
}

}
