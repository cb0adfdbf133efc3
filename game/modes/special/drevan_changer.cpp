/*
 * Sets isDrevan on the player and then dispatches a DrevanChangeEvent with the same value, so
 * listeners find the player's flag already changed.
 */
#include "game/modes/special/drevan_changer.h"

#include "game/core/values/game_event_dispatcher.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"

namespace game {

DESCRIBE(DrevanChanger, ModeVolume, FIELDS(isDrevan))

void DrevanChanger::Change(PlayerControl& player) {
    player.isDrevan = isDrevan;
    const DrevanChangeEvent event(isDrevan, &player);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
}

}
