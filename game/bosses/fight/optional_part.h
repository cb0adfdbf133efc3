#pragma once

#include "game/engine.h"

namespace game {

// Effects that a boss, its minions and its throws may lack.
inline void show(const Ref<SceneObject>& part, bool isShown) {
    if (part) part->setActive(isShown);
}

}
