#pragma once

#include "game/engine.h"

namespace game {

// Something to find. It comes back after a while.
class Treat : public Component {
    DESCRIBED(Treat)
public:
    int worth = 1;
    float absence = 12; // seconds
    Ref<SceneObject> look;

    void Take();
    void Return();
};

}
