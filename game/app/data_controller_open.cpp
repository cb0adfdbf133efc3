#include "game/app/data_controller.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool DataController::vipcanTodayResurrec() { engine::notBuilt("DataController::vipcanTodayResurrec"); return {}; }
void DataController::initGameData() { engine::notBuilt("DataController::initGameData"); }
void DataController::ShowInitRole(bool, int32_t, RoleAni) { engine::notBuilt("DataController::ShowInitRole"); }
void DataController::SaveGameData(bool, bool, bool) { engine::notBuilt("DataController::SaveGameData"); }
void DataController::OnItmeAdded(int32_t) { engine::notBuilt("DataController::OnItmeAdded"); }
bool DataController::isModelMech() { engine::notBuilt("DataController::isModelMech"); return {}; }

void DataController::StartPacks() { engine::notBuilt("AppBundleAgent::InitAppBundle"); }
void DataController::ResetScreensOfTheDay() { engine::notBuilt("UIAssignment, DailyAdRewardUI and UIVIP, their new day"); }

}
