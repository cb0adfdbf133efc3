#pragma once

#include "game/engine.h"

namespace game {

// Leads back from the bonus road.
class ExitRainbowRoad : public Component {
    DESCRIBED(ExitRainbowRoad)
protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
