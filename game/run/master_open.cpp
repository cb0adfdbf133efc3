/*
 * Passes both PreGameState accessors to engine::notBuilt; the getter returns the enum's zero
 * value.
 */
#include "game/run/master.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

game::GameState Master::PreGameState() { engine::notBuilt("Master::PreGameState"); return {}; }
void Master::setPreGameState(game::GameState) { engine::notBuilt("Master::setPreGameState"); }

}
