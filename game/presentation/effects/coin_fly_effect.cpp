#include "game/presentation/effects/coin_fly_effect.h"

#include "game/pickups/pickup_spawn.h"

namespace game {

DESCRIBE(CoinFlyEffect, void,
         FIELDS(shiftOffset, distanceOffset, minHeightOffset, maxHeightOffset, time, startSpeed, gravity,
                curTime, showEffect, startPosition, shift, startTime, tr, pickupSpawn, heightOffset)
             METHODS(SetCoinFlyEffect, Reset, ShowCoinEffect, GetHeightValue, MoveShift, MoveHeight,
                     MoveDistance, Logic, ShowEffect))

}
