#include "game/presentation/animation/anim_value.h"

namespace game {

DESCRIBE(animValue, void, FIELDS(speed, wrapMode))

}
