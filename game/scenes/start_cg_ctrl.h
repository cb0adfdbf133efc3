#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
class Camera;
class Clip;
class ClipPlayer;
}

namespace game {

// An older, plainer show before a run: one clip, then the run.
class StartCGCtrl : public Component {
    DESCRIBED(StartCGCtrl)
public:
    std::shared_ptr<engine::Clip> CGAnim;
    Ref<engine::ClipPlayer> anim;
    Ref<engine::Camera> startCamera;
    Ref<engine::Animator> palyerAnimator;
    Ref<engine::Camera> mainCamera; // off during the show
    bool isPlayCG = true;

    void StartCG();
    Routine PlayCG();
    void gameStart();
};

// The button that ends the show.
class SkipCGUI : public Component {
    DESCRIBED(SkipCGUI)
public:
    void SkipCG();
};

}
