/*
 * Gives the panel's members bodies that only pass their own name to engine::notBuilt. The linker
 * takes one definition for each member, so a program can contain either these bodies or working
 * ones, not both. A signature changed in the header has to be changed here too.
 */
#include "game/hud/death/ui_resurrection.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void UIResurrection::Show() { engine::notBuilt("UIResurrection::Show"); }
// The empty value is false, which tells a caller that the first revival has been used.
bool UIResurrection::isFirstRevive() { engine::notBuilt("UIResurrection::isFirstRevive"); return {}; }
void UIResurrection::setIsFirstRevive(bool) { engine::notBuilt("UIResurrection::setIsFirstRevive"); }
// Returns a null pointer, so a caller has to check before using it.
std::shared_ptr<PackageConfigUI> UIResurrection::config() { engine::notBuilt("UIResurrection::config"); return {}; }
void UIResurrection::init() { engine::notBuilt("UIResurrection::init"); }
void UIResurrection::RefreshDis() { engine::notBuilt("UIResurrection::RefreshDis"); }
void UIResurrection::setFree(bool) { engine::notBuilt("UIResurrection::setFree"); }
void UIResurrection::OnClickVideoBtn() { engine::notBuilt("UIResurrection::OnClickVideoBtn"); }
void UIResurrection::OnClickContinue() { engine::notBuilt("UIResurrection::OnClickContinue"); }
void UIResurrection::OnClose() { engine::notBuilt("UIResurrection::OnClose"); }
void UIResurrection::OnResurrection() { engine::notBuilt("UIResurrection::OnResurrection"); }
void UIResurrection::onClosePanel() { engine::notBuilt("UIResurrection::onClosePanel"); }
void UIResurrection::onFrame() { engine::notBuilt("UIResurrection::onFrame"); }

}
