/*
 * Each UIMain method here does one thing: it passes its own qualified name to engine::notBuilt,
 * without reading or changing a member of the screen. The methods that take a bool leave the
 * parameter unnamed, so its value can't affect what happens. None of them calls another, so these
 * bodies set no order between them. The name is a plain string that the compiler doesn't compare
 * with the method, so a rename has to be made in both places.
 */
#include "game/menu/hub/ui_main.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void UIMain::RefreshRolePayButton() { engine::notBuilt("UIMain::RefreshRolePayButton"); }
void UIMain::RefreshUpgradeObject() { engine::notBuilt("UIMain::RefreshUpgradeObject"); }
void UIMain::SetUpgrade(bool) { engine::notBuilt("UIMain::SetUpgrade"); }
void UIMain::CloseUpgrade() { engine::notBuilt("UIMain::CloseUpgrade"); }
void UIMain::RefreshObject() { engine::notBuilt("UIMain::RefreshObject"); }
void UIMain::RefreshMask(bool) { engine::notBuilt("UIMain::RefreshMask"); }
void UIMain::invoke_showUnlock() { engine::notBuilt("UIMain::invoke_showUnlock"); }
void UIMain::OnClickUnlock() { engine::notBuilt("UIMain::OnClickUnlock"); }
void UIMain::OnClickPackageCheck() { engine::notBuilt("UIMain::OnClickPackageCheck"); }
void UIMain::OnClickUnlockFragment() { engine::notBuilt("UIMain::OnClickUnlockFragment"); }
void UIMain::OnClickPuzzle() { engine::notBuilt("UIMain::OnClickPuzzle"); }
void UIMain::OnclickGptryUseVideoBtn() { engine::notBuilt("UIMain::OnclickGptryUseVideoBtn"); }
void UIMain::OnclickIosTryUseVideobtn() { engine::notBuilt("UIMain::OnclickIosTryUseVideobtn"); }
void UIMain::OnClickToUpgrade() { engine::notBuilt("UIMain::OnClickToUpgrade"); }
void UIMain::OnClickRoleUpgrade() { engine::notBuilt("UIMain::OnClickRoleUpgrade"); }
void UIMain::OnClickQuickUpgrade() { engine::notBuilt("UIMain::OnClickQuickUpgrade"); }
void UIMain::BuyCallback(bool) { engine::notBuilt("UIMain::BuyCallback"); }
void UIMain::callback_buyRole(bool) { engine::notBuilt("UIMain::callback_buyRole"); }
void UIMain::OnResult(bool) { engine::notBuilt("UIMain::OnResult"); }

}
