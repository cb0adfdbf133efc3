/*
 * Serialize and Deserialize only report their names to engine::notBuilt; past that, Serialize
 * returns an empty shared_ptr, which callers must test.
 */
#include "game/obstacles/obstacle_special_constant.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

std::shared_ptr<ObstacleSpecialConstantData> ObstacleSpecialConstant::Serialize() const { engine::notBuilt("ObstacleSpecialConstant::Serialize"); return {}; }
void ObstacleSpecialConstant::Deserialize(const ObstacleSpecialConstantData&) { engine::notBuilt("ObstacleSpecialConstant::Deserialize"); }

}
