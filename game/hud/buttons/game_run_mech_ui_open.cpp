/*
 * Defines the mech button's methods so that each one only reports its name through
 * engine::notBuilt.
 */
#include "game/hud/buttons/game_run_mech_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunMechUI::Show() { engine::notBuilt("GameRunMechUI::Show"); }
void GameRunMechUI::init() { engine::notBuilt("GameRunMechUI::init"); }
void GameRunMechUI::Hide() { engine::notBuilt("GameRunMechUI::Hide"); }

}
