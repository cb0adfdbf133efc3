/*
 * Runs the stage behind the menus: it shows or hides it, drives the display of the hero alone and
 * times the camera shake. ShowSelectScene() only resets the state and sets isJustShow; the next
 * late frame begins the display, and later ones step the camera through StepHeroDisplay() or
 * StepMechDisplay(), as type says. The shake is counted apart from that, in onFrame(). The
 * displays share curState and curCameraMoveTime, so a new move has to set both.
 */
#include "game/menu/stage/select_scene_control.h"

#include "game/app/data_controller.h"
#include "game/app/types.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/tables/game_data_manager.h"
#include "game/menu/hub/ui_main.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/smooth_shake_effect.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/ui/panels/white_screen_ui.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(SelectSceneControl, Component,
         FIELDS(selectScene, selectCenter, camera, rt, smoothShake, levelUpEffect, levelUpEffectDelay,
                TavikAnim, CityInfoListOBJ)
             FIELDS(backToCoverCameraPoint, enterGameCameraPoint, enterTaskCameraPoint, mechaCameraPoint,
                    carCameraPoint, prepareMechaCameraPoint, prepareCarCameraPoint, backToCoverCameraMoveTime,
                    whitScreenBackToCoverTime, enterGameCameraMoveTime, whiteScreenStartTime,
                    enterTaskCameraMoveTime) FIELDS(m_shakeTs, selectAnimKeyTime, animatorTagStand)
                 FIELDS(startPlayerPoint, endPlayerPoint, startPlayerAnimKeyframes, maxPlayerJumpHeight,
                        startCameraMoveTime, carToMechaCameraMoveTime, endCameraMoveTime, mechaRecycleTime,
                        mechaRecycleEffect) FIELDS(VideoBoxAnim, videoBoxShadow, Corner, ShowBoxProbility)
                     FIELDS(type, curState, preState, isSceneActive, isJustShow, backToRoleUI, m_isShow, m_ts,
                            curShakeTs, curCameraMoveTime, startCameraPos, startCameraRot, isWhiteScreen,
                            firstPosition, firstRoate, curTime, totalTime, gravity, startSpeed,
                            targetPlayerPos, targetPlayerRot, isshow, isCameraOn)
                         METHODS(ShowSelectScene, SetBGSceneVisiable, CameraTransition, ShowLevelUpEffect,
                                 PlayTavikRandomAni, DoCameraEffect, ResetShakeCamera, OnRolePressed,
                                 OnEnterTask, OnExitTask, OnEnterGame, OnExitGame, EnterCoverScene,
                                 EnterCutScene, BackToCoverUI, BackCoverScene, GetCityInfoUIPos, OnPressed,
                                 OnBack, PlayAnim, ShowVideoBox, timeShowVideoBox, OnPointDownVideoBox,
                                 OnclickVideoBox, SetvideoBoxShadow))

float SelectSceneControl::ofHero(const std::vector<float>& values) {
    // The index may be negative while no hero is chosen, or lie past a short list; with three
    // values, heroes -1 and 3 both get 0.
    const int32_t hero = GameDataManager::getCurrentRoleIndex();
    return hero >= 0 && hero < static_cast<int32_t>(values.size()) ? values[static_cast<size_t>(hero)] : 0;
}

Ref<SelectSceneControl> SelectSceneControl::Insatance() {
    if (!instance)
        if (const auto stage = SceneObject::find("SelectScene")) instance = stage->get<SelectSceneControl>();
    return instance;
}

Ref<PlayerModelController> SelectSceneControl::Hero() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    return player ? player->characterModelCtrl : nullptr;
}

// Looked up anew on each call, as the mech comes and goes during a display. The result may be
// null, so callers test it.
Ref<MechModelControl> SelectSceneControl::Mech() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    return player && player->shipsContrl ? player->shipsContrl->m_mechControl : nullptr;
}

