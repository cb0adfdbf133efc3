#pragma once

#include "engine/scene/event.h"
#include "game/engine.h"

namespace game {

// Says that the player is there.
class PlayerVolume : public Component {
    DESCRIBED(PlayerVolume)
public:
    bool onlySliding = false;
    engine::Event<> onEntered;

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
