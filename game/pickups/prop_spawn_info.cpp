/*
 * Lists the fields of PropSpawnInfo, the record that PropSpawn saves and restores.
 */
#include "game/pickups/prop_spawn_info.h"

namespace game {

DESCRIBE(PropSpawnInfo, void,
         FIELDS(localPosition, localRotation, localScale, spawnID, duration, colliderRadius, showRate, isShow,
                turnBasedEnergy))

}
