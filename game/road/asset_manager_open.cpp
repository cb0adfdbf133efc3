/*
 * Each member defined here passes its own qualified name to engine::notBuilt and does nothing else
 * with the manager: the parameters are unnamed and unread, and no field changes. Members with a
 * result then return a value-initialised one, so a caller that carries on gets an empty object,
 * segment or routine and has to test it before use.
 */
#include "game/road/asset_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The delegate is taken by value and isn't invoked here.
void AssetManager::LoadAsset(engine::Delegate<void (std::shared_ptr<PreloadingData>)>) { engine::notBuilt("AssetManager::LoadAsset"); }
// The same empty Ref comes back for any pair of numbers, so it says nothing about whether such a
// road exists.
Ref<SceneObject> AssetManager::GetRoad(int32_t, int32_t) { engine::notBuilt("AssetManager::GetRoad"); return {}; }
Ref<SceneObject> AssetManager::getObject(int32_t, int32_t) { engine::notBuilt("AssetManager::getObject"); return {}; }
void AssetManager::addObject(Ref<SceneObject>, int32_t, int32_t, bool) { engine::notBuilt("AssetManager::addObject"); }
Ref<SceneObject> AssetManager::GetRoadSystemObj(const std::string&) { engine::notBuilt("AssetManager::GetRoadSystemObj"); return {}; }
// The braces make a null shared_ptr. RoadModelConfig::CreateChunkFromSegmentGenerators turns that
// away quietly, since dynamic_cast of a null pointer is null.
std::shared_ptr<Segment> AssetManager::LoadRoadSystemSegment(const std::string&) { engine::notBuilt("AssetManager::LoadRoadSystemSegment"); return {}; }
void AssetManager::LoadNewGround(int32_t) { engine::notBuilt("AssetManager::LoadNewGround"); }
void AssetManager::RemoveAndLoadSceneMap(int32_t, int32_t, OnAssetLoaded) { engine::notBuilt("AssetManager::RemoveAndLoadSceneMap"); }
void AssetManager::OnSceneMapLoaded() { engine::notBuilt("AssetManager::OnSceneMapLoaded"); }
// For an int32_t the braces mean 0, whatever id is passed in, so a 0 from here isn't a map that
// was chosen.
int32_t AssetManager::GetNextMapId(int32_t) { engine::notBuilt("AssetManager::GetNextMapId"); return {}; }
Routine AssetManager::LoadSceneAsset() { engine::notBuilt("AssetManager::LoadSceneAsset"); return {}; }
Routine AssetManager::RemoveAndLoadMapAsset() { engine::notBuilt("AssetManager::RemoveAndLoadMapAsset"); return {}; }
Routine AssetManager::PreloadingAllRoads(MapRandom::SceneMapList) { engine::notBuilt("AssetManager::PreloadingAllRoads"); return {}; }
Ref<SceneObject> AssetManager::getPickupParticle(bool) { engine::notBuilt("AssetManager::getPickupParticle"); return {}; }
Ref<SceneObject> AssetManager::GetEnemyHurtEffect() { engine::notBuilt("AssetManager::GetEnemyHurtEffect"); return {}; }
Ref<SceneObject> AssetManager::getBossTreasure() { engine::notBuilt("AssetManager::getBossTreasure"); return {}; }
Ref<SceneObject> AssetManager::GetTresureBox() { engine::notBuilt("AssetManager::GetTresureBox"); return {}; }
Ref<SceneObject> AssetManager::GetBingGanHe() { engine::notBuilt("AssetManager::GetBingGanHe"); return {}; }
Ref<SceneObject> AssetManager::GetHanBao() { engine::notBuilt("AssetManager::GetHanBao"); return {}; }
Ref<SceneObject> AssetManager::GetXueGao() { engine::notBuilt("AssetManager::GetXueGao"); return {}; }
Ref<SceneObject> AssetManager::GetFlyer() { engine::notBuilt("AssetManager::GetFlyer"); return {}; }
Ref<SceneObject> AssetManager::GetSnowBall() { engine::notBuilt("AssetManager::GetSnowBall"); return {}; }
Ref<SceneObject> AssetManager::getSkillMusic() { engine::notBuilt("AssetManager::getSkillMusic"); return {}; }
Ref<SceneObject> AssetManager::GetSwimRing() { engine::notBuilt("AssetManager::GetSwimRing"); return {}; }
Ref<SceneObject> AssetManager::getDriverTiger() { engine::notBuilt("AssetManager::getDriverTiger"); return {}; }
Ref<SceneObject> AssetManager::getLevelEndPoint() { engine::notBuilt("AssetManager::getLevelEndPoint"); return {}; }
Ref<SceneObject> AssetManager::getRankLabel() { engine::notBuilt("AssetManager::getRankLabel"); return {}; }
Ref<SceneObject> AssetManager::getRewardItem() { engine::notBuilt("AssetManager::getRewardItem"); return {}; }
Ref<SceneObject> AssetManager::getEquipRoad() { engine::notBuilt("AssetManager::getEquipRoad"); return {}; }

}
