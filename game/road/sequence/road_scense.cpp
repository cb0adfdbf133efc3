/*
 * Describes RoadScense, which has no base, hence the void.
 */
#include "game/road/sequence/road_scense.h"

namespace game {

DESCRIBE(RoadScense, void, FIELDS(levelID, roadName))

}
