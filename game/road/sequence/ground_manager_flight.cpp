/*
 * Takes the runner from the road to a second road high above it and brings him back. EnterFlyScene
 * stores the road's state, partly in the preFly fields and partly in roadBelow, and a chain of
 * routines then ends in CreateFlyScene, which lays the new road. ExitFlyScene leads, at once or
 * behind a white screen, to DestroyFlyScene, which restores that state and sets him down in one of
 * two ways. roadBelow.fly also marks the current flight: a routine that wakes from a wait compares
 * its own flight with it and gives up if they differ.
 */
#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/enemies/enemy_manager.h"
#include "game/enemies/enemy_track_info.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/modes/fly/rainbow_fly.h"
#include "game/modes/fly/shuttle_fly.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/map_config.h"
#include "game/road/sequence/road_below.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/run/runner/running.h"
#include "game/ui/panels/white_screen_ui.h"

#include "engine/base/log.h"
#include "engine/physics/character_controller.h"
#include "engine/scene/frame.h"

#include <cmath>

// Flights to a road in the sky. The road below stays as it was left.
namespace game {
namespace {

// Added to the stored playerPos, so it is relative: from a road at height 2 the flight starts at
// 1002.
constexpr float skyHeight = 1000;

// A pause and a death hold up what a transition has covered; the end of a level lasts.
bool goesOn() {
    // FlyScene has to count too, since EnterFlyScene sets that state before the routines begin to
    // wait.
    return Master::IsGameRun() || Master::GameState() == GameState::FlyScene;
}

// Looks straight down from the given point. The place is written only on a hit, so it may be read
// only after true.
bool findGround(Vector3 from, float reach, Vector3& place) {
    engine::physics::Hit hit;
    if (!engine::physics::raycast({from, -Vector3::up()}, reach, hit, engine::layers::mask({"Ground"})))
        return false;
    place = hit.point;
    return true;
}

void setAcceleration(bool isOn) {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (camera && camera->AccParticle) camera->AccParticle->setActive(isOn);
}

void showDisplay() {
    const Ref<GameRunUI> display = GameHelper::isFromLoading() ? GameRunUI::instance : nullptr;
    if (!display) return;
    if (display->m_skillUI) display->m_skillUI->Show();
    if (display->missionTips) display->missionTips->setActive(true);
}

// The null test comes first because an empty roadBelow.fly also locks to null, and a null flight
// would then pass for the current one.
bool isUp(const std::shared_ptr<FlyThroughBase>& fly) {
    return fly && roadBelow.fly.lock() == fly;
}

// Behind the transitions.
Routine arrive(GroundManager& road, std::shared_ptr<FlyThroughBase> fly) {
    while (isUp(fly) && !goesOn()) co_await engine::nextFrame();
    // The loop also ends when the flight does, hence the second look at it. CreateFlyScene clears
    // isEnterFlyScene, so the sky road isn't built twice for one flight.
    if (!isUp(fly) || !road.isEnterFlyScene) co_return;
    road.CreateFlyScene(fly);
    MusicManager::DoFadeToRainbowBGM();
}

// The flight is held by value and outlives the waits; the road is only a reference and must still
// exist when the routine wakes.
Routine leave(GroundManager& road, std::shared_ptr<FlyThroughBase> fly) {
    while (isUp(fly) && !goesOn()) co_await engine::nextFrame();
    if (!isUp(fly) || !road.onFlyFinished) co_return; // left meanwhile
    road.DestroyFlyScene(fly);
    MusicManager::DoFadeToGameBGM();
}

// The counterpart of the saving in EnterFlyScene: a field that is added there has to be put back
// here.
void restoreRoad(GroundManager& road) {
    road.endPos = road.preFlyEndPos;
    road.mapRandom = road.preFlyMapRandom;
    road.mapConfig = road.preFlyMapConfig;
    road.groundType = road.preFlyGroundType;
    road.nextMapGround = road.preFlyNextGround;
    road.curGround = road.preFlyGround;
    road.isSkipOnce = road.isSkipOncePre;
    road.isEnterFlyScene = false;
    // Reading and emptying are one step. From here on isUp is false for this flight, so a late
    // routine or a second DestroyFlyScene does nothing.
    const RoadBelow saved = std::exchange(roadBelow, {});
    road.nextMap = saved.nextMap;
    road.endRot = saved.endRot;
    road.nextMapPos = saved.nextMapPos;
    road.nextMapRot = saved.nextMapRot;
    road.isTimeTravel = saved.isTimeTravel;
    road.isTimeTravelEnd = saved.isTimeTravelEnd;
}

// It looks up a hill as it looks along a flat road: else he'd come down above the picture.
void lookUphill(SceneObject& camera, Ground* ground, Vector3 place) {
    TrackInfo track;
    if (!ground || !ground->MoveDirection(place, track, false) || track.direct.y <= 0) return;
    // The height of a direction of length 1 is the sine of its slope: 0.5 gives 30 degrees, and
    // the camera is tilted by -30 about its own right axis. Level and falling roads have returned
    // above.
    const float slope = std::asin(track.direct.y) * engine::radiansToDegrees;
    camera.setRotation(Quaternion::angleAxis(-slope, camera.right()) * camera.rotation());
}

// The camera waits above the road and sees him come down. Who has left the flight stands there at once.
void dropBack(GroundManager& road, const FlyThroughBase& fly) {
    PlayerControl& runner = *PlayerControl::Instance();
    // restoreRoad has run by now, so this is the speed of the road below and not that of the
    // flight.
    const float speed = road.curGround ? road.curGround->moveSpeed : runner.currentSpeed;
    const Vector3 up = Vector3::up();
    // He is first put on the road itself, so that the camera settles for that place; he is lifted
    // only once it has stopped following.
    runner.ResetPosition(road.playerPos);
    runner.running->Reset();
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (camera) camera->AdjustCameraPos();
    if (camera) camera->EnableCamera();
    // Without a callback from ExitFlyScene, or without a height to fall from, he simply runs on,
    // with the camera already enabled above.
    if (!road.onFlyFinished || fly.backPlayerHeight <= 0) {
        runner.speed = runner.currentSpeed = speed;
        return;
    }
    if (camera && fly.backCameraHeight > 0) {
        camera->tr->setPosition(road.playerPos + up * fly.backCameraHeight);
        lookUphill(*camera->tr, road.curGround.get(), road.playerPos);
    }
    // Has to come before he is lifted, or the camera could go up with him. With a backPlayerHeight
    // of 30 and a road at 2 he starts at 32 while the camera stays where it was put.
    if (camera) camera->DisableCamera();
    road.playerPos += up * fly.backPlayerHeight;
    runner.flyThroughBackState = 1;
    runner.lastFlyThroughTime = fly.backFallGroundWaitTime;
    runner.flyThroughGravity = fly.backPlayerGravity;
    // Keeps the speed of the road, because speed and currentSpeed take that of the fall in the
    // next step.
    runner.groundspeed = speed;
    runner.speed = runner.currentSpeed = fly.backPlayerSpeed;
    runner.ResetPosition(road.playerPos);
}

void returnToNextScene(GroundManager& road, const FlyThroughBase& fly, float skin) {
    PlayerControl& runner = *PlayerControl::Instance();
    if (!QualityManager::isLow && road.curGround && road.onFlyFinished) {
        // Read before RemoveAllRoad takes away the stretch it comes from.
        const int32_t scene = road.curGround->SceneID;
        road.RemoveAllRoad();
        const auto count = static_cast<int32_t>(road.mapRandom->mapContentArrList.size());
        // Scenes count from 1 and wrap round: of 4 scenes, 3 leads to 4 and 4 leads to 1. The
        // count is a divisor, so mapContentArrList must not be empty.
        road.mapConfig = road.mapRandom->GotoNewSceneAndMap(scene % count + 1, 1);
        road.groundType = GroundType::Normal;
        // DestroyFlyScene has added the skin to the height of the ground it found. Taking it off
        // again starts the new road at the surface and not slightly above it.
        road.flyplayerpos = road.playerPos - Vector3::up() * skin;
        road.roadStartOffset = road.hideNormalGroundDis + 20;
        road.AddNextRoad(false);
        road.AddNextRoad(true);
    }
    if (road.curGround) runner.speed = runner.currentSpeed = road.curGround->moveSpeed;
    // Here backCameraHeight lifts the runner himself; in dropBack it lifts the camera.
    runner.ResetPosition(road.playerPos + Vector3::up() * fly.backCameraHeight);
    runner.running->Reset();
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) camera->AdjustCameraPos();
}

}

