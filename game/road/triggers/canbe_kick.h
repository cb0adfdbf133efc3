#pragma once

#include "game/engine.h"

namespace game {

// What touches its body kicks it away.
class CanbeKick : public Component {
    DESCRIBED(CanbeKick)
protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
