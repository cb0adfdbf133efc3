/*
 * Gives the component's methods and its frame and enabling hooks bodies that only pass their own
 * name to engine::notBuilt. No model is shown, no video is played, and instance is not set on
 * waking. The signatures have to follow the header.
 */
#include "game/hud/results/game_over_result.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameOverResult::ShowRoleModel(bool, bool) { engine::notBuilt("GameOverResult::ShowRoleModel"); }
void GameOverResult::ShowHelpRoleModel(int32_t) { engine::notBuilt("GameOverResult::ShowHelpRoleModel"); }
void GameOverResult::OnPointDownVideoBox() { engine::notBuilt("GameOverResult::OnPointDownVideoBox"); }
void GameOverResult::OnclickVideoBox() { engine::notBuilt("GameOverResult::OnclickVideoBox"); }
void GameOverResult::onWake() { engine::notBuilt("GameOverResult::onWake"); }
void GameOverResult::onEnabled() { engine::notBuilt("GameOverResult::onEnabled"); }
void GameOverResult::onDisabled() { engine::notBuilt("GameOverResult::onDisabled"); }
void GameOverResult::onFrame() { engine::notBuilt("GameOverResult::onFrame"); }

}
