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

// Lasts a moment.
class EffectScript : public Component {
    DESCRIBED(EffectScript)
protected:
    void onFirstFrame() override { engine::destroy(&object(), 1.5f); }
};

// Hides its object after a while, each time it is shown.
class autoDestroy : public Component {
    DESCRIBED(autoDestroy)
public:
    float t = 0;              // seconds
    bool unTimescale = false; // by the clock, whatever the game's time does
    double realBeginTime = 0;

    Routine Hide();

protected:
    void onEnabled() override;
    void onFrame() override;
};

}
