#pragma once

#include "game/engine.h"

namespace game {

// A flight, or a ride, climbs.
class EagleTrigger : public Component {
    DESCRIBED(EagleTrigger)
public:
    float height = 0;

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
