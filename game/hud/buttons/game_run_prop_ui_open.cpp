/*
 * Defines the prop bar's methods so that each one only reports its name through engine::notBuilt.
 * None calls another, so Show doesn't reach init and OnMove doesn't reach HideMove.
 */
#include "game/hud/buttons/game_run_prop_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunPropUI::Show() { engine::notBuilt("GameRunPropUI::Show"); }
void GameRunPropUI::init() { engine::notBuilt("GameRunPropUI::init"); }
void GameRunPropUI::Hide() { engine::notBuilt("GameRunPropUI::Hide"); }
void GameRunPropUI::RefreshShow(bool) { engine::notBuilt("GameRunPropUI::RefreshShow"); }
void GameRunPropUI::RefreshShowAnimation(bool) { engine::notBuilt("GameRunPropUI::RefreshShowAnimation"); }
// Leaves m_isPropShow as it is and sets no timer, so a second call does the same as the first.
void GameRunPropUI::OnMove() { engine::notBuilt("GameRunPropUI::OnMove"); }
void GameRunPropUI::OnClickMoveNotAuto() { engine::notBuilt("GameRunPropUI::OnClickMoveNotAuto"); }
void GameRunPropUI::HideProp() { engine::notBuilt("GameRunPropUI::HideProp"); }
void GameRunPropUI::HidePropIsAuto() { engine::notBuilt("GameRunPropUI::HidePropIsAuto"); }
void GameRunPropUI::ShowProp() { engine::notBuilt("GameRunPropUI::ShowProp"); }
void GameRunPropUI::HideMove() { engine::notBuilt("GameRunPropUI::HideMove"); }
void GameRunPropUI::CancelMove() { engine::notBuilt("GameRunPropUI::CancelMove"); }
void GameRunPropUI::ShowDouble(bool) { engine::notBuilt("GameRunPropUI::ShowDouble"); }
// Neither restores the sibling place nor resumes the game.
void GameRunPropUI::SetBackSibling() { engine::notBuilt("GameRunPropUI::SetBackSibling"); }
// Neither pauses the run nor adds an item.
void GameRunPropUI::ShowGuid() { engine::notBuilt("GameRunPropUI::ShowGuid"); }
void GameRunPropUI::invoke_refreshShowf() { engine::notBuilt("GameRunPropUI::invoke_refreshShowf"); }
void GameRunPropUI::invoke_refreshShowt() { engine::notBuilt("GameRunPropUI::invoke_refreshShowt"); }
void GameRunPropUI::refresh_showGuid() { engine::notBuilt("GameRunPropUI::refresh_showGuid"); }
// Reads no sibling index, so m_siblingIndex keeps its initial 0.
void GameRunPropUI::onWake() { engine::notBuilt("GameRunPropUI::onWake"); }
// Adds no level listener and doesn't go on to Show, so onDisabled has nothing to take back.
void GameRunPropUI::onEnabled() { engine::notBuilt("GameRunPropUI::onEnabled"); }
void GameRunPropUI::onDisabled() { engine::notBuilt("GameRunPropUI::onDisabled"); }
void GameRunPropUI::onLevelEvent(int32_t) { engine::notBuilt("GameRunPropUI::onLevelEvent"); }
void GameRunPropUI::invoke_autoHide() { engine::notBuilt("GameRunPropUI::invoke_autoHide"); }

}
