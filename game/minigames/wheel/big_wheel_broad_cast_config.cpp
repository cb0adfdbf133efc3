/*
 * Describes the broadcast row's fields by name for the engine.
 */
#include "game/minigames/wheel/big_wheel_broad_cast_config.h"

namespace game {

DESCRIBE(BigWheelBroadCastConfig, void, FIELDS(id, desc, itemname, itemnum, chance, competition_version))

}
