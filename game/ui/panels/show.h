#pragma once

#include "engine/scene/scene_object.h"

namespace game {

// Parts that a layout may lack.
inline void show(const engine::Ref<engine::SceneObject>& part, bool isShown) {
    if (part) part->setActive(isShown);
}

}
