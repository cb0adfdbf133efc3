/*
 * Lists the fields of the start box for DESCRIBE.
 */
#include "game/obstacles/obstacle/trigger_target_info.h"

namespace game {

DESCRIBE(TriggerTargetInfo, void, FIELDS(localPosition, localRotation, localScale, center, size))

}
