/*
 * Registers the fields of BuildComponentInfo by name; it lists no methods.
 */
#include "game/obstacles/build_component_info.h"

#include "game/obstacles/obstacle_anim_clip.h"

namespace game {

DESCRIBE(BuildComponentInfo, void,
         FIELDS(moveType, rotateType, cameraParamType, target, speed, acceration, activeDis, animClip,
                activeAnimClip))

}