// ---------------------------------------------------------------- up

void GroundManager::EnterFlyScene(std::shared_ptr<FlyThroughBase> fly, CallBack_Void whenReady) {
    PlayerControl& runner = *PlayerControl::Instance();
    runner.running->RefreshRoadNode(); // a balance may have led him on since
    runner.UpdatePlayerTrackInfo();
    const float left = LastRoadDistance();
    // Must be filled before the time travel flags are cleared below, and before the sky road
    // replaces the other values.
    roadBelow = {fly, nextMap, endRot, nextMapPos, nextMapRot, isTimeTravel, isTimeTravelEnd, left};
    isEnterFlyScene = true;
    Master::setGameState(GameState::FlyScene);
    onFlyStart = std::move(whenReady);
    // The point on the track is preferred to that of the body, which is only used when there is no
    // track info.
    playerPos = runner.playerTrackInfo ? runner.playerTrackInfo->GetCurrentPosition() : player->position();
    playerRot = player->rotation();
    preFlyEndPos = endPos;
    preFlyMapRandom = mapRandom;
    preFlyMapConfig = mapConfig;
    preFlyGroundType = groundType;
    preFlyGround = curGround;
    preFlyNextGround = nextMapGround;
    isSkipOncePre = std::exchange(isSkipOnce, false);
    isTimeTravel = isTimeTravelEnd = false; // the sky is nobody's country
    // Only after the road's own mapRandom has been saved; AddNextRoad and ResetMapRandom work for
    // the sky from here on.
    mapRandom = fly->mapRandom;
    startRoutine(FlyShowWaite(fly), "Fly");
}

