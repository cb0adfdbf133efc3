/*
 * Defines the methods of game_run_boss_ui.cpp a second time, so a program can link just one of the
 * two. Each reports its own name to the log and shows nothing. ShowBossTips still calls its
 * callback, because a caller that waits for the warning would otherwise never go on.
 */
#include "game/hud/run/game_run_boss_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunBossUI::Show(int32_t) { engine::notBuilt("GameRunBossUI::Show"); }
void GameRunBossUI::init(int32_t) { engine::notBuilt("GameRunBossUI::init"); }
void GameRunBossUI::Refresh() { engine::notBuilt("GameRunBossUI::Refresh"); }
void GameRunBossUI::RefreshBlood(int32_t) { engine::notBuilt("GameRunBossUI::RefreshBlood"); }
void GameRunBossUI::ShowBossFinger(bool, Vector3) { engine::notBuilt("GameRunBossUI::ShowBossFinger"); }
// Without a warning the boss comes at once.
void GameRunBossUI::ShowBossTips(CallBack_Void callback) { engine::notBuilt("GameRunBossUI::ShowBossTips"); callback(); }
void GameRunBossUI::PlayBossTips() { engine::notBuilt("GameRunBossUI::PlayBossTips"); }
void GameRunBossUI::HideBossTips() { engine::notBuilt("GameRunBossUI::HideBossTips"); }
void GameRunBossUI::showBossCallback() { engine::notBuilt("GameRunBossUI::showBossCallback"); }
void GameRunBossUI::Hide() { engine::notBuilt("GameRunBossUI::Hide"); }

}
