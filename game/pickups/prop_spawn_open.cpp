/*
 * Defines PropSpawn::AskBrimblesHelp as an engine::notBuilt call that ignores its index.
 */
#include "game/pickups/prop_spawn.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PropSpawn::AskBrimblesHelp(int32_t) { engine::notBuilt("PropSpawn::AskBrimblesHelp"); }

}
