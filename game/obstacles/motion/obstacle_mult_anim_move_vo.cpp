/*
 * Runs a timed move and a timed turn of one object side by side, each with its own clock and flag.
 * SetTrans must come first, since both setters read the start from the object; Update then blends
 * until each flag drops.
 */
#include "game/obstacles/motion/obstacle_mult_anim_move_vo.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(ObstacleMultAnimMoveVO, void,
         FIELDS(trans, isPos, posstart, posEnd, posTime, posTimeCurr, isRot, rotstart, rotEnd, rotTime,
                rotTimeCurr) METHODS(SetPosMove, SetRotMove, Update, IsComplete, SetTrans))

void ObstacleMultAnimMoveVO::SetPosMove(Vector3 offset, float totalTime) {
    // A time of zero or less changes nothing, so a running move goes on and Update never divides
    // by zero.
    if (totalTime <= 0) return;
    isPos = true;
    posstart = trans->localPosition();
    posEnd = posstart + offset;
    posTime = totalTime;
    posTimeCurr = 0;
}

void ObstacleMultAnimMoveVO::SetRotMove(Vector3 offset, float totalTime) {
    if (totalTime <= 0) return;
    isRot = true;
    rotstart = trans->localEulerAngles();
    // Angles are blended as plain numbers, so an offset of 360 gives a full turn.
    rotEnd = rotstart + offset;
    rotTime = totalTime;
    rotTimeCurr = 0;
}

void ObstacleMultAnimMoveVO::Update(float dt) {
    if (!trans) isPos = isRot = false;
    if (isPos) {
        posTimeCurr += dt;
        trans->setLocalPosition(lerp(posstart, posEnd, posTimeCurr / posTime));
        isPos = posTimeCurr < posTime;
    }
    if (isRot) {
        rotTimeCurr += dt;
        trans->setLocalEulerAngles(lerp(rotstart, rotEnd, rotTimeCurr / rotTime));
        isRot = rotTimeCurr < rotTime;
    }
}

}
