/*
 * Describes SpawnBase's four fields, with Component as its base.
 */
#include "game/pickups/spawn_base.h"

namespace game {

DESCRIBE(SpawnBase, Component, FIELDS(type, spawnID, duration, showRate))

}
