/*
 * Each method here only reports its own name through notBuilt. No tip is shown or timed, the
 * switching button gets no weapons, and the object is switched neither on nor off.
 */
#include "game/hud/buttons/game_run_equipment_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunEquipmentUI::Show() { engine::notBuilt("GameRunEquipmentUI::Show"); }
void GameRunEquipmentUI::init() { engine::notBuilt("GameRunEquipmentUI::init"); }
void GameRunEquipmentUI::Hide() { engine::notBuilt("GameRunEquipmentUI::Hide"); }
void GameRunEquipmentUI::RefreshSwitching() { engine::notBuilt("GameRunEquipmentUI::RefreshSwitching"); }
void GameRunEquipmentUI::ShowTips(int32_t) { engine::notBuilt("GameRunEquipmentUI::ShowTips"); }
void GameRunEquipmentUI::invoke_hideTips() { engine::notBuilt("GameRunEquipmentUI::invoke_hideTips"); }

}
