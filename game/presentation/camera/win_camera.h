#pragma once

#include "game/engine.h"
#include "game/presentation/animation/animation_key_frame.h"

namespace engine {
class Camera;
class ClipPlayer;
}

namespace game {

// Shows how a level ended, in place of the run camera.
class WinCamera : public Component {
    DESCRIBED(WinCamera)
public:
    Ref<engine::ClipPlayer> successAni, failedAni;
    Ref<SceneObject> success, failed; // with a camera each
    AnimationKeyFrame successKeyFrame, failedKeyFrame;
    Ref<engine::Camera> cam;

    void PlayAnimation(bool isSuccess);
};

// For the animations of these cameras.
class CameraOnLevelFinish : public Component {
    DESCRIBED(CameraOnLevelFinish)
public:
    void StopPlayer();
};

}
