/*
 * Describes the Obstacles component by its ids, its obstacle and build groups, and the methods
 * that set, name and hide them.
 */
#include "game/obstacles/obstacles.h"

#include "game/obstacles/build_group.h"
#include "game/obstacles/obstacle_group.h"
#include "game/track/data/types.h"

namespace game {

DESCRIBE(Obstacles, Component,
         FIELDS(sceneID, mapID, obstacleID, buildID, obstacle, build, buildLoadType, obstacleGroup,
                buildGroup, isInDisable)
             METHODS(SetObstacleID, SetActive, OnDisableObstacle, GetObstacleName, HideObstacles, HideBuilds))

}
