#pragma once

#include "game/engine.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace game {

class Item;

// For grids of the level screens.
struct Extensions {
    static void DeleteAllChild(SceneObject& t);
    // A copy of the template for each; with isZero they wait shrunk to nothing.
    static void AddItemToGrid(SceneObject& t, const SceneObject& item,
                              const std::vector<std::shared_ptr<Item>>& items, bool isZero);
    // The same without counts: the child "Number" is hidden.
    static void AddItemToGrid(SceneObject& t, const SceneObject& item, const std::vector<std::string>& names);
    static void RefreshUIGrid(SceneObject&) {}
    static int32_t ToInt(std::string_view s);
};

}
