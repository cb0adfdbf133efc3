/*
 * Declares a component that carries one whole number, zero by default.
 */
#pragma once

#include "game/engine.h"

namespace game {

class AbsorbCoins : public Component {
    DESCRIBED(AbsorbCoins)
public:
    int32_t activeDis = 0;
};

}
