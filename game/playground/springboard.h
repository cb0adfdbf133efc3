#pragma once

#include "engine/scene/event.h"
#include "game/engine.h"

namespace game {

// Throws up whoever steps on it.
class Springboard : public Component {
    DESCRIBED(Springboard)
public:
    float height = 3;
    Ref<SceneObject> cloth; // gives way
    int jumps = 0;
    engine::Event<> onThrown;

    Routine Swing();

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
