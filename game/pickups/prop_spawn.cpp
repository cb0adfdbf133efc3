#include "game/pickups/prop_spawn.h"

#include "game/pickups/types.h"
#include "game/run/character_control.h"

namespace game {

DESCRIBE(PropSpawn, SpawnBase,
         FIELDS(propType, turnBasedEnergy, itemID, isTriggered, isShow)
             METHODS(Init, GetProp, AskBrimblesHelp, Serialize, hideAllChildRender))

}
