#include "game/pickups/spawn_manager.h"

#include "game/obstacles/types.h"
#include "game/road/preloading_data.h"

namespace game {

DESCRIBE(ObstacleLoadInfo, void, FIELDS(levelId, obstacleInfo, buildInfo))
DESCRIBE(SpawnManager, Component,
         FIELDS(prefabs, prefabsSnow, prefabNames, pickups, pickupNames, props, buffProps, bossPrefabs,
                enemys, defendEnemyObstacles, builds, buildsName, CoinNum, obstacleLoadInfo, showLog,
                dropPropSiteList, hasPreloadingData, buildList, buildNameList, mechaIcon, flyIcon,
                assignmentScene, TaskProgressSc, highScoreScene, GameOverResultSc, ActivityHeroView,
                ActivityPetView, musicItem, Self, preloadingData, surplusName)
             METHODS(Instance, GetSpawnObjectByPrefab, GetBossObject, GetBuildObjectByName,
                     PutbackSpawnObject, GetBuildPrefab, GetObstacleName, GetBuildObjectInEdit, LoadAsset,
                     LoadObjectAsset, SetGameOverResultScActive, SetHighScoreSceneActive,
                     SetTaskProgressActive, SetAssignmentActive, ClearMusicItem, SetDropPropSite,
                     GetObstacleLoadInfo, UpdateObstacleID, ImportLightData, AddLightData, GetObjectSpawnType)
                 OVERLOAD(GetSpawnObject, Ref<SceneObject>(SpawnType, int32_t))
                     OVERLOAD(GetSpawnObject, Ref<SceneObject>(SpawnType))
                         OVERLOAD(GetSpawnObject, Ref<SceneObject>(int32_t, BuildStyle))
                             OVERLOAD(GetSpawnObjectInEdit, Ref<SceneObject>(SpawnType, int32_t))
                                 OVERLOAD(GetSpawnObjectInEdit, Ref<SceneObject>(int32_t))
                                     OVERLOAD(GetSpawnObjectInEdit, Ref<SceneObject>(SpawnType)))

void SpawnManager::onWake() { instance = this; }

Ref<SpawnManager> SpawnManager::Instance() {
    if (!instance)
        if (SceneObject* object = SceneObject::find("Managers/SpawnManager"))
            instance = object->get<SpawnManager>();
    return instance;
}

}
