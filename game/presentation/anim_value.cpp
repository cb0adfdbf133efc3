/*
 * Registers the two fields of animValue; there is no logic here.
 */
#include "game/presentation/anim_value.h"

namespace game {

DESCRIBE(animValue, void, FIELDS(speed, wrapMode))

}
