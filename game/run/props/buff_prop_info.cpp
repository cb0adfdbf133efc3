/*
 * Registers BuffPropInfo's fields by name, from the box's placement to the caster and receiver.
 */
#include "game/run/props/buff_prop_info.h"

#include "game/run/runner/character_control.h"
#include "game/run/types.h"

namespace game {

DESCRIBE(BuffPropInfo, void,
         FIELDS(type, localPosition, localRotation, localScale, spawnID, buffKeepDuration, showRate,
                colliderSize, isShow, buffCatser, buffReciever))

}
