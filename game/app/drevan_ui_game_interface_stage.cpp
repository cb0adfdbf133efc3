/*
 * Passes what the menus ask for to the stage, which stage() looks up anew on each use. Without a
 * stage most calls do nothing, but three still answer: MechUIExit runs its callback,
 * GetCityInfoUIPos gives a default Vector3, and EnterRun starts the loading through GameControl.
 */
#include "game/app/drevan_ui_game_interface.h"
#include "game/app/types.h"
#include "game/core/helper/game_helper_build.h"
#include "game/menu/stage/select_scene_control.h"
#include "game/run/rules/game_control.h"

#include "engine/animation/animator.h"

// The stage behind the menus. Scenes without menus have none.
namespace game {

namespace {

Ref<SelectSceneControl> stage() {
    return SelectSceneControl::Insatance();
}

}

void DrevanUIGameInterface::MechUIExit(CallBack_Void callback) {
    // The callback has to be dealt with on both paths, or a caller waiting for the exit would wait
    // forever in a scene without a stage.
    if (stage())
        stage()->OnBack(std::move(callback));
    else
        callback();
}
void DrevanUIGameInterface::OnClickMechChange() {
    if (stage()) stage()->OnPressed();
}
void DrevanUIGameInterface::OnClickRoleChange() {
    if (stage()) stage()->OnRolePressed();
}
void DrevanUIGameInterface::BackToCoverUI() {
    if (stage()) stage()->BackToCoverUI();
}
void DrevanUIGameInterface::SkipDoCameraEffect() {
    if (stage()) stage()->DoCameraEffect();
}
void DrevanUIGameInterface::SelectSceneCameraChange(bool isState) {
    if (stage()) stage()->CameraTransition(isState);
}
Vector3 DrevanUIGameInterface::GetCityInfoUIPos() {
    return stage() ? stage()->GetCityInfoUIPos() : Vector3();
}
void DrevanUIGameInterface::ShowSelectScene(bool isShow, CameraType type, bool isStrightShowTavik) {
    if (stage()) stage()->ShowSelectScene(isShow, type, isStrightShowTavik);
}
void DrevanUIGameInterface::SetSelectBGScene(bool isShow) {
    if (stage()) stage()->SetBGSceneVisiable(isShow);
}
void DrevanUIGameInterface::StartTask() {
    if (stage()) stage()->OnEnterTask();
}
void DrevanUIGameInterface::EndTask() {
    if (stage()) stage()->OnExitTask();
}
void DrevanUIGameInterface::ShowSelectLevelUpEffect() {
    if (stage()) stage()->ShowLevelUpEffect();
}

// --- a run's start and end

void DrevanUIGameInterface::ShowVideoBox(bool isShown) {
    if (!stage()) return;
    if (stage()->VideoBoxAnim) stage()->VideoBoxAnim->object().setActive(isShown);
    // Corner is touched only while the box is being shown, and then stays hidden on Android.
    // Hiding the box leaves Corner as it was.
    if (isShown && stage()->Corner) stage()->Corner->setActive(!GameHelper::isAndroid());
}

// From elsewhere the run begins without the camera's way there, once the caller has said what it is to be.
void DrevanUIGameInterface::EnterRun() {
    // A stage that exists but is not active counts as none here, so both cases take the direct way
    // into loading.
    if (stage() && stage()->isSceneActive)
        stage()->OnEnterGame();
    else
        GameControl::instance->callLater("StartLoadGame", 0);
}
void DrevanUIGameInterface::LeaveRun() {
    if (stage()) stage()->OnExitGame();
}

}
