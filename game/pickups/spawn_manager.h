#pragma once

#include "game/bosses/running/pleb_drop_prop_vo.h"
#include "game/engine.h"
#include "game/pickups/types.h"

#include "engine/base/delegate.h"
#include "engine/base/ordered_map.h"

#include <map>

namespace game {

class DistortControl;
enum class BuildStyle : int32_t;
struct PreloadingData;
struct PreloadingObstacleData;

struct ObstacleLoadInfo {
    DESCRIBED(ObstacleLoadInfo)
    int32_t levelId = 0;
    std::string obstacleInfo, buildInfo;
};

// The game scene's store of object templates and of pooled copies. What a getter hands out is inactive when
// it comes from a pool; the caller places it, switches it on and puts it back. Ids count from 1.
class SpawnManager : public Component {
    DESCRIBED(SpawnManager)
public:
    using LoadSceneAssetCallback = engine::Delegate<void()>;

    static inline Ref<SpawnManager> instance;

    std::vector<Ref<SceneObject>> prefabs, prefabsSnow; // by obstacle id
    std::vector<std::string> prefabNames;               // their files and pools
    std::vector<Ref<SceneObject>> pickups;              // 1 is the coin
    std::vector<std::string> pickupNames;
    std::vector<Ref<SceneObject>> props, buffProps, bossPrefabs, enemys, defendEnemyObstacles;
    std::vector<Ref<SceneObject>> builds;
    std::vector<std::string> buildsName;
    int32_t CoinNum = 50; // made when a load begins
    std::vector<ObstacleLoadInfo> obstacleLoadInfo;
    bool showLog = false;
    std::vector<PlebDropPropVO> dropPropSiteList; // where items lie that the running boss drops

    // By template name; the copies are children of this object.
    engine::OrderedMap<std::string, std::vector<Ref<SceneObject>>> objectDicPool;
    bool hasPreloadingData = false; // names come from the tables of names, not from the templates
    bool isStartedByCover = false;  // the cover scene starts the run; without one it starts by itself
    // Kept through changes of theme on weak devices.
    std::map<int32_t, Ref<SceneObject>> firstObstaclePrefabs;
    std::map<std::string, Ref<SceneObject>> firstBuildPrefabs;
    std::map<std::string, Ref<SceneObject>> assetbundleBuildPrefabs; // these come before built-in ones
    std::vector<Ref<SceneObject>> buildList;                         // while the theme changes
    std::vector<std::string> buildNameList;
    Ref<SceneObject> mechaIcon, flyIcon; // templates
    Ref<SceneObject> assignmentScene, TaskProgressSc, highScoreScene, GameOverResultSc;
    Ref<SceneObject> ActivityHeroView, ActivityPetView;
    Ref<SceneObject> musicItem; // parent of items that belong to no road piece
    Ref<SceneObject> Self;
    LoadSceneAssetCallback callback;
    std::shared_ptr<PreloadingData> preloadingData;
    std::vector<Ref<DistortControl>> distortControlList; // those switched on
    std::string surplusName = "(Clone)";

    // Found in the scene when it isn't known yet.
    static Ref<SpawnManager> Instance();

    Ref<SceneObject> GetSpawnObject(SpawnType type, int32_t spawnID);
    Ref<SceneObject> GetSpawnObjectByPrefab(Ref<SceneObject> prefab);
    // The type is a place in the obstacle table, counted from 0.
    Ref<SceneObject> GetSpawnObject(SpawnType type);
    Ref<SceneObject> GetSpawnObject(int32_t obstacleID, BuildStyle style);
    Ref<SceneObject> GetBossObject(int32_t bossID);
    Ref<SceneObject> GetBuildObjectByName(const std::string& name);
    // The pool is that of the object's own name; the given one changes nothing.
    void PutbackSpawnObject(Ref<SceneObject> object, const std::string& name = {});
    Ref<SceneObject> GetBuildPrefab(const std::string& name);
    std::string GetObstacleName(int32_t obstacleID);

    // Always new ones.
    Ref<SceneObject> GetSpawnObjectInEdit(SpawnType type, int32_t spawnID);
    Ref<SceneObject> GetSpawnObjectInEdit(int32_t obstacleID);
    Ref<SceneObject> GetSpawnObjectInEdit(SpawnType type);
    Ref<SceneObject> GetBuildObjectInEdit(const std::string& name);

    // Loads what a run needs. Both may be none.
    void Init(std::shared_ptr<PreloadingData> data, LoadSceneAssetCallback callback);
    // For the next theme of an endless run.
    void LoadSceneObject(int32_t sceneID, std::shared_ptr<PreloadingData> data,
                         LoadSceneAssetCallback callback);
    void LoadAssetBundleResources(const std::string& packName, const std::vector<Ref<SceneObject>>& objects);
    Routine LoadAsset(int32_t sceneID);
    Routine LoadObjectAsset(int32_t sceneID);

    void SetGameOverResultScActive(bool active);
    void SetHighScoreSceneActive(bool active);
    void SetTaskProgressActive(bool active);
    void SetAssignmentActive(bool active);
    void ClearMusicItem();
    void SetDropPropSite(int32_t site, Ref<SceneObject> item, Vector3 position);
    // Empty for an unknown level.
    std::string GetObstacleLoadInfo(int32_t levelID);
    void UpdateObstacleID();
    void ImportLightData() {}
    void AddLightData(Ref<SceneObject>) {}
    int32_t GetObjectSpawnType(const std::string& name);
    static void AddDistortControl(Ref<DistortControl> control);
    static void RemoveDisortControl(Ref<DistortControl> control);

protected:
    void onWake() override;

private:
    // None for a type without templates.
    std::vector<Ref<SceneObject>>* TableOf(SpawnType type);
    Ref<SceneObject> Take(const std::string& pool);
    Ref<SceneObject> TakeOrMake(const Ref<SceneObject>& prefab, const std::string& pool,
                                const std::string& newName);
    // Of an obstacle's snowy twin.
    static std::string SnowName(const std::string& name);
    // New ones, for the pool of that name.
    void Fill(const Ref<SceneObject>& prefab, const std::string& name, int32_t count);
    Ref<SceneObject> LoadBuild(const std::string& name);
    Ref<SceneObject> LoadObstacle(int32_t id);
    void LoadSnowyObstacle(int32_t id);
    void LoadMissingObstacles(const std::vector<PreloadingObstacleData>& plan);
    void MakeMenuScenes();
    Routine LoadCoins();
    Routine LoadBuilds();
    Routine LoadObstacles();
    bool CountStep();
    bool CheckPrefabRecycle(const std::string& pool);
    int32_t CountMissing(const std::string& pool, int32_t count);
    int32_t steps = 0, stepCount = 0; // of the load under way
};

}
