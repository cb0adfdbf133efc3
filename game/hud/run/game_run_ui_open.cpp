/*
 * Reports each call through engine::notBuilt and shows nothing. The helper is fixed: index 4 is
 * returned and also passed straight to the callback. The helpers source defines the same members,
 * and a program can link only one definition of each.
 */
#include "game/hud/run/game_run_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

int32_t GameRunUI::GetHelpRoleIndex() { engine::notBuilt("GameRunUI::GetHelpRoleIndex"); return 4; }
// Who helps comes without an announcement.
void GameRunUI::RandomHelpRole(engine::Delegate<void(int32_t)> callback) { engine::notBuilt("GameRunUI::RandomHelpRole"); callback(4); }
void GameRunUI::ResetHelpRoleData() { engine::notBuilt("GameRunUI::ResetHelpRoleData"); }
void GameRunUI::game_showPetRelay(CallBack_Void) { engine::notBuilt("GameRunUI::game_showPetRelay"); }
void GameRunUI::callback_petRelay() { engine::notBuilt("GameRunUI::callback_petRelay"); }
void GameRunUI::callback_petRelay1() { engine::notBuilt("GameRunUI::callback_petRelay1"); }

}
