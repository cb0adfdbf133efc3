/*
 * Moves the player between the menus and a run, and sets up the object that the screens talk to.
 * Each change of scene is a coroutine: it sets loadScene first, shows the loading panel, then
 * keeps the load in async, and the progress getters read both. The way back goes through ShowMenu,
 * which reloads the menu scene only when another one is up, clears the run's panels and then opens
 * the chosen screen. isReturning holds back the actions given to WhenInMenuScene during that load.
 * Calls to the game itself go through mInf.
 */
#include "game/app/kv_ui_interface.h"

#include "game/app/data_controller.h"
#include "game/app/test_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/title/cover_scene.h"
#include "game/presentation/sound/music_manager.h"
#include "game/scenes/stories/ui_speak.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/tasks/offers/ui_activity.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <cmath>

namespace game {

// SetEnemyPosition has two overloads, so each is listed with its signature; the bare name would
// not tell them apart.
DESCRIBE(KVUIInterface, Component,
         FIELDS(mInf, SelectRoleId, loadScene, acquiredToyCardDistance, disCheck, isPre1000, isTestPet)
             METHODS(AcquriedToyCardDistance, setAcquriedToyCardDistance, DisCheck, setDisCheck, IsPre1000,
                     setIsPre1000, IsTestPet, setIsTestPet, ShowTestPetPanl, SelectRole, GetSelectedRoleId,
                     GotoGameScene, GoToLevelModelScene, GotoMenuScene, GetGameLoadProgress,
                     GetLevelLoadProgress, getLoadScene, GetPlayerSingleRoundCurrency,
                     GetPlayerSingleRoundCurrencyWithAdd, GetPlayerSingleRoundCurrencyAdd,
                     GetPlayerSingleRoundCurrencyWithoutEncode, AddPlayerSingleRoundCurrency, GetRuntime,
                     GetPlayerRunTime, GetPlayerRunScore, GetPlayerRunDistance, GetPlayerRunScoreWithAdd,
                     GetPlayerRunScoreAdd, GetPlayerDebris, GetItemTotalCount, GetNextCardDistance,
                     CanFreeResurrect, isFirstFreeResurrect, getResurrectCost, PayPlayerResurrection,
                     PlayerResurrection, PauseGame, ResumeGame, ResumeGameSimple, SaveGameStateAndPause,
                     ReverseGameState, IsGameRunState, IsGamePause, OnPlayerHurt, getRoleBlood,
                     GetPlayerMaxHealth, SetIsShowEnemy, GetEnemyPosition, CreateClickItem, TapClickItem,
                     ShowBlankView, ShowBlackView, ShowWaterView, HidePropInGameRun, UsePrivilege, ShowTrail,
                     SetPropInfo, StartRelay, ResetRoleView, UnlockRole, IsRoleUnlock, IsAllRoleUnlock,
                     GetRoleLevel, IsAllRoleUpgradeToMax, GetRoleMaxLevel, GetRolesNum, UpgradeRole,
                     UpgradeMax, IsDrevan, GetMaxRoleModel, GetBoatModelByLevel, ShowTipUI, IsMute, setIsMute,
                     GetTopDepth, PlayPlayerAni, PlayPlayerAnim, PlayPetAnim, doPlayIdleAni, PlayNeedPetAnim,
                     PayUnlockRole) OVERLOAD(SetEnemyPosition, void(Vector3, int32_t))
                 OVERLOAD(SetEnemyPosition, void(int32_t)))

namespace {

// Written to Game_Level once the menus are back; it differs from the -1 that GotoGameScene writes,
// so the two states stay distinguishable.
constexpr int32_t noLevel = -9999;
constexpr char loadingPanel[] = "LoadGameScenePanel";

// Does nothing without a manager or when the panel is not found, so callers can name panels that
// may never have been opened.
void hide(const char* panel) {
    const Ref<UIManager> panels = UIManager::instance;
    if (panels && panels->GetPanel(panel)) GameHelper::HidePanelPoor(panels, panel, false);
}

}

// Stays with the panels, beside which it stands.
void KVUIInterface::onWake() {
    // A second copy removes itself before touching anything, so the first one keeps its mInf and
    // its state.
    if (instance && instance != this) return engine::destroy(this);
    GameDataManager::Initialize();
    // A stand-by interface, so that calls made before SetUIInterface still have an object to
    // reach.
    mInf = std::make_shared<TestUIInterface>();
    instance = this;
}

// The other methods use mInf without a check, so the interface passed in must not be null.
void KVUIInterface::SetUIInterface(std::shared_ptr<UIInterface> inf) {
    mInf = std::move(inf);
}

void KVUIInterface::ShowTestPetPanl() {
    engine::logInfo("showTestPet");
    isTestPet = true;
}

// ---------------------------------------------------------------- changes of scene

float KVUIInterface::GetGameLoadProgress() {
    return mInf->getLoadAssetPercent();
}
// The scene has to be in before the game's own asset percentage counts. Until then this gives 0,
// both while async is still empty and while its load is running; in the menus, with loadScene at
// 1, the asset percentage is returned directly.
float KVUIInterface::GetLevelLoadProgress() {
    const bool isStillAtHome = loadScene == 2 && (!async || !async->isDone);
    return isStillAtHome ? 0 : mInf->getLoadAssetPercent();
}

void KVUIInterface::GotoGameScene() {
    DataController::instance->SaveGameData(false, false, false);
    // Set before the load starts. GoToLevelModelScene leaves Game_Level alone, so there the
    // caller's level stays in force.
    GameDataManager::setVal(G_DataType::Game_Level, -1);
    startRoutine(LoadGameScene());
}

void KVUIInterface::GoToLevelModelScene() {
    startRoutine(LoadLevelScene());
}

Routine KVUIInterface::LoadGameScene() {
    loadScene = 2;
    // Drops the handle of an earlier load, whose isDone would otherwise make GetLevelLoadProgress
    // take this one for finished.
    async = nullptr;
    GameHelper::ShowPanelPoor(UIManager::instance, loadingPanel, 0);
    async = engine::scene::loadInBackground(loadScene);
    co_await engine::endOf(async);
}

Routine KVUIInterface::LoadLevelScene() {
    UniversalVideoManager::HideBanner();
    DataController::instance->SaveGameData(false, false, false);
    loadScene = 2;
    async = nullptr;
    GameHelper::ShowPanelPoor(UIManager::instance, loadingPanel, 0);
    // One frame passes between showing the panel and starting the load. async is empty meanwhile,
    // which GetLevelLoadProgress counts as not loaded.
    co_await engine::nextFrame();
    async = engine::scene::loadInBackground(loadScene);
    co_await engine::endOf(async);
}

void KVUIInterface::GotoMenuScene(int32_t menu_map_activity_select, bool PlayBGM) {
    if (const Ref<DataController> data = DataController::instance) data->setGameTimes(data->GameTimes() + 1);
    hide(GameRunUI::c_name);
    UISpeak::Hide(); // else it speaks on at home
    engine::frame::setTimeScale(1);
    startRoutine(ShowMenu(menu_map_activity_select, PlayBGM));
}

// After a level another scene is there than the one with the menus, which only endless runs and races know.
Routine KVUIInterface::ReturnToMenuScene() {
    isReturning = true;
    GameHelper::ShowPanelPoor(UIManager::instance, loadingPanel, 0);
    MusicManager::KeepMenuBGM(); // which that picture stops, on the way into a run
    MusicManager::SetMenuBGMVolume(0.5f);
    // loadScene is already 1 here, because ShowMenu sets it before calling; this routine does not
    // choose the scene itself.
    async = engine::scene::loadInBackground(loadScene);
    // Two waits follow each other: first for the scene, then for the game's assets to reach 1. A
    // failed load skips the second wait, which might otherwise never end.
    co_await engine::endOf(async);
    while (!async->hasFailed && GetGameLoadProgress() < 1) co_await engine::nextFrame();
    hide(loadingPanel);
}

void KVUIInterface::WhenInMenuScene(const CallBack_Void& action) {
    startRoutine(AwaitMenuScene(action));
}

// Takes the action by value, because the coroutine can go on after the reference given to
// WhenInMenuScene is gone.
Routine KVUIInterface::AwaitMenuScene(CallBack_Void action) {
    while (isReturning) co_await engine::nextFrame();
    action();
}

Routine KVUIInterface::ShowMenu(int32_t menu, bool withMusic) {
    // Must come before the return load, which uses it as the scene to fetch.
    loadScene = 1;
    if (IsDrevan()) co_await ReturnToMenuScene();
    isReturning = false; // only now, or who waits for it would be covered by the menu
    // Set again although GotoMenuScene did so, since many frames may have passed during the load.
    engine::frame::setTimeScale(1);
    GameDataManager::setVal(G_DataType::Game_Level, noLevel);
    hide(GameRunUI::c_name);
    hide("GameOverPanel");
    hide("TutorialPanel");
    hide("GameSendPanel");
    OpenMenu(menu);
    co_await engine::nextFrame();
    // With music not asked for, menu music that is already on keeps playing, and anything else is
    // paused.
    if (!withMusic && !MusicManager::isMenuBGM()) MusicManager::PauseBGM(); // a result's music goes on
    if (!withMusic) co_return;
    MusicManager::KeepMenuBGM();
    MusicManager::SetMenuBGMVolume(0.5f);
}

// Choices 0 and 1 open the same hub; they differ in the flag that tells it whether a result came
// before, and in the position given to the package offer. An unknown number opens nothing, though
// ShowMenu has already closed the run's panels by then.
void KVUIInterface::OpenMenu(int32_t menu) {
    const auto openHub = [](bool isFromResult) {
        UIMain::Show(true, -1, RoleAni::Select, true, isFromResult);
    };
    switch (menu) {
    case 0:
        openHub(true);
        return UIMain::instance->Offer([] { PackagePushManage::Show(TypePos::结算到选人); });
    case 1:
        openHub(false);
        return UIMain::instance->Offer([] { PackagePushManage::Show(TypePos::暂停到选人); });
    case 2:
        return UIActivity::Show();
    case 3:
        return CoverScene::instance->StartCoverScene();
    default:
        return;
    }
}

// True in any scene not named "Menu". The answer comes from the scene that is loaded, not from
// loadScene, which changes before the load does.
bool KVUIInterface::IsDrevan() {
    engine::logInfo("now scene is " + engine::scene::name());
    return engine::scene::name() != "Menu";
}

// ---------------------------------------------------------------- this and that

bool KVUIInterface::IsMute() {
    // Kept as 1 or 0 in the player's saved values; with nothing saved the sound is on.
    return PlayerUtils::GetInt("NewIsMute", 0) == 1;
}
void KVUIInterface::setIsMute(bool value) {
    PlayerUtils::Save("NewIsMute", value ? 1 : 0);
}

// Depth is the distance of the top panel from z = 0, whichever side it lies on: z = -350 gives
// 350. With no panel open it is 0.
int32_t KVUIInterface::GetTopDepth() {
    const SceneObject* top = UIManager::instance->GetTopPanel();
    return top ? engine::toInt(std::abs(top->localPosition().z)) : 0;
}

void KVUIInterface::PlayPlayerAni() {
    // Stops a start that is still waiting, so quick repeated calls end in one animation. The name
    // must be the same in both calls for this to work.
    stopRoutines("PlayPlayerAnim");
    startRoutine(PlayPlayerAnim(), "PlayPlayerAnim");
}
Routine KVUIInterface::PlayPlayerAnim() {
    co_await engine::seconds(0.01);
    mInf->PlayRoleChoiceAnima(engine::random::range(1, 3));
}

void KVUIInterface::PlayPetAnim(int32_t petId) {
    // As with the hero, the newest request wins: a pet chosen within the short delay replaces the
    // one before it.
    stopRoutines("doPlayIdleAni");
    startRoutine(doPlayIdleAni(petId), "doPlayIdleAni");
}
Routine KVUIInterface::doPlayIdleAni(int32_t petId) {
    engine::logInfo("doPlayIdleAni start");
    co_await engine::seconds(0.01);
    mInf->PlayChoiceAnima(petId);
    engine::logInfo("doPlayIdleAni end");
}

Routine KVUIInterface::PlayNeedPetAnim() {
    co_await engine::seconds(0.1);
    mInf->PlayNeedPetAni();
}

}
