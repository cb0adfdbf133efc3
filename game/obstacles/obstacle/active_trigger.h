#pragma once

#include "game/engine.h"

namespace game {

// The box that starts a moving obstacle when the player enters it.
class ActiveTrigger : public Component {
    DESCRIBED(ActiveTrigger)
protected:
    void onEnabled() override;
    void onTriggerEnter(engine::Collider& other) override;
};

}
