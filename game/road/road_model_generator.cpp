/*
 * Describes RoadModelGenerator as a Component with one field and two methods.
 */
#include "game/road/road_model_generator.h"

namespace game {

DESCRIBE(RoadModelGenerator, Component, FIELDS(isCreated) METHODS(CreateRoadModel, DeleteRoadMode))

}
