/*
 * Describes RoadScense, which has no base here, by two fields.
 */
#include "game/road/road_scense.h"

namespace game {

DESCRIBE(RoadScense, void, FIELDS(levelID, roadName))

}
