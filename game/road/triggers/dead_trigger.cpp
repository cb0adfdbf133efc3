/*
 * Kills the player on touch and tells him where to come back. The death event goes out first, then
 * his health and the health on screen are set to zero, and finally he is handed this trigger,
 * which can work out the place of return.
 */
#include "game/road/triggers/dead_trigger.h"

#include "game/app/kv_ui_interface.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/road/triggers/player_touch.h"
#include "game/run/events.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"

namespace game {

DESCRIBE(DeadTrigger, Component, FIELDS(resurrectPosition) METHODS(GetResurrectPosition))

Vector3 DeadTrigger::GetResurrectPosition() const {
    // The offset turns with the trigger, so one that points backwards stays behind it on a road in
    // any direction.
    return object().position() + object().directionToWorld(resurrectPosition);
}

void DeadTrigger::onTriggerEnter(engine::Collider& other) {
    if (!isPlayer(other)) return;
    const CharacterGetDeathEvent death(DeathType::掉落死亡);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &death);
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player) return;
    if (const Ref<Healthy> health = player->character->healthy) health->setHealthyValue(0);
    if (const Ref<KVUIInterface> screens = KVUIInterface::instance) screens->OnPlayerHurt(0);
    player->SetResurrectDistance(Ref<DeadTrigger>(this));
}

}
