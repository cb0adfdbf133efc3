#include "game/obstacles/plans/obstacle_group.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ObstacleGroup::CreateEnemy() { engine::notBuilt("ObstacleGroup::CreateEnemy"); }
void ObstacleGroup::CreateStoryControl() { engine::notBuilt("ObstacleGroup::CreateStoryControl"); }
void ObstacleGroup::CreateBoss() { engine::notBuilt("ObstacleGroup::CreateBoss"); }
void ObstacleGroup::CreatNPC() { engine::notBuilt("ObstacleGroup::CreatNPC"); }
void ObstacleGroup::CreateDefendEnemyStop() { engine::notBuilt("ObstacleGroup::CreateDefendEnemyStop"); }
void ObstacleGroup::CreateTurnBasedStop() { engine::notBuilt("ObstacleGroup::CreateTurnBasedStop"); }
void ObstacleGroup::CreateEnemyTurnBased() { engine::notBuilt("ObstacleGroup::CreateEnemyTurnBased"); }
void ObstacleGroup::CreateGamePushItem() { engine::notBuilt("ObstacleGroup::CreateGamePushItem"); }

}
