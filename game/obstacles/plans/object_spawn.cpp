/*
 * Keeps spots as three parallel lists that SetSpots rebuilds together and PlaceAt reads at one
 * index.
 */
#include "game/obstacles/plans/object_spawn.h"

namespace game {

DESCRIBE(ObjectSpawn, SpotSpawn, FIELDS(objPosition, objRotation, objScale))

void ObjectSpawn::SetSpots(const std::vector<SceneObject*>& children) {
    objPosition.clear();
    objRotation.clear();
    objScale.clear();
    for (const SceneObject* child : children) {
        objPosition.push_back(child->localPosition());
        objRotation.push_back(child->localRotation());
        objScale.push_back(child->localScale());
    }
}

void ObjectSpawn::PlaceAt(size_t spot, SceneObject& spawned) const {
    spawned.setLocalPosition(objPosition.at(spot));
    spawned.setLocalRotation(objRotation.at(spot));
    // An empty scale list means scale one for any spot; a filled list that is too short makes at
    // throw std::out_of_range.
    spawned.setLocalScale(objScale.empty() ? Vector3::one() : objScale.at(spot));
}

}
