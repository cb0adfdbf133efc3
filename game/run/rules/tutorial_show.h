#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace game {

// A volume on the road that shows a gesture to whoever enters first.
class TutorialShow : public Component {
    DESCRIBED(TutorialShow)
public:
    Gesture gesture = Gesture::Left;
    bool isTriggered = false;

protected:
    void onEnabled() override;
    void onTriggerEnter(engine::Collider& other) override;
};

}
