#pragma once

#include "game/engine.h"

namespace game {

// Moves along with another object, by a share of its way: nearer and farther layers.
class UIMoveHelper : public Component {
    DESCRIBED(UIMoveHelper)
public:
    Vector3 m_vec3Postion; // at rest
    Ref<SceneObject> m_objectTarget;
    Vector3 m_vec3TargetPosition; // at rest
    float m_Fspeed = 0;           // the share

protected:
    void onWake() override;
    void onLateFrame() override;
};

}
