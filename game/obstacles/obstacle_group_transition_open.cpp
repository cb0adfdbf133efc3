/*
 * Holds the signatures that pair live objects and field infos with their serialisable Data
 * counterparts, one function for each direction. In the pairs the target comes first and the
 * source second, so a name ending in Data has the data as its target. Boss and pleb data differ,
 * being returned through a shared_ptr instead of passed in as a target. Each body only reports its
 * qualified name to engine::notBuilt, so no argument is read or written.
 */
#include "game/obstacles/obstacle_group_transition.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The info is the writable argument and the data the const one, which makes this the direction
// from data to info. The spelling Filed is part of the identifier, here and in the function below,
// so callers have to use it as well.
void ObstacleGroupTransition::TransObstacleComponentFiledInfo(ObstacleComponentFieldInfo&, const ObstacleComponentFieldInfoData&) { engine::notBuilt("ObstacleGroupTransition::TransObstacleComponentFiledInfo"); }
// The reverse direction: now the data is writable and the info const. The same swap of const
// separates the two functions of the container, prop and buff prop pairs below.
void ObstacleGroupTransition::TransObstacleComponentFiledInfoData(ObstacleComponentFieldInfoData&, const ObstacleComponentFieldInfo&) { engine::notBuilt("ObstacleGroupTransition::TransObstacleComponentFiledInfoData"); }
void ObstacleGroupTransition::TransObstacleContainerFieldInfo(ObstacleContainerFieldInfo&, const ObstacleContainerFieldInfoData&) { engine::notBuilt("ObstacleGroupTransition::TransObstacleContainerFieldInfo"); }
void ObstacleGroupTransition::TransObstacleContainerFieldInfoData(ObstacleContainerFieldInfoData&, const ObstacleContainerFieldInfo&) { engine::notBuilt("ObstacleGroupTransition::TransObstacleContainerFieldInfoData"); }
void ObstacleGroupTransition::TransPropSpawnInfo(PropSpawnInfo&, const PropSpawnInfoData&) { engine::notBuilt("ObstacleGroupTransition::TransPropSpawnInfo"); }
void ObstacleGroupTransition::TransPropSpawnInfoData(PropSpawnInfoData&, const PropSpawnInfo&) { engine::notBuilt("ObstacleGroupTransition::TransPropSpawnInfoData"); }
void ObstacleGroupTransition::TransBuffPropInfo(BuffPropInfo&, const BuffPropInfoData&) { engine::notBuilt("ObstacleGroupTransition::TransBuffPropInfo"); }
void ObstacleGroupTransition::TransBuffPropInfoData(BuffPropInfoData&, const BuffPropInfo&) { engine::notBuilt("ObstacleGroupTransition::TransBuffPropInfoData"); }
// The group comes as a Ref passed by value, so reassigning the parameter would not reach the
// caller, while changes made through it would reach the shared object. The extra bool belongs to
// this direction only; TransPickupGroupData has no matching argument.
void ObstacleGroupTransition::TransPickupGroup(Ref<PickupSpawnGroup>, const PickupSpawnGroupData&, bool) { engine::notBuilt("ObstacleGroupTransition::TransPickupGroup"); }
// The data is a plain reference, so the caller owns it and must have constructed it before the
// call.
void ObstacleGroupTransition::TransPickupGroupData(PickupSpawnGroupData&, Ref<PickupSpawnGroup>) { engine::notBuilt("ObstacleGroupTransition::TransPickupGroupData"); }
// From here on the live side is a Ref and the data side a reference. A Ref can be empty and a
// reference cannot, so only the live argument needs a test before use.
void ObstacleGroupTransition::TransCameraParamRecord(Ref<CameraParameterRecorder>, const CameraParameterRecorderData&) { engine::notBuilt("ObstacleGroupTransition::TransCameraParamRecord"); }
void ObstacleGroupTransition::TransCameraParamRecordData(CameraParameterRecorderData&, Ref<CameraParameterRecorder>) { engine::notBuilt("ObstacleGroupTransition::TransCameraParamRecordData"); }
void ObstacleGroupTransition::TransSwitchRoadMode(Ref<SwitchRoadMode>, const SwitchRoadModeData&) { engine::notBuilt("ObstacleGroupTransition::TransSwitchRoadMode"); }
void ObstacleGroupTransition::TransSwitchRoadModeData(SwitchRoadModeData&, Ref<SwitchRoadMode>) { engine::notBuilt("ObstacleGroupTransition::TransSwitchRoadModeData"); }
void ObstacleGroupTransition::TransStoryControl(Ref<StoryControl>, const StoryControlData&) { engine::notBuilt("ObstacleGroupTransition::TransStoryControl"); }
void ObstacleGroupTransition::TransStoryControlData(StoryControlData&, Ref<StoryControl>) { engine::notBuilt("ObstacleGroupTransition::TransStoryControlData"); }
void ObstacleGroupTransition::TransTutorialShow(Ref<TutorialShow>, const TutorialShowData&) { engine::notBuilt("ObstacleGroupTransition::TransTutorialShow"); }
void ObstacleGroupTransition::TransTutorialShowData(TutorialShowData&, Ref<TutorialShow>) { engine::notBuilt("ObstacleGroupTransition::TransTutorialShowData"); }
void ObstacleGroupTransition::TransUICameraShow(Ref<UICameraShow>, const UICameraShowData&) { engine::notBuilt("ObstacleGroupTransition::TransUICameraShow"); }
void ObstacleGroupTransition::TransUICameraShowData(UICameraShowData&, Ref<UICameraShow>) { engine::notBuilt("ObstacleGroupTransition::TransUICameraShowData"); }
void ObstacleGroupTransition::TransShakeCameraTrigger(Ref<ShakeCameraTrigger>, const ShakeCameraTriggerData&) { engine::notBuilt("ObstacleGroupTransition::TransShakeCameraTrigger"); }
void ObstacleGroupTransition::TransShakeCameraTriggerData(ShakeCameraTriggerData&, Ref<ShakeCameraTrigger>) { engine::notBuilt("ObstacleGroupTransition::TransShakeCameraTriggerData"); }
void ObstacleGroupTransition::TransGamePushItem(Ref<GamePushItem>, const GamePushItemData&) { engine::notBuilt("ObstacleGroupTransition::TransGamePushItem"); }
void ObstacleGroupTransition::TransGamePushItemData(GamePushItemData&, Ref<GamePushItem>) { engine::notBuilt("ObstacleGroupTransition::TransGamePushItemData"); }
void ObstacleGroupTransition::TransEnemyControl(Ref<EnemyControl>, const EnemyControlData&) { engine::notBuilt("ObstacleGroupTransition::TransEnemyControl"); }
void ObstacleGroupTransition::TransEnemyControlData(EnemyControlData&, Ref<EnemyControl>) { engine::notBuilt("ObstacleGroupTransition::TransEnemyControlData"); }
void ObstacleGroupTransition::TransDefendEnemyObstacle(Ref<DefendEnemyObstacle>, const DefendEnemyObstacleData&) { engine::notBuilt("ObstacleGroupTransition::TransDefendEnemyObstacle"); }
void ObstacleGroupTransition::TransDefendEnemyObstacleData(DefendEnemyObstacleData&, Ref<DefendEnemyObstacle>) { engine::notBuilt("ObstacleGroupTransition::TransDefendEnemyObstacleData"); }
void ObstacleGroupTransition::TransDefendEnemyStop(Ref<DefendEnemyStop>, const DefendEnemyStopData&) { engine::notBuilt("ObstacleGroupTransition::TransDefendEnemyStop"); }
void ObstacleGroupTransition::TransDefendEnemyStopData(DefendEnemyStopData&, Ref<DefendEnemyStop>) { engine::notBuilt("ObstacleGroupTransition::TransDefendEnemyStopData"); }
// The name is shorter than the type: EnemyTurns goes with EnemyTurnBasedControl. A search for
// functions named after the type finds this pair only through its parameters.
void ObstacleGroupTransition::TransEnemyTurns(Ref<EnemyTurnBasedControl>, const EnemyTurnBasedControlData&) { engine::notBuilt("ObstacleGroupTransition::TransEnemyTurns"); }
void ObstacleGroupTransition::TransEnemyTurnsData(EnemyTurnBasedControlData&, Ref<EnemyTurnBasedControl>) { engine::notBuilt("ObstacleGroupTransition::TransEnemyTurnsData"); }
void ObstacleGroupTransition::TransTurnBasedStop(Ref<TurnBasedStop>, const TurnBasedStopData&) { engine::notBuilt("ObstacleGroupTransition::TransTurnBasedStop"); }
void ObstacleGroupTransition::TransTurnBasedStopData(TurnBasedStopData&, Ref<TurnBasedStop>) { engine::notBuilt("ObstacleGroupTransition::TransTurnBasedStopData"); }
// Takes the data by const reference, so a caller holding the shared_ptr from TransBossData has to
// check that it is not empty before dereferencing it for this call.
void ObstacleGroupTransition::TransBossObstacle(Ref<BossObstacle>, const BossData&) { engine::notBuilt("ObstacleGroupTransition::TransBossObstacle"); }
// Unlike the paired functions above, this one takes no data to fill and hands its result back.
// Past the report the pointer is empty.
std::shared_ptr<BossData> ObstacleGroupTransition::TransBossData(Ref<BossObstacle>) { engine::notBuilt("ObstacleGroupTransition::TransBossData"); return {}; }
void ObstacleGroupTransition::TransPlebObstacle(Ref<PlebObstacle>, const PlebData&) { engine::notBuilt("ObstacleGroupTransition::TransPlebObstacle"); }
// Has the same shape as TransBossData, and its empty result needs the same test.
std::shared_ptr<PlebData> ObstacleGroupTransition::TransPlebData(Ref<PlebObstacle>) { engine::notBuilt("ObstacleGroupTransition::TransPlebData"); return {}; }

}
