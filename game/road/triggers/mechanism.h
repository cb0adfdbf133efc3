#pragma once

#include "game/engine.h"

namespace engine {
class ClipPlayer;
}

namespace game {

// Something beside the road that comes alive when the runner touches its volume, tagged "Mechanism".
class Mechanism : public Component {
    DESCRIBED(Mechanism)
public:
    Ref<SceneObject> model; // off until then
    Ref<engine::ClipPlayer> ani;

    // Once: then the model is there.
    void Wake();
};

}
