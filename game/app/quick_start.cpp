/*
 * Prepares the game's data, scene preview and rendering on the component's first frame, unless
 * DataController has already started.
 */
#include "game/app/quick_start.h"

#include "game/app/data_controller.h"
#include "game/core/tables/game_data_manager.h"
#include "game/hud/types.h"
#include "game/menu/models/scenes_preview.h"

namespace game {

DESCRIBE(QuickStart, Component)

void QuickStart::onFirstFrame() {
    DataController& data = *DataController::instance;
    if (data.hasStarted) return;
    data.initData();
    ScenesPreview::initPoor();
    data.initRender();
    data.SaveGameData(false, false, false);
    // Mode 0 is replaced; another mode that is already set stays.
    if (GameDataManager::GetCurrentGameMode() == 0)
        GameDataManager::SetGameMode(static_cast<int32_t>(GameModel::冒险模式));
}

}
