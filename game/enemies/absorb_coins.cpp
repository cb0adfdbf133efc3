/*
 * Describes AbsorbCoins to the engine, with activeDis as its field.
 */
#include "game/enemies/absorb_coins.h"

namespace game {

DESCRIBE(AbsorbCoins, Component, FIELDS(activeDis))

}
