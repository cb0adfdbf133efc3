/*
 * Registers PlayerFlags by name and publishes the component through the static instance when it
 * wakes; one that wakes later replaces it.
 */
#include "game/run/player_flags.h"

#include "game/core/item.h"

namespace game {

DESCRIBE(PlayerFlags, Component,
         FIELDS(singleRoundCoin, disCheck, isPre1000, resurectCount, startTime, isRideShark, isShield,
                isMagnet, isDoubleCoin, beatBossCount, acquiredToyCard, acquiredToyCardDistance)
             METHODS(Init, PlayGameNum, setPlayGameNum, isNewbie, AddCostItem))

void PlayerFlags::onWake() {
    instance = this;
}

}
