/*
 * The offer only reports through notBuilt and resumes the game at once, so the pause from buy()
 * doesn't last.
 */
#include "game/hud/buttons/game_run_equipment_switching_button.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunEquipmentSwitchingButton::offer() { engine::notBuilt("UIStrenthen::Show"); callback_close1(); }
void GameRunEquipmentSwitchingButton::closeOffer() { engine::notBuilt("UIStrenthen::Hide"); }

}
