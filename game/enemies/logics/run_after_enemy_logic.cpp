#include "game/enemies/logics/run_after_enemy_logic.h"

namespace game {

DESCRIBE(RunAfterEnemyLogic, EnemyAttackBehaviour,
         FIELDS(enemyTrackInfo, trackShift, trackHeight, moveSpeed, runSpeed, stillDuration, stillDistance,
                pre_pos, curRunState, totalMeetDis, curMeetDis, pathMove, endTrans, needFaceToPlayer,
                isHurtAlongTrack, curState, isBackTrack, initTrackShift, initTrackHeight))

}
