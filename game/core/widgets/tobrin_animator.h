#pragma once

#include "game/engine.h"

#include <string>

namespace game {

// Plays one state of the animator beside it when it's told to.
class TobrinAnimator : public Component {
    DESCRIBED(TobrinAnimator)
public:
    std::string anim;
    int32_t layer = 0; // animators have only one
    float time = 0;    // where it starts, 0 to 1

    void PlayAnim();
};

}
