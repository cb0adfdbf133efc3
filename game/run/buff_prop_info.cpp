/*
 * Registers the fields of BuffPropInfo, so that they can be reached by name.
 */
#include "game/run/buff_prop_info.h"

#include "game/run/character_control.h"
#include "game/run/types.h"

namespace game {

DESCRIBE(BuffPropInfo, void,
         FIELDS(type, localPosition, localRotation, localScale, spawnID, buffKeepDuration, showRate,
                colliderSize, isShow, buffCatser, buffReciever))

}
