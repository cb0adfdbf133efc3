#pragma once

#include "game/engine.h"

namespace game {

// Counts the tunnels that the player runs into.
class TunnelMouth : public Component {
    DESCRIBED(TunnelMouth)
protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
