/*
 * Switches from the run camera to the scene of a win or a loss and plays its animation; StopPlayer
 * halts the runner by setting his speed to 0.
 */
#include "game/presentation/camera/win_camera.h"

#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/player_control.h"

#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(WinCamera, Component,
         FIELDS(successAni, failedAni, success, failed, successKeyFrame, failedKeyFrame, cam)
             METHODS(PlayAnimation))
DESCRIBE(CameraOnLevelFinish, Component, METHODS(StopPlayer))

void WinCamera::PlayAnimation(bool isSuccess) {
    success->setActive(isSuccess);
    failed->setActive(!isSuccess);
    cam = (isSuccess ? success : failed)->getBelow<engine::Camera>();
    if (const Ref<CameraFollow> run = CameraFollow::Instance) run->SetCameraOn(false);
    const Ref<engine::ClipPlayer> show = isSuccess ? successAni : failedAni;
    // Stopped and rewound first, so that a show that has played before starts from its beginning.
    show->stop();
    show->rewind();
    show->play();
}

void CameraOnLevelFinish::StopPlayer() {
    PlayerControl::Instance()->currentSpeed = 0;
}

}
