#include "game/obstacles/plans/obstacle_group.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ObstacleGroup::CreateStoryControl() { engine::notBuilt("ObstacleGroup::CreateStoryControl"); }
void ObstacleGroup::CreateBoss() { engine::notBuilt("ObstacleGroup::CreateBoss"); }
void ObstacleGroup::CreatNPC() { engine::notBuilt("ObstacleGroup::CreatNPC"); }
void ObstacleGroup::CreateGamePushItem() { engine::notBuilt("ObstacleGroup::CreateGamePushItem"); }

}
