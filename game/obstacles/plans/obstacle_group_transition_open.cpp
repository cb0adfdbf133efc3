#include "game/obstacles/plans/obstacle_group_transition.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ObstacleGroupTransition::TransStoryControl(Ref<StoryControl>, const StoryControlData&) { engine::notBuilt("ObstacleGroupTransition::TransStoryControl"); }
void ObstacleGroupTransition::TransStoryControlData(StoryControlData&, Ref<StoryControl>) { engine::notBuilt("ObstacleGroupTransition::TransStoryControlData"); }
void ObstacleGroupTransition::TransGamePushItem(Ref<GamePushItem>, const GamePushItemData&) { engine::notBuilt("ObstacleGroupTransition::TransGamePushItem"); }
void ObstacleGroupTransition::TransGamePushItemData(GamePushItemData&, Ref<GamePushItem>) { engine::notBuilt("ObstacleGroupTransition::TransGamePushItemData"); }
void ObstacleGroupTransition::TransEnemyControl(Ref<EnemyControl>, const EnemyControlData&) { engine::notBuilt("ObstacleGroupTransition::TransEnemyControl"); }
void ObstacleGroupTransition::TransEnemyControlData(EnemyControlData&, Ref<EnemyControl>) { engine::notBuilt("ObstacleGroupTransition::TransEnemyControlData"); }
void ObstacleGroupTransition::TransDefendEnemyObstacle(Ref<DefendEnemyObstacle>, const DefendEnemyObstacleData&) { engine::notBuilt("ObstacleGroupTransition::TransDefendEnemyObstacle"); }
void ObstacleGroupTransition::TransDefendEnemyObstacleData(DefendEnemyObstacleData&, Ref<DefendEnemyObstacle>) { engine::notBuilt("ObstacleGroupTransition::TransDefendEnemyObstacleData"); }
void ObstacleGroupTransition::TransDefendEnemyStop(Ref<DefendEnemyStop>, const DefendEnemyStopData&) { engine::notBuilt("ObstacleGroupTransition::TransDefendEnemyStop"); }
void ObstacleGroupTransition::TransDefendEnemyStopData(DefendEnemyStopData&, Ref<DefendEnemyStop>) { engine::notBuilt("ObstacleGroupTransition::TransDefendEnemyStopData"); }
void ObstacleGroupTransition::TransEnemyTurns(Ref<EnemyTurnBasedControl>, const EnemyTurnBasedControlData&) { engine::notBuilt("ObstacleGroupTransition::TransEnemyTurns"); }
void ObstacleGroupTransition::TransEnemyTurnsData(EnemyTurnBasedControlData&, Ref<EnemyTurnBasedControl>) { engine::notBuilt("ObstacleGroupTransition::TransEnemyTurnsData"); }
void ObstacleGroupTransition::TransTurnBasedStop(Ref<TurnBasedStop>, const TurnBasedStopData&) { engine::notBuilt("ObstacleGroupTransition::TransTurnBasedStop"); }
void ObstacleGroupTransition::TransTurnBasedStopData(TurnBasedStopData&, Ref<TurnBasedStop>) { engine::notBuilt("ObstacleGroupTransition::TransTurnBasedStopData"); }
void ObstacleGroupTransition::TransBossObstacle(Ref<BossObstacle>, const BossData&) { engine::notBuilt("ObstacleGroupTransition::TransBossObstacle"); }
std::shared_ptr<BossData> ObstacleGroupTransition::TransBossData(Ref<BossObstacle>) { engine::notBuilt("ObstacleGroupTransition::TransBossData"); return {}; }
void ObstacleGroupTransition::TransPlebObstacle(Ref<PlebObstacle>, const PlebData&) { engine::notBuilt("ObstacleGroupTransition::TransPlebObstacle"); }
std::shared_ptr<PlebData> ObstacleGroupTransition::TransPlebData(Ref<PlebObstacle>) { engine::notBuilt("ObstacleGroupTransition::TransPlebData"); return {}; }

}
