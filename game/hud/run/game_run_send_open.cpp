/*
 * Gives the panel's public methods, apart from OnClose, bodies that only pass their own name to
 * engine::notBuilt. No tip, text or routine of the panel is touched, and the parameters have no
 * names because none is read. game_run_send.cpp defines the same members, so one program can link
 * only one of the two.
 */
#include "game/hud/run/game_run_send.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunSend::Show(bool) { engine::notBuilt("GameRunSend::Show"); }
void GameRunSend::Hide() { engine::notBuilt("GameRunSend::Hide"); }
void GameRunSend::Init(bool) { engine::notBuilt("GameRunSend::Init"); }
void GameRunSend::LoadTip(std::shared_ptr<TaskConfig>) { engine::notBuilt("GameRunSend::LoadTip"); }
void GameRunSend::SetFirstTip(std::shared_ptr<TaskConfig>) { engine::notBuilt("GameRunSend::SetFirstTip"); }
void GameRunSend::SetSecondTip() { engine::notBuilt("GameRunSend::SetSecondTip"); }
void GameRunSend::SetTaskProgressTip(int32_t) { engine::notBuilt("GameRunSend::SetTaskProgressTip"); }
void GameRunSend::SetThirdTip() { engine::notBuilt("GameRunSend::SetThirdTip"); }
void GameRunSend::DoFirstComplete() { engine::notBuilt("GameRunSend::DoFirstComplete"); }
void GameRunSend::DoSecondComplete() { engine::notBuilt("GameRunSend::DoSecondComplete"); }
void GameRunSend::DoThirdComplete() { engine::notBuilt("GameRunSend::DoThirdComplete"); }
// The co_return makes this body and the four below coroutines. Without it they would reach their
// end with no Routine to return.
Routine GameRunSend::PlayBackwards(Tip, float) { engine::notBuilt("GameRunSend::PlayBackwards"); co_return; }
Routine GameRunSend::PlayFirstBackwards(float) { engine::notBuilt("GameRunSend::PlayFirstBackwards"); co_return; }
Routine GameRunSend::PlaySecondBackwards(float) { engine::notBuilt("GameRunSend::PlaySecondBackwards"); co_return; }
Routine GameRunSend::PlayThirdBackwards(float) { engine::notBuilt("GameRunSend::PlayThirdBackwards"); co_return; }
Routine GameRunSend::PlayEndBackwards() { engine::notBuilt("GameRunSend::PlayEndBackwards"); co_return; }

}
