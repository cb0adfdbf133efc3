/*
 * Logs the task board and control tower as not built; ShowTaskBoard then starts the run directly.
 */
#include "game/menu/ready/ui_ready.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void UIReady::ShowTaskBoard() { engine::notBuilt("UIAssignment::Show"); OnClickStartGame1(); }
void UIReady::PlayControlTower() { engine::notBuilt("TavikAnimatorCotroller::playStartGame"); }

}
