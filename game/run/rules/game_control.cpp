/*
 * Carries a run from the loaded scene to its end and puts the hero's models on show in the menus.
 * onFirstFrame gathers the managers and lays out the road, LoadRoad has the assets loaded, and the
 * way then leads through OnSpawnLoaded, OnPlayerCreated and StartCG to StartGameRun, which sets
 * the state to Running. Several of these steps hand the next one on as a callback, so a step may
 * finish at once or many frames later. ResetGame takes up a lost run again, while ExitGame and
 * EndPkRunGame close one.
 */
#include "game/run/rules/game_control.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/hud/buttons/game_run_skill_ui.h"

#include "game/app/data_controller.h"
#include "game/app/drevan_ui_game_interface.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/types.h"
#include "game/arena/pk/pk_game_over.h"
#include "game/bosses/road/boss_manager.h"
#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/enemies/enemy_manager.h"
#include "game/enemies/npc_manager.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/run/game_run_target_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/menu/stage/fly_earth_control.h"
#include "game/menu/stage/select_scene_control.h"
#include "game/modes/special/special_plays.h"
#include "game/pickups/boxes/item_drop_mgr.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/win_camera.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/presentation/types.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_date.h"
#include "game/run/player/player_flags.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/run/runner/running.h"
#include "game/scenes/game_openning.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/scenes/start_cg_ctrl.h"
#include "game/scenes/stories/ui_speak.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/tasks/quests/random_mission_manager.h"
#include "game/ui/panels/ui_manager.h"
#include "game/ui/panels/white_screen_ui.h"

#include "engine/base/options.h"
#include "engine/base/text.h"
#include "engine/render/camera.h"
#include "engine/render/material.h"
#include "engine/render/scene_settings.h"
#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(GameControl, Component,
         FIELDS(groundManger, playerFlags, bossManager, assetManager, tutorialManager, spawnManager,
                skillManager, startCGCtrl, shipsControl, playerControl, fishPrefab, startMultiple,
                isLevelMode, playerId, levelId, countryId, timeTravelId, m_cameraTemp, boxRatio,
                defaultSkybox, newPetScale)
             METHODS(CountryID, OnSpawnLoaded, StartLoadGame, StartGame, ResetSomeValue, OnPlayerCreated,
                     StartCG, LoadAttackAttributes, StartGameRun, ShowGameUI, ShowStory, StoryCallBack,
                     ResetGame, ExitGame, EndPkRunGame, InitPKRun, InitEndless, PlayRoleAni, CreateRole,
                     ChangeAnimatorControl, CreatePet, CreateMech, CreateMechModelUI, SetPetShow,
                     CreateMainModelUI, SetLoadCameraShow, PassiveSkill, getRuningID, onShipInit,
                     ChangeSelectRole) STATICS(gameTimeScale))

namespace {

void setRunCamera(bool isOn) {
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) camera->SetCameraOn(isOn);
}

// StartGameRun passes 0.5, ResetGame and ExitGame pass 0. Without a player or his models nothing
// happens.
void setShadow(const Ref<PlayerControl>& player, float strength) {
    if (player && player->shipsContrl) player->shipsContrl->SetshadowMaterial(strength);
}

}

void GameControl::onWake() {
    instance = this;
    // Without the way through loading, the scene's own playerId names the hero: 2 is passed on as
    // 102.
    if (!GameHelper::isFromLoading()) DataController::SetHeroID(101, playerId + 100);
    // Kept so that ExitGame can put it back, whatever sky the run has set meanwhile.
    defaultSkybox = engine::sceneSettings().sky;
    const Ref<KVUIInterface> screens = KVUIInterface::instance;
    const Ref<DataController> data = DataController::instance;
    // The start options count only while no data has started. Otherwise loadScene 2 takes the mode
    // from the current level, where -1 means none, and in the remaining cases isLevelMode stays as
    // the scene has it.
    if (!data || !data->hasStarted)
        UseStartOptions();
    else if (screens && screens->loadScene == 2)
        isLevelMode = ModelLevelManager::instance().CurLevelID() != -1; // an activity's run is endless
    // Must come after the mode is settled, since both branches above can change it. In level mode
    // onFirstFrame uses the LevelModelManager without testing for it, so it has to be on this
    // object by then.
    if (isLevelMode)
        object().getOrAdd<LevelModelManager>().levelID = ModelLevelManager::instance().CurLevelID();
}

