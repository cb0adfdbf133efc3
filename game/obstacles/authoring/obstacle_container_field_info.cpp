/*
 * Registers the fields of ObstacleContainerFieldInfo by name. The record's authoring methods are
 * not listed, so just its data is described.
 */
#include "game/obstacles/authoring/obstacle_container_field_info.h"

#include "game/obstacles/types.h"

namespace game {

DESCRIBE(ObstacleContainerFieldInfo, void,
         FIELDS(containerId, parentContainerId, type, spaceType, localPosition, localRotation, localScale,
                openDistanceMode, center, size, activeType, activeDistance, moveSpeed, moveStart, moveEnd,
                PointB, rotationSmooth, isLoop, AutoClose, splineNodePos, splineNodeRot))

}
