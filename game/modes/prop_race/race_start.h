#pragma once

#include "engine/scene/event.h"
#include "game/engine.h"

namespace game {

class CharacterControl;

// Tells once the racers of a level may run, also when it is tried again.
class RaceStart : public Component {
    DESCRIBED(RaceStart)
public:
    engine::Event<> onStarted;

protected:
    void onFrame() override;

private:
    Ref<CharacterControl> known_; // one of those who have started
};

}
