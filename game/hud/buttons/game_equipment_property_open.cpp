/*
 * Both methods only report their names through notBuilt, and the figures keep their values.
 */
#include "game/hud/buttons/game_equipment_property.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void Game_EquipmentProperty::init() { engine::notBuilt("Game_EquipmentProperty::init"); }
void Game_EquipmentProperty::initFreeWeapon() { engine::notBuilt("Game_EquipmentProperty::initFreeWeapon"); }

}
