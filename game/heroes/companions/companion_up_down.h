#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
}

namespace game {

class UINumber;

// Shows how the fighting power changes: "30 + 30".
class CompanionUpDown : public Component {
    DESCRIBED(CompanionUpDown)
public:
    Ref<engine::Animator> m_animator;
    Ref<UINumber> m_numberAdd, m_numberBase;
    Ref<SceneObject> m_objectLeft; // the sign before the power that was
    Vector3 m_vec3Offset;

    void init(int32_t base, int32_t add);
};

}
