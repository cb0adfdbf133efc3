#include "game/app/drevan_ui_game_interface.h"

#include "game/run/rules/game_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void DrevanUIGameInterface::MechUIExit(CallBack_Void callback) { engine::notBuilt("SelectSceneControl::OnBack"); callback(); }
void DrevanUIGameInterface::OnClickMechChange() { engine::notBuilt("SelectSceneControl::OnPressed"); }
void DrevanUIGameInterface::OnClickRoleChange() { engine::notBuilt("SelectSceneControl::OnRolePressed"); }
void DrevanUIGameInterface::BackToCoverUI() { engine::notBuilt("SelectSceneControl::BackToCoverUI"); }
void DrevanUIGameInterface::SkipDoCameraEffect() { engine::notBuilt("SelectSceneControl::DoCameraEffect"); }
void DrevanUIGameInterface::SelectSceneCameraChange(bool) { engine::notBuilt("SelectSceneControl::CameraTransition"); }
Vector3 DrevanUIGameInterface::GetCityInfoUIPos() { engine::notBuilt("SelectSceneControl::GetCityInfoUIPos"); return {}; }
void DrevanUIGameInterface::ShowSelectScene(bool, CameraType, bool) { engine::notBuilt("SelectSceneControl::ShowSelectScene"); }
void DrevanUIGameInterface::SetSelectBGScene(bool) { engine::notBuilt("SelectSceneControl::SetBGSceneVisiable"); }
void DrevanUIGameInterface::StartTask() { engine::notBuilt("SelectSceneControl::OnEnterTask"); }
void DrevanUIGameInterface::EndTask() { engine::notBuilt("SelectSceneControl::OnExitTask"); }
void DrevanUIGameInterface::ShowSelectLevelUpEffect() { engine::notBuilt("SelectSceneControl::ShowLevelUpEffect"); }
void DrevanUIGameInterface::ShowVideoBox(bool) { engine::notBuilt("SelectSceneControl, its video box"); }
// The run begins without the camera's way there.
void DrevanUIGameInterface::EnterRun() { engine::notBuilt("SelectSceneControl::OnEnterGame"); GameControl::instance->StartLoadGame(); }
void DrevanUIGameInterface::LeaveRun() { engine::notBuilt("SelectSceneControl::OnExitGame"); }

std::vector<std::vector<int32_t>> DrevanUIGameInterface::getRankInfo() { engine::notBuilt("CharacterManager::getUIRankInfo"); return {}; }

}
