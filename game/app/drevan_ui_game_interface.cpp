/*
 * Turns what the screens ask for into calls on the objects that run the game, chiefly GameControl,
 * PlayerControl and Master. The singletons are looked up afresh in each method, so nothing goes
 * stale between scenes. Methods that test for null may be called without a run; the others need
 * their singleton to exist. StartLoadGame leads into a run and EndGame out of it, while pausing
 * and resuming go through the one state that Master holds.
 */
#include "game/app/drevan_ui_game_interface.h"

#include "game/app/data_controller.h"
#include "game/arena/pk/pk_run_ready.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/core/log/tobrin_log.h"
#include "game/enemies/npc_manager.h"
#include "game/heroes/records/role_manager.h"
#include "game/pickups/cash/telephone_fare.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/types.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_flags.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/swipe.h"
#include "game/scenes/game_openning.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/pet_model_controller.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/random.h"

namespace game {

DESCRIBE(DrevanUIGameInterface, UIInterface)

namespace {

// The pointer is borrowed from the player and is null when there is none. Use it within the call
// and don't store it, since a later scene may have another player.
AnimatorControl* heroAnimator() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    return player ? player->Animator() : nullptr;
}

}

// ---------------------------------------------------------------- the stage behind the menus

float DrevanUIGameInterface::normalizedTime() {
    AnimatorControl* animator = heroAnimator();
    // Without a hero the answer is 0, which a caller can't tell from an animation at its very
    // beginning.
    return animator ? animator->nowTime() : 0;
}
bool DrevanUIGameInterface::isUISelect() {
    AnimatorControl* animator = heroAnimator();
    return animator && animator->IsUISelect();
}
void DrevanUIGameInterface::ShowMechModelUI() {
    // Does nothing while there is no GameControl. The model calls that follow don't test for it
    // and need it to be there.
    if (GameControl* const game = GameControl::instance) game->CreateMechModelUI();
}
void DrevanUIGameInterface::ShowMainModelUI(RoleAni ani) {
    GameControl::instance->CreateMainModelUI(ani);
}
void DrevanUIGameInterface::CreatePet() {
    GameControl::instance->CreatePet();
}
void DrevanUIGameInterface::CreateMech() {
    GameControl::instance->CreateMech();
}
void DrevanUIGameInterface::PlayRoleAni(RoleAni ani) {
    GameControl::instance->PlayRoleAni(ani);
}
void DrevanUIGameInterface::ChangeAnimatorControl() {
    GameControl::instance->ChangeAnimatorControl();
}
void DrevanUIGameInterface::CreatRole() {
    GameControl::instance->CreateRole();
}
void DrevanUIGameInterface::SetHighScoreSceneActive(bool active) {
    SpawnManager::Instance()->SetHighScoreSceneActive(active);
}
void DrevanUIGameInterface::SetGameOverResultScActive(bool active) {
    SpawnManager::Instance()->SetGameOverResultScActive(active);
}

void DrevanUIGameInterface::PlayChoiceAnima(int32_t petId) {
    TobrinLog::Log(engine::str("PlayChoiceAnima:", petId));
}
void DrevanUIGameInterface::PlayRoleChoiceAnima(int32_t aniId) {
    TobrinLog::Log(engine::str("PlayRoleChoiceAnima:", aniId));
}
void DrevanUIGameInterface::PlayNeedPetAni() {
    TobrinLog::Log("PlayNeedPetAni:");
}

void DrevanUIGameInterface::PlayRoleFailAnim() {
    TobrinLog::Log("PlayRoleFailAnim_");
    if (const Ref<PlayerControl> player = PlayerControl::Instance())
        player->ShowAction(AnimatorEventType::Mission_Failed, engine::random::range(1, 3));
}

bool DrevanUIGameInterface::isTouchPetAvilable(Ref<SceneObject> obj) {
    // A pet can be touched as long as no object named "xx_hb" is found beneath it. Renaming that
    // object in a model would make the pet touchable all the time.
    return !obj->findBreadthFirst("xx_hb");
}

void DrevanUIGameInterface::LoadAssetBundleResources(const std::string& packName,
                                                     const std::vector<Ref<SceneObject>>& sceneObjects) {
    // Other platforms ignore the request and leave the given objects as they are.
    if (GameHelper::IsGP()) SpawnManager::Instance()->LoadAssetBundleResources(packName, sceneObjects);
}

