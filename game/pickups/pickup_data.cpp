/*
 * Converts a stored pickup; its type is cast unchanged, so the numbers must match LocalPickUpType.
 */
#include "game/pickups/pickup_data.h"

#include "game/pickups/types.h"

#include "game/track/data/boss_records.h"

namespace game {

DESCRIBE(PickupData, void, FIELDS(type, num))

PickupData::PickupData(const PlebDataPickupVO& vo)
    : type(static_cast<LocalPickUpType>(vo.type)), num(vo.num) {}

}
