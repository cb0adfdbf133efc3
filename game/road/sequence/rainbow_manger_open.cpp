/*
 * Defines the same methods as rainbow_manger.cpp, so a program can link only one of the two; each
 * reports its name to engine::notBuilt and changes nothing.
 */
#include "game/road/sequence/rainbow_manger.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void RainbowManger::EnterRainbowRoad(int32_t) { engine::notBuilt("RainbowManger::EnterRainbowRoad"); }
void RainbowManger::ExitRainbowRoad() { engine::notBuilt("RainbowManger::ExitRainbowRoad"); }
Routine RainbowManger::ShowWhiteFlash() { engine::notBuilt("RainbowManger::ShowWhiteFlash"); return {}; }
std::shared_ptr<MapConfig> RainbowManger::GetGoldLevelMapConfig(int32_t) const { engine::notBuilt("RainbowManger::GetGoldLevelMapConfig"); return {}; }

}
