#include "game/presentation/effects/coin_shape_effect.h"

#include "game/pickups/pickup_spawn.h"

namespace game {

DESCRIBE(CoinShapeEffect, void,
         FIELDS(moveType, showShapeEffect, delay, flySpeed, totalTime, curTime, startTime, tr, pickupSpawn,
                isStartEffect, position, rotation, localPos, curLocalPos, startSpeed, acceleration)
             METHODS(Reset, Logic, ShowEffect))

}
