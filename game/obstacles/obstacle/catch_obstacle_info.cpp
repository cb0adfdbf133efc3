/*
 * Registers the local position, rotation and scale of CatchObstacleInfo.
 */
#include "game/obstacles/obstacle/catch_obstacle_info.h"

namespace game {

DESCRIBE(CatchObstacleInfo, void, FIELDS(localPosition, localRotation, localScale))

}
