/*
 * Fills a set of spots with pooled objects of one type, one spot a frame, and later returns those
 * that are still its children at the same pace. How many spots there are and where they lie is up
 * to a subclass, through SpotCount, SetSpots and PlaceAt; the base has none and so creates
 * nothing. The objects list ties the two routines together: slot i holds what was put on spot i.
 */
#include "game/obstacles/plans/spot_spawn.h"

#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"

namespace game {

DESCRIBE(SpotSpawn, Component,
         FIELDS(type, objects) METHODS(CreateObject, DestroySpawn, InitObject, DestroySpawnCoroutine,
                                       GetObjectTransform, CreateObjectInEdit))

void SpotSpawn::CreateObject() {
    // One null slot for each spot. A spot for which the pool gives nothing stays null, and
    // DestroySpawnCoroutine passes over it.
    objects.assign(SpotCount(), {});
    if (!objects.empty()) startRoutine(InitObject(), "InitObject");
}

Routine SpotSpawn::InitObject() {
    // Both limits are tested anew after each frame's wait, as the list may have been reassigned
    // meanwhile.
    for (size_t i = 0; i < SpotCount() && i < objects.size(); ++i) {
        const Ref<SceneObject> spawned = SpawnManager::Instance()->GetSpawnObject(type);
        if (spawned) {
            spawned->setParent(&object(), false);
            // Placed after it gets its parent and before it is activated, so it doesn't appear
            // first at an old place.
            PlaceAt(i, *spawned);
            objects[i] = spawned;
            spawned->setActive(true);
            // It may have been hit or taken elsewhere.
            if (const auto obstacle = spawned->get<ObstacleComponent>()) obstacle->Init();
            if (const auto pickup = spawned->get<PickupSpawn>()) pickup->Init(true);
        }
        co_await engine::nextFrame();
    }
}

void SpotSpawn::DestroySpawn() {
    if (SpawnManager::Instance() && !objects.empty())
        startRoutine(DestroySpawnCoroutine(), "DestroySpawnCoroutine");
}

Routine SpotSpawn::DestroySpawnCoroutine() {
    for (size_t i = 0; i < objects.size(); ++i) {
        // What is taken goes back by itself.
        const bool isStillHere = objects[i] && objects[i]->parent() == &object();
        if (isStillHere) SpawnManager::Instance()->PutbackSpawnObject(objects[i]);
        co_await engine::nextFrame();
    }
}

void SpotSpawn::GetObjectTransform() {
    const std::vector<SceneObject*> children = object().children();
    if (children.empty()) return;
    // The spots must be read before the children are destroyed. The loop runs over a list of its
    // own, so destroying doesn't disturb it.
    SetSpots(children);
    for (SceneObject* child : children) engine::destroyNow(child);
}

void SpotSpawn::CreateObjectInEdit() {
    // With children already there it does nothing, so a second call doesn't double them.
    if (object().childCount() > 0) return;
    for (size_t i = 0; i < SpotCount(); ++i) {
        const Ref<SceneObject> spawned = SpawnManager::Instance()->GetSpawnObjectInEdit(type);
        if (!spawned) continue;
        spawned->setParent(&object(), false);
        PlaceAt(i, *spawned);
        spawned->setActive(true);
    }
}

}
