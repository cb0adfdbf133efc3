/*
 * Generates the getters and setters of the saved values from one line each, so that a value's key
 * and fallback stand in a single place. The getters read the store at each call and keep no copy,
 * so two parts of the game never see different values. Numbers fall back to 0, and flags are
 * stored as 1 or 0 with a fallback of their own. CountRunStart uses the generated pairs to raise
 * several counters together. The keys are the link to data saved earlier: under a changed key a
 * player's old value is no longer found.
 */
#include "game/app/data_controller.h"

#include "game/core/values/player_utils.h"
#include "game/economy/packs/vip_manager.h"

#include "engine/device/preferences.h"

namespace game {

// The read and write arguments are pasted in as code, and write refers to the setter's parameter
// by the name value, so that name has to stay. The semicolon comes from the macro. This lets write
// be a whole statement, such as the if that skips saving an unchanged TodayLottertTimes. A comma
// in an argument must stand inside parentheses, or the preprocessor splits the argument there.
#define SAVED(type, name, setter, read, write)                                                               \
    type DataController::name() {                                                                            \
        return read;                                                                                         \
    }                                                                                                        \
    void DataController::setter(type value) {                                                                \
        write;                                                                                               \
    }
// Getter and setter get the same key text, so the two cannot drift apart. The key need not match
// the method's name.
#define NUMBER(name, setter, key)                                                                            \
    SAVED(int32_t, name, setter, PlayerUtils::GetInt(key, 0), PlayerUtils::Save(key, value))
// The value first is what the flag is before anything was saved: 1 makes it start as true, 0 as
// false. Only a stored 1 reads as true, so another number such as 2 would count as false.
#define FLAG(name, setter, key, first)                                                                       \
    SAVED(bool, name, setter, PlayerUtils::GetInt(key, first) == 1, PlayerUtils::Save(key, value ? 1 : 0))

// A further saved number needs a line here and its two declarations in the class, with the same
// names for getter and setter.
NUMBER(LoadingTimes, setLoadingTimes, "LoadingTimes")
NUMBER(GameEnterTimes, setGameEnterTimes, "GameEnterTimes")
NUMBER(TotalEnterGameTimes, setTotalEnterGameTimes, "TotalEnterGameTimes")
NUMBER(todayEnterGameTimes, setTodayEnterGameTimes, "todayEnterGameTimes")
NUMBER(todayEntertimesCondi, setTodayEntertimesCondi, "todayEntertimesCondi")
NUMBER(CurTaskEnterTimes, setCurTaskEnterTimes, "CurTaskEnterTimes")
NUMBER(LoginGameTimes, setLoginGameTimes, "")
NUMBER(LevelId, setLevelId, "LevelId")
NUMBER(GamePackageSendTimes, setGamePackageSendTimes, "GamePackageSendTimes")
NUMBER(TaskCumulativeScore, setTaskCumulativeScore, "TaskCumulativeScore")
NUMBER(MainStartButtonClickTimes, setMainStartButtonClickTimes, "MainStartButtonClickTimes")
NUMBER(SelectStartButtonClickTimes, setSelectStartButtonClickTimes, "SelectStartButtonClickTimes")
NUMBER(SelectFirstStartButtonClickTimes, setSelectFirstStartButtonClickTimes,
       "SelectFirstStartButtonClickTimes")
NUMBER(GameOverPanelTaskButtonClickTimes, setGameOverPanelTaskButtonClickTimes,
       "GameOverPanelTaskButtonClickTimes")
NUMBER(GameOverPanelRestartButtonClickTimes, setGameOverPanelRestartButtonClickTimes,
       "GameOverPanelRestartButtonClickTimes")
NUMBER(TrialMechClickTimes, setTrialMechClickTimes, "TrialMechClickTimes")
NUMBER(GiveUpTrialMechClickTimes, setGiveUpTrialMechClickTimes, "GiveUpTrialMechClickTimes")
NUMBER(TaskPanelStartButtonClickTime, setTaskPanelStartButtonClickTime, "TaskPanelStartButtonClickTime")
NUMBER(PlayFlyAniTimes, setPlayFlyAniTimes, "PlayFlyAniTimes")
NUMBER(PlayChangeAniTimes, setPlayChangeAniTimes, "PlayChangeAniTimes")
NUMBER(FreeResurrectionTimes, setFreeResurrectionTimes, "FreeResurrectionTimes")
NUMBER(GameOverTimes, setGameOverTimes, "GameOverTimes")
NUMBER(closeNoAdsTimes, setCloseNoAdsTimes, "closeNoAdsTimes")
NUMBER(GetTutorialchestBoxNum, setGetTutorialchestBoxNum, "GetTutorialchestBoxNum")
NUMBER(HighBestScore, setHighBestScore, "record_HighBestScore")
NUMBER(HighBestRank, setHighBestRank, "record_HighBestRank")
NUMBER(HighScoreWithRank, setHighScoreWithRank, "HighScoreWithRank")
NUMBER(HighDistanceWithRank, setHighDistanceWithRank, "HighDistanceWithRank")
NUMBER(CompleteQuestCount, setCompleteQuestCount, "CompleteQuestCount")
NUMBER(UseSkillQuest, setUseSkillQuest, "UseSkillQuest")
NUMBER(EnterTunnelTimes, setEnterTunnelTimes, "EnterTunnelTimes")
NUMBER(RollThroughObstacle, setRollThroughObstacle, "RollThroughObstacle")
NUMBER(JumpThroughObstacle, setJumpThroughObstacle, "JumpThroughObstacle")
NUMBER(ThroughScene, setThroughScene, "ThroughScene")
NUMBER(curCollectEnergyNum, setCurCollectEnergyNum, "curCollectEnergyNum")

FLAG(FirstPackageisDeliverd, setFirstPackageisDeliverd, "FirstPackageisDeliverd", 0)
FLAG(Reward1HasCollect, setReward1HasCollect, "Reward1HasCollect", 0)
FLAG(Reward2HasCollect, setReward2HasCollect, "Reward2HasCollect", 0)
FLAG(Reward3HasCollect, setReward3HasCollect, "Reward3HasCollect", 0)
FLAG(IsCheckOldTask, setIsCheckOldTask, "IsCheckOldTask", 0)
FLAG(FirstChangeRoleButtonClick, setFirstChangeRoleButtonClick, "FirstChangeRoleButtonClick", 0)
FLAG(SceondChangeRoleButtonClick, setSceondChangeRoleButtonClick, "SceondChangeRoleButtonClick", 0)
FLAG(isUIBoxTutorialEnd, setIsUIBoxTutorialEnd, "isUIBoxTutorialEnd", 0)
FLAG(isPKClickTutorialEnd, setIsPKClickTutorialEnd, "isPKClickTutorialEnd", 0)
FLAG(isForceTutorialEnd, setIsForceTutorialEnd, "isForceTutorialEnd", 0)
FLAG(HasClickPrivacy, setHasClickPrivacy, "HasClickPrivacy", 0)
FLAG(GameOverPanelHasFirstShow, setGameOverPanelHasFirstShow, "GameOverPanelHasFirstShow", 0)
FLAG(HasKivoFirstUpgrade, setHasKivoFirstUpgrade, "HasKivoFirstUpgrade", 0)
FLAG(isFirstEnterDailyAdToday, setIsFirstEnterDailyAdToday, "isFirstEnterDailyAdToday", 1)
FLAG(isGetFirstDailyAd, setIsGetFirstDailyAd, "isGetFirstDailyAd", 0)
FLAG(isGetRoleADBox, setIsGetRoleADBox, "isGetRoleADBox", 1)
FLAG(isGetMochaADBox, setIsGetMochaADBox, "isGetMochaADBox", 1)
FLAG(isGetPetADBox, setIsGetPetADBox, "isGetPetADBox", 1)
FLAG(isGetGoldADBox, setIsGetGoldADBox, "isGetGoldADBox", 1)
FLAG(isGetDiamondADBox, setIsGetDiamondADBox, "isGetDiamondADBox", 1)

SAVED(float, RoofRunTime, setRoofRunTime, PlayerUtils::GetFloat("RoofRunTime", 0),
      PlayerUtils::Save("RoofRunTime", value))
SAVED(int32_t, TodayLottertTimes, setTodayLottertTimes, PlayerUtils::GetInt("TodayLottertTimes", 0),
      if (value != TodayLottertTimes()) PlayerUtils::Save("TodayLottertTimes", value))
SAVED(int32_t, s_enterGameCount, setS_enterGameCount, engine::preferences().getInt("enterGameCount"),
      engine::preferences().setInt("enterGameCount", value))
SAVED(bool, s_firstGame, setS_firstGame, engine::preferences().getInt("firstEnterGame") == 1,
      engine::preferences().setInt("firstEnterGame", value ? 1 : 0))

bool DataController::vipcanTodayResurrec() {
    // The fallback of 1 lets a VIP revive before anything was saved for the day. For other players
    // the test stops at isVip() and the saved flag is not read.
    return VIPManager::isVip() && PlayerUtils::GetInt("vipTodayResurrec", 1) == 1;
}
void DataController::setVipcanTodayResurrec(bool value) {
    // Stores the flag without asking for VIP, so it is already in place if the player becomes one
    // later.
    PlayerUtils::Save("vipTodayResurrec", value ? 1 : 0);
}

void DataController::CountRunStart() {
    // The name is not used again; the object only has to live until the method returns, so that
    // the group on the preferences spans all the writes below.
    const auto saved = engine::preferences().group();
    // Each step reads, adds one and writes back, so a total of 9 becomes 10. The five counters
    // have separate keys, and setting one back later leaves the others untouched. One call must
    // stand for one run, since nothing here notices a second call.
    setTotalEnterGameTimes(TotalEnterGameTimes() + 1);
    setS_enterGameCount(s_enterGameCount() + 1);
    setTodayEnterGameTimes(todayEnterGameTimes() + 1);
    setTodayEntertimesCondi(todayEntertimesCondi() + 1);
    setCurTaskEnterTimes(CurTaskEnterTimes() + 1);
}

}
