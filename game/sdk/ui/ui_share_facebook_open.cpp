/*
 * Gives the methods of UIShareFaceBook, including onWake, bodies that only report their name to
 * engine::notBuilt and neither store the text nor open a panel.
 */
#include "game/sdk/ui/ui_share_facebook.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void UIShareFaceBook::Show(const std::string&) { engine::notBuilt("UIShareFaceBook::Show"); }
void UIShareFaceBook::OnclickShare() { engine::notBuilt("UIShareFaceBook::OnclickShare"); }
void UIShareFaceBook::OnClickClose() { engine::notBuilt("UIShareFaceBook::OnClickClose"); }
void UIShareFaceBook::OnClose() { engine::notBuilt("UIShareFaceBook::OnClose"); }
void UIShareFaceBook::onWake() { engine::notBuilt("UIShareFaceBook::onWake"); }

}
