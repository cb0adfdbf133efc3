/*
 * Gives the ObstacleGroup methods bodies that report their qualified name to engine::notBuilt and
 * then return. Parameters are unnamed and members untouched, so no order of calls changes the
 * group from here. Methods with a result return a value-initialised one: an empty Ref, false or 0.
 * The name string is written by hand in each body, so renaming a method means changing its string
 * too.
 */
#include "game/obstacles/obstacle_group.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The data arrives as a shared_ptr to const, so a body could share ownership of it but could not
// write to it through this pointer.
void ObstacleGroup::CreateObstacleGroup(std::shared_ptr<const ObstacleGroupData>, bool) { engine::notBuilt("ObstacleGroup::CreateObstacleGroup"); }
void ObstacleGroup::ShowObstacles(BuildStyle) { engine::notBuilt("ObstacleGroup::ShowObstacles"); }
void ObstacleGroup::PutbackObstacles() { engine::notBuilt("ObstacleGroup::PutbackObstacles"); }
void ObstacleGroup::AddDropItem(Ref<PickupSpawn>) { engine::notBuilt("ObstacleGroup::AddDropItem"); }
void ObstacleGroup::AddDropObstacles(Ref<ObstacleComponent>) { engine::notBuilt("ObstacleGroup::AddDropObstacles"); }
void ObstacleGroup::RemoveObstacles() { engine::notBuilt("ObstacleGroup::RemoveObstacles"); }
void ObstacleGroup::addPickupSpawnToList(Ref<SceneObject>, bool) { engine::notBuilt("ObstacleGroup::addPickupSpawnToList"); }
// {} makes an empty Ref, so callers have to test the result before using it as a parent.
Ref<SceneObject> ObstacleGroup::GetObstacleContainerTrans(int32_t, bool) { engine::notBuilt("ObstacleGroup::GetObstacleContainerTrans"); return {}; }
// For a bool return type {} is false, so this query and the three below it answer no, whatever
// positions they are given.
bool ObstacleGroup::IsRunAfterLevel() { engine::notBuilt("ObstacleGroup::IsRunAfterLevel"); return {}; }
bool ObstacleGroup::IsShowObstacle(Vector3, Vector3, bool, float) const { engine::notBuilt("ObstacleGroup::IsShowObstacle"); return {}; }
bool ObstacleGroup::IsHideObstacle(Vector3, Vector3) const { engine::notBuilt("ObstacleGroup::IsHideObstacle"); return {}; }
bool ObstacleGroup::CheckRecycle(Vector3, float) const { engine::notBuilt("ObstacleGroup::CheckRecycle"); return {}; }
// {} is 0 for int32_t, which a three-way comparison reads as equal. A stable sort that tests the
// result for < 0 would keep the order it was given.
int32_t ObstacleGroup::ComparerPickupSpawnGroup(Ref<PickupSpawnGroup>, Ref<PickupSpawnGroup>) const { engine::notBuilt("ObstacleGroup::ComparerPickupSpawnGroup"); return {}; }
void ObstacleGroup::TransObstacleGroup() { engine::notBuilt("ObstacleGroup::TransObstacleGroup"); }
void ObstacleGroup::SerializeObstacles() { engine::notBuilt("ObstacleGroup::SerializeObstacles"); }
void ObstacleGroup::DeserializeObstacles() { engine::notBuilt("ObstacleGroup::DeserializeObstacles"); }
void ObstacleGroup::TransObstacleGroupData(Ref<DataSerializableProxyBehavior>) { engine::notBuilt("ObstacleGroup::TransObstacleGroupData"); }
// From here to CreateSpecialObstacle the methods take no arguments and return nothing, so a caller
// learns nothing from the call itself.
void ObstacleGroup::CreateCoinSpline() { engine::notBuilt("ObstacleGroup::CreateCoinSpline"); }
void ObstacleGroup::CreateCameraParameterRecored() { engine::notBuilt("ObstacleGroup::CreateCameraParameterRecored"); }
void ObstacleGroup::CreateObstacleContainer() { engine::notBuilt("ObstacleGroup::CreateObstacleContainer"); }
void ObstacleGroup::CreateEnemy() { engine::notBuilt("ObstacleGroup::CreateEnemy"); }
void ObstacleGroup::CreateRoadMode() { engine::notBuilt("ObstacleGroup::CreateRoadMode"); }
void ObstacleGroup::CreateStoryControl() { engine::notBuilt("ObstacleGroup::CreateStoryControl"); }
void ObstacleGroup::CreateTutorialShow() { engine::notBuilt("ObstacleGroup::CreateTutorialShow"); }
void ObstacleGroup::CreateUICameraShow() { engine::notBuilt("ObstacleGroup::CreateUICameraShow"); }
void ObstacleGroup::CreateBoss() { engine::notBuilt("ObstacleGroup::CreateBoss"); }
void ObstacleGroup::CreatNPC() { engine::notBuilt("ObstacleGroup::CreatNPC"); }
void ObstacleGroup::CreateCameraShaker() { engine::notBuilt("ObstacleGroup::CreateCameraShaker"); }
void ObstacleGroup::CreateDefendEnemyStop() { engine::notBuilt("ObstacleGroup::CreateDefendEnemyStop"); }
void ObstacleGroup::CreateTurnBasedStop() { engine::notBuilt("ObstacleGroup::CreateTurnBasedStop"); }
void ObstacleGroup::CreateEnemyTurnBased() { engine::notBuilt("ObstacleGroup::CreateEnemyTurnBased"); }
void ObstacleGroup::CreateGamePushItem() { engine::notBuilt("ObstacleGroup::CreateGamePushItem"); }
void ObstacleGroup::CreateFlyTrigger() { engine::notBuilt("ObstacleGroup::CreateFlyTrigger"); }
void ObstacleGroup::CreateSpecialObstacle() { engine::notBuilt("ObstacleGroup::CreateSpecialObstacle"); }
void ObstacleGroup::onWake() { engine::notBuilt("ObstacleGroup::onWake"); }
void ObstacleGroup::onEnabled() { engine::notBuilt("ObstacleGroup::onEnabled"); }
void ObstacleGroup::onFrame() { engine::notBuilt("ObstacleGroup::onFrame"); }

}
