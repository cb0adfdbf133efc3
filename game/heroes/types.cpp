/*
 * Gives the two hero enums their value names.
 */
#include "game/heroes/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(RoleSkill, None, FreeRevive, Shield)
DESCRIBE_ENUM(AdditionType, NONE, NUMBIC, Rate)

}
