/*
 * Describes the fields of TriggerTargetInfo to the engine.
 */
#include "game/obstacles/trigger_target_info.h"

namespace game {

DESCRIBE(TriggerTargetInfo, void, FIELDS(localPosition, localRotation, localScale, center, size))

}
