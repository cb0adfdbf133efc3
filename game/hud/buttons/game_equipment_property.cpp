#include "game/hud/buttons/game_equipment_property.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(Game_EquipmentProperty, void,
         FIELDS(attack, attackDistance, attackSpeed, critAdd, bulletType, bulletNumber)
             METHODS(init, initFreeWeapon))

}
