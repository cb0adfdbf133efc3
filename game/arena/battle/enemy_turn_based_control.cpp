#include "game/arena/battle/enemy_turn_based_control.h"

namespace game {

DESCRIBE(EnemyTurnBasedControl, Component,
         FIELDS(enemyID, isRandomEnemy, enemyIDs, enmeyHP, enemyAttackCD, enemyAttack, deadDropType,
                deadDropCount, damageAdd))

}
