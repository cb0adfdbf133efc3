#pragma once

#include "game/engine.h"

namespace game {

enum class Gesture : int32_t;

// A volume on the road that shows a gesture to whoever enters first.
class TutorialShow : public Component {
    DESCRIBED(TutorialShow)
public:
    Gesture gesture{};
    bool isTriggered = false;

protected:
    void onEnabled() override;
    void onTriggerEnter(engine::Collider& other) override;
};

}
