#pragma once

#include "game/engine.h"

#include <locale>

namespace game {

// Puts objects in the order of their names.
struct GameObjectNameComparer {
    // Below 0 when a comes first.
    int Compare(const SceneObject& a, const SceneObject& b) const {
        const std::string &x = a.name(), &y = b.name();
        return std::use_facet<std::collate<char>>(std::locale())
            .compare(x.data(), x.data() + x.size(), y.data(), y.data() + y.size());
    }
    bool operator()(const SceneObject* a, const SceneObject* b) const { return Compare(*a, *b) < 0; }
};

}
