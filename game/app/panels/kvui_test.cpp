/*
 * Clones models from lists filled in on the component; each call makes a new copy.
 */
#include "game/app/panels/kvui_test.h"

#include "game/core/types.h"

namespace game {

DESCRIBE(KVUITest, Component,
         FIELDS(Boats, Pets, Rides, MaxLevelRole)
             METHODS(GetMaxRoleModel, GetBoatModelByLevel, GetPetModelByID))

Ref<SceneObject> KVUITest::GetMaxRoleModel() {
    return &engine::clone(*MaxLevelRole);
}

Ref<SceneObject> KVUITest::GetBoatModelByLevel(int32_t level) {
    // Level 1 is index 0; at() throws for levels outside the list.
    return &engine::clone(*Boats.at(static_cast<size_t>(level - 1)));
}

Ref<SceneObject> KVUITest::GetPetModelByID(int32_t id) {
    constexpr auto first = static_cast<int32_t>(ItemIDCustom::Pet);
    // Both 3 and Pet + 3 give index 3.
    return &engine::clone(*Pets.at(static_cast<size_t>(id < first ? id : id - first)));
}

}
