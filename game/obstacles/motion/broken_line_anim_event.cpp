/*
 * Describes BrokenLineAnimEvent, listing all six of its fields.
 */
#include "game/obstacles/motion/broken_line_anim_event.h"

#include "game/obstacles/types.h"

namespace game {

DESCRIBE(BrokenLineAnimEvent, void, FIELDS(type, animName, animSpeed, loop, moveSpeed, isExpend))

}