// "--mode level --level 3" begins that run when the game starts, without menus.
void GameControl::UseStartOptions() {
    const std::string mode = engine::options::get("mode");
    if (mode == "pk") GameDataManager::SetGameMode(5);
    if (mode != "level") return;
    isLevelMode = true;
    levelId = engine::parseInt(engine::options::get("level"), 1);
    // The number is kept in two more places because they have different readers: ShowGameUI asks
    // for Game_Level, and onWake reads the current level ID right after this method.
    GameDataManager::setVal(G_DataType::Game_Level, levelId);
    ModelLevelManager::instance().setCurLevelID(levelId);
}

// On a weak device the answer is 4 unless the parameter LowCountry is false; missing data counts
// as true. With countryId 2, a strong device gets 2 and a weak one 4.
int32_t GameControl::CountryID() const {
    const bool isWeak = QualityManager::isLow || QualityManager::isResourceLow;
    const Ref<DataController> data = DataController::instance;
    return isWeak && (!data || data->GetBoolParam("LowCountry", true)) ? 4 : countryId;
}

// ---------------------------------------------------------------- from the scene to the run

void GameControl::onFirstFrame() {
    if (const Ref<KVUIInterface> screens = KVUIInterface::instance)
        screens->SetUIInterface(std::make_shared<DrevanUIGameInterface>());
    // Fetched in the first frame and not in onWake, because components such as this one set their
    // instance only in onWake, and another's may come later than ours.
    groundManger = GroundManager::Instance();
    bossManager = BossManager::instance;
    tutorialManager = TutorialManager::instance;
    spawnManager = SpawnManager::Instance();
    assetManager = AssetManager::instance;
    skillManager = SkillManager::Instance();
    if (const Ref<DataController> data = DataController::instance) data->initGameData();
    if (tutorialManager) tutorialManager->Init();
    if (isLevelMode) {
        LevelModelManager& level = *LevelModelManager::Instance;
        level.Initialize();
        // Level 3 needs a child "Level3" under the ground manager. If it is missing, the method
        // ends here, before the game state is set and LoadRoad is started, so no run can begin.
        if (groundManger && !groundManger->object().child(engine::str("Level", level.levelID))) {
            engine::logError(engine::str("There is no level ", level.levelID,
                                         ": Managers/GroundManager holds no road for it"));
            return;
        }
        if (groundManger) groundManger->InitLevelModel(level.levelID);
        if (level.IsFishLevel() && fishPrefab) fishPrefab->setActive(true);
    } else if (groundManger) {
        DataController::isPkMode() ? InitPKRun() : InitEndless();
    }
    ShowPanel("TutorialPanel");
    playerControl = PlayerControl::Instance();
    if (playerControl) playerControl->characterData->onStartGame();
    Master::setGameState(GameState::Start);
    // The multiplier is static and would otherwise carry the value of an earlier run into this
    // scene.
    CharacterState::speedMultiplier = startMultiple;
    startRoutine(LoadRoad(), "LoadRoad");
}

// Where little is to be loaded, the run starts within this call: all of the scene must have had its first
// frame.
Routine GameControl::LoadRoad() {
    co_await engine::nextFrame();
    if (assetManager) assetManager->LoadAsset({this, &GameControl::OnRoadLoaded});
}

void GameControl::onRemoved() {
    // The scene can go away in the middle of a run, without ExitGame; the scope must not outlive
    // it.
    RunScope::end();
}

