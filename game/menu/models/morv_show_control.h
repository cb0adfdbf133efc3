#pragma once

#include "game/engine.h"

namespace game {

// One of the first two heroes walks to and fro between two points, ever faster on his way.
class MorvShowControl : public Component {
    DESCRIBED(MorvShowControl)
public:
    Ref<SceneObject> startPoint, endPoint; // its children
    Ref<SceneObject> curMorv;
    bool isStartMove = false;
    float curTime = 0, totalTime = 10;

    void resetMorv();
    void stopMorvShow() { isStartMove = false; }
    void startMorvShow();

protected:
    void onEnabled() override { resetMorv(); }
    void onDisabled() override { stopMorvShow(); }
    void onFrame() override;
};

}
