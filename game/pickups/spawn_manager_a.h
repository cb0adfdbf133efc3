#pragma once

#include "game/pickups/spawn_manager.h"

namespace game {

// A smaller store: one table of templates, and for each of three themes how many copies it makes of each.
class SpawnManagerA : public Component {
    DESCRIBED(SpawnManagerA)
public:
    using LoadSceneAssetCallback = SpawnManager::LoadSceneAssetCallback;

    static inline Ref<SpawnManagerA> instance;

    std::vector<Ref<SceneObject>> prefabs;
    std::vector<int32_t> prefabsNum1 = std::vector<int32_t>(17), prefabsNum2 = prefabsNum1,
                         prefabsNum3 = prefabsNum1;
    engine::OrderedMap<std::string, std::vector<Ref<SceneObject>>> objectDicPool;
    LoadSceneAssetCallback callback;

    // The type is a place in the table, counted from 0.
    Ref<SceneObject> GetSpawnObject(SpawnType type);
    void PutbackSpawnObject(Ref<SceneObject> object);
    void Initialize(LoadSceneAssetCallback callback);
    void LoadSceneObject(int32_t sceneID, LoadSceneAssetCallback callback);
    Routine LoadAsset(int32_t sceneID);
    Routine LoadObjectAsset(int32_t sceneID);

protected:
    void onWake() override;

private:
    int32_t CountOf(size_t prefab, int32_t sceneID) const;
    Ref<SceneObject> Make(const Ref<SceneObject>& prefab);
};

}
