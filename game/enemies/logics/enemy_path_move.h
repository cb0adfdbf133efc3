#pragma once

#include "game/enemies/types.h"
#include "game/engine.h"

namespace game {

class EnemyControl;
struct MoveObstacleAttribute;
struct SplineObstacleAttribute;

// An enemy that keeps its place leaves it from time to time along a path.
struct EnemyPathMove {
    DESCRIBED(EnemyPathMove)
    EnemyMovePathType movePathType = EnemyMovePathType::无;
    std::shared_ptr<MoveObstacleAttribute> moveObstacleAttribute;
    std::shared_ptr<SplineObstacleAttribute> splineObstacleAttribute;
    float holdTime = 0, holdtimer = 0; // at its place between two moves
    bool pathMoving = false;
    Vector3 localOffsetPos;

    void Take(const EnemyControl& control);
    void InitMovePath(Ref<SceneObject> enemy, Ref<SceneObject> second);
    // Once a frame, after the enemy was put at its place.
    void Update(SceneObject& enemy, Ref<SceneObject> second);
    void Reset() { pathMoving = false, holdtimer = 0; }

private:
    bool UpdatePathMove(SceneObject& enemy); // true at the path's end
};

}
