#pragma once

#include "engine/scene/component.h"

namespace game {

// Keeps the drawing order of its object's material.
class RenderQ : public engine::Component {
    DESCRIBED(RenderQ)
public:
    int32_t renderQueue = 3100;

protected:
    void onWake() override;
    void onFrame() override;

private:
    int32_t PrerenderQueue = 0; // the one last applied
};

}
