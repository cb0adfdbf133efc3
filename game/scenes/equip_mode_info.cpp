/*
 * Describes the fields of EquipInfo and EquipModeInfo to the engine.
 */
#include "game/scenes/equip_mode_info.h"

namespace game {

DESCRIBE(EquipInfo, void, FIELDS(equip, equipId))
DESCRIBE(EquipModeInfo, Component, FIELDS(equip_UI, equip_Game))

}
