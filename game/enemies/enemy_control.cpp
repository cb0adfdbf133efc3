#include "game/enemies/enemy_control.h"

#include "game/enemies/logics/enemy_data.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"
#include "game/road/pieces/ground.h"
#include "game/track/data/enemy_records.h"

namespace game {

DESCRIBE(EnemyControl, MovementBehaviour,
         FIELDS(crossType, moveType, isHurtInterrupt, actionType, enemyId, level, HP, distance, trackLength,
                trackHeight, trackShift, start, end, trackPointIn, bezierPoints, startSpeed, totalTime,
                needFaceToPlayer, standAniId, standDelay, lookPlayer, isCreated, wayPointDistances,
                totalDistance, ground, showGizmos, isBombSelf, specialRate, enemyDeadBack, needCheckGround)
             FIELDS(movePathType, moveObstacleAttribute, splineObstacleAttribute, holdtime, useFlyAnims,
                    needDropToGroundWhenDie, useOwnBeAttackDistance, beAttackDistance, useOwnRecycleDistance,
                    recycleDistance, needStopDefendWhenDie, isPushEnemy, UseSelfHPConfig)
                 METHODS(Init, IsEnemyActive, UpdateBezierPoints, UpdateEnemyDeadBack, ShowEnemy, HideEnemy))

EnemyControl::EnemyControl() = default;

void EnemyControl::CreateEncounterData() {
    meetEnemyData = std::make_shared<MeetEnemyData>();
    dontMeetEnemyData = std::make_shared<DontMeetEnemyData>();
    runAfterEnemyData = std::make_shared<RunAfterEnemyData>();
    backEnemyData = std::make_shared<BackEnemyData>();
    staticEnemyData = std::make_shared<StaticEnemyData>();
    defendEnemyData = std::make_shared<DefendEnemyData>();
}

}