Routine GroundManager::FlyShowWaite(std::shared_ptr<FlyThroughBase> fly) {
    const Ref<PlayerControl> runner = PlayerControl::Instance();
    // A shuttle gets the time of its show first; other flights wait a single frame.
    const bool isShuttle = std::dynamic_pointer_cast<ShuttleFly>(runner->curFlyingObject) != nullptr;
    if (isShuttle) {
        co_await engine::seconds(runner->isflyshowtime);
        TobrinLog::Log("动画速度归零");
        startRoutine("FlyStartAnimator");
    } else {
        co_await engine::nextFrame();
    }
    // The flight may have ended during the wait, and its road must not be built then.
    if (!isUp(fly)) co_return;
    if (GameHelper::isFromLoading()) {
        startRoutine(FlyWaitStartAnimator(fly), "Fly");
        co_return;
    }
    while (isUp(fly) && !goesOn()) co_await engine::nextFrame();
    if (isUp(fly)) CreateFlyScene(fly);
}

Routine GroundManager::FlyStartAnimator() {
    co_await engine::nextFrame();
    TobrinLog::Log("动画速度恢复");
    // Looked up again after the frame, as he may have changed or lost his flying object; the cast
    // then yields null and nothing is shown.
    if (const auto shuttle =
            std::dynamic_pointer_cast<ShuttleFly>(PlayerControl::Instance()->curFlyingObject))
        shuttle->PlayerRoadShow();
}

Routine GroundManager::FlyWaitStartAnimator(std::shared_ptr<FlyThroughBase> fly) {
    co_await engine::seconds(1);
    if (!isUp(fly)) co_return;
    // The callback only starts arrive, which waits on if the game is held up while the screen is
    // white.
    WhiteScreenUI::RainFadeInShow({this, [this, fly] { startRoutine(arrive(*this, fly), "Fly"); }}, 1);
}

