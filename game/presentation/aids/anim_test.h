#pragma once

#include "game/engine.h"

#include <string>

namespace engine {
class Animator;
}

namespace game {

// For developers: puts a body and its wings into a state.
class AnimTest : public Component {
    DESCRIBED(AnimTest)
public:
    Ref<engine::Animator> playerAnimator, wingAnimator;
    std::string stateName;

    void PlayAnim() const;
};

}
