/*
 * Defines members of SpawnManager that load, pool and change nothing themselves. Each passes its
 * own name to engine::notBuilt and, where a result is due, gives an empty one. Parameters are
 * unnamed because none is read. Init, LoadAsset and several others are also defined in
 * spawn_manager_loading.cpp, so a program can link only one of the two files.
 */
#include "game/pickups/spawn_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The caller gets an empty Ref and has to test it before use. All the GetSpawnObject overloads
// pass the same text, so the report does not tell which one was called.
Ref<SceneObject> SpawnManager::GetSpawnObject(SpawnType, int32_t) { engine::notBuilt("SpawnManager::GetSpawnObject"); return {}; }
Ref<SceneObject> SpawnManager::GetSpawnObjectByPrefab(Ref<SceneObject>) { engine::notBuilt("SpawnManager::GetSpawnObjectByPrefab"); return {}; }
Ref<SceneObject> SpawnManager::GetSpawnObject(SpawnType) { engine::notBuilt("SpawnManager::GetSpawnObject"); return {}; }
Ref<SceneObject> SpawnManager::GetSpawnObject(int32_t, BuildStyle) { engine::notBuilt("SpawnManager::GetSpawnObject"); return {}; }
Ref<SceneObject> SpawnManager::GetBossObject(int32_t) { engine::notBuilt("SpawnManager::GetBossObject"); return {}; }
Ref<SceneObject> SpawnManager::GetBuildObjectByName(const std::string&) { engine::notBuilt("SpawnManager::GetBuildObjectByName"); return {}; }
// The object is not taken over: it is neither pooled nor switched off here.
void SpawnManager::PutbackSpawnObject(Ref<SceneObject>, const std::string&) { engine::notBuilt("SpawnManager::PutbackSpawnObject"); }
Ref<SceneObject> SpawnManager::GetBuildPrefab(const std::string&) { engine::notBuilt("SpawnManager::GetBuildPrefab"); return {}; }
std::string SpawnManager::GetObstacleName(int32_t) { engine::notBuilt("SpawnManager::GetObstacleName"); return {}; }
// As above, the three overloads cannot be told apart by their report.
Ref<SceneObject> SpawnManager::GetSpawnObjectInEdit(SpawnType, int32_t) { engine::notBuilt("SpawnManager::GetSpawnObjectInEdit"); return {}; }
Ref<SceneObject> SpawnManager::GetSpawnObjectInEdit(int32_t) { engine::notBuilt("SpawnManager::GetSpawnObjectInEdit"); return {}; }
Ref<SceneObject> SpawnManager::GetSpawnObjectInEdit(SpawnType) { engine::notBuilt("SpawnManager::GetSpawnObjectInEdit"); return {}; }
Ref<SceneObject> SpawnManager::GetBuildObjectInEdit(const std::string&) { engine::notBuilt("SpawnManager::GetBuildObjectInEdit"); return {}; }
// The callback is dropped without being run, so a caller that goes on only from whenLoaded stays
// where it is.
void SpawnManager::Init(std::shared_ptr<PreloadingData>, LoadSceneAssetCallback) { engine::notBuilt("SpawnManager::Init"); }
// Drops its plan and callback in the same way as Init.
void SpawnManager::LoadSceneObject(int32_t, std::shared_ptr<PreloadingData>, LoadSceneAssetCallback) { engine::notBuilt("SpawnManager::LoadSceneObject"); }
void SpawnManager::LoadAssetBundleResources(const std::string&, const std::vector<Ref<SceneObject>>&) { engine::notBuilt("SpawnManager::LoadAssetBundleResources"); }
// The co_return makes this body a coroutine, which is how it yields a Routine without a return
// statement.
Routine SpawnManager::LoadAsset(int32_t) { engine::notBuilt("SpawnManager::LoadAsset"); co_return; }
Routine SpawnManager::LoadObjectAsset(int32_t) { engine::notBuilt("SpawnManager::LoadObjectAsset"); co_return; }
void SpawnManager::SetGameOverResultScActive(bool) { engine::notBuilt("SpawnManager::SetGameOverResultScActive"); }
void SpawnManager::SetHighScoreSceneActive(bool) { engine::notBuilt("SpawnManager::SetHighScoreSceneActive"); }
void SpawnManager::SetTaskProgressActive(bool) { engine::notBuilt("SpawnManager::SetTaskProgressActive"); }
void SpawnManager::SetAssignmentActive(bool) { engine::notBuilt("SpawnManager::SetAssignmentActive"); }
void SpawnManager::ClearMusicItem() { engine::notBuilt("SpawnManager::ClearMusicItem"); }
void SpawnManager::SetDropPropSite(int32_t, Ref<SceneObject>, Vector3) { engine::notBuilt("SpawnManager::SetDropPropSite"); }
std::string SpawnManager::GetObstacleLoadInfo(int32_t) { engine::notBuilt("SpawnManager::GetObstacleLoadInfo"); return {}; }
void SpawnManager::UpdateObstacleID() { engine::notBuilt("SpawnManager::UpdateObstacleID"); }
// For an int32_t the empty value is 0, which is also the number of SpawnType::Shikuai1, so the
// result alone does not show that nothing was looked up.
int32_t SpawnManager::GetObjectSpawnType(const std::string&) { engine::notBuilt("SpawnManager::GetObjectSpawnType"); return {}; }
void SpawnManager::AddDistortControl(Ref<DistortControl>) { engine::notBuilt("SpawnManager::AddDistortControl"); }
void SpawnManager::RemoveDisortControl(Ref<DistortControl>) { engine::notBuilt("SpawnManager::RemoveDisortControl"); }

}
