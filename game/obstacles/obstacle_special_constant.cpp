/*
 * Describes ObstacleSpecialConstant, a Component whose one described field is prefabName.
 */
#include "game/obstacles/obstacle_special_constant.h"

namespace game {

DESCRIBE(ObstacleSpecialConstant, Component, FIELDS(prefabName) METHODS(Serialize))

}
