#include "game/bosses/road/boss_manager.h"

namespace game {

DESCRIBE(BossManager, Component,
         FIELDS(activeBoss, endBossTime, BossCD) METHODS(Init, CreateBoss, EndBossRoad))

void BossManager::onWake() {
    instance = this;
}

}
