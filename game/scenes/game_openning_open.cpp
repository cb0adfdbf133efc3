/*
 * Gives the members of GameOpenning bodies that only report notBuilt with their own name. The same
 * members have working bodies in game_openning.cpp, and a program may hold just one definition of
 * each, so only one of the two sources can be linked.
 */
#include "game/scenes/game_openning.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameOpenning::LoadResource() { engine::notBuilt("GameOpenning::LoadResource"); }
void GameOpenning::SetCurOpening(bool) { engine::notBuilt("GameOpenning::SetCurOpening"); }
void GameOpenning::StartCG() { engine::notBuilt("GameOpenning::StartCG"); }
void GameOpenning::gameStart() { engine::notBuilt("GameOpenning::gameStart"); }
// The co_return makes this a coroutine, so it needs no Routine object to return.
Routine GameOpenning::waitHidePKOpenning() { engine::notBuilt("GameOpenning::waitHidePKOpenning"); co_return; }
void GameOpenning::OncameraBackToControl() { engine::notBuilt("GameOpenning::OncameraBackToControl"); }
void GameOpenning::OnCameraAniLookNPC(bool) { engine::notBuilt("GameOpenning::OnCameraAniLookNPC"); }
void GameOpenning::OnCameraAniStartPk() { engine::notBuilt("GameOpenning::OnCameraAniStartPk"); }
void GameOpenning::SetCurOpeningF(bool) { engine::notBuilt("GameOpenning::SetCurOpeningF"); }
void GameOpenning::HidePKOpenning() { engine::notBuilt("GameOpenning::HidePKOpenning"); }

}
