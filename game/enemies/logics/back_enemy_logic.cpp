#include "game/enemies/logics/back_enemy_logic.h"

namespace game {

DESCRIBE(BackEnemyLogic, EnemyAttackBehaviour,
         FIELDS(enemyTrackInfo, attackType, distance, stopDistance, stillTotalDistance, curStillDistance,
                trackShift, trackHeight, runState, pathMove, needFaceToPlayer, curState))

}
