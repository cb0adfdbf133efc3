/*
 * Gives the public methods of UIGamePropBuy bodies that only report their own name through
 * engine::notBuilt; the callback passed in is not called. ui_game_prop_buy.cpp defines the same
 * methods, so one program can link only one of the two.
 */
#include "game/hud/buttons/ui_game_prop_buy.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void UIGamePropBuy::Show(std::shared_ptr<Item>, CallBack_Void_B) { engine::notBuilt("UIGamePropBuy::Show"); }
void UIGamePropBuy::init(std::shared_ptr<Item>, CallBack_Void_B) { engine::notBuilt("UIGamePropBuy::init"); }
void UIGamePropBuy::Refresh() { engine::notBuilt("UIGamePropBuy::Refresh"); }
void UIGamePropBuy::RefreshItem() { engine::notBuilt("UIGamePropBuy::RefreshItem"); }
void UIGamePropBuy::RefreshButton() { engine::notBuilt("UIGamePropBuy::RefreshButton"); }
void UIGamePropBuy::OnClickBuy() { engine::notBuilt("UIGamePropBuy::OnClickBuy"); }
void UIGamePropBuy::OnClose() { engine::notBuilt("UIGamePropBuy::OnClose"); }

}
