#include "game/hud/run/game_run_relay.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// Nobody takes over.
void GameRunRelay::Show(CallBack_Void callBack) { engine::notBuilt("GameRunRelay::Show"); callBack(); }
void GameRunRelay::OnClickRelay() { engine::notBuilt("GameRunRelay::OnClickRelay"); }
void GameRunRelay::OnclickGpFreeVideoBtn() { engine::notBuilt("GameRunRelay::OnclickGpFreeVideoBtn"); }
void GameRunRelay::OnclickIosFreeVideobtn() { engine::notBuilt("GameRunRelay::OnclickIosFreeVideobtn"); }
void GameRunRelay::OnclickCommFreeVideoBtn() { engine::notBuilt("GameRunRelay::OnclickCommFreeVideoBtn"); }
void GameRunRelay::OnResult(bool) { engine::notBuilt("GameRunRelay::OnResult"); }
void GameRunRelay::OnClickReduice() { engine::notBuilt("GameRunRelay::OnClickReduice"); }
void GameRunRelay::GotoNoraml() { engine::notBuilt("GameRunRelay::GotoNoraml"); }
void GameRunRelay::OnClose() { engine::notBuilt("GameRunRelay::OnClose"); }
void GameRunRelay::ResetVideoBtn() { engine::notBuilt("GameRunRelay::ResetVideoBtn"); }

}
