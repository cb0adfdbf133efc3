/*
 * Describes ObstacleMultAnimMoveVO, with void in the base slot, by listing its fields and methods.
 */
#include "game/obstacles/obstacle_mult_anim_move_vo.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(ObstacleMultAnimMoveVO, void,
         FIELDS(trans, isPos, posstart, posEnd, posTime, posTimeCurr, isRot, rotstart, rotEnd, rotTime,
                rotTimeCurr) METHODS(SetPosMove, SetRotMove, Update, IsComplete))

}
