#pragma once

#include "game/engine.h"
#include "game/pickups/types.h"

namespace game {

// Puts objects of one kind, from the pools, on spots below itself: one a frame, and back likewise.
class SpotSpawn : public Component {
    DESCRIBED(SpotSpawn)
public:
    SpawnType type = SpawnType::Shikuai1;
    std::vector<Ref<SceneObject>> objects; // by spot

    // Forgets those that stand.
    void CreateObject();
    void DestroySpawn();
    Routine InitObject();
    Routine DestroySpawnCoroutine();

    // For authors: takes the spots from its children, which go, and makes them again.
    void GetObjectTransform();
    void CreateObjectInEdit();

protected:
    virtual size_t SpotCount() const { return 0; }
    virtual void SetSpots(const std::vector<SceneObject*>&) {}
    virtual void PlaceAt(size_t, SceneObject&) const {}
};

}
