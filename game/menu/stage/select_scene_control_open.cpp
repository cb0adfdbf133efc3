#include "game/menu/stage/select_scene_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SelectSceneControl::ShowSelectScene(bool, CameraType, bool) { engine::notBuilt("SelectSceneControl::ShowSelectScene"); }
void SelectSceneControl::SetBGSceneVisiable(bool) { engine::notBuilt("SelectSceneControl::SetBGSceneVisiable"); }
void SelectSceneControl::CameraTransition(bool) { engine::notBuilt("SelectSceneControl::CameraTransition"); }
void SelectSceneControl::ShowLevelUpEffect() { engine::notBuilt("SelectSceneControl::ShowLevelUpEffect"); }
void SelectSceneControl::PlayTavikRandomAni() { engine::notBuilt("SelectSceneControl::PlayTavikRandomAni"); }
void SelectSceneControl::DoCameraEffect() { engine::notBuilt("SelectSceneControl::DoCameraEffect"); }
void SelectSceneControl::ResetShakeCamera() { engine::notBuilt("SelectSceneControl::ResetShakeCamera"); }
void SelectSceneControl::OnRolePressed() { engine::notBuilt("SelectSceneControl::OnRolePressed"); }
void SelectSceneControl::OnEnterTask() { engine::notBuilt("SelectSceneControl::OnEnterTask"); }
void SelectSceneControl::OnExitTask() { engine::notBuilt("SelectSceneControl::OnExitTask"); }
void SelectSceneControl::OnEnterGame() { engine::notBuilt("SelectSceneControl::OnEnterGame"); }
void SelectSceneControl::OnExitGame() { engine::notBuilt("SelectSceneControl::OnExitGame"); }
void SelectSceneControl::EnterCoverScene() { engine::notBuilt("SelectSceneControl::EnterCoverScene"); }
void SelectSceneControl::EnterCutScene() { engine::notBuilt("SelectSceneControl::EnterCutScene"); }
void SelectSceneControl::BackToCoverUI() { engine::notBuilt("SelectSceneControl::BackToCoverUI"); }
void SelectSceneControl::BackCoverScene() { engine::notBuilt("SelectSceneControl::BackCoverScene"); }
void SelectSceneControl::OnPressed() { engine::notBuilt("SelectSceneControl::OnPressed"); }
void SelectSceneControl::OnBack(CallBack_Void callback) { engine::notBuilt("SelectSceneControl::OnBack"); callback(); }
void SelectSceneControl::PlayAnim(const std::string&, float) { engine::notBuilt("SelectSceneControl::PlayAnim"); }
void SelectSceneControl::ShowVideoBox() { engine::notBuilt("SelectSceneControl::ShowVideoBox"); }
void SelectSceneControl::timeShowVideoBox() { engine::notBuilt("SelectSceneControl::timeShowVideoBox"); }
void SelectSceneControl::OnPointDownVideoBox() { engine::notBuilt("SelectSceneControl::OnPointDownVideoBox"); }
void SelectSceneControl::OnclickVideoBox() { engine::notBuilt("SelectSceneControl::OnclickVideoBox"); }
void SelectSceneControl::SetvideoBoxShadow(bool) { engine::notBuilt("SelectSceneControl::SetvideoBoxShadow"); }
Vector3 SelectSceneControl::GetCityInfoUIPos() { engine::notBuilt("SelectSceneControl::GetCityInfoUIPos"); return {}; }
void SelectSceneControl::onWake() {}
void SelectSceneControl::onEnabled() {}
void SelectSceneControl::onFrame() {}
void SelectSceneControl::onLateFrame() {}

}
