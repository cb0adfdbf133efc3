#include "game/enemies/defend/defend_enemy_obstacle.h"

#include "game/enemies/bezier_util.h"

#include "engine/animation/clip_player.h"

namespace game {

DESCRIBE(DefendEnemyObstacle, Component,
         FIELDS(obstacleID, appearTime, waitTime, target, stopPoint, exitPoint, hitPoint, runBezierPoints,
                exitBezierPoints, hitBezierPoints, ani, runClip, standClip, flyClip, runSpeed, exitSpeed,
                hitSpeed, isChangeDir, curState, curTime, pre_pos, dontExit, isCreated, RotWhenHited,
                rotCenter, rotAngle, rotSpeed, rotAccSpeed, curRotSpeed, curRotAngle, rotAxis,
                hideAfterHitFin, self, waitForAniTime, waitSpecialAni, waitForAniTimer, playedWaitSpecialAni)
             METHODS(Init, OnStart, SetState, OnHurt))

DefendEnemyObstacle::DefendEnemyObstacle() = default;

}
