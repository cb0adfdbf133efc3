#pragma once

#include "game/engine.h"

namespace game {

// Keeps what stands over a racer's head small near the camera, and away from between it and the player.
class RacerLabel : public Component {
    DESCRIBED(RacerLabel)
public:
    float nearest = 6.5f, full = 14; // from the camera: hidden, of its own size

protected:
    void onLateFrame() override;
};

}