// ---------------------------------------------------------------- models that screens show

bool DrevanUIGameInterface::IsIdlePlaying(Ref<SceneObject> pet) {
    // The object has to carry a PetModelController; neither this nor playIdleAni tests for one.
    return pet->get<PetModelController>()->IsIdlePlaying();
}
void DrevanUIGameInterface::playIdleAni(Ref<SceneObject> obj, int32_t idle) {
    obj->get<PetModelController>()->playIdleAni(idle);
}

void DrevanUIGameInterface::PreviewMechaInit(Ref<SceneObject> mecha, int32_t roleID) {
    // The object must carry a MechModelControl, and PreviewMechaClose should later get the same
    // object to end its preview.
    mecha->get<MechModelControl>()->PreviewMechaInit(roleID);
}
void DrevanUIGameInterface::PreviewMechaClose(Ref<SceneObject> mecha) {
    mecha->get<MechModelControl>()->PreviewMechaClose();
}

// ---------------------------------------------------------------- start and end of a run

void DrevanUIGameInterface::StartLoadGame() {
    // The player must exist by now, but its model may be missing; then only this effect is skipped
    // and the run still starts.
    if (const Ref<PlayerModelController> hero = PlayerControl::Instance()->characterModelCtrl)
        hero->PlayUIOpenningEffect(false, 0);
    ShowVideoBox(false);
    // The opening is picked by mode, PK or not, before EnterRun sets off, so the mode must be
    // settled before this method is called.
    GameOpenning::instance->SetCurOpening(DataController::isPkMode());
    EnterRun();
}

void DrevanUIGameInterface::InitPKRun() {
    GameControl::instance->InitPKRun();
    ShowVideoBox(false);
}
void DrevanUIGameInterface::InitEndless() {
    GameControl::instance->InitEndless();
}

void DrevanUIGameInterface::overCg() {
    // Object and message are both found by name, so renaming either one breaks the link without an
    // error: with no "Control" in the scene nothing happens.
    if (SceneObject* control = SceneObject::find("Control")) control->send("OverCG");
}

void DrevanUIGameInterface::createRoadAndRole(bool) {
    // The flag isn't read: true and false both upgrade the role through the player's ships
    // control.
    PlayerControl::Instance()->shipsContrl->UpgradeRoleInGame();
}

float DrevanUIGameInterface::getLoadAssetPercent() {
    // Reads as 0 until the AssetManager exists, so a progress bar can ask from its first frame on.
    return AssetManager::instance ? AssetManager::instance->loadedAssetPercent : 0;
}

void DrevanUIGameInterface::EndGame() {
    // The run is left first, then the stage and the relay trial are put back. These three steps
    // apply to every mode; the PK part comes last.
    GameControl::instance->ExitGame();
    LeaveRun();
    RoleManager::instance().EndRelayTrial();
    const Ref<UIManager> panels = UIManager::instance;
    const SceneObject* pause = panels ? panels->GetPanel("GamePausePanel") : nullptr;
    // The panel is hidden only if it was found and is showing, as a run can end with the pause
    // panel open or without it. A missing UIManager also ends up here as null.
    if (pause && pause->isActive()) GameHelper::HidePanelPoor(panels, "GamePausePanel", false);
    // An ordinary run is finished at this point. What follows removes the racers, the ready screen
    // and the opening of a PK race, and then shows the video box again.
    if (!DataController::isPkMode()) return;
    DestroyAllNpc();
    if (PKRunReady::instance) PKRunReady::close(); // it stays for the first steps
    GameOpenning::instance->HidePKOpenning();
    ShowVideoBox(true);
}

void DrevanUIGameInterface::OnClickRetreat() {
    GameControl::instance->ResetGame();
}

// ---------------------------------------------------------------- its state

bool DrevanUIGameInterface::PauseGame() {
    // Only a running game can be paused, so true means that this very call did it. A second call
    // finds Pause and answers false.
    if (!IsGameRunState()) return false;
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // Health below 1 counts as dead: at 0 the pause is refused, at 1 it goes through. Without a
    // player there is no health to ask for and the pause is allowed.
    if (player && player->shipsContrl->healthy->HealthyValue() < 1) return false;
    Master::setGameState(GameState::Pause);
    // A swipe begun before the pause is forgotten, so it can't carry on when the run resumes.
    if (player) player->currentSwipe = nullptr;
    return true;
}