void SelectSceneControl::onWake() {
    instance = this;
    selectScene->setLayer("Openning", true); // apart from models in screens
    rt = &camera->object();
    // The camera's home has to be read before anything moves it: ShowSelectScene() and
    // MoveCameraHome() bring it back to these values.
    firstPosition = rt->localPosition();
    firstRoate = rt->localEulerAngles();
    ShowSelectScene(false, CameraType::主角, false);
    if (GameHelper::isFromLoading() && DataController::instance)
        DataController::instance->setActTavikSendTaskAni({this, &SelectSceneControl::PlayTavikRandomAni});
    // The field of view is settled before PlaceCityInfo(), which projects through this camera; a
    // later change would shift the screen against the board's buttons.
    FitTallScreens();
    PlaceCityInfo();
}

void SelectSceneControl::onEnabled() {
    if (levelUpEffect) levelUpEffect->setActive(false);
    stopRoutines();
}

void SelectSceneControl::FitTallScreens() {
    const Vector2 screen = camera->screenSize();
    const float aspect = screen.y / screen.x;
    // Height over width: 2400 by 1080 gives 2.22 and a view of 80, 2200 by 1080 gives 2.04 and 76.
    // At 2 or below the camera keeps its own value.
    if (aspect > 2.1f)
        camera->fieldOfView = 80;
    else if (aspect > 2)
        camera->fieldOfView = 76;
}

void SelectSceneControl::ShowSelectScene(bool isShow, CameraType display, bool) {
    type = display;
    isSceneActive = m_isShow = isShow;
    selectScene->setActive(isShow);
    if (!isShow) return;
    if (smoothShake) smoothShake->StopEffect();
    rt->setLocalPosition(firstPosition);
    rt->setLocalEulerAngles(firstRoate);
    if (const Ref<CameraFollow> run = CameraFollow::Instance) run->SetCameraOn(false);
    m_ts = 0;
    isJustShow = true;
    curState = Opening;
    // A hero who comes back from the mech resumes the animation at its key time, so that part is
    // taken off: with a shake at 2.5 s and a key time of 1 s, 1.5 s remain. backToRoleUI stays set
    // here, because BeginHeroDisplay() still needs it.
    curShakeTs = ofHero(m_shakeTs) - (backToRoleUI ? ofHero(selectAnimKeyTime) : 0);
    if (type == CameraType::主角) HideVideoBox();
    if (const auto hero = Hero()) hero->ShowPoliceLightEffect(false);
}

void SelectSceneControl::onLateFrame() {
    // Stands before the test of isSceneActive, so that the panel takes input again even when the
    // stage was hidden in the middle of a leave.
    if (leftPanel && curState != Leaving) BarLeftPanel(false); // something else came up meanwhile
    if (!isSceneActive) return;
    type == CameraType::主角 ? StepHeroDisplay() : StepMechDisplay();
    const auto hero = Hero();
    if (hero && hero->aniControl && hero->aniControl->animator)
        hero->ShowPoliceLightEffect(hero->aniControl->animator->hasTag(animatorTagStand));
}

// ---------------------------------------------------------------- the hero alone

void SelectSceneControl::StepHeroDisplay() {
    if (isJustShow) return BeginHeroDisplay();
    if (curState == IntoRun) return StepIntoRun();
    // MoveCamera() still returns true in the step that reaches the end, so even one long frame
    // gets past this line and the white screen is not missed.
    if (curState != BackToCover || !MoveCamera(backToCoverCameraPoint, backToCoverCameraMoveTime)) return;
    if (isWhiteScreen || curCameraMoveTime < whitScreenBackToCoverTime) return;
    isWhiteScreen = true;
    // The white screen gets what is left of the move: with 0.5 s and a start at 0.25 s, that is
    // 0.25 s. isWhiteScreen keeps the following frames from opening it again.
    WhiteScreenUI::Show({this, &SelectSceneControl::BackCoverScene},
                        backToCoverCameraMoveTime - whitScreenBackToCoverTime);
}

void SelectSceneControl::BeginHeroDisplay() {
    isJustShow = false;
    const auto hero = Hero();
    if (!hero) return;
    hero->object().setActive(true);
    hero->aniControl->Play("NoWeapon_Selected");
    hero->aniControl->UpdateAnimator(0);
    // Reads and clears the flag in one go, so that only the first display after the mech resumes
    // and later ones start from the beginning.
    if (std::exchange(backToRoleUI, false))
        ResumeSelectAnimation();
    else
        hero->PlayUIOpenningEffect(true, 0);
}

