/*
 * Lists the fields and methods of AssetManager for the describe macro and sets the shared instance
 * when the component wakes.
 */
#include "game/road/asset_manager.h"

#include "engine/scene/scene_object.h"

namespace game {

// LoadAsset, addObject, RemoveAndLoadSceneMap and PreloadingAllRoads are members too but aren't in
// this list, so they can't be expected among the described methods.
DESCRIBE(AssetManager, Component,
         FIELDS(initLocation, trans, SceneId, roadCount, mapContainers, loadedAssetPercent, isLoading,
                preThemeId, nextThemeId, preTime, TresureBoxPrefab, BingGanHePrefab, HanBaoPrefab,
                XueGaoPrefab, FlyerPrefab, SnowBallPreafab, skillMusicPrefab, SwimRingPrefab,
                DriverTigerPrefab, pickUpParticle, pickUpEnergyParticle, enemyHurtEffect, levelEndPoint,
                rankLablePreafab, rewardItemPrefab, equipRoadPrefab, bossTreasurePrefab)
             METHODS(GetRoad, getObject, GetRoadSystemObj, LoadRoadSystemSegment, LoadNewGround,
                     OnSceneMapLoaded, GetNextMapId, GetMaxSubID, LoadSceneAsset, RemoveAndLoadMapAsset,
                     getPickupParticle, GetEnemyHurtEffect, getBossTreasure, GetTresureBox, GetBingGanHe,
                     GetHanBao, GetXueGao, GetFlyer, GetSnowBall, getSkillMusic, GetSwimRing, getDriverTiger,
                     getLevelEndPoint, getRankLabel, getRewardItem, getEquipRoad))

void AssetManager::onWake() {
    // Set before the notBuilt call, so the instance is in place when that runs. If a second
    // AssetManager wakes, it takes over from the first.
    instance = this;
    engine::notBuilt("AssetManager::onWake");
}

}