// A level goes on to OnSpawnLoaded by itself, at once or when the pools are ready. With pools, an
// endless run or a race gets an empty callback and waits for a call of StartLoadGame or StartGame.
void GameControl::OnRoadLoaded(std::shared_ptr<PreloadingData> data) {
    // Without pools there is nothing more to wait for.
    if (!spawnManager)
        isLevelMode ? OnSpawnLoaded() : StartGame();
    else if (isLevelMode)
        spawnManager->Init(data, {this, &GameControl::OnSpawnLoaded});
    else
        spawnManager->Init(data, {});
}

void GameControl::StartLoadGame() {
    // Each of these conditions alone skips the cover planes and starts at once: a race, low
    // quality, a game over panel not yet shown for the first time, or canFly being false.
    // Otherwise StartGame follows as the callback of CreateCoverPlanes.
    if (DataController::isPkMode() || QualityManager::isLow || !DataController::GameOverPanelHasFirstShow() ||
        !FlyEarthControl::canFly())
        StartGame();
    else
        FlyEarthControl::Insatance()->CreateCoverPlanes({this, &GameControl::StartGame});
}

void GameControl::StartGame() {
    const Ref<DataController> data = DataController::instance;
    // ExitGame replaces this 1 with androidSafeAreaH again.
    if (data) data->SetAndroidHeight(1);
    ResetSomeValue();
    DataController::setCurCollectEnergyNum(0);
    DataController::PackageisSucceed = false;
    // A static value outlives the scene, so a time scale left by the last run would still hold in
    // this one.
    gameTimeScale = 1;
    const bool isFromLoading = GameHelper::isFromLoading();
    if (isFromLoading) DataController::setGameEnterTimes(DataController::GameEnterTimes() + 1);
    // What follows is for endless runs and races. A level gets its ResetInGame in OnSpawnLoaded
    // and must keep its current level ID, which the next line would set to -1.
    if (isLevelMode) return;
    ModelLevelManager::instance().setCurLevelID(-1); // what was run before is over
    GameDataManager::ResetInGame();
    if (const auto stage = SelectSceneControl::Insatance(); stage && !isFromLoading)
        stage->ShowSelectScene(false, CameraType::主角, false);
    const Ref<ShipsControl> ships = playerControl ? playerControl->shipsContrl : nullptr;
    if (ships) {
        ships->EndMecha();
        if (!isFromLoading)
            ships->DestoryMech();
        else if (ships->Boat)
            ships->Boat->setLayer("Player", true);
    }
    setRunCamera(true);
    // Has to stay last: without anything to wait for, OnSpawnLoaded runs straight through to
    // StartGameRun within this call, and the models and the camera must be settled by then.
    OnSpawnLoaded();
}

void GameControl::ResetSomeValue() {
    DataController::setCompleteQuestCount(0);
    if (const Ref<GameRunUI> display = GameRunUI::instance) {
        display->NextQuest();
        display->ResetSomeValue();
    }
    if (!groundManger) return;
    // Both containers are overwritten entry by entry and keep their size; only the contents go
    // back to zero.
    for (Vector3& place : groundManger->lastCollectItemCreatPos) place = {};
    for (int32_t& count : groundManger->allCollectItemExistNum) count = 0;
}

void GameControl::OnSpawnLoaded() {
    TobrinLog::Log("OnSpawnLoaded");
    // Levels come here without passing the resets in StartGame, so they are made up for before
    // anything of the new run is built.
    if (isLevelMode) {
        GameDataManager::ResetInGame();
        DataController::setCompleteQuestCount(0); // of a run that was left
    }
    // Begun before the road, the hero and the managers are set up, so that whatever they hold for
    // the run falls into its scope.
    RunScope::begin();
    if (groundManger) groundManger->Initialize(tutorialManager && tutorialManager->IsTutorial());
    // With ship models, Init carries on to OnPlayerCreated through the callback. The return is
    // needed, as falling through would call OnPlayerCreated a second time and start the run twice.
    if (playerControl && playerControl->shipsContrl) {
        playerControl->shipsContrl->Init({this, &GameControl::OnPlayerCreated}, -1);
        return;
    }
    if (playerControl && playerControl->character->healthy) playerControl->character->healthy->Init(-1);
    OnPlayerCreated();
}

