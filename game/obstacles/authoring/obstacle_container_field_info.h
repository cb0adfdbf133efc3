/*
 * Plain record of one obstacle container: its identity and parent, its local transform, its
 * collider and the settings for both kinds of movement. The Set methods fill it from a live
 * container or from a movement attribute.
 */
#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"

namespace game {

class ObstacleContainer;
struct MoveObstacleAttribute;
struct SplineObstacleAttribute;

// A container's place in a plan, and how it moves.
struct ObstacleContainerFieldInfo {
    DESCRIBED(ObstacleContainerFieldInfo)
    int32_t containerId = 0, parentContainerId = 0;
    ObstacleContainerType type = ObstacleContainerType::两点移动;
    MoveSpaceType spaceType = MoveSpaceType::相对世界位置移动;
    Vector3 localPosition;
    // Starts as four zeros, which is not the identity rotation, so a real value has to be written
    // before it is used to turn anything.
    Quaternion localRotation{0, 0, 0, 0};
    Vector3 localScale;
    bool openDistanceMode = false;
    Vector3 center, size; // of its collider
    ActiveType activeType = ActiveType::距离激活;
    float activeDistance = 0, moveSpeed = 0;
    Vector3 moveStart, moveEnd, PointB;
    float rotationSmooth = 0;
    bool isLoop = false, AutoClose = true;
    // Positions and rotations of the spline's nodes are kept in two separate lists.
    std::vector<Vector3> splineNodePos;
    std::vector<Quaternion> splineNodeRot;

    // All below is for authoring.
    static std::shared_ptr<ObstacleContainerFieldInfo>
    CreateObstacleContainerInfo(Ref<ObstacleContainer> container);
    void SetStaticObstacleInfo(Ref<ObstacleContainer> container);
    void SetObstacleAttribute(Ref<ObstacleContainer> container);
    void SetMoveObstacleInfo(const MoveObstacleAttribute& attribute);
    void SetSplineObstacleInfo(const SplineObstacleAttribute& attribute);
};

}
