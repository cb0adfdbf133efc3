#pragma once

#include "game/engine.h"

namespace game {

// Draws its object earlier or later than its shader says.
class RenderQueueSetter : public Component {
    DESCRIBED(RenderQueueSetter)
public:
    int32_t renderQueue = 3100;
    int32_t PrerenderQueue = 0; // in force
    bool isSpine = false;       // later changes go to all that share the material

protected:
    void onWake() override;
    void onFrame() override;
};

}
