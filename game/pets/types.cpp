/*
 * Lists, for the describe macros, the enumerators of the five pet enums that the header marks with
 * ENUM_NAMES, so a changed enumerator has to be changed in both places.
 */
#include "game/pets/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(AnimatorState, Idle, Tap, Feed, Boat, Born, Hungry, Upgrade)
DESCRIBE_ENUM(PetAnimState, UIIdle, UIIdle1, UIIdle2, Idle1, Idle2, BeTap1, BeTap2, Feed1, Feed2, Born,
              OnBoat, OutBoat, LevelUp, Hungry, Jump, Down, Die)
DESCRIBE_ENUM(OpenEggFrom, Normal, Exchange_Pet, Evolue_Pet, Role_Fragment, Role_Upgrade_Fragment,
              Weapon_Page)
DESCRIBE_ENUM(EnterPetFrom, Normal, BOSS_ACTIVITY, ACTIVITY_LEVEL, Other)
DESCRIBE_ENUM(EggType, Normal, Advanced)

}
