/*
 * Lays a thrown peel on the road and lets it wait for a runner. setBuffInfo arms it and starts
 * Rot, so the peel goes after 7 seconds of run or at its first accepted touch, whichever comes
 * first.
 */
#include "game/run/props/banana_obj.h"

#include "game/core/log/tobrin_log.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/props/touching_runner.h"
#include "game/run/rules/seconds_of_run.h"
#include "game/run/runner/character_control.h"

#include "engine/base/text.h"
#include "engine/physics/physics.h"

namespace game {

DESCRIBE(BananaObj, Component, FIELDS(isTriggerd, info))

void BananaObj::setBuffInfo(std::shared_ptr<BuffPropInfo> prop) {
    constexpr float lifetime = 7; // seconds
    isTriggerd = false;
    info = std::move(prop);
    // The ray starts 100 above the peel so that it also finds ground higher than the peel itself.
    // With no Ground hit the peel stays where it is.
    engine::physics::Hit hit;
    const engine::Ray down{object().position() + Vector3::up() * 100, -Vector3::up()};
    if (engine::physics::raycast(down, 1000, hit, engine::layers::mask({"Ground"})))
        object().setPosition(hit.point);
    startRoutine(Rot(lifetime));
}

Routine BananaObj::Rot(float lifetime) {
    co_await secondsOfRun(lifetime);
    engine::destroy(&object());
}

void BananaObj::onTriggerEnter(engine::Collider& other) {
    const Ref<CharacterControl> runner = touchingRunner(other);
    // Until setBuffInfo has given an info, touches are ignored, and the thrower never slips on his
    // own peel.
    if (isTriggerd || !info || !runner || runner == info->buffCatser) return;
    TobrinLog::Log(engine::str("OnCharacterTriggerBanana:", runner->object().name()));
    // The receiver has to be in the info first, since that is all the race manager gets.
    info->buffReciever = runner;
    if (const Ref<CharacterManager> race = CharacterManager::Instance()) race->bananaTriggerCharacter(*info);
    isTriggerd = true;
    engine::destroy(&object());
}

}
