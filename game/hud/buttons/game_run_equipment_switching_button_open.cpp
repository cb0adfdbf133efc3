#include "game/hud/buttons/game_run_equipment_switching_button.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunEquipmentSwitchingButton::Show(Weapons) { engine::notBuilt("GameRunEquipmentSwitchingButton::Show"); }
void GameRunEquipmentSwitchingButton::init() { engine::notBuilt("GameRunEquipmentSwitchingButton::init"); }
void GameRunEquipmentSwitchingButton::RefreshImage() { engine::notBuilt("GameRunEquipmentSwitchingButton::RefreshImage"); }
void GameRunEquipmentSwitchingButton::OnClickSwicthing() { engine::notBuilt("GameRunEquipmentSwitchingButton::OnClickSwicthing"); }
void GameRunEquipmentSwitchingButton::game_Hide(int32_t) { engine::notBuilt("GameRunEquipmentSwitchingButton::game_Hide"); }
void GameRunEquipmentSwitchingButton::buy() { engine::notBuilt("GameRunEquipmentSwitchingButton::buy"); }
void GameRunEquipmentSwitchingButton::callback_close() { engine::notBuilt("GameRunEquipmentSwitchingButton::callback_close"); }
void GameRunEquipmentSwitchingButton::callback_close1() { engine::notBuilt("GameRunEquipmentSwitchingButton::callback_close1"); }

}
