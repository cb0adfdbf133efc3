/*
 * Gives the generator's three methods bodies that pass their own names to engine::notBuilt and
 * neither create nor delete a model.
 */
#include "game/road/road_model_generator.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void RoadModelGenerator::CreateRoadModel() { engine::notBuilt("RoadModelGenerator::CreateRoadModel"); }
void RoadModelGenerator::DeleteRoadMode() { engine::notBuilt("RoadModelGenerator::DeleteRoadMode"); }
void RoadModelGenerator::onWake() { engine::notBuilt("RoadModelGenerator::onWake"); }

}
