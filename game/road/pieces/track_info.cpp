/*
 * Describes TrackInfo's fields and GetCurrentPosition to the engine.
 */
#include "game/road/pieces/track_info.h"

namespace game {

DESCRIBE(TrackInfo, void, FIELDS(start, end, direct, nextDirect, percent, id) METHODS(GetCurrentPosition))

}
