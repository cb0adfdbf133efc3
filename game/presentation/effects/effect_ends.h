#pragma once

#include "game/engine.h"

namespace engine {
class ParticleSystem;
}

namespace game {

// Ends its object once the last of its sparks is gone.
class ParticleSystemControl : public Component {
    DESCRIBED(ParticleSystemControl)
public:
    bool playOnEnable = true;
    bool autoDestroy = false;
    Ref<engine::ParticleSystem> sys;
    bool isEnable = false;

protected:
    void onWake() override;
    void onEnabled() override { isEnable = true; }
    void onDisabled() override { isEnable = false; }
    void onLateFrame() override;
};

// Goes back to its pool after a while of play; a pause doesn't count.
class EffectControl : public Component {
    DESCRIBED(EffectControl)
public:
    float duration = 0; // 0 stays
    float time = 0;

protected:
    void onEnabled() override { time = 0; }
    void onFrame() override;
};

}
