/*
 * Gives the map picking methods bodies that pass on their name and return a null config, zero or
 * an empty list. No list, counter or ID is changed, so repeated calls give the same result and do
 * not advance through the maps.
 */
#include "game/road/map_random.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void MapRandom::ResetMapRandom(int32_t, int32_t) { engine::notBuilt("MapRandom::ResetMapRandom"); }
// The config is null, as it is from SkipMap and GotoNewSceneAndMap, so test it before use.
std::shared_ptr<MapConfig> MapRandom::GetNextMapContent() { engine::notBuilt("MapRandom::GetNextMapContent"); return {}; }
std::shared_ptr<MapConfig> MapRandom::SkipMap(int32_t) { engine::notBuilt("MapRandom::SkipMap"); return {}; }
std::shared_ptr<MapConfig> MapRandom::GotoNewSceneAndMap(int32_t, int32_t) { engine::notBuilt("MapRandom::GotoNewSceneAndMap"); return {}; }
// The list itself is empty; it does not hold null configs.
std::vector<std::shared_ptr<MapConfig>> MapRandom::GetNextAllMapContents() { engine::notBuilt("MapRandom::GetNextAllMapContents"); return {}; }
std::vector<int32_t> MapRandom::GetBuildStyleIDs(int32_t) { engine::notBuilt("MapRandom::GetBuildStyleIDs"); return {}; }
// This overload passes on the same name as the one above, so the two cannot be told apart by it.
// The same goes for the GetDistanceRoadCount pair.
std::vector<int32_t> MapRandom::GetBuildStyleIDs(const MapContentArr&, int32_t, int32_t) { engine::notBuilt("MapRandom::GetBuildStyleIDs"); return {}; }
std::vector<int32_t> MapRandom::GetSceneBuildIDsCountryRandom(int32_t) const { engine::notBuilt("MapRandom::GetSceneBuildIDsCountryRandom"); return {}; }
int32_t MapRandom::GetRoadCount(int32_t) const { engine::notBuilt("MapRandom::GetRoadCount"); return {}; }
int32_t MapRandom::GetDistanceRoadCount() const { engine::notBuilt("MapRandom::GetDistanceRoadCount"); return {}; }
int32_t MapRandom::GetDistanceRoadCount(int32_t) const { engine::notBuilt("MapRandom::GetDistanceRoadCount"); return {}; }
// The list of indices is only borrowed, and no entry of it reaches the result, which is empty.
std::vector<int32_t> MapRandom::GetSpecialRoadsIndex(int32_t, const std::vector<int32_t>&) const { engine::notBuilt("MapRandom::GetSpecialRoadsIndex"); return {}; }
std::vector<int32_t> MapRandom::GetAllSceneID() const { engine::notBuilt("MapRandom::GetAllSceneID"); return {}; }
int32_t MapRandom::GetSceneMapCount(int32_t) const { engine::notBuilt("MapRandom::GetSceneMapCount"); return {}; }
// The first argument is the output, passed by reference. It is neither filled nor cleared, so a
// caller finds in it exactly what it held before.
void MapRandom::GetAllMapID(MapRandom::SceneMapList&, const MapRandom::MapRandomList&) { engine::notBuilt("MapRandom::GetAllMapID"); }
void MapRandom::GetCurrentSceneMapID(MapRandom::SceneMapList&, const MapRandom::MapRandomList&) { engine::notBuilt("MapRandom::GetCurrentSceneMapID"); }
// Neither number is stored, so m_typeMapData stays as it was.
void MapRandom::AddMapData(int32_t, int32_t) { engine::notBuilt("MapRandom::AddMapData"); }
void MapRandom::SetMapData(int32_t) { engine::notBuilt("MapRandom::SetMapData"); }
void MapRandom::SetMapDataFinish() { engine::notBuilt("MapRandom::SetMapDataFinish"); }
// The default entries from the constructor are still in place after this hook.
void MapRandom::onFirstFrame() { engine::notBuilt("MapRandom::onFirstFrame"); }

}