// Works under the state FlyScene and returns to Running once the road lies there. Position, map
// and offset have to be set before the two calls of AddNextRoad.
void GroundManager::CreateFlyScene(std::shared_ptr<FlyThroughBase> fly) {
    PlayerControl& runner = *PlayerControl::Instance();
    Master::setGameState(GameState::FlyScene);
    fly->SwicthSkybox();
    fly->ChangeCameraParameter();
    flyplayerpos = playerPos + Vector3::up() * skyHeight;
    float height = 0;
    // Only a rainbow carries him above the road: with a flyheight of 3 and a sky road at 1002 he
    // is put at 1005. Otherwise the height stays 0.
    if (const auto rainbow = std::dynamic_pointer_cast<RainbowFly>(runner.curFlyingObject)) {
        height = rainbow->flyheight;
        rainbow->ResetPlayerRot();
    }
    player->setRotation({});
    runner.ResetPosition(flyplayerpos + Vector3::up() * height);
    if (const Ref<EnemyManager> enemies = EnemyManager::instance) enemies->RecycleAll();
    mapRandom->ResetMapRandom(0, 0);
    // The first stretch in the sky has no predecessor and must not be joined to the road below.
    curGround = nullptr;
    groundType = GroundType::Normal;
    roadStartOffset = fly->roadStartOffset;
    AddNextRoad(true);
    AddNextRoad(true);
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (camera) camera->ResetSlopeLerp();
    // From now on there is a sky road, and DestroyFlyScene reads from this flag that it has one to
    // remove.
    isEnterFlyScene = false;
    setAcceleration(true);
    Master::setGameState(GameState::Running);
    // Searches from 100 above him to 100 below, and sets him on the road as it was really laid.
    if (Vector3 ground; findGround(player->position() + Vector3::up() * 100, 200, ground))
        runner.ResetPosition(ground + Vector3::up() * height);
    runner.running->Reset();
    if (camera) camera->AdjustCameraPos();
    // Comes last, so that the callback finds road, camera and state complete.
    onFlyStart();
}

// ---------------------------------------------------------------- and back

void GroundManager::ExitFlyScene(std::shared_ptr<FlyThroughBase> fly, CallBack_Void whenOver) {
    setAcceleration(false);
    // Stored before either way back is taken: leave and the landing both test it, and
    // DestroyFlyScene calls it.
    onFlyFinished = std::move(whenOver);
    if (GameHelper::isFromLoading())
        WhiteScreenUI::RainFadeOutShow({this, [this, fly] { startRoutine(leave(*this, fly), "Fly"); }}, 2);
    else
        DestroyFlyScene(fly);
    PlayerControl::Instance()->CoverPits();
    PlayerControl::Instance()->UncoverPits();
}

// Once for each flight: what comes later finds another road.
int32_t GroundManager::DestroyFlyScene(std::shared_ptr<FlyThroughBase> fly) {
    if (!isUp(fly)) return 0;
    PlayerControl& runner = *PlayerControl::Instance();
    // A flight may also end with the run. Running and FlyScene both become Running afterwards,
    // while another state is put back as it was.
    const GameState before = Master::GameState();
    Master::setGameState(GameState::FlyScene);
    fly->ResetSkybox();
    // While the flag is set the sky road was never built, and this would remove the road below. It
    // has to be asked before restoreRoad clears it.
    if (!isEnterFlyScene) RemoveAllRoad();
    restoreRoad(*this);
    player->setRotation(playerRot);
    runner.character->trackId = 0;
    const float skin = runner.character->characterController->skinWidth;
    // Covers 10 above to 10 below the stored place. The skin keeps the controller from starting
    // inside the ground; on a miss the stored height stays.
    if (Vector3 ground; findGround(playerPos + Vector3::up() * 10, 20, ground)) playerPos.y = ground.y + skin;
    if (std::dynamic_pointer_cast<ShuttleFly>(fly))
        returnToNextScene(*this, *fly, skin);
    else
        dropBack(*this, *fly);
    showDisplay();
    const bool isRunning = before == GameState::Running || before == GameState::FlyScene;
    Master::setGameState(isRunning ? GameState::Running : before);
    // Emptied before it is called, so a callback that begins another flight doesn't have its own
    // entry wiped afterwards.
    std::exchange(onFlyFinished, {})();
    return 0;
}

}
