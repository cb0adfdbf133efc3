/*
 * Switches the runner's boat flag for swimming too, and only then sends the event, so listeners
 * see the new state.
 */
#include "game/modes/special/swiming_trigger.h"

#include "game/core/values/game_event_dispatcher.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"

namespace game {

DESCRIBE(SwimingTrigger, TiltLesson, FIELDS(isSwiming))

void SwimingTrigger::Begin(PlayerControl& player) {
    player.isDrevan = isSwiming;
    const SwimingChangeEvent event(isSwiming, &player);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
}

}
