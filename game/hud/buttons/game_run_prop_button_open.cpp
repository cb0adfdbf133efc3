/*
 * Defines the prop button's methods so that each one only reports its name through
 * engine::notBuilt.
 */
#include "game/hud/buttons/game_run_prop_button.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The result is an empty pointer, so there is no item to read from it.
std::shared_ptr<Item> GameRunPropButton::m_item() { engine::notBuilt("GameRunPropButton::m_item"); return {}; }
void GameRunPropButton::init() { engine::notBuilt("GameRunPropButton::init"); }
void GameRunPropButton::Refresh() { engine::notBuilt("GameRunPropButton::Refresh"); }
void GameRunPropButton::OnClickProp() { engine::notBuilt("GameRunPropButton::OnClickProp"); }
void GameRunPropButton::UseProp(int32_t) { engine::notBuilt("GameRunPropButton::UseProp"); }
void GameRunPropButton::onFrame() { engine::notBuilt("GameRunPropButton::onFrame"); }

}
