/*
 * Pairs a pickup's id with a probability, both starting at 0.
 */
#pragma once

#include "game/engine.h"

namespace game {

struct ItemRandom {
    DESCRIBED(ItemRandom)
    int32_t id = 0; // of a pickup
    float probability = 0;
};

}
