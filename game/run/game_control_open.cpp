/*
 * Passes a name to engine::notBuilt for each of these GameControl steps. Many give the outside
 * system they would turn to, such as UIManager::ShowPanel, rather than their own name. Only
 * StartBehindClouds carries on with the run afterwards.
 */
#include "game/run/game_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameControl::InstallInterface() { engine::notBuilt("DrevanUIGameInterface"); }
// The panel's name isn't part of the report, so requests for different panels look alike.
void GameControl::ShowPanel(const std::string&) { engine::notBuilt("UIManager::ShowPanel"); }
void GameControl::HidePanel(const std::string&) { engine::notBuilt("UIManager::HidePanel"); }
// StartGame follows the report, so a run that opens this way still gets started.
void GameControl::StartBehindClouds() { engine::notBuilt("FlyEarthControl"); StartGame(); }
void GameControl::LoadAttackAttributes() { engine::notBuilt("AdditionManager"); }
void GameControl::InitNeighbours() { engine::notBuilt("BossManager, ItemDropMgr, random missions"); }
void GameControl::UseRoleSkill() { engine::notBuilt("RoleManager::PlayerResult"); }
void GameControl::ShowGameUI() { engine::notBuilt("GameControl::ShowGameUI"); }
void GameControl::ShowStory() { engine::notBuilt("UISpeak::Show"); }
void GameControl::StoryCallBack(bool) { engine::notBuilt("GameControl::StoryCallBack"); }
void GameControl::HideWinCamera() { engine::notBuilt("WinCamera"); }
void GameControl::SendLevelLog() { engine::notBuilt("DataController::SendLevelLog"); }
void GameControl::ShowPkResult() { engine::notBuilt("PKGameOver::Show"); }
void GameControl::ShakeSelectScene() { engine::notBuilt("SelectScene"); }
void GameControl::HideRunModel() { engine::notBuilt("GameControl::HideRunModel"); }

}
