/*
 * Describes the two points and two times of a Swipe.
 */
#include "game/run/runner/swipe.h"

namespace game {

DESCRIBE(Swipe, void, FIELDS(end, endTime, start, startTime))

}