void GameControl::OnPlayerCreated() {
    TobrinLog::Log("onPlayerCreateCallback.");
    StartCG();
    // StartCG may already have gone through StartGameRun, so the managers and the role's skill can
    // be set up before the attack values are worked out.
    LoadAttackAttributes();
}

void GameControl::LoadAttackAttributes() {
    // A run that didn't come through loading keeps the attack values the player already has.
    if (!playerControl || !GameHelper::isFromLoading()) return;
    const AdditionManager& bonuses = AdditionManager::instance();
    playerControl->weaponAttackForce = static_cast<float>(bonuses.CalcAttack());
    // Turns a fraction into a percentage: a result of 0.15 is stored as 15.
    playerControl->petCritRate = bonuses.CalcCritAddResult() * 100;
}

void GameControl::StartCG() {
    // An opening takes the start over: neither StartGameRun nor ShowGameUI is called from here
    // then. The loading panel is hidden either way.
    if (GameOpenning::instance) {
        GameOpenning::instance->StartCG();
    } else {
        StartGameRun();
        ShowGameUI();
    }
    HidePanel("LoadGameScenePanel");
}

void GameControl::ShowPanel(const std::string& name) {
    if (const Ref<UIManager> panels = UIManager::instance) panels->ShowPanel(name, 0);
}

void GameControl::HidePanel(const std::string& name) {
    if (const Ref<UIManager> panels = UIManager::instance) panels->HidePanel(name, false);
}

void GameControl::StartGameRun() {
    TobrinLog::Log("GameContrl__StartGame");
    // Counts starts only. ResetGame goes on with the same run and leaves the number alone.
    ++runNumber;
    // Set ahead of the managers, so their Init and Initialize already find the state Running.
    Master::setGameState(GameState::Running);
    setShadow(playerControl, 0.5f);
    if (playerFlags) playerFlags->Init();
    // A tutorial doesn't count as a game played and gets no random missions. Without a tutorial
    // manager the count stays as it is, while the missions are still initialized.
    if (tutorialManager && !tutorialManager->IsTutorial() && playerFlags)
        playerFlags->setPlayGameNum(playerFlags->PlayGameNum() + 1);
    if (RandomMissionManager::instance && !(tutorialManager && tutorialManager->IsTutorial()))
        RandomMissionManager::instance->Initialize();
    if (bossManager) bossManager->Init();
    if (skillManager) skillManager->Initialize();
    ItemDropMgr::LevelInit();
    // Comes last because a shield is given through the skill manager, which has only just been
    // initialized.
    if (GameHelper::isFromLoading()) UseRoleSkill();
}

void GameControl::UseRoleSkill() {
    const RoleSkill skill = RoleManager::instance().PlayerResult(GameDataManager::getCurrentRoleIndex());
    // A shield is used at once, as a prop that lasts propSeconds. In the other cases
    // isAutoResurrect is written as true or false, so a role without FreeRevive also clears what
    // an earlier one has set.
    if (skill == RoleSkill::Shield)
        skillManager->UseProp(static_cast<int32_t>(TypeProp::Shield), propSeconds);
    else
        playerControl->isAutoResurrect = skill == RoleSkill::FreeRevive;
}

void GameControl::ShowGameUI() {
    if (!UIManager::instance) return;
    HidePanel("SkipCGPanel");
    const bool isGuided = tutorialManager && tutorialManager->IsTutorial();
    if (isGuided || (tutorialManager && tutorialManager->IsMechaTutorial())) ShowPanel("TutorialPanel");
    // A level with a number other than -1 begins with its story, and StoryCallBack shows the run's
    // display afterwards. While the player is guided, and in endless runs and races, the display
    // comes at once.
    if (isLevelMode && !isGuided && GameDataManager::getVali(G_DataType::Game_Level) != -1) {
        ShowStory();
    } else {
        GameRunUI::Show();
        if (!isLevelMode && !isGuided && !DataController::isPkMode()) ShowSkillButtons();
    }
    const Ref<KVUIInterface> screens = KVUIInterface::instance;
    if (!screens) return;
    if (runningLevel::is(LevelType::BuffPropMatch)) screens->HidePropInGameRun();
    screens->UsePrivilege();
}

