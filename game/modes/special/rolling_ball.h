#pragma once

#include "game/engine.h"

namespace game {

// A ball that somebody runs on: it rolls as fast as he runs, and grows on the way.
class RollingBall : public Component {
    DESCRIBED(RollingBall)
public:
    Ref<SceneObject> ball; // as wide as its scale
    Ref<SceneObject> body; // who runs on it
    float startSize = 0.5f, size = 2;
    float growWay = 160; // until it is so large
    float rollSpeed = 1;

    void Grow(float size, float rollSpeed);

protected:
    void onEnabled() override { way_ = 0; }
    void onLateFrame() override;

private:
    float way_ = 0;
};

}
