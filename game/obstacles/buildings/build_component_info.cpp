/*
 * Names the fields of BuildComponentInfo for DESCRIBE, so a new field needs adding here too.
 */
#include "game/obstacles/buildings/build_component_info.h"

#include "game/obstacles/motion/obstacle_anim_clip.h"

namespace game {

DESCRIBE(BuildComponentInfo, void,
         FIELDS(moveType, rotateType, cameraParamType, target, speed, acceration, activeDis, animClip,
                activeAnimClip))

}