// Those whose lesson is over; the road lends the others first.
void GameControl::ShowSkillButtons() {
    const Ref<GameRunUI> display = GameRunUI::instance;
    if (!display || !display->m_skillUI) return;
    const bool isFlyLesson = tutorialManager && tutorialManager->IsFlyTutorial(),
               isMechLesson = tutorialManager && tutorialManager->IsMechaTutorial();
    // The fly button is hidden during its own lesson. The mech button is hidden during the mech
    // lesson too, unless s_FreeMech returns true.
    display->m_skillUI->ShowSkillButtonFly(!isFlyLesson);
    display->m_skillUI->ShowSkillButtonMech(!isMechLesson || MechManage::instance().s_FreeMech());
}

void GameControl::ShowStory() {
    UISpeak::Show(GameDataManager::getVali(G_DataType::Game_Level), {this, &GameControl::StoryCallBack});
}

void GameControl::StoryCallBack(bool) {
    // The display appears whatever flag the story hands over; without this call a level would run
    // on without it.
    GameRunUI::Show();
}

// ---------------------------------------------------------------- again, and out

void GameControl::ResetGame() {
    // The player, his ship models and a road with a current piece must exist here. The managers
    // for enemies, pools and level may be missing.
    if (EnemyManager::instance) EnemyManager::instance->RecycleAll();
    RunScope::letGo(Until::Death); // he tries again on foot
    if (playerControl->character->isBounce) playerControl->running->EndBounce();
    endSpecialPlays(*playerControl);
    groundManger->Reset();
    // Asked for after Reset, so it belongs to the piece that is current from then on.
    const Ref<SceneObject> end = groundManger->curGround->EndPoint();
    // Nobody gains ground in a race by giving up.
    if (!DataController::isPkMode()) playerControl->trans->setPose(end->position(), end->rotation());
    playerControl->character->trackId = 0;
    if (playerControl->IsSplineRun()) { // that road is gone
        playerControl->ResetRunning();
        Master::gameMode = GameMode::NormalRun;
    }
    if (const Ref<Healthy> health = playerControl->shipsContrl->healthy) {
        health->object().setActive(true);
        health->Resurrection();
    }
    if (const Ref<SceneObject> pet = playerControl->shipsContrl->Pet) pet->setActive(true);
    playerControl->ResumeDieCamera();
    playerControl->IfDie = playerControl->isGameOver = false;
    playerControl->DieTime = 0;
    Master::setGameState(GameState::Running);
    if (const Ref<LevelModelManager> level = LevelModelManager::Instance) {
        // Comes before the two checks below, because they correct the run time and distanceLimit,
        // and a later Initialize could overwrite that.
        level->Initialize();
        // Whose time was up gets it anew.
        if (level->timeLimit > 0 && DynamicData::RunTime() >= level->timeLimit) DynamicData::setRunTime(0);
        // Who has lost at the line has the whole way before him again.
        constexpr float atLine = 50;
        // With a limit of 1000 and 980 run, 20 are left, which is less than 50: the limit becomes
        // 1980 and 1000 lie ahead again. With 900 run, 100 are left and the limit stays.
        if (level->type == LevelType::BuffPropMatch &&
            level->distanceLimit - DynamicData::RunDistance() < atLine)
            level->distanceLimit += DynamicData::RunDistance();
    }
    playerControl->ShowAction(AnimatorEventType::Run);
    if (spawnManager) spawnManager->ClearMusicItem();
    HideWinCamera();
    setRunCamera(true);
    playerControl->characterState->canControl = true;
    setShadow(playerControl, 0);
    // The rest concerns levels; in other modes the display is left as it is.
    if (!isLevelMode || !GameRunUI::instance) return;
    GameRunUI::Show(); // the lost try has hidden it
    if (GameRunTargetUI::instance) GameRunTargetUI::instance->init();
}

