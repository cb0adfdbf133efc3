/*
 * Raises onEntered whenever the player himself comes in; with onlySliding set, only while his
 * character has isRoll.
 */
#include "game/road/triggers/player_volume.h"

#include "game/road/triggers/player_touch.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"

namespace game {

DESCRIBE(PlayerVolume, Component, FIELDS(onlySliding, onEntered))

void PlayerVolume::onTriggerEnter(engine::Collider& other) {
    if (isPlayerHimself(other) && (!onlySliding || PlayerControl::Instance()->character->isRoll)) onEntered();
}

}
