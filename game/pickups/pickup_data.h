/*
 * Pairs a pickup type with an amount, by default zero 积分; a PlebDataPickupVO converts only when
 * asked explicitly.
 */
#pragma once

#include "game/engine.h"
#include "game/pickups/types.h"

namespace game {

struct PlebDataPickupVO;

// What a pickup credits.
struct PickupData {
    DESCRIBED(PickupData)
    LocalPickUpType type = LocalPickUpType::积分;
    int32_t num = 0;

    PickupData() = default;
    explicit PickupData(const PlebDataPickupVO& vo);
};

}
