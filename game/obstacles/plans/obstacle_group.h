#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"
#include "game/track/data/record.h"

namespace game {

class BossObstacle;
class CameraParameterRecorder;
class DataSerializableProxyBehavior;
class DefendEnemyObstacle;
class DefendEnemyStop;
class EnemyControl;
class EnemyTurnBasedControl;
class FlyTrigger;
class GamePushItem;
class ObstacleComponent;
class ObstacleContainer;
class ObstacleSpecialConstant;
class PickupSpawn;
class PickupSpawnGroup;
class PlebObstacle;
class ShakeCameraTrigger;
class StoryControl;
class SwitchRoadMode;
class TurnBasedStop;
class TutorialShow;
class UICameraShow;
struct BuffPropInfo;
struct DefendEnemyObstacleData;
struct ObstacleComponentFieldInfo;
struct ObstacleContainerFieldInfo;
struct ObstacleGroupData;
struct PropSpawnInfo;
enum class SpawnType : int32_t;

// One plan of a road piece: all that the piece carries besides buildings. What stands in its lists as records
// gets an object from the pools only while the runner is near.
class ObstacleGroup : public Component {
    DESCRIBED(ObstacleGroup)
public:
    bool canUseDriver = true;
    std::vector<std::shared_ptr<ObstacleComponentFieldInfo>> obstacleInfoList;
    std::vector<std::shared_ptr<ObstacleContainerFieldInfo>> obstacleContainerList; // may have gaps
    std::vector<Ref<SceneObject>> obstacleObjs;                                     // by slot, while shown
    std::vector<Ref<ObstacleComponent>> obstacleComps;
    std::vector<std::shared_ptr<PropSpawnInfo>> propSpawnInfos;
    std::vector<Ref<SceneObject>> props;
    std::vector<std::shared_ptr<BuffPropInfo>> buffPropInfos;
    std::vector<Ref<SceneObject>> buffProps;
    std::vector<Ref<PickupSpawnGroup>> pickupGroups;
    std::vector<Ref<CameraParameterRecorder>> cameraParmRecord;
    std::vector<Ref<ObstacleContainer>> obstacleContainers;
    std::vector<Ref<EnemyControl>> enemys;
    std::vector<Ref<BossObstacle>> bossList;
    std::vector<Ref<PlebObstacle>> plebs;
    std::vector<Ref<SwitchRoadMode>> roadModes;
    std::vector<Ref<StoryControl>> storyControl;
    std::vector<Ref<TutorialShow>> tutorialShow;
    std::vector<Ref<UICameraShow>> uicameraShow;
    std::vector<Ref<ShakeCameraTrigger>> shakeCameraTriggers;
    std::vector<Ref<DefendEnemyStop>> defendEnemyStop;
    std::vector<Ref<TurnBasedStop>> turnBasedStop;
    std::vector<Ref<EnemyTurnBasedControl>> enemyTurns;
    Records<DefendEnemyObstacleData> defendEnemyObstacleData;
    std::vector<Ref<DefendEnemyObstacle>> defendEnemyObstacle;
    std::vector<Ref<GamePushItem>> gamePushItem;
    std::vector<Ref<FlyTrigger>> flyTriggers;
    std::vector<Ref<ObstacleSpecialConstant>> obstacleSpecials;
    static inline float ShowDistance = 180;
    static inline float HideDistance = 30; // once behind the runner
    Ref<SceneObject> playerTrans, Self;
    bool startShow = false;
    bool showAllContainer = false;                   // containers start anew in the next frame
    std::vector<Ref<ObstacleComponent>> dropObsList; // dropped here by others
    std::vector<Ref<PickupSpawn>> dropItemList;
    std::vector<Ref<SceneObject>> obstacleSpecialObjects;
    bool showGizmos = false;
    bool isSortPickup = false;
    Ref<SceneObject> startPoint; // of the piece
    float curTime = 0;           // since it was shown
    float startTime = 0;         // of the next pickup group
    bool isClear = false;        // dropped things are being cleared away
    BuildStyle curbuildStyle = BuildStyle::普通;
    std::vector<Ref<SceneObject>> addPickupSpawnList; // brought in by skills and special plays

    // Makes all that must stand there before the runner comes. isPlaying false: for authoring.
    void CreateObstacleGroup(std::shared_ptr<const ObstacleGroupData> data, bool isPlaying);
    void ShowObstacles(BuildStyle buildStyle);
    void PutbackObstacles();
    void AddDropItem(Ref<PickupSpawn> item);
    void AddDropObstacles(Ref<ObstacleComponent> obstacle);
    void RemoveObstacles(); // the dropped ones
    void addPickupSpawnToList(Ref<SceneObject> obj, bool isSetParent);
    // What carries the content of a container; none: the plan itself.
    Ref<SceneObject> GetObstacleContainerTrans(int32_t containerId, bool isPlaying);

    // Does the road lead the runner here, as a slingshot or a boat does? Then nobody takes off before it.
    bool HasPlay() const;
    static bool IsRunAfterLevel();
    bool IsShowObstacle(Vector3 obstaclePos, Vector3 playerPos, bool useOwnDistance, float ownDistance) const;
    bool IsHideObstacle(Vector3 obstaclePos, Vector3 playerPos) const;
    // Is it farther behind the runner?
    bool CheckRecycle(Vector3 obstaclePos, float distance) const;
    // Nearer to the piece's start comes first.
    int32_t ComparerPickupSpawnGroup(Ref<PickupSpawnGroup> a, Ref<PickupSpawnGroup> b) const;

    // All below is for authoring. The first two are sent as messages.
    void TransObstacleGroup();
    void SerializeObstacles();
    void DeserializeObstacles();
    void TransObstacleGroupData(Ref<DataSerializableProxyBehavior> target);
    void CreateCoinSpline();
    void CreateCameraParameterRecored();
    void CreateObstacleContainer();
    void CreateEnemy();
    void CreateRoadMode();
    void CreateStoryControl();
    void CreateTutorialShow();
    void CreateUICameraShow();
    void CreateBoss();
    void CreatNPC();
    void CreateCameraShaker();
    void CreateDefendEnemyStop();
    void CreateTurnBasedStop();
    void CreateEnemyTurnBased();
    void CreateGamePushItem();
    void CreateFlyTrigger();
    void CreateSpecialObstacle();

protected:
    void onWake() override;
    void onEnabled() override;
    void onFrame() override;

private:
    void SortPickups();
    void ShowProps();
    // Into one of the rows, when its time has come.
    void ShareOutDrops();
    void ShowBuffProps();
    void ShowDefendObstacles(bool isForEdit = false);
    Ref<SceneObject> TakeInto(SpawnType type, int32_t spawnID);
    void ResetContainers();
    // Obstacles by slot.
    void UpdateSlot(size_t i, Vector3 playerPos);
    void ShowSlot(size_t i);
    bool OwnsObstacle(size_t i) const;
    void ReturnObstacle(size_t i);
    void UpdatePickups(Vector3 playerPos);
    void OnItemTaken(Ref<PickupSpawn> item);
    void OnObstacleCleared(Ref<ObstacleComponent> obstacle);
    void TakeObstacles();
    void CreateContainers(const ObstacleGroupData& data);
    void NestContainers();
    void CreateCameraSettings(const ObstacleGroupData& data, bool isPlaying);
    SceneObject& AddChild(std::string name, const char* layer = nullptr);

    bool isBossRoad = false; // its rows wait until the boss is beaten
    std::shared_ptr<const ObstacleGroupData>
        stored; // until it is first shown: few of a piece's plans ever are
};

}
