/*
 * Registers the id and pickup list of PlebHitPickupVO through DESCRIBE.
 */
#include "game/bosses/running/pleb_hit_pickup_vo.h"

namespace game {

DESCRIBE(PlebHitPickupVO, void, FIELDS(pickId, pickupList))

}
