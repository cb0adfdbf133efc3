#include "game/enemies/logics/static_enemy_logic.h"

namespace game {

DESCRIBE(StaticEnemyLogic, EnemyAttackBehaviour, FIELDS(standId, curMeetDis, pathMove, oriPos, startTrans))

}
