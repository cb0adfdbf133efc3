/*
 * Gives the methods of UIFacebookGroup bodies that only report their name to engine::notBuilt.
 * isclickJoin also returns false, so a caller sees no pending visit, whatever was passed to
 * setIsclickJoin before.
 */
#include "game/sdk/ui/ui_facebook_group.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void UIFacebookGroup::Show() { engine::notBuilt("UIFacebookGroup::Show"); }
void UIFacebookGroup::onclickToFBGroup() { engine::notBuilt("UIFacebookGroup::onclickToFBGroup"); }
void UIFacebookGroup::OnClose() { engine::notBuilt("UIFacebookGroup::OnClose"); }
bool UIFacebookGroup::isclickJoin() { engine::notBuilt("UIFacebookGroup::isclickJoin"); return {}; }
void UIFacebookGroup::setIsclickJoin(bool) { engine::notBuilt("UIFacebookGroup::setIsclickJoin"); }
void UIFacebookGroup::onEnabled() { engine::notBuilt("UIFacebookGroup::onEnabled"); }
void UIFacebookGroup::onPaused(bool) { engine::notBuilt("UIFacebookGroup::onPaused"); }

}
