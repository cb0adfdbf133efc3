#pragma once

#include "game/engine.h"

#include <string>

namespace game {

// Volumes on the road that act on the first one who enters, each time their road is laid.

class TutorialShowTip : public Component {
    DESCRIBED(TutorialShowTip)
public:
    std::string textString;
    float showTime = 2;
    bool isTriggered = false;

protected:
    void onEnabled() override { isTriggered = false; }
    void onTriggerEnter(engine::Collider& other) override;
};

class TutorialEnd : public Component {
    DESCRIBED(TutorialEnd)
public:
    bool isTriggered = false;

protected:
    void onEnabled() override { isTriggered = false; }
    void onTriggerEnter(engine::Collider& other) override;
};

// The next run is guided again.
class TutorialEndNotSave : public Component {
    DESCRIBED(TutorialEndNotSave)
public:
    bool isTriggered = false;

protected:
    void onEnabled() override { isTriggered = false; }
    void onTriggerEnter(engine::Collider& other) override;
};

}
