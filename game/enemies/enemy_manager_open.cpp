/*
 * Two EnemyManager methods that pass their own names to engine::notBuilt and ignore their
 * arguments.
 */
#include "game/enemies/enemy_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void EnemyManager::ClearAEnemy(engine::Collider&) { engine::notBuilt("EnemyManager::ClearAEnemy"); }
void EnemyManager::RemoveTutorialEnemy(Ref<EnemyBase>) { engine::notBuilt("EnemyManager::RemoveTutorialEnemy"); }

}
