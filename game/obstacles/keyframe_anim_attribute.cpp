/*
 * Describes KeyframeAnimAttribute: its keyframe settings, its running state and, of its methods,
 * only Update.
 */
#include "game/obstacles/keyframe_anim_attribute.h"

#include "game/obstacles/types.h"
#include "game/road/ground.h"

namespace game {

DESCRIBE(KeyframeAnimAttribute, void,
         FIELDS(keyframeAnimType, keyframe, totalFrame, time, position, targetPos, respondPos, runAnimName,
                keyframeAnimName, playerSpeed, wayPointIndex, deltaDistance, index, isCurGound, ground)
             METHODS(Update))

}
