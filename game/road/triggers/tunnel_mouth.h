#pragma once

#include "game/engine.h"

namespace game {

// Counts the tunnels that the player runs into.
class TunnelMouth : public Component {
    DESCRIBED(TunnelMouth)
public:
    // On the road that is laid already.
    static bool isAhead();

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
