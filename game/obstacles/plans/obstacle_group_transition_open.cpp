/*
 * Reports the two pleb conversions as not built through engine::notBuilt; loading leaves its
 * arguments unused and storing returns a null pointer.
 */
#include "game/obstacles/plans/obstacle_group_transition.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ObstacleGroupTransition::TransPlebObstacle(Ref<PlebObstacle>, const PlebData&) { engine::notBuilt("ObstacleGroupTransition::TransPlebObstacle"); }
std::shared_ptr<PlebData> ObstacleGroupTransition::TransPlebData(Ref<PlebObstacle>) { engine::notBuilt("ObstacleGroupTransition::TransPlebData"); return {}; }

}
