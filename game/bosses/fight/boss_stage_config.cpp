/*
 * Registers the three choice types of a fight stage, and the fields of its configuration, under
 * the names they have in code. There is no logic here. A field added to BossStageConfig has to be
 * entered in the list below as well, or the description won't know it.
 */
#include "game/bosses/fight/boss_stage_config.h"

#include "engine/animation/clip.h"

namespace game {

DESCRIBE_ENUM(BossMotion, 冲过来攻击, 召小兵, 扔东西)
DESCRIBE_ENUM(BossMotionExecuteType, 顺序, 随机)
DESCRIBE_ENUM(BossMotionPassAction, 待机, 随机移动)

DESCRIBE(BossStageConfig, void,
         FIELDS(enterNextStageHpPercent, enterClip, BossMotions, ExecuteType)
             FIELDS(PassAction, idleTime, idleAnim, moveAnim, moveSpeed, Move_Xrange, Move_Yrange)
                 FIELDS(throwClip, throwTime, throwObj, throwAttackPoint, throwObjHealth, throwNumRange,
                        throwOutEffect, throwObjShowPoint)
                     FIELDS(summonClip, summonTime, enemyObj, summonPoses, enemyAttackPoint, enemyHealth,
                            enemySpeed) FIELDS(attackDistance, rushClip, rushSpeed, attackClip, weakObj,
                                               ShowWeakTime, CloseWeakTime, attackTime, attackPoint,
                                               preEffect, weakHP, breakClip, breakEffect))

}
