#include "game/app/data_controller.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool DataController::vipcanTodayResurrec() { engine::notBuilt("DataController::vipcanTodayResurrec"); return {}; }
void DataController::initGameData() { engine::notBuilt("DataController::initGameData"); }

DataController::Companion DataController::PetOnBoard() { engine::notBuilt("PetManager::m_OnBoatPetId"); return {}; }
void DataController::TakeOnBoard(int32_t) { engine::notBuilt("PetManager::m_OnBoatPetId"); }
DataController::Companion DataController::PetOfTheRun() { engine::notBuilt("GameRunSkillUI, its pet"); return {}; }
int32_t DataController::WeaponStageOfTheRun() { engine::notBuilt("GameRunEquipmentUI::s_isShowStrenthID"); return 0; }
void DataController::StartPacks() { engine::notBuilt("AppBundleAgent::InitAppBundle"); }
void DataController::ResetScreensOfTheDay() { engine::notBuilt("UIAssignment, DailyAdRewardUI and UIVIP, their new day"); }

}
