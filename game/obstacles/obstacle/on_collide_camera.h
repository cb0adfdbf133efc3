#pragma once

#include "game/engine.h"

namespace engine {
class Clip;
class ClipPlayer;
}

namespace game {

class ObstacleComponent;

// On the collider child of an obstacle: once the player has jumped over it or slid below, it tumbles towards
// the camera and smacks against the picture.
class OnCollideCamera : public Component {
    DESCRIBED(OnCollideCamera)
public:
    std::shared_ptr<engine::Clip> rollClip, fallClip; // on the way, and against the picture
    float speed = 20;                                 // towards the camera
    Ref<engine::ClipPlayer> anim;
    float distance = 0;
    bool showEffect = false, isFall = false;
    Ref<SceneObject> target; // one of the camera's collidePoints
    float curTime = 0, totalTime = 0;
    Vector3 initPos;
    Ref<ObstacleComponent> obstacle;

    void StartCollide();
    float GetMoveTotalTime() const;
    float GetRightDistance() const;
    float GetUpDistance() const;
    // Is it no longer ahead of that place?
    bool CheckCollideScreen(Vector3 position) const;

protected:
    void onEnabled() override;
    void onFrame() override;

private:
    void Hit();
};

}
