/*
 * The overload without rewards, which only calls engine::notBuilt.
 */
#include "game/hud/run/game_run_tips_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunTipsUI::PlayBossBoxAnimation() { engine::notBuilt("BossSystem::getRewardItem"); }

}
