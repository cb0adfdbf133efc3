/*
 * Plays the scene behind the title and the cuts into the hub and into a run, as routines that
 * start clips, wait and then hand over. StartCoverScene begins with the planes' arrival or at rest
 * and opens the title; OnEnterSelectScene ends in SelectModelUI::StartGame. For a run,
 * OnEnterGameScene stores its callback and hands over to startGameCallback; StartGame calls the
 * stored one before its cut, so it has to come second. The routines share the scenes object, and
 * isWaySkipped carries a tap from the departure into the cut.
 */
#include "game/menu/title/cover_scene.h"

#include "game/app/data_controller.h"
#include "game/app/game_model_helper.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/tables/game_data_manager.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/menu/title/select_model_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/panels/white_screen_ui.h"

#include "engine/animation/clip_player.h"
#include "engine/input/input.h"

#include <utility>

namespace game {

DESCRIBE(CoverScene, Component,
         FIELDS(scenes, startCameraAnim, startBaseAnim, startPlaneAnim, cutCameraAnim, cutPlaneAnim,
                whiteScreenKeyframe, destroyPlaneTime, rotateTarget, startCoverRotate, startGameRotate, cloud,
                planes, isWaySkipped, PanelBannerPushTime, PanelBannerPushNum) STATICS(isFirstShowCover)
             METHODS(StartCoverScene, OnEnterSelectScene, OnEnterGameScene, StartGame, OnEnterCutScene,
                     ShowStartCamera, CreateCoverPlanes, DestroyCoverPlanes, ShowPush))

namespace {

constexpr char pushIn[] = "推镜", sway[] = "循环摇摆", arrival[] = "飞机入仓", baseAtRest[] = "飞行基地",
               planesArrive[] = "进去的飞机", intoWhite[] = "白屏镜头", planeLeaves[] = "出来的飞机",
               cameraLeaves[] = "开始摄像机", cutPlane[] = "过场飞机", cutCamera[] = "过场摄像机";

// Counts from 1, so the second flight takes steps[1]. Outside 1 to 3 nothing is sent, which also
// keeps the index inside the array.
void sendFlyStep(int32_t times) {
    const LogArrive steps[] = {LogArrive::进入游戏后角色首次飞出指挥所,
                               LogArrive::进入游戏后角色第二次飞出指挥所,
                               LogArrive::进入游戏后角色第三次飞出指挥所};
    if (times >= 1 && times <= 3) DataController::SendGuideLog(static_cast<int32_t>(steps[times - 1]));
}

}

void CoverScene::onWake() {
    instance = this;
    scenes->setLayer("Openning", true);
    scenes->setActive(false);
}

// The flag switches between two sets that are not shown together: the base with its camera and
// planes, or the cut with its cloud.
void CoverScene::ShowStartCamera(bool isStart) {
    for (const auto& player : {startCameraAnim, startBaseAnim, startPlaneAnim})
        player->object().setActive(isStart);
    rotateTarget->parent()->setActive(isStart);
    for (const auto& player : {cutCameraAnim, cutPlaneAnim}) player->object().setActive(!isStart);
    cloud->setActive(!isStart);
}

// ---------------------------------------------------------------- behind the title

void CoverScene::StartCoverScene() {
    scenes->setActive(true);
    ShowStartCamera(true);
    rotateTarget->setLocalEulerAngles(startCoverRotate);
    // The flag is static, so the arrival plays once per run of the program, even if the component
    // is created anew.
    if (isFirstShowCover) {
        isFirstShowCover = false;
        CreateCoverPlanes();
        startCameraAnim->play(pushIn);
        startBaseAnim->play(pushIn);
        startCameraAnim->queue(sway);
        startBaseAnim->queue(arrival);
        startBaseAnim->queue(baseAtRest);
        startPlaneAnim->play(planesArrive);
        startRoutine(ShowMainUI());
    } else {
        startCameraAnim->stop();
        startBaseAnim->stop();
        startCameraAnim->play(sway);
        startBaseAnim->play(baseAtRest);
        OpenTitle();
        PackagePushManage::Show(TypePos::选人到封面);
    }
    MusicManager::KeepMenuBGM();
}

void CoverScene::OpenTitle() {
    SelectModelUI::Show();
    // The member is emptied before the call, so a callback that sets titleCallback again keeps its
    // new value.
    std::exchange(titleCallback, {})();
}

// Fills one entry of planes per hero slot. "player" is moved to the end so that the slots before
// it count from 0: six children give planes 0 to 4. Without children the size stays 0 instead of
// wrapping round from -1.
void CoverScene::CreateCoverPlanes() {
    SceneObject& slots = startPlaneAnim->object();
    if (const auto runner = slots.child("player")) runner->setLastSibling();
    planes.assign(static_cast<size_t>(std::max(slots.childCount() - 1, 0)), {});
    GameModelHelper* heroes = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Role1);
    if (!heroes) return;
    for (size_t i = 0; i < planes.size(); ++i) {
        const Ref<SceneObject> plane = heroes->loadModle(static_cast<int32_t>(i)).modelObj;
        if (!plane) continue;
        // A model that doesn't load leaves its entry null, so that the index still matches the
        // slot and destroyPlaneTime.
        planes[i] = plane;
        plane->setParent(slots.child(static_cast<int>(i))->child(0), false);
        plane->setLocalPosition({});
        plane->setLocalRotation({});
        plane->setLocalScale(Vector3::one());
        plane->setActive(true);
        // The planes are loaded after onWake has set the layer of scenes, so they need it set for
        // themselves.
        plane->setLayer("Openning", true);
        plane->send("getAnimatorCtrl");
        plane->send("Play", "飞行");
    }
}

