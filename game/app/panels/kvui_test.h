#pragma once

#include "game/engine.h"

#include <vector>

namespace game {

// Hands out copies of models, for developers.
class KVUITest : public Component {
    DESCRIBED(KVUITest)
public:
    static inline Ref<KVUITest> instance;

    std::vector<Ref<SceneObject>> Boats; // from level 1
    std::vector<Ref<SceneObject>> Pets, Rides;
    Ref<SceneObject> MaxLevelRole;

    Ref<SceneObject> GetMaxRoleModel();
    Ref<SceneObject> GetBoatModelByLevel(int32_t level);
    // By item, or by place.
    Ref<SceneObject> GetPetModelByID(int32_t id);

protected:
    void onWake() override { instance = this; }
};

}
