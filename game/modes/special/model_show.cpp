/*
 * Keeps one model of a ring active, switching whole subtrees, and steps ID to the neighbour with
 * wrap-around.
 */
#include "game/modes/special/model_show.h"

namespace game {

DESCRIBE(ModelShow, Component, FIELDS(Models, ID) METHODS(Show, PreBtn, NextBtn))

void setAllActive(SceneObject& object, bool isActive) {
    object.setActive(isActive);
    for (SceneObject* child : object.children()) setAllActive(*child, isActive);
}

void ModelShow::Show(int32_t index) {
    const auto count = static_cast<int32_t>(Models.size());
    // A negative index gets through and hides them all, since no i equals it.
    if (index >= count) return;
    for (int32_t i = 0; i < count; ++i)
        if (const Ref<SceneObject>& model = Models[static_cast<size_t>(i)]) setAllActive(*model, i == index);
}

void ModelShow::Turn(int32_t step) {
    const auto count = static_cast<int32_t>(Models.size());
    if (count == 0) return;
    // Adding count first keeps the sum from going negative: with 3 models, ID 0 and step -1 give
    // 2.
    ID = (count + ID + step) % count;
    Show(ID);
}

}
