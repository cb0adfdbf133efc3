/*
 * Ends all four special ways to move at once, without asking which of them is on. Listeners that
 * aren't in one have to ignore its end event.
 */
#include "game/modes/special/special_plays.h"

#include "game/core/values/game_event_dispatcher.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"

namespace game {

void endSpecialPlays(PlayerControl& player) {
    // Cleared before the events go out, so that listeners already find him on foot.
    player.isBalanceShift = player.isDrevan = false;
    player.GiveBack(); // the road that led him is gone
    const BalanceChangeEvent balance(false, &player);
    const DrevanChangeEvent boat(false, &player);
    const SwimingChangeEvent swim(false, &player);
    const SnowBallChangeEvent ball(false, 0, 0, &player);
    for (const GameEvent* event :
         {static_cast<const GameEvent*>(&balance), static_cast<const GameEvent*>(&boat),
          static_cast<const GameEvent*>(&swim), static_cast<const GameEvent*>(&ball)})
        GameEventDispatcher::dispatcherEvent({}, event);
}

}
