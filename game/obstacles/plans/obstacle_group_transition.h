/*
 * Offers conversions in pairs, one bringing a record's values to what the game works with, the
 * other writing them back. The struct holds no data, so calls do not depend on each other. Infos
 * come by reference and scene objects by Ref; both must exist before the call, because the
 * conversions fill them and do not create them. Their parts may be created on the way, such as
 * colliders and guiding points.
 */
#pragma once

#include "game/engine.h"

namespace game {

// Declarations are enough here because the types appear only as references, Ref arguments or
// shared_ptr results. Code that builds or reads one of them must include its own header.
class BossObstacle;
class CameraParameterRecorder;
class DefendEnemyObstacle;
class DefendEnemyStop;
class EnemyControl;
class EnemyTurnBasedControl;
class GamePushItem;
class PickupSpawnGroup;
class PlebObstacle;
class ShakeCameraTrigger;
class StoryControl;
class SwitchRoadMode;
class TurnBasedStop;
class TutorialShow;
class UICameraShow;
struct BossData;
struct BuffPropInfo;
struct BuffPropInfoData;
struct CameraParameterRecorderData;
struct DefendEnemyObstacleData;
struct DefendEnemyStopData;
struct EnemyControlData;
struct EnemyTurnBasedControlData;
struct GamePushItemData;
struct ObstacleComponentFieldInfo;
struct ObstacleComponentFieldInfoData;
struct ObstacleContainerFieldInfo;
struct ObstacleContainerFieldInfoData;
struct PickupSpawnGroupData;
struct PlebData;
struct PropSpawnInfo;
struct PropSpawnInfoData;
struct ShakeCameraTriggerData;
struct StoryControlData;
struct SwitchRoadModeData;
struct TurnBasedStopData;
struct TutorialShowData;
struct UICameraShowData;

// Between an obstacle plan's stored records and what it works with. The target comes first; the operations
// called …Data fill the stored record.
struct ObstacleGroupTransition {
    // The info must arrive with its curve, debuff and multi-animation objects in place, as these
    // are filled and not created. The remaining nested parts are made anew and replace the old
    // ones.
    static void TransObstacleComponentFiledInfo(ObstacleComponentFieldInfo& info,
                                                const ObstacleComponentFieldInfoData& data);
    static void TransObstacleComponentFiledInfoData(ObstacleComponentFieldInfoData& data,
                                                    const ObstacleComponentFieldInfo& info);
    // Containers are copied member by member, with no nested objects to prepare; links to parents
    // remain ids.
    static void TransObstacleContainerFieldInfo(ObstacleContainerFieldInfo& info,
                                                const ObstacleContainerFieldInfoData& data);
    static void TransObstacleContainerFieldInfoData(ObstacleContainerFieldInfoData& data,
                                                    const ObstacleContainerFieldInfo& info);
    static void TransPropSpawnInfo(PropSpawnInfo& info, const PropSpawnInfoData& data);
    static void TransPropSpawnInfoData(PropSpawnInfoData& data, const PropSpawnInfo& info);
    static void TransBuffPropInfo(BuffPropInfo& info, const BuffPropInfoData& data);
    static void TransBuffPropInfoData(BuffPropInfoData& data, const BuffPropInfo& info);

    // isPlaying suppresses the SpawnCreater that is otherwise added when the record has spline
    // points. A group activated by a trigger gets its box either way.
    static void TransPickupGroup(Ref<PickupSpawnGroup> group, const PickupSpawnGroupData& data,
                                 bool isPlaying);
    // The box is written only if the group's object has one; otherwise the record keeps the
    // collider values it came with.
    static void TransPickupGroupData(PickupSpawnGroupData& data, Ref<PickupSpawnGroup> group);
    // With useSpline set, the recorder's own points are replaced by those of the record. Without
    // it, its points and durations stay untouched.
    static void TransCameraParamRecord(Ref<CameraParameterRecorder> recorder,
                                       const CameraParameterRecorderData& data);
    static void TransCameraParamRecordData(CameraParameterRecorderData& data,
                                           Ref<CameraParameterRecorder> recorder);
    // From here to the push items, loading adds a collider to the object and storing reads it
    // back. Load an object once, since a second load adds a second collider, and store only an
    // object that has its collider.
    static void TransSwitchRoadMode(Ref<SwitchRoadMode> trigger, const SwitchRoadModeData& data);
    static void TransSwitchRoadModeData(SwitchRoadModeData& data, Ref<SwitchRoadMode> trigger);
    static void TransStoryControl(Ref<StoryControl> trigger, const StoryControlData& data);
    static void TransStoryControlData(StoryControlData& data, Ref<StoryControl> trigger);
    static void TransTutorialShow(Ref<TutorialShow> trigger, const TutorialShowData& data);
    static void TransTutorialShowData(TutorialShowData& data, Ref<TutorialShow> trigger);
    static void TransUICameraShow(Ref<UICameraShow> trigger, const UICameraShowData& data);
    static void TransUICameraShowData(UICameraShowData& data, Ref<UICameraShow> trigger);
    static void TransShakeCameraTrigger(Ref<ShakeCameraTrigger> trigger, const ShakeCameraTriggerData& data);
    static void TransShakeCameraTriggerData(ShakeCameraTriggerData& data, Ref<ShakeCameraTrigger> trigger);
    static void TransGamePushItem(Ref<GamePushItem> item, const GamePushItemData& data);
    static void TransGamePushItemData(GamePushItemData& data, Ref<GamePushItem> item);

    // Creates the start, the end and the guiding points as new children on each call and removes
    // no earlier ones, so it expects an enemy that does not have them yet.
    static void TransEnemyControl(Ref<EnemyControl> enemy, const EnemyControlData& data);
    static void TransEnemyControlData(EnemyControlData& data, Ref<EnemyControl> enemy);
    // May be repeated on the same obstacle: its rows of guiding points are destroyed and rebuilt,
    // while its stop, exit and hit points are moved.
    static void TransDefendEnemyObstacle(Ref<DefendEnemyObstacle> obstacle,
                                         const DefendEnemyObstacleData& data);
    static void TransDefendEnemyObstacleData(DefendEnemyObstacleData& data,
                                             Ref<DefendEnemyObstacle> obstacle);
    // Of the place only the position is carried over; rotation and scale of the stop remain as
    // they are. The same holds for TransTurnBasedStop.
    static void TransDefendEnemyStop(Ref<DefendEnemyStop> stop, const DefendEnemyStopData& data);
    static void TransDefendEnemyStopData(DefendEnemyStopData& data, Ref<DefendEnemyStop> stop);
    static void TransEnemyTurns(Ref<EnemyTurnBasedControl> enemy, const EnemyTurnBasedControlData& data);
    static void TransEnemyTurnsData(EnemyTurnBasedControlData& data, Ref<EnemyTurnBasedControl> enemy);
    static void TransTurnBasedStop(Ref<TurnBasedStop> stop, const TurnBasedStopData& data);
    static void TransTurnBasedStopData(TurnBasedStopData& data, Ref<TurnBasedStop> stop);
    // The boss takes in the record itself through SetData, so changes to what a boss stores belong
    // there.
    static void TransBossObstacle(Ref<BossObstacle> boss, const BossData& data);
    // Unlike most storing operations, this one and TransPlebData return a new record instead of
    // filling one the caller supplies.
    static std::shared_ptr<BossData> TransBossData(Ref<BossObstacle> boss);
    static void TransPlebObstacle(Ref<PlebObstacle> pleb, const PlebData& data);
    static std::shared_ptr<PlebData> TransPlebData(Ref<PlebObstacle> pleb);
};

}
