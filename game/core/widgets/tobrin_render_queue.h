#pragma once

#include "game/engine.h"

namespace game {

// Gives the materials of its object a drawing order, once.
class TobrinRenderQueue : public Component {
    DESCRIBED(TobrinRenderQueue)
public:
    int32_t renderQueueBase = 3000;
    bool autoPlay = true;

    void SetRenderQueue();
    void GetQueue(); // logs it

protected:
    void onWake() override;
};

}
