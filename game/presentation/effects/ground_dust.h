#pragma once

#include "game/engine.h"

namespace engine {
class ParticleSystem;
}

namespace game {

class Character;

// Whirled up by a runner's feet: at each step, all through a slide, and once by a landing.
class GroundDust : public Component {
    DESCRIBED(GroundDust)
public:
    Ref<Character> character;
    Ref<engine::ParticleSystem> steps, slide, landing; // the runner's control shows and hides steps

protected:
    void onFrame() override;

private:
    bool isSliding = false, isGrounded = true;
};

}
