/*
 * Asks the engine, on waking, to keep its object through scene changes.
 */
#pragma once

#include "game/engine.h"

namespace game {

// Outlives its scene.
class DontDestroyObject : public Component {
    DESCRIBED(DontDestroyObject)
protected:
    void onWake() override { object().surviveSceneChange(); }
};

}
