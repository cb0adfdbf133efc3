/*
 * Gives the map library lookups that pass on their name and return zero or an empty list.
 * ParseData does not read maps, so the ID lists stay as they are.
 */
#include "game/road/map_lib.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

int32_t MapLib::GetMapID(int32_t) { engine::notBuilt("MapLib::GetMapID"); return {}; }
int32_t MapLib::GetObstacleID(int32_t) { engine::notBuilt("MapLib::GetObstacleID"); return {}; }
int32_t MapLib::GetDecorationID(int32_t) { engine::notBuilt("MapLib::GetDecorationID"); return {}; }
// The count is 0 whatever maps holds.
int32_t MapLib::Count() { engine::notBuilt("MapLib::Count"); return {}; }
std::vector<MapContent> MapLib::GetMapContentArray(float) { engine::notBuilt("MapLib::GetMapContentArray"); return {}; }
void MapLib::ParseData() { engine::notBuilt("MapLib::ParseData"); }

}
