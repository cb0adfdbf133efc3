#pragma once

#include "game/engine.h"

namespace engine {
class ParticleSystem;
}

namespace game {

class Character;

// Whirled up by a runner's feet: all through a slide, and once by a landing.
class GroundDust : public Component {
    DESCRIBED(GroundDust)
public:
    Ref<Character> character;
    Ref<engine::ParticleSystem> slide, landing;

protected:
    void onFrame() override;

private:
    bool isSliding = false, isGrounded = true;
};

}
