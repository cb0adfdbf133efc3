#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
class Canvas;
}

namespace game {

class AnimatorControl;
class PlebControl;

// Holds the run and shows the boss's opening animation through a camera of its own. On only while it plays.
class PlebOpenningShow : public Component {
    DESCRIBED(PlebOpenningShow)
public:
    std::vector<Ref<engine::Animator>> m_arrayAnimatorCamera; // by level
    Ref<engine::Canvas> m_canvas;                             // drawn through the one that is on
    Ref<SceneObject> m_objectOpenningShow;                    // scenery from level 2 on
    float m_timeScale = 0.5f;
    Ref<AnimatorControl> m_animatorControl; // none: nothing plays
    int32_t m_state = 0;                    // the level shown
    Ref<PlebControl> m_control;

    void init(Ref<PlebControl> control, Ref<AnimatorControl> animator, int32_t state);
    void initCamera();
    void initAnimationCamera();
    void callback_continue();
    bool m_isWhite() const; // ends with a white flash

protected:
    void onFrame() override;
};

}
