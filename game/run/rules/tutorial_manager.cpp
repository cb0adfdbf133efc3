/*
 * Decides which lessons are still to come, shows their hints and stops the runner while a hint
 * waits. ShowTutorial opens the panel and holds him; the right gesture goes through Answer and
 * Logic to HideHint, which lets him go. isShowUI says that a hint is up, and isRunnerHeld that it
 * was the hint that stopped him. EndTutorial saves that the first run is done and starts what
 * waited for it.
 */
#include "game/run/rules/tutorial_manager.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/helper/panel_names.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/player_utils.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/death/tutorial_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/tasks/quests/random_mission_manager.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/options.h"
#include "engine/device/preferences.h"

#include <utility>

namespace game {

DESCRIBE(TutorialManager, Component,
         FIELDS(isEnableInput, isTutorial, isShowUI, curGesture, inputGesture, slowTime, playerSpeed, isSkip,
                tutorialUI) METHODS(IsTutorial, setIsTutorial, IsFlyTutorial, setIsFlyTutorial,
                                    IsMechaTutorial, setIsMechaTutorial, IsEnemyTutorial, setIsEnemyTutorial,
                                    IsEndAllTutorial, Init, ShowTutorial, Answer, Logic, hideCurTutorialTip,
                                    ShowTutorialTip, EndTutorial, EndTutorialNotSave))

namespace {

constexpr char firstRun[] = "IsTutorial", flight[] = "IsFlyTutorial", robot[] = "IsMechaTutorial",
               enemies[] = "IsEnemyTutorial";
constexpr int32_t enemyLevel = 2;

// A key that was never saved reads as 1, so a lesson is pending until a 0 is stored.
bool isPending(const char* key) {
    return PlayerUtils::GetInt(key, 1) == 1;
}

void playSwipe(Gesture gesture) {
    const auto announce = [](int32_t step, void (*sound)()) {
        sound();
        DataController::SendGuideLog(step);
    };
    // Only the four swipes have a sound and a step to log; other gestures pass in silence.
    switch (gesture) {
    case Gesture::Left:
        return announce(20011, MusicManager::PlayerScrollLeft);
    case Gesture::Right:
        return announce(20012, MusicManager::PlayerScrollRight);
    case Gesture::Up:
        return announce(20009, MusicManager::PlayerScrollUp);
    case Gesture::Down:
        return announce(20010, MusicManager::PlayerScrollDown);
    default:
        return;
    }
}

}

// Driven games begin with somebody who knows how to play, unless they ask for lessons.
void TutorialManager::onWake() {
    instance = this;
    if (!engine::options::has("lessons")) isSkip = true;
}

// ---------------------------------------------------------------- what is still to come

bool TutorialManager::IsTutorial() const {
    // Fights in turns have no road to teach on, and a clock.
    return !isSkip && GameHelper::isFromLoading() && !runningLevel::isTurnBased() &&
           engine::preferences().getInt(firstRun, 1) == 1;
}
// Stored as 1 for still to come and 0 for done, the way IsTutorial reads it.
void TutorialManager::setIsTutorial(bool value) {
    engine::preferences().setInt(firstRun, value);
}
bool TutorialManager::IsFlyTutorial() const {
    return !isSkip && GameHelper::isFromLoading() && isPending(flight);
}
void TutorialManager::setIsFlyTutorial(bool value) {
    PlayerUtils::Save(flight, value ? 1 : 0);
}
bool TutorialManager::IsMechaTutorial() const {
    return !isSkip && GameHelper::isFromLoading() && isPending(robot);
}
void TutorialManager::setIsMechaTutorial(bool value) {
    PlayerUtils::Save(robot, value ? 1 : 0);
}
// Unlike the other lessons, this one heeds neither isSkip nor isFromLoading: level mode, level 2
// and the saved key decide.
bool TutorialManager::IsEnemyTutorial() const {
    const Ref<GameControl> game = GameControl::instance;
    return game && game->isLevelMode && GameDataManager::getVali(G_DataType::Game_Level) == enemyLevel &&
           isPending(enemies);
}
void TutorialManager::setIsEnemyTutorial(bool value) {
    PlayerUtils::Save(enemies, value ? 1 : 0);
}

void TutorialManager::Init() {
    TobrinLog::Log("TotoriaManager is Init.");
    // Without a UIManager isTutorial keeps its value, and that value is still written to the game
    // data below.
    if (UIManager::instance) isTutorial = IsTutorial();
    GameDataManager::setVal(G_DataType::Tutorial, isTutorial ? 1 : 0);
}

// ---------------------------------------------------------------- hints

TutorialUI* TutorialManager::Panel() {
    // Looked up until found, then kept in tutorialUI.
    if (!tutorialUI && UIManager::instance)
        if (const SceneObject* panel = UIManager::instance->GetPanel(PanelNames::TutorialPanel))
            tutorialUI = panel->get<TutorialUI>();
    return tutorialUI;
}

// The menus hide it. It stays out of the stack of panels, where the display of the run hears the back key.
TutorialUI* TutorialManager::OpenPanel() {
    const Ref<UIManager> panels = UIManager::instance;
    if (!panels) return nullptr;
    // The panel is made only if there is none, then asked for again, since making it may yield
    // nothing.
    if (!panels->GetPanel(PanelNames::TutorialPanel)) panels->PrefarePanel(PanelNames::TutorialPanel);
    if (SceneObject* panel = panels->GetPanel(PanelNames::TutorialPanel); panel && !panel->activeSelf()) {
        panel->setLastSibling();
        panel->setActive(true);
    }
    return Panel();
}

void TutorialManager::ShowTutorial(Gesture gesture, Ref<SceneObject> target) {
    // With no UIManager no hint can appear, so the runner must not be stopped either.
    if (!UIManager::instance) return;
    playSwipe(gesture);
    curGesture = gesture;
    // Cleared so that a gesture left from an earlier hint cannot answer this one.
    inputGesture = Gesture::None;
    if (TutorialUI* panel = OpenPanel()) panel->ShowWithDuration(gesture, target, 2);
    // Must come before isShowUI is set: a hint that replaces another one finds the flag true and
    // adds no second entry.
    if (!isShowUI) RunScope::hold({this, &TutorialManager::hideCurTutorialTip}); // who leaves now begins anew
    isEnableInput = isShowUI = true;
    HoldRunner();
}

// He may stand already, for an earlier hint or for somebody else.
void TutorialManager::HoldRunner() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    player->PauseAnimator();
    // If he stands already, playerSpeed and isRunnerHeld stay as they are. A second hint thus
    // keeps the first one's hold, and a stop made by somebody else is not taken over.
    if (player->isStopRun) return;
    playerSpeed = player->currentSpeed;
    isRunnerHeld = true;
    player->StopRunTurnBased(); // at once, as his model does
}

