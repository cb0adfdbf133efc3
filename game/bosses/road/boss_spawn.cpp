#include "game/bosses/road/boss_spawn.h"

#include "game/bosses/road/boss_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"

#include <algorithm>

namespace game {

DESCRIBE(BossSpawn, Component, FIELDS(ID))

void BossSpawn::onEnabled() {
    startRoutine(AskForBoss());
}

Routine BossSpawn::AskForBoss() {
    co_await engine::seconds(1);
    const Ref<BossManager> bosses = GameControl::instance->bossManager;
    const Ref<SceneObject> boss = bosses ? bosses->CreateBoss(ID) : nullptr;
    if (!boss) co_return;
    // Who flies may be past the place by now.
    const Vector3 ahead = object().forward();
    const float passed = dot(PlayerControl::Instance()->object().position() - object().position(), ahead);
    constexpr float sight = 70;
    boss->setPose(object().position() + ahead * std::max(passed + sight, 0.0f), object().rotation());
}

}
