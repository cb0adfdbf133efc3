/*
 * Declares a spawner that stores its spots in parallel lists.
 */
#pragma once

#include "game/obstacles/plans/spot_spawn.h"

namespace game {

class ObjectSpawn : public SpotSpawn {
    DESCRIBED(ObjectSpawn)
public:
    std::vector<Vector3> objPosition;
    std::vector<Quaternion> objRotation;
    std::vector<Vector3> objScale; // none: one

protected:
    // Positions alone set the count, so objRotation must be at least as long.
    size_t SpotCount() const override { return objPosition.size(); }
    void SetSpots(const std::vector<SceneObject*>& children) override;
    void PlaceAt(size_t spot, SceneObject& spawned) const override;
};

}
