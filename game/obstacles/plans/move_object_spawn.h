#pragma once

#include "game/obstacles/plans/spot_spawn.h"

namespace game {

class ObstacleMotorCS;

// A spot, and how the motor of the object on it runs.
struct ObstacleMotorAttribute {
    DESCRIBED(ObstacleMotorAttribute)
    Vector3 localPosition, localScale{1, 1, 1};
    Quaternion localRotation;
    Vector3 PointA{0, 0, 2}, PointB{0, 0, -2}, pointA, pointB;
    float Speed = 3, MinDis = 0.2f, RoationSmooth = 5;
};

// For objects that run to and fro.
class MoveObjectSpawn : public SpotSpawn {
    DESCRIBED(MoveObjectSpawn)
public:
    std::vector<ObstacleMotorAttribute> objAttribute;

protected:
    size_t SpotCount() const override { return objAttribute.size(); }
    void SetSpots(const std::vector<SceneObject*>& children) override;
    void PlaceAt(size_t spot, SceneObject& spawned) const override;
};

}
