/*
 * Describes ObstacleContainer's fields and methods to the engine. The constructor allocates both
 * attribute objects up front, so each container starts with its own pair, whatever value its type
 * field takes later.
 */
#include "game/obstacles/obstacle_container.h"

#include "game/obstacles/move_obstacle_attribute.h"
#include "game/obstacles/spline_obstacle_attribute.h"
#include "game/obstacles/types.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(ObstacleContainer, Component,
         FIELDS(containerId, parentContainerId, type, moveObstacleAttribute, splineObstacleAttribute,
                playerTrans, trans, enabled, Child)
             METHODS(Init, UpdateLate, AddChildInSplineMode, Serialized))

ObstacleContainer::ObstacleContainer()
    : moveObstacleAttribute(std::make_shared<MoveObstacleAttribute>()),
      splineObstacleAttribute(std::make_shared<SplineObstacleAttribute>()) {}

}
