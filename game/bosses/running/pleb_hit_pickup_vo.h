/*
 * Pairs a pickup's id with the data it carried; PlebControl::AddHitSpawn builds one for each
 * non-empty pickup it records.
 */
#pragma once

#include "game/engine.h"
#include "game/pickups/pickup_data.h"

namespace game {

// A pickup taken by a running boss.
struct PlebHitPickupVO {
    DESCRIBED(PlebHitPickupVO)
    int32_t pickId = 0;
    std::vector<PickupData> pickupList;

    PlebHitPickupVO() = default;
    PlebHitPickupVO(int32_t pickId, std::vector<PickupData> pickups)
        : pickId(pickId), pickupList(std::move(pickups)) {}
};

}
