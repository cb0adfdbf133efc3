#include "game/pickups/prop_spawn.h"

#include "game/pickups/types.h"

namespace game {

DESCRIBE(PropSpawn, SpawnBase,
         FIELDS(propType, turnBasedEnergy, itemID, isTriggered, isShow)
             METHODS(Init, AskBrimblesHelp, Serialize, hideAllChildRender))

}
