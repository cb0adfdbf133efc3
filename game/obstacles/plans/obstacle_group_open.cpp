/*
 * Reports ObstacleGroup::CreatNPC as not built through engine::notBuilt, and spawns nothing.
 */
#include "game/obstacles/plans/obstacle_group.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ObstacleGroup::CreatNPC() { engine::notBuilt("ObstacleGroup::CreatNPC"); }

}
