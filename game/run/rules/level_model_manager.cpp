/*
 * Turns the level's record into a goal and leads the run from meeting or missing it to the result.
 * Initialize fills the type, target and limits, which the per-frame handler compares with the
 * run's counters until isComplete is set. A finished run goes through OnLevelComplete, FinishDelay
 * and ShowEnd, while a failed one enters ShowEnd straight from OnLevelFail. ShowEnd then hands
 * over to the goal display, or through OnLevelReset and FailDelay to the retreat panel. The
 * routines are started under their names, so that a later call or a new try can stop one that is
 * still waiting.
 */
#include "game/run/rules/level_model_manager.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/panel_names.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/enemies/npc_level_info.h"
#include "game/hud/death/game_retreat_panel.h"
#include "game/hud/run/game_run_target_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/seconds_of_run.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/scenes/stories/ui_speak.h"
#include "game/skills/skill_control.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/record_xml.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <utility>

namespace game {

DESCRIBE(LevelModelManager, Component,
         FIELDS(type, levelID, targetID, curNum, showNum, targetNum, timeLimit, distanceLimit, isLevelFinish,
                isComplete, treaturePrefab, characterManager, npcLevelInfos, isLevelStart, openTresure,
                preType, isEnemyTutorial, pre_value, cameraId, levelEndPoint, isClearObs)
             METHODS(Initialize, InitLevelType, AdjustCamera, StartLevelAfterTutorial, InitLevelModelUI,
                     GetCurNum, PlayFinishAni, OnLevelComplete, PlayFinishAniAndMusicOff, Completed, EndSkill,
                     gameRunFinishForSpecial, OnLevelFail, OnLevelReset, OnPlayerDie, IsLevelComplete,
                     IsComplete, IsFailed, isNearEndLine, CompareTarget, CompareEnemyTarget,
                     AddTargetProgress, AddLevelTargetProgress, IsFishLevel, IsCarrotBoss, IsCarrotBossRepeat,
                     IsCatBoss, IsEnemyLevel, IsRunAfterLevel, isSpecialLevel, IsTurnBased, IsTurnBasedVS))

void LevelModelManager::onWake() {
    Instance = this;
}

// ---------------------------------------------------------------- the level's record

namespace {

bool isEnemyLessonDue() {
    return TutorialManager::instance && TutorialManager::instance->IsEnemyTutorial();
}

}

// Coming from the menus, the level's record is the one ModelLevelManager holds; otherwise
// InitializeAlone looks it up by GameControl's levelId. With no record the component switches
// itself off and its goal fields keep their former values.
void LevelModelManager::Initialize() {
    // The end of the last try isn't this one's.
    for (const char* ending : {"FinishDelay", "MusicOff", "ShowEnd", "FailDelay"}) stopRoutines(ending);
    if (!GameHelper::isFromLoading()) {
        InitializeAlone();
        return;
    }
    const LevelRow record = ModelLevelManager::instance().getModelLevelMessage();
    if (!record) {
        setEnabled(false);
        return;
    }
    type = static_cast<LevelType>(record->levelType);
    targetID = record->levelTargetID;
    targetNum = static_cast<float>(record->getFinishGameNumber());
    timeLimit = static_cast<float>(record->getLimitTime());
    cameraId = record->cameraID;
    AdjustCamera(cameraId);
    preType = type;
    // minNumber means a distance or a time, depending on the level. A RunDistance record with 500
    // gives distanceLimit 500; another type with completeType 1 and 60 gives timeLimit 60,
    // replacing what getLimitTime() returned above.
    if (type == LevelType::RunDistance || type == LevelType::BuffPropMatch)
        distanceLimit = static_cast<float>(record->minNumber);
    else if (record->completeType == 1)
        timeLimit = static_cast<float>(record->minNumber);
    // Has to come after the general assignment of targetNum, which it replaces for these two
    // types.
    if (type == LevelType::CatchNPC || type == LevelType::BossWar)
        targetNum = static_cast<float>(record->completeCircle);
    levelID = record->levelID;
    // Clearing isComplete lets onFrame measure again and makes the next OnLevelComplete count as a
    // first one.
    isLevelFinish = isComplete = false;
    TobrinLog::Log("LevelModelManager Initialize:", record->levelType, targetNum, timeLimit, levelID);
    // Needs type and levelID from the record, so it can't move further up.
    InitLevelType();
    isEnemyTutorial = isEnemyLessonDue();
}

// In a scene that was started by itself.
void LevelModelManager::InitializeAlone() {
    levelID = GameControl::instance->levelId;
    std::vector<ModelLevelMessage> records;
    std::string error;
    const auto file = engine::resources::load<engine::TextFile>("data/ModelLevelData");
    if (file && !engine::readXml(file->text(), records, &error))
        engine::logError("data/ModelLevelData: " + error);
    // Just the type, the lesson flag and the camera are set on this path. The limits and targetNum
    // aren't needed, as onFrame returns at once when the run doesn't come from loading.
    const auto record = std::ranges::find(records, levelID, &ModelLevelMessage::levelID);
    if (record == records.end()) {
        engine::logError(engine::str("data/ModelLevelData has no level ", levelID));
        return;
    }
    type = static_cast<LevelType>(record->levelType);
    isEnemyTutorial = isEnemyLessonDue();
    cameraId = record->cameraID;
    AdjustCamera(cameraId);
}

// Finds the rivals' settings below the road's child named after the level: levelID 12 looks for
// "Level12". Without rivals, a CharacterManager or that child, nothing is set up. A BuffPropMatch
// passes on the whole list, other types just its first entry.
void LevelModelManager::InitLevelType() {
    if (!runningLevel::hasRivals()) return;
    characterManager = CharacterManager::Instance();
    const Ref<GroundManager> road = GroundManager::Instance();
    const SceneObject* place = road ? road->object().child(engine::str("Level", levelID)) : nullptr;
    if (!characterManager || !place) return;
    npcLevelInfos.clear();
    for (NpcLevelInfo* info : place->getAllBelow<NpcLevelInfo>(true)) npcLevelInfos.emplace_back(info);
    if (type == LevelType::BuffPropMatch)
        characterManager->Init(npcLevelInfos);
    else if (!npcLevelInfos.empty())
        characterManager->Init(npcLevelInfos[0]);
}

// Zeroes the counters that GetCurNum and the limits read, so that what was collected or run during
// the lesson doesn't count towards the level.
void LevelModelManager::StartLevelAfterTutorial() {
    GameDataManager::setVal(G_DataType::Collect_Item, 0);
    DynamicData::setUsePropTime(0);
    DynamicData::setRunDistance(0);
    DynamicData::setRunTime(0);
    GameControl::instance->ShowStory();
}

// ---------------------------------------------------------------- its end

void LevelModelManager::PlayFinishAni(bool, float delay) {
    // The flag is ignored: whether the level was won is decided by IsLevelComplete.
    OnLevelComplete(delay);
}

void LevelModelManager::OnLevelComplete(float delay) {
    // The old value tells a first call from a repeated one. A repeated call restarts the delay
    // with its own length but can't save the win a second time.
    const bool isNew = !std::exchange(isComplete, true);
    stopRoutines("FinishDelay");
    startRoutine(FinishDelay(delay), "FinishDelay");
    // Coins and points may still rise after the end, so for those types saving is left to ShowEnd.
    if (isNew && IsLevelComplete() && !isStillCounting()) SaveWin();
}

void LevelModelManager::PlayFinishAniAndMusicOff(float delay) {
    OnLevelComplete(delay);
    stopRoutines("MusicOff");
    startRoutine(MusicOff(delay), "MusicOff");
}

// Needs a player with a character and a characterState, which are used without a check; skills,
// health and rivals may be absent.
void LevelModelManager::Completed() {
    Master::setGameState(GameState::LevelComplete);
    const Ref<PlayerControl> player = PlayerControl::Instance();
    player->characterState->canControl = false;
    EndSkill();
    if (const Ref<Healthy> health = player->character->healthy) health->ResetFlash();
    if (characterManager) characterManager->clearNpc();
}

void LevelModelManager::EndSkill() {
    if (const Ref<SkillControl> skills = PlayerControl::Instance()->skillControl) skills->endAllSkill();
}

void LevelModelManager::gameRunFinishForSpecial() {
    Master::setGameState(GameState::LevelComplete);
}

// The pause also ends the measuring in onFrame, so a time limit that has run out isn't reported
// again on the next frame. An ending already on display is stopped, so that two don't run side by
// side.
void LevelModelManager::OnLevelFail() {
    Master::setGameState(GameState::Pause);
    stopRoutines("ShowEnd");
    startRoutine(ShowEnd(false), "ShowEnd");
}

void LevelModelManager::OnLevelReset(float delay) {
    startRoutine(FailDelay(delay), "FailDelay");
}

// Takes the controls away at once but pauses only after the delay, so the runner can still move on
// by itself in between. Success is judged after the wait, from the curNum that onFrame left when
// isComplete was set.
Routine LevelModelManager::FinishDelay(float delay) {
    PlayerControl::Instance()->characterState->canControl = false;
    co_await secondsOfRun(delay);
    co_await engine::nextFrame();
    Master::setGameState(GameState::Pause);
    startRoutine(ShowEnd(IsLevelComplete()), "ShowEnd");
}

// At once: the game may be closed before the result comes.
void LevelModelManager::SaveWin() {
    // Without the run display nothing is saved, because its type is one of the values handed over.
    const Ref<GameRunUI> display = GameRunUI::instance;
    if (!display) return;
    ModelLevelManager::instance().gameOverAndGetReward(engine::toInt(Result()), display->getType() == 1, true,
                                                       true);
}

// Says how it ended; then come the stars, or another try.
Routine LevelModelManager::ShowEnd(bool isSuccess) {
    // By now the late coins and points are in, and Result reads their counters afresh. The other
    // types were saved in OnLevelComplete, so a win isn't saved twice.
    if (isSuccess && isStillCounting()) SaveWin();
    const Ref<GameRunTargetUI> goal = GameRunTargetUI::instance;
    if (!goal) co_return;
    if (UISpeak::instance) UISpeak::Hide(); // the end of the first words would bring the display back
    // The wait belongs to the words: with a hidden display there are none, and the next step
    // follows at once.
    if (goal->object().isActive()) {
        goal->ShowAnimationFinal(isSuccess);
        co_await engine::seconds(finalTime);
    }
    if (isSuccess)
        goal->GameFinish();
    else
        OnLevelReset(0);
}

// Runs beside FinishDelay as a routine of its own, so the music changes without holding up the
// result.
Routine LevelModelManager::MusicOff(float delay) {
    co_await engine::seconds(delay);
    MusicManager::StopGame();
    MusicManager::PlayOneShotUI("winResult");
}

Routine LevelModelManager::FailDelay(float delay) {
    co_await engine::seconds(delay);
    co_await engine::nextFrame();
    // OnLevelReset can be called without OnLevelFail, so the pause is set here too before the
    // panel appears.
    Master::setGameState(GameState::Pause);
    if (UIManager::instance) GameRetreatPanel::Show();
}

}
