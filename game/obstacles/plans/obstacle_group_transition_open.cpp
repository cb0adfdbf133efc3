#include "game/obstacles/plans/obstacle_group_transition.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ObstacleGroupTransition::TransStoryControl(Ref<StoryControl>, const StoryControlData&) { engine::notBuilt("ObstacleGroupTransition::TransStoryControl"); }
void ObstacleGroupTransition::TransStoryControlData(StoryControlData&, Ref<StoryControl>) { engine::notBuilt("ObstacleGroupTransition::TransStoryControlData"); }
void ObstacleGroupTransition::TransGamePushItem(Ref<GamePushItem>, const GamePushItemData&) { engine::notBuilt("ObstacleGroupTransition::TransGamePushItem"); }
void ObstacleGroupTransition::TransGamePushItemData(GamePushItemData&, Ref<GamePushItem>) { engine::notBuilt("ObstacleGroupTransition::TransGamePushItemData"); }
void ObstacleGroupTransition::TransBossObstacle(Ref<BossObstacle>, const BossData&) { engine::notBuilt("ObstacleGroupTransition::TransBossObstacle"); }
std::shared_ptr<BossData> ObstacleGroupTransition::TransBossData(Ref<BossObstacle>) { engine::notBuilt("ObstacleGroupTransition::TransBossData"); return {}; }
void ObstacleGroupTransition::TransPlebObstacle(Ref<PlebObstacle>, const PlebData&) { engine::notBuilt("ObstacleGroupTransition::TransPlebObstacle"); }
std::shared_ptr<PlebData> ObstacleGroupTransition::TransPlebData(Ref<PlebObstacle>) { engine::notBuilt("ObstacleGroupTransition::TransPlebData"); return {}; }

}
