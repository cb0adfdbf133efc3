#include "game/app/data_controller.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void DataController::ResetBossDisplay() { engine::notBuilt("GameRunBossUI, GameFishContinueUI"); }

DataController::Companion DataController::PetOfTheRun() { engine::notBuilt("GameRunSkillUI, its pet"); return {}; }
void DataController::StartPacks() { engine::notBuilt("AppBundleAgent::InitAppBundle"); }
void DataController::ResetTaskBoard() { engine::notBuilt("UIAssignment::isNewday"); }

}
