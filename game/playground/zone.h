#pragma once

#include "engine/scene/event.h"
#include "game/engine.h"

namespace game {

// A trigger volume that answers when the player comes and goes.
class Zone : public Component {
    DESCRIBED(Zone)
public:
    engine::Event<> onEntered, onLeft;

protected:
    void onTriggerEnter(engine::Collider& other) override;
    void onTriggerExit(engine::Collider& other) override;
};

}