void SelectSceneControl::ResumeSelectAnimation() {
    // One time goes to the effect, the animator and the hub, which keeps the three in step. The
    // animator is moved on by it, so callers first put the animation at its start; they also make
    // sure there is a hero.
    const float time = ofHero(selectAnimKeyTime);
    const auto hero = Hero();
    hero->PlayUIOpenningEffect(true, time);
    hero->aniControl->UpdateAnimator(time);
    if (const Ref<UIMain> hub = UIMain::instance) hub->SetTime(time);
}

void SelectSceneControl::onFrame() {
    if (!m_isShow || !isSceneActive || type != CameraType::主角) return;
    m_ts += engine::frame::delta();
    // m_isShow makes this happen once per arming. For a hero without a shake time the limit is 0,
    // and the camera shakes in the first frame.
    if (m_ts < curShakeTs) return;
    m_isShow = false;
    m_ts = 0;
    MusicManager::PlaySkipSound();
    if (smoothShake) smoothShake->ShowEffect(1);
}

void SelectSceneControl::ResetShakeCamera() {
    if (smoothShake) smoothShake->StopEffect();
    // Without a chosen hero the shake stays off. Otherwise the full time counts again, and type is
    // set because onFrame() counts only in the hero's display.
    m_isShow = GameDataManager::getCurrentRoleIndex() >= 0;
    if (!m_isShow) return;
    m_ts = 0;
    type = CameraType::主角;
    curShakeTs = ofHero(m_shakeTs);
}

void SelectSceneControl::DoCameraEffect() {
    // The animation jumps to its key time, so the count restarts with the remainder. m_isShow is
    // left alone: a shake that has already happened does not come twice.
    m_ts = 0;
    curShakeTs = ofHero(m_shakeTs) - ofHero(selectAnimKeyTime);
    const auto hero = Hero();
    if (!hero) return;
    hero->aniControl->Play("NoWeapon_Selected", 0);
    hero->aniControl->UpdateAnimator(0);
    ResumeSelectAnimation();
    hero->ShowPoliceLightEffect(false);
}

void SelectSceneControl::OnRolePressed() {
    const auto hero = Hero();
    if (type != CameraType::主角 || !hero || !hero->aniControl->animator) return;
    // Only the two resting states take a press; during a change between plane and person it is
    // ignored.
    const bool isPlane = hero->aniControl->animator->isIn("飞机待机");
    if (!isPlane && !hero->aniControl->animator->isIn("NoWeapon_Stand")) return;
    MusicManager::PlayUIRoleEvolution();
    hero->Play(isPlane ? "飞机变人" : "人变飞机");
}

// ---------------------------------------------------------------- around the hero

void SelectSceneControl::SetBGSceneVisiable(bool isShow) {
    if (selectCenter) selectCenter->setActive(isShow);
    GameControl::instance->SetPetShow(isShow);
}

void SelectSceneControl::CameraTransition(bool isState) {
    isCameraOn = isState;
}

void SelectSceneControl::ShowLevelUpEffect() {
    // Ends a wait still going on, so a second call starts the delay over instead of running two
    // side by side.
    stopRoutines("LevelUp");
    startRoutine(LevelUp(), "LevelUp");
}

Routine SelectSceneControl::LevelUp() {
    if (!levelUpEffect) co_return;
    levelUpEffect->setActive(false);
    co_await engine::seconds(levelUpEffectDelay);
    levelUpEffect->setActive(true);
}

void SelectSceneControl::PlayTavikRandomAni() {
    TavikAnim->play(engine::str("发布任务", engine::random::range(1, 4)));
}

Vector3 SelectSceneControl::GetCityInfoUIPos() {
    // Holds for the camera's present pose only; ask again after the camera has moved.
    return camera->worldToScreen(CityInfoListOBJ->position());
}

}
