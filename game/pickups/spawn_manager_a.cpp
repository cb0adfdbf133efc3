/*
 * Keeps ready copies of the templates in pools, one for each object name. Initialize and
 * LoadSceneObject store the callback and start a routine, which makes copies and hands them to
 * PutbackSpawnObject to be pooled as inactive children of the manager. GetSpawnObject takes them
 * out again and clones only when the pool has none left. The callback runs once the routine has
 * filled the pools.
 */
#include "game/pickups/spawn_manager_a.h"

#include "game/core/log/tobrin_log.h"
#include "game/road/pieces/asset_manager.h"

#include <algorithm>

namespace game {

DESCRIBE(SpawnManagerA, Component,
         FIELDS(prefabs, prefabsNum1, prefabsNum2, prefabsNum3)
             METHODS(GetSpawnObject, PutbackSpawnObject, LoadAsset, LoadObjectAsset))

void SpawnManagerA::onWake() {
    instance = this;
}

Ref<SceneObject> SpawnManagerA::Make(const Ref<SceneObject>& prefab) {
    SceneObject& copy = engine::clone(*prefab, Vector3(0, 1000, 0), Quaternion());
    TobrinLog::Log("Instantiate : " + copy.name());
    return &copy;
}

// A pooled copy comes out still inactive, as PutbackSpawnObject left it. A type past the table
// makes at() throw, and an empty place in it gives an empty Ref.
Ref<SceneObject> SpawnManagerA::GetSpawnObject(SpawnType type) {
    const Ref<SceneObject> prefab = prefabs.at(static_cast<size_t>(type));
    if (!prefab) return {};
    auto* pool = objectDicPool.find(prefab->name());
    while (pool && !pool->empty()) {
        const Ref<SceneObject> copy = pool->front();
        pool->erase(pool->begin());
        if (!copy) continue;
        // Detached, the copy survives LoadObjectAsset, which destroys the manager's children.
        copy->setParent(nullptr, false);
        return copy;
    }
    return Make(prefab);
}

void SpawnManagerA::PutbackSpawnObject(Ref<SceneObject> obj) {
    if (!obj) return;
    // Copies must share the pool of their template's name, so "Rock(Clone)" becomes "Rock". A
    // bracket at place 0 stays, since cutting there would leave no name.
    if (const size_t end = obj->name().find('('); end != std::string::npos && end > 0)
        obj->setName(obj->name().substr(0, end));
    auto& pool = objectDicPool[obj->name()];
    // A second entry would let GetSpawnObject hand out one object twice.
    if (std::ranges::find(pool, obj) != pool.end()) return TobrinLog::Log(obj->name() + " already exist");
    obj->setActive(false);
    obj->setParent(&object(), false);
    pool.push_back(obj);
}

int32_t SpawnManagerA::CountOf(size_t prefab, int32_t sceneID) const {
    // Every scene other than 1 and 2 uses the third table.
    const auto& counts = sceneID == 1 ? prefabsNum1 : sceneID == 2 ? prefabsNum2 : prefabsNum3;
    return prefabs[prefab] && prefab < counts.size() ? counts[prefab] : 0;
}

void SpawnManagerA::Initialize(LoadSceneAssetCallback whenLoaded) {
    callback = std::move(whenLoaded);
    startRoutine("LoadAsset", 1);
}

Routine SpawnManagerA::LoadAsset(int32_t sceneID) {
    TobrinLog::Log("SpawnManager LoadAsset");
    for (size_t i = 0; i < prefabs.size(); ++i) {
        for (int32_t left = CountOf(i, sceneID); left > 0; --left) PutbackSpawnObject(Make(prefabs[i]));
        // Over the whole table these steps add up to 0.1.
        if (AssetManager::instance)
            AssetManager::instance->loadedAssetPercent += 0.1f / static_cast<float>(prefabs.size());
        co_await engine::nextFrame();
    }
    callback();
    TobrinLog::Log("SpawnManager LoadAsset Finish");
}

void SpawnManagerA::LoadSceneObject(int32_t sceneID, LoadSceneAssetCallback whenLoaded) {
    callback = std::move(whenLoaded);
    startRoutine("LoadObjectAsset", sceneID);
}

Routine SpawnManagerA::LoadObjectAsset(int32_t sceneID) {
    while (object().childCount() > 0) {
        engine::destroy(object().child(0));
        co_await engine::nextFrame();
    }
    // The entries left here refer to the children just destroyed.
    objectDicPool.clear();
    for (size_t i = 0; i < prefabs.size(); ++i)
        for (int32_t left = CountOf(i, sceneID); left > 0; --left) {
            PutbackSpawnObject(Make(prefabs[i]));
            co_await engine::nextFrame();
        }
    callback();
}

}
