#pragma once

#include "game/engine.h"

#include "engine/tween/tween.h"

namespace game {

// Two things take turns in one place: one leaves as the other comes.
class UIMainMoveHelper : public Component {
    DESCRIBED(UIMainMoveHelper)
public:
    Vector3 m_vec1, m_vec2, m_vec3; // where they come from, stay, and go to
    Ref<SceneObject> m_transform1, m_transform2;
    float m_FDelay = 3, m_FDuration = 0.4f; // seconds of rest and of a move

    Routine Alternate();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    engine::TweenHandle coming, going;
};

}
