/*
 * Brings an object's local position or angles to an end value at an even pace. The constructor
 * notes the start value, or sets the end at once if the time isn't above zero, which also keeps
 * OnUpdate from dividing by zero. Update does nothing once isUpdate is cleared.
 */
#include "game/obstacles/motion/obstacle_more_move_vo.h"

#include "engine/scene/scene_object.h"

namespace game {

void ObstacleMoreMoveVO::Update(float dt) {
    if (trans && isUpdate) OnUpdate(dt);
}

ObstacleMoreMovePosVO::ObstacleMoreMovePosVO(Ref<SceneObject> target, Vector3 end, float totalTime)
    : posEnd(end), posTime(totalTime) {
    trans = target;
    isUpdate = totalTime > 0;
    if (isUpdate)
        posstart = trans->localPosition();
    else
        trans->setLocalPosition(end);
}

void ObstacleMoreMovePosVO::OnUpdate(float dt) {
    posTimeCurr += dt;
    trans->setLocalPosition(lerp(posstart, posEnd, posTimeCurr / posTime));
    isUpdate = posTimeCurr < posTime;
}

ObstacleMoreMoveRotVO::ObstacleMoreMoveRotVO(Ref<SceneObject> target, Vector3 end, float totalTime)
    : posEnd(end), posTime(totalTime) {
    trans = target;
    isUpdate = totalTime > 0;
    if (isUpdate)
        posstart = trans->localEulerAngles();
    else
        trans->setLocalEulerAngles(end);
}

void ObstacleMoreMoveRotVO::OnUpdate(float dt) {
    posTimeCurr += dt;
    // The angles are blended as plain numbers, so 350 to 10 goes down through 180 instead of
    // across 360.
    trans->setLocalEulerAngles(lerp(posstart, posEnd, posTimeCurr / posTime));
    isUpdate = posTimeCurr < posTime;
}

}
