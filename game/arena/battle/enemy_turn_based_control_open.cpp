/*
 * Reports each call through engine::notBuilt and does nothing more; CreateInstanceEnemy returns an
 * empty reference, which callers have to check.
 */
#include "game/arena/battle/enemy_turn_based_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

Ref<EnemyTurnBased> EnemyTurnBasedControl::CreateInstanceEnemy() { engine::notBuilt("EnemyTurnBasedControl::CreateInstanceEnemy"); return {}; }
void EnemyTurnBasedControl::onWake() { engine::notBuilt("EnemyTurnBasedControl::onWake"); }
void EnemyTurnBasedControl::onDisabled() { engine::notBuilt("EnemyTurnBasedControl::onDisabled"); }

}
