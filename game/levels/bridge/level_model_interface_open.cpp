#include "game/levels/bridge/level_model_interface.h"

#include "engine/base/log.h"

// What leads to screens and games that aren't there yet.
// clang-format off
namespace game {

void LevelModelInterface::clearFishData() { engine::notBuilt("FishManager::clearFishData"); }

}
