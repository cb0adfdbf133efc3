#pragma once

#include "game/engine.h"

namespace game {

// Lets its object float up and down.
class PetWavePosition : public Component {
    DESCRIBED(PetWavePosition)
public:
    float timeScale = 1;     // a wave takes 2π of these seconds
    float positionScale = 1; // the farthest step of a frame

protected:
    void onFrame() override;
};

}
