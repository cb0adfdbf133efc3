#include "game/run/rules/game_control.h"

#include "game/pickups/boxes/item_drop_mgr.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameControl::InitNeighbours() { ItemDropMgr::LevelInit(); engine::notBuilt("BossManager"); }
void GameControl::ShakeSelectScene() { engine::notBuilt("SelectScene"); }
void GameControl::HideRunModel() { engine::notBuilt("GameControl::HideRunModel"); }

}
