/*
 * Records where child objects stand and how their motors run, then gives both to spawned objects.
 * SetSpots builds one entry per child, in child order, and PlaceAt reads the entry at the same
 * index.
 */
#include "game/obstacles/plans/move_object_spawn.h"

#include "game/core/log/tobrin_log.h"
#include "game/obstacles/motion/obstacle_motor_cs.h"

namespace game {

DESCRIBE(ObstacleMotorAttribute, void,
         FIELDS(localPosition, localScale, localRotation, PointA, PointB, pointA, pointB, Speed, MinDis,
                RoationSmooth))
DESCRIBE(MoveObjectSpawn, SpotSpawn, FIELDS(objAttribute))

namespace {

// Serves both directions, motor to spot and spot to motor, by matching field names. A new motor
// setting has to be added here to survive the round trip.
void copySettings(const auto& from, auto& to) {
    to.PointA = from.PointA;
    to.PointB = from.PointB;
    to.pointA = from.pointA;
    to.pointB = from.pointB;
    to.Speed = from.Speed;
    to.MinDis = from.MinDis;
    to.RoationSmooth = from.RoationSmooth;
}

}

void MoveObjectSpawn::SetSpots(const std::vector<SceneObject*>& children) {
    objAttribute.clear();
    for (const SceneObject* child : children) {
        ObstacleMotorAttribute& spot = objAttribute.emplace_back();
        spot.localPosition = child->localPosition();
        spot.localRotation = child->localRotation();
        spot.localScale = child->localScale();
        const auto motor = child->get<ObstacleMotorCS>();
        // A child without a motor still keeps its entry, with the defaults such as Speed 3.
        if (!motor) continue;
        copySettings(*motor, spot);
        TobrinLog::Log(spot.Speed);
    }
}

void MoveObjectSpawn::PlaceAt(size_t spot, SceneObject& spawned) const {
    const ObstacleMotorAttribute& attribute = objAttribute.at(spot);
    spawned.setLocalPosition(attribute.localPosition);
    spawned.setLocalRotation(attribute.localRotation);
    spawned.setLocalScale(attribute.localScale);
    if (auto motor = spawned.get<ObstacleMotorCS>()) copySettings(attribute, *motor);
}

}
