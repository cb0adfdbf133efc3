#pragma once

#include "engine/animation/pose_mixer.h"
#include "engine/scene/component.h"

#include <vector>

namespace engine {

// What ClipPlayer and Animator share: a step a frame while they are on, in scaled time, and the events of
// clips, which call methods on the components of the same object.
class AnimationPlayer : public Component {
    DESCRIBED(AnimationPlayer)
protected:
    void onEnabled() override;
    void onDisabled() override;
    virtual void step(float seconds) = 0;
    // Empties the list first: an event may end this component or make it step again.
    void callEvents(std::vector<ClipEvent>& events);

    PoseMixer mixer_;

private:
    friend struct AnimationPlayers;
};

}
