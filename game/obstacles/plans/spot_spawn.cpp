#include "game/obstacles/plans/spot_spawn.h"

#include "game/pickups/spawn_manager.h"

namespace game {

DESCRIBE(SpotSpawn, Component,
         FIELDS(type, objects) METHODS(CreateObject, DestroySpawn, InitObject, DestroySpawnCoroutine,
                                       GetObjectTransform, CreateObjectInEdit))

void SpotSpawn::CreateObject() {
    objects.assign(SpotCount(), {});
    if (!objects.empty()) startRoutine(InitObject(), "InitObject");
}

Routine SpotSpawn::InitObject() {
    for (size_t i = 0; i < SpotCount() && i < objects.size(); ++i) {
        const Ref<SceneObject> spawned = SpawnManager::Instance()->GetSpawnObject(type);
        if (spawned) {
            spawned->setParent(&object(), false);
            PlaceAt(i, *spawned);
            objects[i] = spawned;
            spawned->setActive(true);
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
        SpawnManager::Instance()->PutbackSpawnObject(objects[i]);
        co_await engine::nextFrame();
    }
}

void SpotSpawn::GetObjectTransform() {
    const std::vector<SceneObject*> children = object().children();
    if (children.empty()) return;
    SetSpots(children);
    for (SceneObject* child : children) engine::destroyNow(child);
}

void SpotSpawn::CreateObjectInEdit() {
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
