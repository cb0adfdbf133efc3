/*
 * Switches a part of a layout, or a whole list of them, on or off and passes over empty
 * references.
 */
#pragma once

#include "engine/scene/scene_object.h"

#include <vector>

namespace game {

// Parts that a layout may lack.
inline void show(const engine::Ref<engine::SceneObject>& part, bool isShown) {
    if (part) part->setActive(isShown);
}

inline void show(const std::vector<engine::Ref<engine::SceneObject>>& parts, bool isShown) {
    for (const auto& part : parts) show(part, isShown);
}

}
