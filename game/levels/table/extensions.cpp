/*
 * Fills and empties the grids of the level screens: each entry becomes a clone of a template under
 * the grid object. The lists only set how many clones are made; their contents aren't shown here.
 */
#include "game/levels/table/extensions.h"

#include "engine/base/text.h"

namespace game {

namespace {

SceneObject& add(SceneObject& t, const SceneObject& item, float scale) {
    SceneObject& copy = clone(item, &t);
    // The clone starts from the grid's origin, whatever place and turn the template had.
    copy.setLocalPosition({});
    copy.setLocalRotation({});
    copy.setLocalScale(Vector3::one() * scale);
    return copy;
}

}

void Extensions::DeleteAllChild(SceneObject& t) {
    for (SceneObject* child : t.children()) destroy(child);
}

void Extensions::AddItemToGrid(SceneObject& t, const SceneObject& item,
                               const std::vector<std::shared_ptr<Item>>& items, bool isZero) {
    for (size_t i = 0; i < items.size(); ++i) add(t, item, isZero ? 0 : 1);
}

void Extensions::AddItemToGrid(SceneObject& t, const SceneObject& item,
                               const std::vector<std::string>& names) {
    // A template without a "Number" child is accepted as it is.
    for (size_t i = 0; i < names.size(); ++i)
        if (const auto number = add(t, item, 1).child("Number")) number->setActive(false);
}

int32_t Extensions::ToInt(std::string_view s) {
    // Text that isn't a number gives 0.
    return engine::parseInt(s, 0);
}

}
