/*
 * Empties the boss counts of the run display and returns its index to zero.
 */
#include "game/app/data_controller.h"
#include "game/hud/run/game_run_boss_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void DataController::ResetBossDisplay() {
    GameRunBossUI::s_bossCount.clear();
    GameRunBossUI::s_bossIndex = 0;
    engine::notBuilt("GameFishContinueUI");
}

}
