#pragma once

#include "game/engine.h"

namespace game {

// Ends its object after some seconds.
class DestoryParticles : public Component {
    DESCRIBED(DestoryParticles)
public:
    float DestroyTime = 1, curT = 0;

protected:
    void onFrame() override;
};

}
