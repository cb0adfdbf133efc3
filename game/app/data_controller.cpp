/*
 * Describes DataController to the engine and carries some of its calls: they read and write stored
 * game data, fetch two rank boards, word an item's price and pause a run. Most stand alone; the
 * ranks form a chain, where the answer to the first board sets off the request for the second.
 * Game mode and role live in GameDataManager, while the boards are kept in the object itself.
 */
#include "game/app/data_controller.h"

#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/hud/death/pause_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/wqzsdk.h"
#include "game/server/rank/common_rank.h"
#include "game/ui/widgets/adapt_camera_rect.h"

#include "engine/base/log.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/input/screen.h"
#include "engine/render/texture.h"

namespace game {

// The names are the members' own, letter for letter, as in SceondChangeRoleButtonClick or
// OnItmeAdded, so a member renamed in the class must be renamed here too. hasStarted stands apart,
// with its name spelled out and the NotStored mark.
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
                GetCountryInvitation, GetCountryInvitationCount, GetRandomRoleRate, GetDropBoxRate,
                GetRandomSkinRateInMain, GetRandomRatePackageInMain, s_randomShow, s_randomOpen,
                isOpenActivity, isOpenChangeReadyUI, ReadSwitches) RECORDS(GetCardVipReward)
            FIELD_AS("hasStarted", hasStarted, engine::NotStored))

bool DataController::isPkMode() {
    // Asked of the game data at each call and not kept here, so the answer follows Game_Mode; 5 is
    // the one value that counts.
    return GameDataManager::getVali(G_DataType::Game_Mode) == 5;
}

// Only the second number has an effect: SetHeroID(3, 7) logs 7 and stores it as Role_Id.
void DataController::SetHeroID(int32_t, int32_t id) {
    engine::logInfo("当前ID is= " + std::to_string(id));
    GameDataManager::setVal(G_DataType::Role_Id, id);
}

bool DataController::isInstallFB() {
    return WQZSDK::isInstallFB();
}

bool DataController::AndroidTestUsePemba() {
    // Holds for Android as a whole; no separate test setting is asked.
    return GameHelper::isAndroid();
}

Ref<SceneObject> DataController::InitializeObj(Ref<SceneObject> prefab) {
    // The prefab is dereferenced at once, so callers must pass one. What comes back refers to the
    // clone, so changes to it are not made through the prefab's reference.
    return &engine::clone(*prefab);
}

void DataController::SetAndroidHeight(float h) {
    const Vector2 size = engine::screen::size();
    const float shape = size.x / size.y;
    engine::logInfo(engine::str(shape));
    // The bound is 9 / 16, width by height. A screen of 1080 by 2400 has 0.45 and gets the
    // rectangle; one of 1080 by 1920 has exactly 0.5625 and is left alone, as is everything that
    // isn't Android. The height passed in is used as it comes, without clamping.
    if (GameHelper::isAndroid() && shape < 0.5625f) AdaptCameraRect::setCameraRect(0, 0, 1, h);
}

// Returns before the board is there; until the answer comes, Cur_rankData keeps what it held.
void DataController::SetRankData() {
    CommonRank::Instance()->GetRanks("BR_RunScore2019", 20, "",
                                     {this, [this](const CommonRankData& board) {
                                          // A new object instead of writing into the old one:
                                          // whoever still holds the earlier board keeps it
                                          // unchanged, and the copy doesn't depend on how long the
                                          // reference lasts.
                                          Cur_rankData = std::make_shared<CommonRankData>(board);
                                          // The second board is asked for only from here, so it
                                          // always comes after the first has been stored.
                                          SetPKRankData();
                                      }});
}

// Can also be called by itself to renew the PK board alone; it doesn't touch Cur_rankData.
void DataController::SetPKRankData() {
    CommonRank::Instance()->GetRanks("Brimble_PKSco", 20, "",
                                     {this, [this](const CommonRankData& board) {
                                          PK_rankData = std::make_shared<CommonRankData>(board);
                                      }});
}

// Words the price of an item, coins before diamonds: with 500 coins and 20 diamonds the diamonds
// go unmentioned. The result is 花费500金币即可立即获取, "spend 500 coins to get it at once", or just
// 花费500金币 when `simple` is set. Without an item, or with both prices below 1, the text is empty,
// so callers can take an empty text as no price to show.
std::string DataController::GetAnnotateText(std::shared_ptr<PayConfigItem> payItem, bool simple) {
    if (!payItem) return {};
    std::string price;
    if (payItem->priceInCoin >= 1)
        price = engine::str(payItem->priceInCoin, "金币");
    else if (payItem->priceInDiamond >= 1)
        price = engine::str(payItem->priceInDiamond, "钻石");
    if (price.empty()) return {};
    return "花费" + price + (simple ? "" : "即可立即获取");
}

// Pauses the game and its music and shows the pause screen, but only when `show` is true and a
// game is running. With `show` false it merely logs: nothing is resumed here.
// KVUIInterface::instance is used before either condition is checked, so it has to exist for both
// kinds of event.
void DataController::QuorlinManager_OnNetErrorShowEvent(bool show) {
    const Ref<KVUIInterface> screens = KVUIInterface::instance;
    const bool isRunning = screens->IsGameRunState();
    engine::logInfo(engine::str("打开登录注册界面 value =", show));
    engine::logInfo(engine::str("打开登录注册界面 isgamerunstate =", isRunning));
    if (!show || !isRunning) return;
    screens->PauseGame();
    MusicManager::PauseBGM();
    PauseUI::Show();
}

// A point in time and not a length: the seconds from the epoch to now, as a 32-bit number. A
// length comes from two calls, as in 1000060 - 1000000 = 60 seconds.
int32_t DataController::CurTimeSpan() {
    return static_cast<int32_t>(engine::DateTime::now().secondsSinceEpoch());
}

}
