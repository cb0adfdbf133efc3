/*
 * Keeps one scene object within everyone's reach through a static reference.
 */
#pragma once

#include "game/engine.h"

namespace game {

struct GameData {
    static inline Ref<SceneObject> playerTrans;
};

}
