/*
 * Registers MoveObstacleAttribute for description by name, with void where components name
 * Component, and lists its fields together with Reset, Update, OnBecameVisible and GetLocalPos;
 * the overloaded Init and Deserialize stay out of the METHODS list.
 */
#include "game/obstacles/move_obstacle_attribute.h"

#include "game/obstacles/keyframe_anim_attribute.h"
#include "game/obstacles/obstacle_component.h"
#include "game/obstacles/obstacle_container.h"
#include "game/obstacles/types.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(MoveObstacleAttribute, void,
         FIELDS(Self, child, spaceType, PointA, PointB, pointA, pointB, Speed, A_B, dis, MinDis, isLoop,
                TempPos, QTemp, RoationSmooth, activeType, ActiveDistance, openDistanceMode, triggerTarget,
                keyframeAttribute, pathId, enableMove, targetObs, container, time, keyframeAnimPlayed, start,
                moveTimer, Duration) METHODS(Reset, Update, OnBecameVisible, GetLocalPos))

}
