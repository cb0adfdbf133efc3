#include "game/enemies/logics/defend_enemy_logic.h"

#include "game/enemies/logics/enemy_data.h"

namespace game {

DESCRIBE(DefendEnemyLogic, EnemyAttackBehaviour,
         FIELDS(defendEnemyData, pre_pos, isCurveMove, isAttackState, isHurt, isEnemyStop, needFaceToPlayer,
                curState, waitAfterShowTimer))

}
