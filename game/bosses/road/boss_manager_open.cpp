#include "game/bosses/road/boss_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void BossManager::Init() { engine::notBuilt("BossManager::Init"); }
Ref<SceneObject> BossManager::CreateBoss(int32_t) { engine::notBuilt("BossManager::CreateBoss"); return {}; }
void BossManager::EndBossRoad() { engine::notBuilt("BossManager::EndBossRoad"); }

}
