#pragma once

#include "game/engine.h"
#include "game/road/sequence/map_random.h"

#include "engine/base/delegate.h"

namespace game {

struct PreloadingData;
struct Segment;

using OnAssetLoaded = engine::Delegate<void()>;

// Pools of road pieces by theme and map, and templates that others take copies of.
class AssetManager : public Component {
    DESCRIBED(AssetManager)
public:
    static inline Ref<AssetManager> instance;

    std::map<int32_t, std::map<int32_t, std::vector<Ref<SceneObject>>>> dicArrys; // oldest first
    Vector3 initLocation{0, 1000, 0};                                             // of what is parked
    Ref<SceneObject> trans;
    int32_t SceneId = 1;   // the theme that is loaded
    int32_t roadCount = 2; // themes
    engine::Delegate<void(std::shared_ptr<PreloadingData>)> assetLoadedCallBack;
    OnAssetLoaded removeAndLoadCallback;
    std::vector<Ref<SceneObject>> mapContainers; // by theme, from 1
    float loadedAssetPercent = 0;                // 0 to 1; shown while loading
    bool isLoading = false;
    int32_t preThemeId = 0, nextThemeId = 0;
    float preTime = 0;

    Ref<SceneObject> TresureBoxPrefab, BingGanHePrefab, HanBaoPrefab, XueGaoPrefab, FlyerPrefab,
        SnowBallPreafab, skillMusicPrefab, SwimRingPrefab, DriverTigerPrefab, pickUpParticle,
        pickUpEnergyParticle, enemyHurtEffect, levelEndPoint, rankLablePreafab, rewardItemPrefab,
        equipRoadPrefab, bossTreasurePrefab;

    void LoadAsset(engine::Delegate<void(std::shared_ptr<PreloadingData>)> callBack);
    // None when there is neither a segment nor a template.
    Ref<SceneObject> GetRoad(int32_t themeId, int32_t id);
    Ref<SceneObject> getObject(int32_t sceneID, int32_t mapID);
    // Parks it.
    void addObject(Ref<SceneObject> _obj, int32_t sceneID, int32_t mapID, bool isActive);
    Ref<SceneObject> GetRoadSystemObj(const std::string& segmentName);
    static std::shared_ptr<Segment> LoadRoadSystemSegment(const std::string& segmentName);
    void LoadNewGround(int32_t sceneId);
    void RemoveAndLoadSceneMap(int32_t _pre, int32_t _next, OnAssetLoaded callBack);
    void OnSceneMapLoaded();
    int32_t GetNextMapId(int32_t theme);
    int32_t GetMaxSubID(int32_t) const { return 5; }
    Routine LoadSceneAsset();
    Routine RemoveAndLoadMapAsset();
    Routine PreloadingAllRoads(MapRandom::SceneMapList sceneLoadMaps);

    // From the spawner's pools. None within 0.1 s of the last particle.
    Ref<SceneObject> getPickupParticle(bool isenergy);
    Ref<SceneObject> GetEnemyHurtEffect();
    Ref<SceneObject> getBossTreasure();
    // New copies.
    Ref<SceneObject> GetTresureBox();
    Ref<SceneObject> GetBingGanHe();
    Ref<SceneObject> GetHanBao();
    Ref<SceneObject> GetXueGao();
    Ref<SceneObject> GetFlyer();
    Ref<SceneObject> GetSnowBall();
    Ref<SceneObject> getSkillMusic();
    Ref<SceneObject> GetSwimRing();
    Ref<SceneObject> getDriverTiger();
    Ref<SceneObject> getLevelEndPoint();
    Ref<SceneObject> getRankLabel();
    Ref<SceneObject> getRewardItem();
    Ref<SceneObject> getEquipRoad();

protected:
    void onWake() override;

private:
    void MakeFlyEarth(const SceneObject* source);
    Routine LoadBuildings();
    void TakeBuildings(const std::vector<Ref<SceneObject>>& templates);

    Ref<SceneObject> flyEarth;
};

}
