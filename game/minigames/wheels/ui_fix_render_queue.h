#pragma once

#include "game/engine.h"

namespace game {

// Keeps the material of an effect at its place in the drawing order.
class UIFixRenderQueue : public Component {
    DESCRIBED(UIFixRenderQueue)
public:
    int32_t renderQueue = 3010;
    bool runOnlyOnce = false;

protected:
    void onWake() override { fix(); }
    void onFrame() override { fix(); }

private:
    void fix();
};

}
