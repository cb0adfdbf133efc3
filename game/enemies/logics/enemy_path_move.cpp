/*
 * Alternates between holding the enemy at its place and sending it along a path from there. Update
 * counts up to holdTime, starts the path through InitMovePath and then adds the path's offset each
 * frame until it ends. Take has to come first, as it supplies the path object for the chosen
 * movePathType.
 */
#include "game/enemies/logics/enemy_path_move.h"

#include "game/enemies/enemy_control.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"

#include "engine/scene/frame.h"

#include <utility>

namespace game {

DESCRIBE(EnemyPathMove, void,
         FIELDS(movePathType, moveObstacleAttribute, splineObstacleAttribute, holdTime, holdtimer, pathMoving,
                localOffsetPos))

void EnemyPathMove::Take(const EnemyControl& control) {
    movePathType = control.movePathType;
    holdTime = control.holdtime;
    if (movePathType == EnemyMovePathType::两点移动) moveObstacleAttribute = control.moveObstacleAttribute;
    if (movePathType == EnemyMovePathType::曲线移动)
        splineObstacleAttribute = control.splineObstacleAttribute;
}

void EnemyPathMove::InitMovePath(Ref<SceneObject> enemy, Ref<SceneObject> second) {
    if (movePathType == EnemyMovePathType::两点移动) moveObstacleAttribute->Init(enemy, second);
    if (movePathType == EnemyMovePathType::曲线移动) splineObstacleAttribute->Init(enemy, second);
}

void EnemyPathMove::Update(SceneObject& enemy, Ref<SceneObject> second) {
    if (pathMoving) {
        pathMoving = !UpdatePathMove(enemy);
        return;
    }
    holdtimer += engine::frame::delta();
    if (holdtimer <= holdTime) return;
    holdtimer = 0;
    pathMoving = true;
    InitMovePath(&enemy, second);
}

bool EnemyPathMove::UpdatePathMove(SceneObject& enemy) {
    // Without a path a move, once begun, isn't over until Reset, and the enemy just keeps its
    // place.
    if (movePathType == EnemyMovePathType::无) return false;
    const bool isOver = movePathType == EnemyMovePathType::两点移动
                            ? moveObstacleAttribute->UpdateLocalPos(localOffsetPos)
                            : splineObstacleAttribute->UpdateLocalPos(localOffsetPos);
    // The offset counts from the place given in this frame, so it would pile up if the enemy
    // weren't put back first.
    if (!isOver) enemy.setPosition(enemy.position() + localOffsetPos);
    return isOver;
}

}
