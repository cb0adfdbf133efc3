/*
 * Gives CheckShow and AddBossToScene bodies that only report their names through engine::notBuilt.
 */
#include "game/bosses/fight/boss_obstacle.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool BossObstacle::CheckShow() { engine::notBuilt("BossObstacle::CheckShow"); return {}; }
void BossObstacle::AddBossToScene() { engine::notBuilt("BossObstacle::AddBossToScene"); }

}
