#include "game/obstacles/plans/obstacle_group_transition.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ObstacleGroupTransition::TransBossObstacle(Ref<BossObstacle>, const BossData&) { engine::notBuilt("ObstacleGroupTransition::TransBossObstacle"); }
std::shared_ptr<BossData> ObstacleGroupTransition::TransBossData(Ref<BossObstacle>) { engine::notBuilt("ObstacleGroupTransition::TransBossData"); return {}; }
void ObstacleGroupTransition::TransPlebObstacle(Ref<PlebObstacle>, const PlebData&) { engine::notBuilt("ObstacleGroupTransition::TransPlebObstacle"); }
std::shared_ptr<PlebData> ObstacleGroupTransition::TransPlebData(Ref<PlebObstacle>) { engine::notBuilt("ObstacleGroupTransition::TransPlebData"); return {}; }

}
