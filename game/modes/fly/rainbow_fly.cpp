/*
 * Flies the runner up to a road in the sky and keeps him there for flyTime seconds. OnThroughStart
 * tilts him and switches the camera off, and UpdateExceptRunning lifts him until OnFlySceneEnter
 * ends the climb. OnThroughUpdate then counts the time and asks for the exit, after which Complete
 * reports to the player.
 */
#include "game/modes/fly/rainbow_fly.h"

#include "game/modes/fly/fly_coins_road.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/scenes/ships_control.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(RainbowFly, FlyThroughBase,
         FIELDS(roadList, flyStartRot, flyheight, startUpSpeedCurve, gravity, isStartFlyUp, curStartUpTime)
             METHODS(ResetPlayerRot, RemoveRoadList))

void RainbowFly::OnThroughStart() {
    MusicManager::PlayRainbowEnter();
    ChangeCameraParameter();
    CreateFlyingObject();
    if (const Ref<ShipsControl> models = playerCtrl->shipsContrl; models && models->PlayerContainer)
        models->PlayerContainer->setLocalEulerAngles(flyStartRot);
    ShowAircraft(5);
    Pulse("IsRunTrigger");
    curStartUpTime = 0;
    isStartFlyUp = true;
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) camera->DisableCamera();
}

void RainbowFly::UpdateExceptRunning() {
    // In other states the climb and its clock stand still.
    if (!isStartFlyUp || Master::GameState() != GameState::FlyScene) return;
    curStartUpTime += engine::frame::delta();
    // The curve gives a speed, not a height: at 30, a frame of 0.02 seconds lifts him by 0.6.
    playerCtrl->trans->move(
        Vector3::up() * (startUpSpeedCurve.evaluate(curStartUpTime) * engine::frame::delta()), false);
}

void RainbowFly::OnFlySceneEnter() {
    isStartFlyUp = false;
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) camera->EnableCamera();
}

void RainbowFly::OnThroughUpdate() {
    // The exit is asked for in the one frame that crosses flyTime; later frames return here.
    if (curFlyTime >= flyTime) return;
    curFlyTime += engine::frame::delta();
    if (curFlyTime >= flyTime) GroundManager::Instance()->ExitFlyScene(Self(), [this] { Complete(); });
}

void RainbowFly::Complete() {
    DestroyFlyingObject();
    if (!onFlyComplete) return;
    playerCtrl->character->isRainbowFly = playerCtrl->character->canPlayAni = false;
    onFlyComplete();
}

void RainbowFly::OnThroughDestroy() {
    isStartFlyUp = false;
    while (!roadList.empty()) {
        const Ref<FlyCoinsRoad> road = roadList.back();
        // Taken off the list before Recycle, whose callback may erase the same road through
        // RemoveRoadList.
        roadList.pop_back();
        if (road) road->Recycle();
    }
    ResetPlayerRot();
}

// Undoes the tilt by flyStartRot from OnThroughStart.
void RainbowFly::ResetPlayerRot() {
    if (const Ref<ShipsControl> models = playerCtrl->shipsContrl; models && models->PlayerContainer)
        models->PlayerContainer->setLocalRotation({});
}

void RainbowFly::RemoveRoadList(Ref<FlyCoinsRoad> road) {
    std::erase(roadList, road);
}

}
