/*
 * Answers a call of HideRunModel by passing its name to engine::notBuilt.
 */
#include "game/run/rules/game_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameControl::HideRunModel() { engine::notBuilt("GameControl::HideRunModel"); }

}
