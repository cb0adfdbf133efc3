#pragma once

#include "game/engine.h"

namespace game {

// Open during a boss's charged attack; whoever breaks it ends the attack.
class WeakPoint : public Component {
    DESCRIBED(WeakPoint)
public:
    int32_t Health = 0;
    Ref<SceneObject> hurtEffect;

    void OnHurt(int32_t damage);
    void HideHurtEffect();
};

}