void GameControl::HideWinCamera() {
    const Ref<WinCamera> shown = groundManger ? groundManger->winCamera : nullptr;
    if (!shown) return;
    shown->success->setActive(false);
    shown->failed->setActive(false);
}

void GameControl::ExitGame() {
    // What is held until the end is let go while the player, the camera and the road are still
    // there. The scope itself is closed further down, after they have been reset.
    RunScope::letGo(Until::End);
    if (const Ref<DataController> data = DataController::instance) {
        data->SetAndroidHeight(data->androidSafeAreaH);
        // Start is set further down, so a second call finds it here and sends no second log. The
        // log must go out before Reset, while the values of the run still stand.
        if (Master::GameState() != GameState::Start) SendLevelLog(); // the pause and its level both end it
    }
    if (playerControl) {
        if (playerControl->shipsContrl) playerControl->shipsContrl->DestroyCutscenes();
        playerControl->Reset();
    }
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) camera->Reset();
    if (groundManger) groundManger->RemoveAllRoad();
    RunScope::end();
    Master::setGameState(GameState::Start);
    engine::sceneSettings().sky = defaultSkybox;
    setShadow(playerControl, 0);
}

void GameControl::SendLevelLog() {
    const Ref<KVUIInterface> screens = KVUIInterface::instance;
    if (!screens) return;
    // Both stay -1 in a race. Otherwise city is the task ID of the current delivery, or 0 if there
    // is none, and isDelivered is 1 or 0.
    int32_t city = -1, isDelivered = -1;
    if (!DataController::isPkMode()) {
        const auto delivery = TaskManger::instance().GetCurMission();
        city = delivery ? delivery->taskId : 0;
        isDelivered = DataController::PackageisSucceed ? 1 : 0;
    }
    // ExitGame has made sure that the DataController exists. Role index 0 is sent as 1, and an
    // index of -1, with no role chosen, as 0.
    DataController::instance->SendLevelLog(screens->GetPlayerRunScoreWithAdd(), screens->GetRuntime(), city,
                                           isDelivered, GameDataManager::getCurrentRoleIndex() + 1);
}

// Once a race, and not when it is left meanwhile.
void GameControl::EndPkRunGame() {
    if (GameHelper::isPkEnd) return;
    GameHelper::isPkEnd = true;
    // If the run is left during the cheer, ForgetPkEnd stops the routine, which would otherwise
    // bring up the ranking later. It also clears the static isPkEnd, without which the next race
    // could not end.
    RunScope::hold({this, &GameControl::ForgetPkEnd}, Until::End);
    if (GameRunUI::instance) GameRunUI::instance->HidePauseUI();
    startRoutine(doEndPkRun(), "doEndPkRun");
}

void GameControl::ForgetPkEnd() {
    stopRoutines("doEndPkRun");
    GameHelper::isPkEnd = false;
}

// Order and time at the line count, whoever passes the hero while he cheers.
Routine GameControl::doEndPkRun() {
    NPCManager& rivals = *NPCManager::instance;
    const std::vector<int32_t> order = rivals.GetPkRunRank();
    const std::vector<std::string> names = rivals.GetPkNameStr();
    const int32_t place = rivals.GetPlayerRank();
    const float time = DynamicData::RunTime();
    constexpr float show = 2.33f;
    playerControl->character->isCanControl = false;
    playerControl->StopRun();
    // Twice the wait, 4.66 against 2.33, so that the protection outlasts the cheer and reaches
    // into the white screen.
    if (playerControl->character->healthy) playerControl->character->healthy->SetInvincible(2 * show, false);
    if (AnimatorControl* animator = playerControl->Animator()) animator->SetTrigger("PKWin");
    co_await engine::seconds(show);
    Master::setGameState(GameState::PKEnd);
    // The lambda copies order, place, names and time, since the routine and its locals may be gone
    // when the white screen calls it.
    WhiteScreenUI::Show({this,
                         [=, this] {
                             GameHelper::isPkEnd = false;
                             Master::setGameState(GameState::None);
                             GameRunUI::Hide();
                             // The clock may have gone on during the cheer, so the time taken at
                             // the line is written back before PKGameOver is shown.
                             DynamicData::setRunTime(time);
                             PKGameOver::Show(order, place, names);
                         }},
                        2);
    if (const Ref<DataController> data = DataController::instance)
        data->SendPkLog(place, engine::toInt(time), GameDataManager::getCurrentRoleIndex() + 1);
}