void CoverScene::DestroyCoverPlanes() {
    for (const Ref<SceneObject>& plane : planes)
        if (plane) engine::destroy(plane);
    planes.clear();
}

Routine CoverScene::ShowMainUI() {
    GameHelper::SendGPFirebaseLog("Entergamelog", "主界面", false);
    while (startPlaneAnim->isPlaying() && !engine::input::isPointerDown()) { // who taps has seen enough
        const double time = startPlaneAnim->state(planesArrive).time;
        // A plane without a time in destroyPlaneTime stays until DestroyCoverPlanes. With times of
        // 1.5 and 2, at 1.6 seconds the first plane goes and the second stays; its entry becomes
        // null so that the next frame doesn't destroy it again.
        for (size_t i = 0; i < std::min(planes.size(), destroyPlaneTime.size()); ++i) {
            if (!planes[i] || time < destroyPlaneTime[i]) continue;
            engine::destroy(planes[i]);
            planes[i] = nullptr;
        }
        co_await engine::nextFrame();
    }
    OpenTitle();
    const Ref<DataController> data = DataController::instance;
    if (GameHelper::IsIos() && data && data->curPayType == IOSPayArea::国内版) ShowPush();
    DestroyCoverPlanes();
    MusicManager::PlayRandomMenu();
}

// ---------------------------------------------------------------- into the hub, and out into a run

void CoverScene::OnEnterSelectScene() {
    startCameraAnim->play(intoWhite);
    startBaseAnim->play(intoWhite);
    startRoutine(EnterSelectScene());
}

Routine CoverScene::EnterSelectScene() {
    const float length = startCameraAnim->state(intoWhite).length();
    // With a clip of 4 seconds and a keyframe of 0.25, the flash begins after 1 second and is
    // given the remaining 3.
    co_await engine::seconds(length * whiteScreenKeyframe);
    WhiteScreenUI::Show({this,
                         [this] {
                             SelectModelUI::StartGame();
                             scenes->setActive(false);
                         }},
                        length * (1 - whiteScreenKeyframe));
}

// The callback is only stored here; StartRun calls it. In PK mode there is no departure and
// startGameCallback is called at once, so it must be registered before either way.
void CoverScene::OnEnterGameScene(CallBack_Void callback) {
    enterCutSceneCallback = std::move(callback);
    if (!DataController::isPkMode()) {
        startRoutine(EnterCutScene());
        return;
    }
    scenes->setActive(false);
    startGameCallback();
}

Routine CoverScene::EnterCutScene() {
    MusicManager::PlayBGM1();
    MusicManager::PlayerLockRoleSound(GameDataManager::getCurrentRoleIndex());
    scenes->setActive(true);
    ShowStartCamera(true);
    rotateTarget->setLocalEulerAngles(startGameRotate);
    startPlaneAnim->play(planeLeaves);
    startCameraAnim->play(cameraLeaves);
    const int32_t times = DataController::PlayFlyAniTimes() + 1;
    // The raised count is saved before the flight is over, so a skipped flight counts too.
    DataController::setPlayFlyAniTimes(times);
    sendFlyStep(times);
    // Forgets a tap left from before, which would end this departure after one frame.
    isWaySkipped = false;
    do { // whoever waits for the run has put the hero into the plane by then
        co_await engine::nextFrame();
    } while ((startPlaneAnim->isPlaying() || startCameraAnim->isPlaying()) && !SkipsWay());
    startPlaneAnim->stop(); // or the next departure would go on from here
    startCameraAnim->stop();
    // StartRun only turns scenes on again, so the change to the cut's set has to be made here,
    // before startGameCallback.
    ShowStartCamera(false);
    scenes->setActive(false);
    startGameCallback();
}

// ---------------------------------------------------------------- cuts

void CoverScene::StartGame(CallBack_Void callback) {
    startRoutine(StartRun(std::move(callback)));
}

// Remembers the tap: once true, it stays so until PlayCut or EnterCutScene resets it. After a tap
// during the departure, the cut that follows ends after its first frame.
bool CoverScene::SkipsWay() {
    isWaySkipped = isWaySkipped || engine::input::isPointerDown();
    return isWaySkipped;
}

Routine CoverScene::PlayCut() {
    cutPlaneAnim->play(cutPlane);
    cutCameraAnim->play(cutCamera);
    do {
        co_await engine::nextFrame();
    } while ((cutPlaneAnim->isPlaying() || cutCameraAnim->isPlaying()) && !SkipsWay());
    // The skip is used up here, so a later cut plays in full unless tapped itself.
    isWaySkipped = false;
    cutPlaneAnim->stop();
    cutCameraAnim->stop();
    scenes->setActive(false);
}

Routine CoverScene::StartRun(CallBack_Void callback) {
    scenes->setActive(true);
    // Called with the scene already on and before the cut's clips start; the parameter callback
    // waits until they have ended or been skipped.
    enterCutSceneCallback();
    Routine cut = PlayCut();
    co_await std::move(cut);
    callback();
}

void CoverScene::OnEnterCutScene(CallBack_Void callback) {
    // Held in the member until the cut ends, so a second call before then replaces the callback.
    exitCutSceneCallback = std::move(callback);
    startRoutine(StartCutScene());
}

Routine CoverScene::StartCutScene() {
    scenes->setActive(true);
    // No departure comes before this cut, so it chooses the set itself.
    ShowStartCamera(false);
    Routine cut = PlayCut();
    co_await std::move(cut);
    exitCutSceneCallback();
}

}
