#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
}

namespace game {

class UIModelHelper;

// Behind the result: the hero, who assisted him, and a box to open for a video.
class GameOverResult : public Component {
    DESCRIBED(GameOverResult)
public:
    static inline Ref<GameOverResult> instance;

    Ref<UIModelHelper> m_roleModel;
    bool isSingleOver = false; // nobody assisted
    Ref<UIModelHelper> m_helpRoleModel;
    Ref<SceneObject> m_Box, BoxParent;
    Ref<engine::Animator> aniBox;
    Ref<SceneObject> SingleOverBox, conner;
    float BoxIntervalTime = 2, _interltime = 2; // seconds between two moves of the box
    Ref<engine::Animator> boxAnimatorOver;
    bool a = false;
    int32_t playtime = 1; // moves so far

    void ShowRoleModel(bool isShow, bool isDestroy);
    void ShowHelpRoleModel(int32_t index);
    void OnPointDownVideoBox();
    void OnclickVideoBox();

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;
};

}
