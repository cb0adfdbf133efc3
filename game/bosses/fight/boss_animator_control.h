/*
 * Declares the component that lets a boss's vehicle attack, and another that is reached through a
 * static reference.
 */
#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
}

namespace game {

// A boss that rides: lets its vehicle attack.
class BossAnimatorControl : public Component {
    DESCRIBED(BossAnimatorControl)
public:
    Ref<engine::Animator> carAnim, bossAnim;

    void SetAttack(int32_t attackIndVal);
};

class BossControlManager : public Component {
    DESCRIBED(BossControlManager)
public:
    static inline Ref<BossControlManager> instance;

protected:
    // If several wake, instance refers to the last.
    void onWake() override { instance = this; }
};

}
