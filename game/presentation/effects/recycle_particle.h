#pragma once

#include "game/engine.h"

namespace engine {
class ParticleSystem;
}

namespace game {

// Plays its sparks anew whenever it is shown, then goes back to its pool.
class RecycleParticle : public Component {
    DESCRIBED(RecycleParticle)
public:
    float time = 0; // seconds
    float curTime = 0;
    std::vector<Ref<engine::ParticleSystem>> particles; // none: all below

protected:
    void onEnabled() override;
    void onFrame() override;
};

}
