#include "game/hud/death/push_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PushUI::OnClickVIPShow() { engine::notBuilt("UIVIP::Show"); }
void PushUI::Improve(bool) { engine::notBuilt("UpgradeInGame::Show"); }

}
