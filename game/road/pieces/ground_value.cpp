/*
 * Describes GroundValue's two references to the engine by name.
 */
#include "game/road/pieces/ground_value.h"

#include "game/road/pieces/ground.h"

namespace game {

DESCRIBE(GroundValue, Component, FIELDS(ground, groundObj))

}
