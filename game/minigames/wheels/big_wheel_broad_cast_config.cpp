/*
 * Describes a broadcast row as WinnerRow plus its competition_version.
 */
#include "game/minigames/wheels/big_wheel_broad_cast_config.h"

namespace game {

DESCRIBE(BigWheelBroadCastConfig, WinnerRow, FIELDS(competition_version))

}
