#include "game/bosses/road/boss_spawn.h"

#include "game/bosses/road/boss_manager.h"
#include "game/run/rules/game_control.h"

namespace game {

DESCRIBE(BossSpawn, Component, FIELDS(ID))

void BossSpawn::onEnabled() {
    startRoutine(AskForBoss());
}

Routine BossSpawn::AskForBoss() {
    co_await engine::seconds(1);
    const Ref<BossManager> bosses = GameControl::instance->bossManager;
    if (const Ref<SceneObject> boss = bosses ? bosses->CreateBoss(ID) : nullptr)
        boss->setPose(object().position(), object().rotation());
}

}
