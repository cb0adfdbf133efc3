#include "game/app/data_controller.h"

#include "game/core/tables/game_data_manager.h"
#include "game/sdk/wqzsdk.h"

#include "engine/base/log.h"
#include "engine/render/texture.h"

namespace game {

DESCRIBE(
    DataController, Component,
    FIELDS(isAllResourcePackage, androidSafeAreaH, JianceJ, PLAYER_NPC_InitSpeed, isOpenPush, curPayType,
           IsOpenTestCompensation, gameTimes, CurPKRoadLength, defaultRandomSkinRate,
           defaultRandomPackageRateInMain, isADSActive, isNoCharge, isGPSpecialVersion, BannerBGColor,
           activityStartTime, activityEndTime, curPropCreatePoint, curPropCreateDistance,
           minPropCreateDistance, maxPropCreateDistance, propCreateProbability, propIds, channrleakeid,
           _render, _renderWidth, _renderHeight, onEvent1, onEvent2, onEvent3)
        METHODS(GameTimes, setGameTimes, LoadingTimes, setLoadingTimes, GameEnterTimes, setGameEnterTimes,
                TotalEnterGameTimes, setTotalEnterGameTimes, todayEnterGameTimes, setTodayEnterGameTimes,
                todayEntertimesCondi, setTodayEntertimesCondi, CurTaskEnterTimes, setCurTaskEnterTimes,
                LoginGameTimes, setLoginGameTimes, LevelId, setLevelId, GamePackageSendTimes,
                setGamePackageSendTimes, FirstPackageisDeliverd, setFirstPackageisDeliverd,
                TaskCumulativeScore, setTaskCumulativeScore, Reward1HasCollect, setReward1HasCollect,
                Reward2HasCollect, setReward2HasCollect, Reward3HasCollect, setReward3HasCollect,
                IsCheckOldTask, setIsCheckOldTask, MainStartButtonClickTimes, setMainStartButtonClickTimes,
                SelectStartButtonClickTimes, setSelectStartButtonClickTimes, SelectFirstStartButtonClickTimes,
                setSelectFirstStartButtonClickTimes, FirstChangeRoleButtonClick,
                setFirstChangeRoleButtonClick, SceondChangeRoleButtonClick, setSceondChangeRoleButtonClick,
                GameOverPanelTaskButtonClickTimes, setGameOverPanelTaskButtonClickTimes,
                GameOverPanelRestartButtonClickTimes, setGameOverPanelRestartButtonClickTimes,
                TrialMechClickTimes, setTrialMechClickTimes, GiveUpTrialMechClickTimes,
                setGiveUpTrialMechClickTimes, TaskPanelStartButtonClickTime, setTaskPanelStartButtonClickTime,
                PlayFlyAniTimes, setPlayFlyAniTimes, PlayChangeAniTimes, setPlayChangeAniTimes,
                FreeResurrectionTimes, setFreeResurrectionTimes, GameOverTimes, setGameOverTimes,
                closeNoAdsTimes, setCloseNoAdsTimes, isUIBoxTutorialEnd, setIsUIBoxTutorialEnd,
                isPKClickTutorialEnd, setIsPKClickTutorialEnd, isForceTutorialEnd, setIsForceTutorialEnd,
                GetTutorialchestBoxNum, setGetTutorialchestBoxNum, HasClickPrivacy, setHasClickPrivacy,
                GameOverPanelHasFirstShow, setGameOverPanelHasFirstShow, HasKivoFirstUpgrade,
                setHasKivoFirstUpgrade, HighBestScore, setHighBestScore, HighBestRank, setHighBestRank,
                HighScoreWithRank, setHighScoreWithRank, HighDistanceWithRank, setHighDistanceWithRank,
                CompleteQuestCount, setCompleteQuestCount, UseSkillQuest, setUseSkillQuest, EnterTunnelTimes,
                setEnterTunnelTimes, RollThroughObstacle, setRollThroughObstacle, JumpThroughObstacle,
                setJumpThroughObstacle, ThroughScene, setThroughScene, RoofRunTime, setRoofRunTime,
                curCollectEnergyNum, setCurCollectEnergyNum, vipcanTodayResurrec, setVipcanTodayResurrec,
                isFirstEnterDailyAdToday, setIsFirstEnterDailyAdToday, isGetFirstDailyAd,
                setIsGetFirstDailyAd, TodayLottertTimes, setTodayLottertTimes, isGetRoleADBox,
                setIsGetRoleADBox, isGetMochaADBox, setIsGetMochaADBox, isGetPetADBox, setIsGetPetADBox,
                isGetGoldADBox, setIsGetGoldADBox, isGetDiamondADBox, setIsGetDiamondADBox, s_enterGameCount,
                setS_enterGameCount, s_firstGame, setS_firstGame, initData, initRender, initPoorUI,
                initItemCount, UpdatePerDay, initGameData, ShowInitRole, SaveGameData, SetHeroID, OnItmeAdded,
                SetAndroidHeight, SetRankData, SetPKRankData, isPkMode, CurTimeSpan, CameraHIA, isInstallFB,
                AndroidTestUsePemba, InitializeObj, isModelMech, QuorlinManager_OnNetErrorShowEvent,
                SendGainLog, SendUseLog, SendLevelLog, SendBtnClickLog, SendTutorialLog, SendPositionLog,
                SendPkLog, SendGuideLog, GetIntParam, GetBoolParam, GetStringParam, getMainPageJumpRate,
                GetIsShowCloseInJumpPage, GetShowCloseButtonTime, GetJumpPageShowTimes, GetShowFingerInButton,
                isShowFinger, GetResurrectMax, GetCloseAllColliderInVIPUI, GetIsTryShowButtonInLevelDescPanel,
                GetBackBtnType, ChangeButtonAfterTimes, ShowPlayerLevelUp, ShowDropBox, GetFishCount,
                GetCountryInvitation, GetCountryInvitationCount, GetCardVipReward, GetRandomRoleRate,
                GetDropBoxRate, GetRandomSkinRateInMain, GetRandomRatePackageInMain, s_randomShow,
                s_randomOpen, isOpenActivity, isOpenChangeReadyUI))

void DataController::onWake() {
    instance = this;
    engine::notBuilt("DataController::onWake");
}

bool DataController::isPkMode() {
    return GameDataManager::getVali(G_DataType::Game_Mode) == 5;
}

void DataController::SetHeroID(int32_t, int32_t id) {
    engine::logInfo("当前ID是= " + std::to_string(id));
    GameDataManager::setVal(G_DataType::Role_Id, id);
}

bool DataController::isInstallFB() {
    return WQZSDK::isInstallFB();
}

int32_t DataController::CurTimeSpan() {
    return static_cast<int32_t>(engine::DateTime::now().secondsSinceEpoch());
}

}
