#include "game/app/data_controller.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void DataController::ResetBossDisplay() { engine::notBuilt("GameRunBossUI, GameFishContinueUI"); }

void DataController::ResetTaskBoard() { engine::notBuilt("UIAssignment::isNewday"); }

}
