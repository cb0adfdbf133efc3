/*
 * Each method body here passes its own qualified name to engine::notBuilt and does nothing else.
 * Parameters are left unnamed because none is read, and no field or flag of the panel is touched.
 * UIHighScore::OnClose, for one, ends by calling UIGameOver::Show and so arrives at that single
 * call. Refresh, which is inline in the class, leads to the RefreshHighScore body here. The
 * strings are written by hand, so renaming a method means changing its string as well.
 */
#include "game/hud/results/ui_game_over.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void UIGameOver::Show() { engine::notBuilt("UIGameOver::Show"); }
void UIGameOver::init() { engine::notBuilt("UIGameOver::init"); }
void UIGameOver::FirstOnComplete() { engine::notBuilt("UIGameOver::FirstOnComplete"); }
void UIGameOver::LastOnComplete() { engine::notBuilt("UIGameOver::LastOnComplete"); }
void UIGameOver::PlayroleSound() { engine::notBuilt("UIGameOver::PlayroleSound"); }
void UIGameOver::OnClickVideobtn() { engine::notBuilt("UIGameOver::OnClickVideobtn"); }
void UIGameOver::OnResult(bool) { engine::notBuilt("UIGameOver::OnResult"); }
void UIGameOver::OnClickTutorialBtn() { engine::notBuilt("UIGameOver::OnClickTutorialBtn"); }
void UIGameOver::OnclickRankUI() { engine::notBuilt("UIGameOver::OnclickRankUI"); }
void UIGameOver::OnClickVIP() { engine::notBuilt("UIGameOver::OnClickVIP"); }
void UIGameOver::OnClickJumpGPStore() { engine::notBuilt("UIGameOver::OnClickJumpGPStore"); }
void UIGameOver::OnClickTaskButton() { engine::notBuilt("UIGameOver::OnClickTaskButton"); }
void UIGameOver::OnClose() { engine::notBuilt("UIGameOver::OnClose"); }
void UIGameOver::close() { engine::notBuilt("UIGameOver::close"); }
void UIGameOver::close2(bool) { engine::notBuilt("UIGameOver::close2"); }
void UIGameOver::SetThisActive(bool) { engine::notBuilt("UIGameOver::SetThisActive"); }
void UIGameOver::submitScore() { engine::notBuilt("UIGameOver::submitScore"); }
void UIGameOver::SetRanksCallBack(float, float, const std::string&) { engine::notBuilt("UIGameOver::SetRanksCallBack"); }
void UIGameOver::onDisabled() { engine::notBuilt("UIGameOver::onDisabled"); }
void UIGameOver::RefreshHighScore() { engine::notBuilt("UIGameOver::RefreshHighScore"); }
void UIGameOver::onEnabled() { engine::notBuilt("UIGameOver::onEnabled"); }

}