// Much can happen behind a screen, or between two taps on its button: a take-off, a death, the finish.
void DrevanUIGameInterface::ResumeGame() {
    // The state is tested again because the pause may be over by now. Setting Running regardless
    // would revive a run that has ended in the meantime.
    if (IsGamePause()) Master::setGameState(GameState::Running);
}
void DrevanUIGameInterface::SaveGameStateAndPause() {
    // The state is saved before it is overwritten, and there is room for one only. Call
    // ReverseGameState before saving again: after two saves in a row the remembered state is
    // Pause, and the way back to Running is lost.
    Master::setPreGameState(Master::GameState());
    Master::setGameState(GameState::Pause);
}
void DrevanUIGameInterface::ReverseGameState() {
    // Returns to whatever was saved, which needn't be Running; ResumeGame, by contrast, leads only
    // from Pause to Running.
    Master::setGameState(Master::PreGameState());
}
bool DrevanUIGameInterface::IsGameRunState() {
    return Master::GameState() == GameState::Running;
}
bool DrevanUIGameInterface::IsGamePause() {
    return Master::GameState() == GameState::Pause;
}

void DrevanUIGameInterface::Resurrection() {
    if (const Ref<PlayerControl> player = PlayerControl::Instance()) player->Resurrection(true, true);
}
bool DrevanUIGameInterface::setRelay(bool flag) {
    return PlayerControl::Instance()->PlayerRelay(flag);
}

// ---------------------------------------------------------------- lessons and the level's goal

bool DrevanUIGameInterface::isTutorial(int32_t tutorialStep) {
    const Ref<TutorialManager> lessons = TutorialManager::instance;
    // The steps widen: 1 asks for the basic lesson, 2 adds the mecha lesson, 3 the flying one as
    // well. If only IsMechaTutorial holds, 1 is false while 2, 3 and -1 are true. Steps 1 to 3
    // need a TutorialManager; -1 is step 2 for callers that may have none and then get false.
    // Other numbers give false.
    switch (tutorialStep) {
    case 1:
        return lessons->IsTutorial();
    case 2:
        return lessons->IsTutorial() || lessons->IsMechaTutorial();
    case 3:
        return lessons->IsTutorial() || lessons->IsMechaTutorial() || lessons->IsFlyTutorial();
    case -1:
        return lessons && isTutorial(2);
    default:
        return false;
    }
}
bool DrevanUIGameInterface::GetIsAllToturialFinish() {
    const Ref<TutorialManager> lessons = TutorialManager::instance; // none where panels are looked at
    // With no manager all lessons count as finished, so nothing waits for one that can't come.
    return !lessons || lessons->IsEndAllTutorial();
}
bool DrevanUIGameInterface::isEndmechaToturial() {
    return TutorialManager::instance->IsMechaTutorial();
}
bool DrevanUIGameInterface::isInTurial() {
    return TutorialManager::instance && TutorialManager::instance->IsTutorial();
}
bool DrevanUIGameInterface::isEndFlyTurial() {
    return TutorialManager::instance->IsFlyTutorial();
}

float DrevanUIGameInterface::getCurNum() {
    return LevelModelManager::Instance->GetCurNum();
}
bool DrevanUIGameInterface::isShoot(int32_t) {
    // The argument isn't read; the current level alone decides. Without a LevelModelManager the
    // answer is false, which makes isRun true.
    return LevelModelManager::Instance && LevelModelManager::Instance->IsEnemyLevel();
}
bool DrevanUIGameInterface::isTouchEnemyUI() {
    // Level 2 is left out even if it is an enemy level. The road must exist for this question,
    // though the LevelModelManager may be missing.
    return GroundManager::Instance()->levelID != 2 && isShoot(0);
}
bool DrevanUIGameInterface::isRun() {
    // Exactly the opposite of isShoot, so a level is one or the other and never both.
    return !isShoot(0);
}

bool DrevanUIGameInterface::isDoubleCoin() {
    return PlayerControl::Instance()->flags->isDoubleCoin;
}

void DrevanUIGameInterface::setCallsAndDistance(int32_t metres, int32_t money) {
    const Ref<GroundManager> road = GroundManager::Instance();
    // Both the road and its fare object may be missing; the values are then dropped and not kept
    // for later.
    if (road && road->telephoneFare) road->telephoneFare->SetDistance(metres, money);
}

}
