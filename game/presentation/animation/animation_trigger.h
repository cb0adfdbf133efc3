#pragma once

#include "game/engine.h"

namespace game {

// Plays another object's clip from its start each time the player comes by.
class AnimationTrigger : public Component {
    DESCRIBED(AnimationTrigger)
public:
    Ref<SceneObject> target; // has a ClipPlayer
    bool isTriggerd = false; // no more of it

protected:
    void onEnabled() override;
    void onTriggerEnter(engine::Collider& other) override;
};

}
