/*
 * Describes the name, speed and wrap mode of a clip.
 */
#include "game/obstacles/motion/obstacle_anim_clip.h"

#include "engine/animation/clip.h"
#include "engine/base/describe.h"

namespace game {

DESCRIBE(ObstacleAnimClip, void, FIELDS(name, speed, wrapMode))

}
