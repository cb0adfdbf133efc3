#pragma once

#include "game/engine.h"

namespace game {

// Shows its children after a while, and from then on again and again.
class Delay : public Component {
    DESCRIBED(Delay)
public:
    float delayTime = 1;
    bool useLoop = false;
    float loopDelay = 5; // 0: they stay
    std::vector<Ref<SceneObject>> child;
    float curTime = 0, curLoopTime = 0;

protected:
    void onEnabled() override;
    void onFrame() override;

private:
    void Show();

    bool isShown_ = false;
};

// Lets the sparks on its object and below begin later.
class Delay2 : public Component {
    DESCRIBED(Delay2)
public:
    float delayTime = 1;
    bool isInit = false;

protected:
    void onEnabled() override;
};

}
