/*
 * Switches the player's tilt steering to isBalance and tells the listeners after the flag is set.
 * When it ends, he is also sent to track 0.
 */
#include "game/modes/special/balance_changer.h"

#include "game/core/values/game_event_dispatcher.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"

namespace game {

DESCRIBE(BalanceChanger, ModeVolume, FIELDS(isBalance))

void BalanceChanger::Change(PlayerControl& player) {
    player.isBalanceShift = isBalance;
    const BalanceChangeEvent event(isBalance, &player);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
    if (!isBalance) player.MoveToTargetTrack(0, 60);
}

}
