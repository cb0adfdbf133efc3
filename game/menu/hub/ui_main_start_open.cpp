/*
 * OnClickStartGame goes straight into an endless run, without a check of the hero, a pack offer or
 * a save. The remaining methods only report their names to engine::notBuilt and leave the hub as
 * it is.
 */
#include "game/menu/hub/ui_main.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// A run begins at once, with the current hero.
void UIMain::OnClickStartGame() {
    engine::notBuilt("UIMain::OnClickStartGame");
    Hide();
    // The endless run is set up first and loading starts after it.
    UIInterface& run = *KVUIInterface::instance->mInf;
    run.InitEndless();
    run.StartLoadGame();
}
void UIMain::StartGameClick() { engine::notBuilt("UIMain::StartGameClick"); }
void UIMain::OnclickStartPKRun() { engine::notBuilt("UIMain::OnclickStartPKRun"); }
void UIMain::OnCllickTurnbased() { engine::notBuilt("UIMain::OnCllickTurnbased"); }
void UIMain::OnClickTask() { engine::notBuilt("UIMain::OnClickTask"); }
// The callback is dropped, so whatever a caller wanted to do after the check doesn't happen.
void UIMain::checkRoleAvailable(const CallBack_Void&) { engine::notBuilt("UIMain::checkRoleAvailable"); }
// Answers false for each id, which a caller must read as no model.
bool UIMain::CheckRoleModel(int32_t) { engine::notBuilt("UIMain::CheckRoleModel"); return false; }
void UIMain::SaveRoleUIData() { engine::notBuilt("UIMain::SaveRoleUIData"); }
void UIMain::SimpleStartGame() { engine::notBuilt("UIMain::SimpleStartGame"); }
void UIMain::StartGame() { engine::notBuilt("UIMain::StartGame"); }
void UIMain::StartPKGame() { engine::notBuilt("UIMain::StartPKGame"); }
void UIMain::RefreshLoadRole() { engine::notBuilt("UIMain::RefreshLoadRole"); }
void UIMain::callback_turnbased() { engine::notBuilt("UIMain::callback_turnbased"); }

}
