#include "game/app/data_controller.h"

#include "game/core/player_utils.h"

#include "engine/device/preferences.h"

namespace game {

int32_t DataController::LoadingTimes() { return PlayerUtils::GetInt("LoadingTimes", 0); }
void DataController::setLoadingTimes(int32_t value) { PlayerUtils::Save("LoadingTimes", value); }
int32_t DataController::GameEnterTimes() { return PlayerUtils::GetInt("GameEnterTimes", 0); }
void DataController::setGameEnterTimes(int32_t value) { PlayerUtils::Save("GameEnterTimes", value); }
int32_t DataController::TotalEnterGameTimes() { return PlayerUtils::GetInt("TotalEnterGameTimes", 0); }
void DataController::setTotalEnterGameTimes(int32_t value) { PlayerUtils::Save("TotalEnterGameTimes", value); }
int32_t DataController::todayEnterGameTimes() { return PlayerUtils::GetInt("todayEnterGameTimes", 0); }
void DataController::setTodayEnterGameTimes(int32_t value) { PlayerUtils::Save("todayEnterGameTimes", value); }
int32_t DataController::todayEntertimesCondi() { return PlayerUtils::GetInt("todayEntertimesCondi", 0); }
void DataController::setTodayEntertimesCondi(int32_t value) { PlayerUtils::Save("todayEntertimesCondi", value); }
int32_t DataController::CurTaskEnterTimes() { return PlayerUtils::GetInt("CurTaskEnterTimes", 0); }
void DataController::setCurTaskEnterTimes(int32_t value) { PlayerUtils::Save("CurTaskEnterTimes", value); }
int32_t DataController::LoginGameTimes() { return PlayerUtils::GetInt("", 0); }
void DataController::setLoginGameTimes(int32_t value) { PlayerUtils::Save("", value); }
int32_t DataController::LevelId() { return PlayerUtils::GetInt("LevelId", 0); }
void DataController::setLevelId(int32_t value) { PlayerUtils::Save("LevelId", value); }
int32_t DataController::GamePackageSendTimes() { return PlayerUtils::GetInt("GamePackageSendTimes", 0); }
void DataController::setGamePackageSendTimes(int32_t value) { PlayerUtils::Save("GamePackageSendTimes", value); }
bool DataController::FirstPackageisDeliverd() { return PlayerUtils::GetInt("FirstPackageisDeliverd", 0) == 1; }
void DataController::setFirstPackageisDeliverd(bool value) { PlayerUtils::Save("FirstPackageisDeliverd", value ? 1 : 0); }
int32_t DataController::TaskCumulativeScore() { return PlayerUtils::GetInt("TaskCumulativeScore", 0); }
void DataController::setTaskCumulativeScore(int32_t value) { PlayerUtils::Save("TaskCumulativeScore", value); }
bool DataController::Reward1HasCollect() { return PlayerUtils::GetInt("Reward1HasCollect", 0) == 1; }
void DataController::setReward1HasCollect(bool value) { PlayerUtils::Save("Reward1HasCollect", value ? 1 : 0); }
bool DataController::Reward2HasCollect() { return PlayerUtils::GetInt("Reward2HasCollect", 0) == 1; }
void DataController::setReward2HasCollect(bool value) { PlayerUtils::Save("Reward2HasCollect", value ? 1 : 0); }
bool DataController::Reward3HasCollect() { return PlayerUtils::GetInt("Reward3HasCollect", 0) == 1; }
void DataController::setReward3HasCollect(bool value) { PlayerUtils::Save("Reward3HasCollect", value ? 1 : 0); }
bool DataController::IsCheckOldTask() { return PlayerUtils::GetInt("IsCheckOldTask", 0) == 1; }
void DataController::setIsCheckOldTask(bool value) { PlayerUtils::Save("IsCheckOldTask", value ? 1 : 0); }
int32_t DataController::MainStartButtonClickTimes() { return PlayerUtils::GetInt("MainStartButtonClickTimes", 0); }
void DataController::setMainStartButtonClickTimes(int32_t value) { PlayerUtils::Save("MainStartButtonClickTimes", value); }
int32_t DataController::SelectStartButtonClickTimes() { return PlayerUtils::GetInt("SelectStartButtonClickTimes", 0); }
void DataController::setSelectStartButtonClickTimes(int32_t value) { PlayerUtils::Save("SelectStartButtonClickTimes", value); }
int32_t DataController::SelectFirstStartButtonClickTimes() { return PlayerUtils::GetInt("SelectFirstStartButtonClickTimes", 0); }
void DataController::setSelectFirstStartButtonClickTimes(int32_t value) { PlayerUtils::Save("SelectFirstStartButtonClickTimes", value); }
bool DataController::FirstChangeRoleButtonClick() { return PlayerUtils::GetInt("FirstChangeRoleButtonClick", 0) == 1; }
void DataController::setFirstChangeRoleButtonClick(bool value) { PlayerUtils::Save("FirstChangeRoleButtonClick", value ? 1 : 0); }
bool DataController::SceondChangeRoleButtonClick() { return PlayerUtils::GetInt("SceondChangeRoleButtonClick", 0) == 1; }
void DataController::setSceondChangeRoleButtonClick(bool value) { PlayerUtils::Save("SceondChangeRoleButtonClick", value ? 1 : 0); }
int32_t DataController::GameOverPanelTaskButtonClickTimes() { return PlayerUtils::GetInt("GameOverPanelTaskButtonClickTimes", 0); }
void DataController::setGameOverPanelTaskButtonClickTimes(int32_t value) { PlayerUtils::Save("GameOverPanelTaskButtonClickTimes", value); }
int32_t DataController::GameOverPanelRestartButtonClickTimes() { return PlayerUtils::GetInt("GameOverPanelRestartButtonClickTimes", 0); }
void DataController::setGameOverPanelRestartButtonClickTimes(int32_t value) { PlayerUtils::Save("GameOverPanelRestartButtonClickTimes", value); }
int32_t DataController::TrialMechClickTimes() { return PlayerUtils::GetInt("TrialMechClickTimes", 0); }
void DataController::setTrialMechClickTimes(int32_t value) { PlayerUtils::Save("TrialMechClickTimes", value); }
int32_t DataController::GiveUpTrialMechClickTimes() { return PlayerUtils::GetInt("GiveUpTrialMechClickTimes", 0); }
void DataController::setGiveUpTrialMechClickTimes(int32_t value) { PlayerUtils::Save("GiveUpTrialMechClickTimes", value); }
int32_t DataController::TaskPanelStartButtonClickTime() { return PlayerUtils::GetInt("TaskPanelStartButtonClickTime", 0); }
void DataController::setTaskPanelStartButtonClickTime(int32_t value) { PlayerUtils::Save("TaskPanelStartButtonClickTime", value); }
int32_t DataController::PlayFlyAniTimes() { return PlayerUtils::GetInt("PlayFlyAniTimes", 0); }
void DataController::setPlayFlyAniTimes(int32_t value) { PlayerUtils::Save("PlayFlyAniTimes", value); }
int32_t DataController::PlayChangeAniTimes() { return PlayerUtils::GetInt("PlayChangeAniTimes", 0); }
void DataController::setPlayChangeAniTimes(int32_t value) { PlayerUtils::Save("PlayChangeAniTimes", value); }
int32_t DataController::FreeResurrectionTimes() { return PlayerUtils::GetInt("FreeResurrectionTimes", 0); }
void DataController::setFreeResurrectionTimes(int32_t value) { PlayerUtils::Save("FreeResurrectionTimes", value); }
int32_t DataController::GameOverTimes() { return PlayerUtils::GetInt("GameOverTimes", 0); }
void DataController::setGameOverTimes(int32_t value) { PlayerUtils::Save("GameOverTimes", value); }
int32_t DataController::closeNoAdsTimes() { return PlayerUtils::GetInt("closeNoAdsTimes", 0); }
void DataController::setCloseNoAdsTimes(int32_t value) { PlayerUtils::Save("closeNoAdsTimes", value); }
bool DataController::isUIBoxTutorialEnd() { return PlayerUtils::GetInt("isUIBoxTutorialEnd", 0) == 1; }
void DataController::setIsUIBoxTutorialEnd(bool value) { PlayerUtils::Save("isUIBoxTutorialEnd", value ? 1 : 0); }
bool DataController::isPKClickTutorialEnd() { return PlayerUtils::GetInt("isPKClickTutorialEnd", 0) == 1; }
void DataController::setIsPKClickTutorialEnd(bool value) { PlayerUtils::Save("isPKClickTutorialEnd", value ? 1 : 0); }
bool DataController::isForceTutorialEnd() { return PlayerUtils::GetInt("isForceTutorialEnd", 0) == 1; }
void DataController::setIsForceTutorialEnd(bool value) { PlayerUtils::Save("isForceTutorialEnd", value ? 1 : 0); }
int32_t DataController::GetTutorialchestBoxNum() { return PlayerUtils::GetInt("GetTutorialchestBoxNum", 0); }
void DataController::setGetTutorialchestBoxNum(int32_t value) { PlayerUtils::Save("GetTutorialchestBoxNum", value); }
bool DataController::HasClickPrivacy() { return PlayerUtils::GetInt("HasClickPrivacy", 0) == 1; }
void DataController::setHasClickPrivacy(bool value) { PlayerUtils::Save("HasClickPrivacy", value ? 1 : 0); }
bool DataController::GameOverPanelHasFirstShow() { return PlayerUtils::GetInt("GameOverPanelHasFirstShow", 0) == 1; }
void DataController::setGameOverPanelHasFirstShow(bool value) { PlayerUtils::Save("GameOverPanelHasFirstShow", value ? 1 : 0); }
bool DataController::HasKivoFirstUpgrade() { return PlayerUtils::GetInt("HasKivoFirstUpgrade", 0) == 1; }
void DataController::setHasKivoFirstUpgrade(bool value) { PlayerUtils::Save("HasKivoFirstUpgrade", value ? 1 : 0); }
int32_t DataController::HighBestScore() { return PlayerUtils::GetInt("record_HighBestScore", 0); }
void DataController::setHighBestScore(int32_t value) { PlayerUtils::Save("record_HighBestScore", value); }
int32_t DataController::HighBestRank() { return PlayerUtils::GetInt("record_HighBestRank", 0); }
void DataController::setHighBestRank(int32_t value) { PlayerUtils::Save("record_HighBestRank", value); }
int32_t DataController::HighScoreWithRank() { return PlayerUtils::GetInt("HighScoreWithRank", 0); }
void DataController::setHighScoreWithRank(int32_t value) { PlayerUtils::Save("HighScoreWithRank", value); }
int32_t DataController::HighDistanceWithRank() { return PlayerUtils::GetInt("HighDistanceWithRank", 0); }
void DataController::setHighDistanceWithRank(int32_t value) { PlayerUtils::Save("HighDistanceWithRank", value); }
int32_t DataController::CompleteQuestCount() { return PlayerUtils::GetInt("CompleteQuestCount", 0); }
void DataController::setCompleteQuestCount(int32_t value) { PlayerUtils::Save("CompleteQuestCount", value); }
int32_t DataController::UseSkillQuest() { return PlayerUtils::GetInt("UseSkillQuest", 0); }
void DataController::setUseSkillQuest(int32_t value) { PlayerUtils::Save("UseSkillQuest", value); }
int32_t DataController::EnterTunnelTimes() { return PlayerUtils::GetInt("EnterTunnelTimes", 0); }
void DataController::setEnterTunnelTimes(int32_t value) { PlayerUtils::Save("EnterTunnelTimes", value); }
int32_t DataController::RollThroughObstacle() { return PlayerUtils::GetInt("RollThroughObstacle", 0); }
void DataController::setRollThroughObstacle(int32_t value) { PlayerUtils::Save("RollThroughObstacle", value); }
int32_t DataController::JumpThroughObstacle() { return PlayerUtils::GetInt("JumpThroughObstacle", 0); }
void DataController::setJumpThroughObstacle(int32_t value) { PlayerUtils::Save("JumpThroughObstacle", value); }
int32_t DataController::ThroughScene() { return PlayerUtils::GetInt("ThroughScene", 0); }
void DataController::setThroughScene(int32_t value) { PlayerUtils::Save("ThroughScene", value); }
float DataController::RoofRunTime() { return PlayerUtils::GetFloat("RoofRunTime", 0); }
void DataController::setRoofRunTime(float value) { PlayerUtils::Save("RoofRunTime", value); }
int32_t DataController::curCollectEnergyNum() { return PlayerUtils::GetInt("curCollectEnergyNum", 0); }
void DataController::setCurCollectEnergyNum(int32_t value) { PlayerUtils::Save("curCollectEnergyNum", value); }
void DataController::setVipcanTodayResurrec(bool value) { PlayerUtils::Save("vipTodayResurrec", value ? 1 : 0); }
bool DataController::isFirstEnterDailyAdToday() { return PlayerUtils::GetInt("isFirstEnterDailyAdToday", 1) == 1; }
void DataController::setIsFirstEnterDailyAdToday(bool value) { PlayerUtils::Save("isFirstEnterDailyAdToday", value ? 1 : 0); }
bool DataController::isGetFirstDailyAd() { return PlayerUtils::GetInt("isGetFirstDailyAd", 0) == 1; }
void DataController::setIsGetFirstDailyAd(bool value) { PlayerUtils::Save("isGetFirstDailyAd", value ? 1 : 0); }
int32_t DataController::TodayLottertTimes() { return PlayerUtils::GetInt("TodayLottertTimes", 0); }
void DataController::setTodayLottertTimes(int32_t value) {
    if (value != TodayLottertTimes()) PlayerUtils::Save("TodayLottertTimes", value);
}
bool DataController::isGetRoleADBox() { return PlayerUtils::GetInt("isGetRoleADBox", 1) == 1; }
void DataController::setIsGetRoleADBox(bool value) { PlayerUtils::Save("isGetRoleADBox", value ? 1 : 0); }
bool DataController::isGetMochaADBox() { return PlayerUtils::GetInt("isGetMochaADBox", 1) == 1; }
void DataController::setIsGetMochaADBox(bool value) { PlayerUtils::Save("isGetMochaADBox", value ? 1 : 0); }
bool DataController::isGetPetADBox() { return PlayerUtils::GetInt("isGetPetADBox", 1) == 1; }
void DataController::setIsGetPetADBox(bool value) { PlayerUtils::Save("isGetPetADBox", value ? 1 : 0); }
bool DataController::isGetGoldADBox() { return PlayerUtils::GetInt("isGetGoldADBox", 1) == 1; }
void DataController::setIsGetGoldADBox(bool value) { PlayerUtils::Save("isGetGoldADBox", value ? 1 : 0); }
bool DataController::isGetDiamondADBox() { return PlayerUtils::GetInt("isGetDiamondADBox", 1) == 1; }
void DataController::setIsGetDiamondADBox(bool value) { PlayerUtils::Save("isGetDiamondADBox", value ? 1 : 0); }

int32_t DataController::s_enterGameCount() { return engine::preferences().getInt("enterGameCount"); }
void DataController::setS_enterGameCount(int32_t value) { engine::preferences().setInt("enterGameCount", value); }
bool DataController::s_firstGame() { return engine::preferences().getInt("firstEnterGame") == 1; }
void DataController::setS_firstGame(bool value) { engine::preferences().setInt("firstEnterGame", value ? 1 : 0); }

}