void GameControl::InitPKRun() {
    if (groundManger) groundManger->InitPKModel();
}

void GameControl::InitEndless() {
    if (groundManger) groundManger->InitEndlessModel();
}

// ---------------------------------------------------------------- the hero in the menus

namespace {

// The menu methods below go through here and need a player with ship models; neither is tested.
ShipsControl& models() {
    return *PlayerControl::Instance()->shipsContrl;
}

}

void GameControl::PlayRoleAni(RoleAni ani) {
    const Ref<PlayerModelController> hero = PlayerControl::Instance()->characterModelCtrl;
    const bool isChosen = GameDataManager::getCurrentRoleIndex() >= 0;
    if (ani == RoleAni::Select) {
        // An index below 0 means that no role is chosen. The hero's effects are left out then, but
        // the camera shake below is still reset.
        if (isChosen && hero) {
            hero->PlayUIOpenningEffect(true, 0);
            hero->playSelectRoleAni(PlayerControl::Instance()->equipId);
            hero->ShowPoliceLightEffect(false);
        }
        if (const auto stage = SelectSceneControl::Insatance()) stage->ResetShakeCamera();
    } else if (ani == RoleAni::Idle && hero) {
        // Takes back what Select has set: the opening effect goes off and the police light on
        // again.
        hero->PlayUIOpenningEffect(false, 0);
        hero->PlayRoleIdle();
        hero->ShowPoliceLightEffect(true);
    } else if (ani == RoleAni::Upgrade && hero) {
        hero->PlayUpgradeAnima();
        hero->ShowPoliceLightEffect(false);
    }
}

void GameControl::CreateRole() {
    // Without a chosen role the pet has to go as well, before the player's model is made anew.
    if (GameDataManager::getCurrentRoleIndex() < 0) models().DestoryPet();
    models().createPlayer();
}

void GameControl::ChangeAnimatorControl() {
    models().RestChangePlayerAnimatorControl();
}

void GameControl::CreatePet() {
    models().createPet(true, {});
}

void GameControl::CreateMech() {
    models().createMech(true);
}

void GameControl::CreateMechModelUI() {
    models().createPlayer();
    // The mech stands in the pet's place. CreateMainModelUI does the opposite: it creates the pet
    // and removes the mech.
    models().DestoryPet();
    models().createMech(true);
}

void GameControl::SetPetShow(bool isShow) {
    if (const Ref<SceneObject> pets = models().PetContainerTurnBased) pets->setActive(isShow);
}

void GameControl::CreateMainModelUI(RoleAni) {
    models().createPlayer();
    models().createPet(true, newPetScale);
    models().DestoryMech();
    const auto stage = SelectSceneControl::Insatance();
    const Ref<PlayerModelController> hero = PlayerControl::Instance()->characterModelCtrl;
    if (hero && stage && stage->isJustShow) hero->object().setActive(false); // until he enters
}

void GameControl::SetLoadCameraShow(bool isVisiable) {
    if (m_cameraTemp) m_cameraTemp->setActive(isVisiable);
}

void GameControl::PassiveSkill() {
    const int32_t skill = GameRunUI::getPassiveSkillID();
    // Numbers of 0 and below stand for no passive skill, so nothing is used then.
    if (skill > 0) playerControl->skillControl->UseRolePassiveSkill(skill);
}

void GameControl::onShipInit() {
    // Leaves nothing but a log entry. The start of a run hangs on OnPlayerCreated, which
    // OnSpawnLoaded hands to the ship models.
    TobrinLog::Log("onShipInit");
}

}
