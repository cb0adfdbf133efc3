#include "game/menu/ready/ui_ready_ps_helper.h"

#include "game/core/tables/game_data_manager.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/menu/models/ui_model_show.h"
#include "game/menu/ready/ui_ready.h"

namespace game {

DESCRIBE(UIReadyPSHelper, Component, FIELDS(m_level) METHODS(OnClickStartGame))

void UIReadyPSHelper::OnClickStartGame() {
    ModelLevelManager::instance().setCurLevelID(m_level);
    UIModelShow::Hide();
    UIReady::Hide();
    GameDataManager::setVal(G_DataType::Game_Level, m_level);
    GameDataManager::setVal(G_DataType::Game_Mode, 1);
    ModelLevelUIController::ModelLevelImpl().EnterModelLevel();
}

}
