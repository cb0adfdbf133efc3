/*
 * Waits two seconds after being enabled, then activates the animated object and plays its flight
 * once through.
 */
#include "game/menu/models/start_scene_monkey.h"

#include "engine/animation/clip_player.h"

namespace game {

DESCRIBE(StartSceneMonkey, Component, FIELDS(ani))

void StartSceneMonkey::onEnabled() {
    startRoutine(Appear());
}

Routine StartSceneMonkey::Appear() {
    co_await engine::seconds(2);
    ani->object().setActive(true);
    ani->state("fly").wrap = engine::WrapMode::Once;
    ani->play("fly");
}

}