void TutorialManager::ReleaseRunner() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player) return;
    player->ResumeAnimator();
    // The animator resumes in either case, but he runs again only if a hint had stopped him. The
    // exchange clears the hold, so a second call does not reset his run.
    if (!std::exchange(isRunnerHeld, false)) return;
    player->ResetRun();
    player->speed = player->currentSpeed;
}

bool TutorialManager::Answer(Gesture gesture) {
    // None never counts as right. With Up shown, a Left leaves inputGesture at None and Logic does
    // nothing; an Up is stored there, and Logic takes the hint away.
    const bool isRight = gesture != Gesture::None && gesture == curGesture;
    if (isRight) inputGesture = gesture;
    Logic();
    return isRight;
}

void TutorialManager::Logic() {
    if (!isShowUI || curGesture != inputGesture) return;
    // Input is closed and the gesture used up before the runner moves on, so the same gesture is
    // not taken twice.
    isEnableInput = false;
    inputGesture = Gesture::None;
    HideHint();
}

void TutorialManager::HideHint() {
    if (TutorialUI* panel = Panel()) panel->Hide();
    // Several paths end here, some with no hint up. The exchange releases the runner once for each
    // showing.
    if (std::exchange(isShowUI, false)) ReleaseRunner();
}

// ShowTutorial also leaves this with RunScope, so a death or the end of the run takes down a
// waiting hint. It does no harm to the runner if the hint was answered before, as isShowUI is then
// false.
void TutorialManager::hideCurTutorialTip() {
    TobrinLog::Log("hideCurTutorialTip");
    isEnableInput = false;
    HideHint();
}

void TutorialManager::ShowTutorialTip(const std::string& tipString, float time) {
    // A time of zero or less reaches only a panel that exists already; none is made or switched on
    // for it.
    if (TutorialUI* panel = time > 0 ? OpenPanel() : Panel()) panel->ShowTip(tipString, time);
}

// ---------------------------------------------------------------- the end

void TutorialManager::EndTutorial() {
    isEnableInput = true;
    // The guided run is marked as over in the field, in the preferences and in the game data
    // before the missions and the level start.
    isTutorial = false;
    setIsTutorial(false);
    GameHelper::SendGPFirebaseLog("Entergamelog", "引导完成", false);
    HideHint();
    GameDataManager::setVal(G_DataType::Tutorial, 0);
    MusicManager::PlayEndTutorial();
    if (const Ref<RandomMissionManager> missions = RandomMissionManager::instance) missions->Initialize();
    ShowDisplay();
    if (const Ref<LevelModelManager> level = LevelModelManager::Instance;
        level && GameControl::instance->isLevelMode)
        level->StartLevelAfterTutorial();
    TobrinLog::Log("EndTutorial");
}

void TutorialManager::ShowDisplay() {
    if (!UIManager::instance) return;
    GameRunUI::Show();
    GameRunUI::SetMissionGroup();
    GameRunUI& display = *GameRunUI::instance;
    if (display.m_skillUI) {
        // The buttons get the opposite of pending: a skill whose lesson is still to come gets
        // false. With isSkip set neither lesson is pending, so both get true.
        display.m_skillUI->ShowSkillButtonFly(!IsFlyTutorial());
        display.m_skillUI->ShowSkillButtonMech(!IsMechaTutorial());
    }
    display.object().send("UpdateTargetPet");
}

// Leaves isTutorial and the saved key alone, so a first run still pending stays pending.
void TutorialManager::EndTutorialNotSave() {
    HideHint();
}

}
