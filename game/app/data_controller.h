/*
 * Keeps in one component what has to outlast a single run. Plain and static fields last in memory
 * only, while the saved values are static pairs of getter and setter that go to the store when
 * called. Questions about server switches take a fallback and look the answer up when asked, apart
 * from a few answers that ReadSwitches copies into fields. Before a run, SaveGameData turns the
 * chosen hero, pet, weapon and wings into numbers in the game tables. The log methods pack their
 * arguments into JSON and hand the text to the uploader.
 */
#pragma once

#include "game/app/item_random.h"
#include "game/app/types.h"
#include "game/engine.h"
#include "game/server/ui_inf.h"

#include "engine/base/date.h"
#include "engine/base/delegate.h"
#include "engine/scene/event.h"

namespace engine {
// The texture is held and returned through a shared_ptr only, so this declaration is enough and
// its header need not be included here.
class RenderTexture;
}

namespace game {

class IPayData;
class Item;
class PayConfigItem;
// With the underlying type fixed to int32_t, the enum can be passed by value to SaveUpgradeItemId
// without its list of values. The definition has to name the same type, or the two do not compile
// together.
enum class DealReason : int32_t;
struct CommonRankData;

// The player's long-lived data: saved counters and flags, the daily reset, play logs, the server's switches.
class DataController : public Component, public UIInf {
    DESCRIBED(DataController)
public:
    static constexpr int32_t CurVerCode = 2;
    // Play logs.
    static constexpr char EventName_Gain[] = "gain", EventName_Use[] = "use", EventName_Level[] = "level",
                          EventName_BtnClick[] = "click", EventName_Tutorial[] = "tutorial",
                          EventName_position[] = "task", EventName_PK[] = "pk", EventName_Guide[] = "guide";

    // The inline statics belong to the class and not to the component. They keep their values when
    // the component is removed and made again, so whatever has to start fresh must be set back by
    // hand.
    static inline Ref<DataController> instance;
    static inline bool isQualityLow = false;     // as QualityManager::isLow
    static inline bool PackageisSucceed = false; // this run's delivery
    static inline float gameRunningTime = 0;     // since the start, or the last offer of a pet
    static inline bool isFirstAppear = true, isAppearUnlock = false;
    static inline bool isActivityShow = false;
    static inline bool isFromGame = false; // the menus were left for a run
    static inline int32_t EveryGameCreatBoxNum = 0;
    // ReadSwitches copies both from the server's switches. Until it has run both are false,
    // although the second one falls back to on when the server sends nothing.
    static inline bool m_isOpenActivity = false, m_isOpenChangeReadyUI = false;
    // Set by SaveGameData: true if the current hero has wings in the table and the player owns
    // them.
    static inline bool s_isShowWing = false;

    bool isAllResourcePackage = false; // all store packs count as present
    float androidSafeAreaH = 0.97f;    // the camera's share of tall screens
    float JianceJ = 0.3f;
    float PLAYER_NPC_InitSpeed = 10;
    // True once ReadSwitches finds the switch at exactly 1; a 2 from the server leaves it false.
    bool isOpenPush = false;
    IOSPayArea curPayType = IOSPayArea::国外版;
    bool IsOpenTestCompensation = false;
    int32_t gameTimes = 0; // returns to the menus
    float CurPKRoadLength = 0;
    // Fallbacks for the switches randomSkinInMain and randomPackageInMain. They are ordinary
    // fields, so a new value here changes the answer of the getters as long as the server sends
    // none.
    int32_t defaultRandomSkinRate = 30, defaultRandomPackageRateInMain = 50;
    std::shared_ptr<CommonRankData> Cur_rankData, PK_rankData;
    engine::Delegate<void()> _actTavikSendTaskAni;
    bool isADSActive = false, isNoCharge = false, isGPSpecialVersion = false;
    Color BannerBGColor;
    std::string activityStartTime, activityEndTime; // "2026-3-7"
    engine::DateTime activityStartDate, activityEndDate;
    float curPropCreatePoint = 0; // where the last random prop lies, along the road
    float curPropCreateDistance = 0, minPropCreateDistance = 400, maxPropCreateDistance = 600;
    float propCreateProbability = 1;
    std::vector<ItemRandom> propIds;
    std::string channrleakeid;
    // Filled by the first isModelMech call that finds a record and kept from then on. While it is
    // null, each call looks again.
    std::shared_ptr<IPayData> _mechData;
    std::shared_ptr<engine::RenderTexture> _render;
    int32_t _renderWidth = 480, _renderHeight = 480;
    engine::Event<> onEvent1, onEvent2, onEvent3; // for developers

    // This pair touches only the field and saves nothing, unlike the counters below.
    int32_t GameTimes() const { return gameTimes; }
    void setGameTimes(int32_t value) { gameTimes = value; }
    // The caller gets a share in the ownership, so a texture it still holds stays alive even after
    // _render is replaced.
    std::shared_ptr<engine::RenderTexture> m_render() const { return _render; }
    // The getter returns by value. Replacing the stored delegate goes through the setter, which
    // moves its argument in.
    engine::Delegate<void()> actTavikSendTaskAni() const { return _actTavikSendTaskAni; }
    void setActTavikSendTaskAni(engine::Delegate<void()> value) { _actTavikSendTaskAni = std::move(value); }

    // --- saved values
    static int32_t LoadingTimes();
    static void setLoadingTimes(int32_t value);
    // No field stands behind these pairs: the getter asks the store and the setter writes to it.
    // Counting up is therefore a read followed by a write, as in
    // setGameEnterTimes(GameEnterTimes() + 1), which turns a saved 4 into 5.
    static int32_t GameEnterTimes();
    static void setGameEnterTimes(int32_t value);
    static int32_t TotalEnterGameTimes();
    static void setTotalEnterGameTimes(int32_t value);
    static int32_t todayEnterGameTimes();
    static void setTodayEnterGameTimes(int32_t value);
    // CountRunStart raises this together with todayEnterGameTimes. The two have separate keys, so
    // one can be set back to zero while the other goes on counting.
    static int32_t todayEntertimesCondi();
    static void setTodayEntertimesCondi(int32_t value);
    static int32_t CurTaskEnterTimes();
    static void setCurTaskEnterTimes(int32_t value);
    static int32_t LoginGameTimes();
    static void setLoginGameTimes(int32_t value);
    static int32_t LevelId();
    static void setLevelId(int32_t value);
    static int32_t GamePackageSendTimes();
    static void setGamePackageSendTimes(int32_t value);
    static bool FirstPackageisDeliverd();
    static void setFirstPackageisDeliverd(bool value);
    static int32_t TaskCumulativeScore();
    static void setTaskCumulativeScore(int32_t value);
    static bool Reward1HasCollect();
    static void setReward1HasCollect(bool value);
    static bool Reward2HasCollect();
    static void setReward2HasCollect(bool value);
    static bool Reward3HasCollect();
    static void setReward3HasCollect(bool value);
    static bool IsCheckOldTask();
    static void setIsCheckOldTask(bool value);
    static int32_t MainStartButtonClickTimes();
    static void setMainStartButtonClickTimes(int32_t value);
    static int32_t SelectStartButtonClickTimes();
    static void setSelectStartButtonClickTimes(int32_t value);
    static int32_t SelectFirstStartButtonClickTimes();
    static void setSelectFirstStartButtonClickTimes(int32_t value);
    static bool FirstChangeRoleButtonClick();
    static void setFirstChangeRoleButtonClick(bool value);
    static bool SceondChangeRoleButtonClick();
    static void setSceondChangeRoleButtonClick(bool value);
    static int32_t GameOverPanelTaskButtonClickTimes();
    static void setGameOverPanelTaskButtonClickTimes(int32_t value);
    static int32_t GameOverPanelRestartButtonClickTimes();
    static void setGameOverPanelRestartButtonClickTimes(int32_t value);
    static int32_t TrialMechClickTimes();
    static void setTrialMechClickTimes(int32_t value);
    static int32_t GiveUpTrialMechClickTimes();
    static void setGiveUpTrialMechClickTimes(int32_t value);
    static void CountRunStart(); // an endless run begins
    static int32_t TaskPanelStartButtonClickTime();
    static void setTaskPanelStartButtonClickTime(int32_t value);
    static int32_t PlayFlyAniTimes();
    static void setPlayFlyAniTimes(int32_t value);
    static int32_t PlayChangeAniTimes();
    static void setPlayChangeAniTimes(int32_t value);
    static int32_t FreeResurrectionTimes();
    static void setFreeResurrectionTimes(int32_t value);
    static int32_t GameOverTimes();
    static void setGameOverTimes(int32_t value);
    static int32_t closeNoAdsTimes();
    static void setCloseNoAdsTimes(int32_t value);
    static bool isUIBoxTutorialEnd();
    static void setIsUIBoxTutorialEnd(bool value);
    static bool isPKClickTutorialEnd();
    static void setIsPKClickTutorialEnd(bool value);
    static bool isForceTutorialEnd();
    static void setIsForceTutorialEnd(bool value);
    static int32_t GetTutorialchestBoxNum();
    static void setGetTutorialchestBoxNum(int32_t value);
    static bool HasClickPrivacy();
    static void setHasClickPrivacy(bool value);
    static bool GameOverPanelHasFirstShow();
    static void setGameOverPanelHasFirstShow(bool value);
    static bool HasKivoFirstUpgrade();
    static void setHasKivoFirstUpgrade(bool value);
    // The best score and the best rank are saved under keys that begin with record_, so looking
    // for the bare method name in the saved data finds neither.
    static int32_t HighBestScore();
    static void setHighBestScore(int32_t value);
    static int32_t HighBestRank();
    static void setHighBestRank(int32_t value);
    static int32_t HighScoreWithRank();
    static void setHighScoreWithRank(int32_t value);
    static int32_t HighDistanceWithRank();
    static void setHighDistanceWithRank(int32_t value);
    static int32_t CompleteQuestCount();
    static void setCompleteQuestCount(int32_t value);
    static int32_t UseSkillQuest();
    static void setUseSkillQuest(int32_t value);
    static int32_t EnterTunnelTimes();
    static void setEnterTunnelTimes(int32_t value);
    static int32_t RollThroughObstacle();
    static void setRollThroughObstacle(int32_t value);
    static int32_t JumpThroughObstacle();
    static void setJumpThroughObstacle(int32_t value);
    static int32_t ThroughScene();
    static void setThroughScene(int32_t value);
    // Saved as a float, so parts of a unit add up over many runs instead of being cut off at each
    // save.
    static float RoofRunTime();
    static void setRoofRunTime(float value);
    static int32_t curCollectEnergyNum();
    static void setCurCollectEnergyNum(int32_t value);
    // The getter also asks whether the player is a VIP, while the setter stores the flag alone.
    // After setVipcanTodayResurrec(true) a player without VIP still gets false.
    static bool vipcanTodayResurrec();
    static void setVipcanTodayResurrec(bool value);
    // Starts out true: with nothing saved yet, the read falls back to 1.
    static bool isFirstEnterDailyAdToday();
    static void setIsFirstEnterDailyAdToday(bool value);
    static bool isGetFirstDailyAd();
    static void setIsGetFirstDailyAd(bool value);
    // The setter compares with the saved value first and writes only a different one.
    static int32_t TodayLottertTimes();
    static void setTodayLottertTimes(int32_t value);
    // This flag and the four box flags after it fall back to 1, so on a new installation they read
    // true until something saves a 0.
    static bool isGetRoleADBox();
    static void setIsGetRoleADBox(bool value);
    static bool isGetMochaADBox();
    static void setIsGetMochaADBox(bool value);
    static bool isGetPetADBox();
    static void setIsGetPetADBox(bool value);
    static bool isGetGoldADBox();
    static void setIsGetGoldADBox(bool value);
    static bool isGetDiamondADBox();
    static void setIsGetDiamondADBox(bool value);
    // This counter and s_firstGame go straight to the engine's preferences and not through
    // PlayerUtils. Getter and setter have to stay on the same path, or a written value would not
    // be read back.
    static int32_t s_enterGameCount();
    static void setS_enterGameCount(int32_t value);
    // ShowInitRole reads this to keep a random hero off the main page in the first game, and then
    // sets it to false.
    static bool s_firstGame();
    static void setS_firstGame(bool value);

    // --- start
    bool hasStarted = false; // initData was called
    void initData();
    void initRender();
    void initPoorUI();
    void initItemCount();
    void UpdatePerDay();
    // For each run.
    void initGameData();

    // Chooses the hero of the main page.
    void ShowInitRole(bool isShowUnlock, int32_t index, RoleAni ani);
    // Puts the chosen hero, pet and weapon where a run reads them.
    void SaveGameData(bool isGameEquipment, bool isGamePet, bool isFromUIPetBuy);
    // ShowInitRole and SaveGameData pass type 0 and a hero number that counts from zero, not an
    // item id.
    static void SetHeroID(int32_t type, int32_t id);
    // Registered with the deals of the stores at home; none of them calls it.
    void SaveUpgradeItemId(DealReason, int32_t, int32_t) {}
    // Acts on items tagged pet, equipment or role; an item with another tag changes nothing.
    void OnItmeAdded(int32_t id);
    void SetAndroidHeight(float h);
    void SetRankData();
    void SetPKRankData();
    static bool isPkMode();
    // Local seconds since 1970.
    static int32_t CurTimeSpan();
    float CameraHIA() const { return 1; }
    static bool isInstallFB();
    bool AndroidTestUsePemba();
    Ref<SceneObject> InitializeObj(Ref<SceneObject> prefab);
    // Finding the record is not enough for a true answer, the player must also own it. Ownership
    // is asked anew at each call, so a purchase shows at once.
    bool isModelMech();
    void QuorlinManager_OnNetErrorShowEvent(bool show);
    static void MissionStart(const std::string&) {}
    static void MissionComplete(const std::string&) {}
    static void MissionFiald(const std::string&, const std::string&) {}
    void InitWQZSDK() {}
    void InitilalUserNickName() {}
    void initPoorModel() {}
    void DestroyModelPoor() {}
    void LoadLotteryCfg() {}
    std::string GetAnnotateText(std::shared_ptr<PayConfigItem> payItem, bool simple);

    // These overrides let code that knows only the UIInf interface open panels and messages
    // through this component.
    void ShowAlertTip(const std::string& message) override;
    void ShowPanel(const std::string& panelName, int32_t depth) override;
    Ref<SceneObject> getPanel(const std::string& panelName) override;
    void showNotePanel(NOTE_FROM from, NOTE_REASON reason, const std::string& data) override;

    // --- play logs; pages and buttons are a LogPageId and a LogBtnID
    void SendGainLog(int32_t item, int32_t count, int32_t page, int32_t levelid);
    void SendUseLog(int32_t item, int32_t count, int32_t page, int32_t objectItem, int32_t leftCount,
                    int32_t levelId);
    void SendLevelLog(int32_t score, int32_t time, int32_t cityid, int32_t success, int32_t roleid);
    void SendBtnClickLog(int32_t page, int32_t btnID);
    void SendTutorialLog(int32_t tutId, int32_t tutType);
    void SendPositionLog(int32_t times);
    void SendPkLog(int32_t score, int32_t time, int32_t roleid);
    static void SendGuideLog(int32_t arrive);

    // --- switches of the server; the arguments hold when it sent none
    int32_t GetIntParam(const std::string& key, int32_t deaultVal);
    // Switches travel as numbers: a value above zero means true, zero and negative ones mean
    // false.
    bool GetBoolParam(const std::string& key, bool defaultVal);
    std::string GetStringParam(const std::string& key, const std::string& defaultVal);
    int32_t getMainPageJumpRate(int32_t defaultRate);
    bool GetIsShowCloseInJumpPage(bool defaultVal);
    int32_t GetShowCloseButtonTime(int32_t deaultTime);
    int32_t GetJumpPageShowTimes(int32_t defaultTimes);
    bool GetShowFingerInButton(bool defaultVal);
    // Asks the same switch as GetShowFingerInButton with false as the fixed fallback, so the
    // finger stays hidden unless the server turns it on.
    bool isShowFinger();
    int32_t GetResurrectMax(int32_t deaultVal);
    bool GetCloseAllColliderInVIPUI(bool defaultVal);
    bool GetIsTryShowButtonInLevelDescPanel(int32_t level);
    int32_t GetBackBtnType();
    int32_t ChangeButtonAfterTimes(int32_t defaultVal);
    bool ShowPlayerLevelUp(bool defaultVal);
    bool ShowDropBox(bool defaultVal);
    int32_t GetFishCount();
    int32_t GetCountryInvitation();
    // Takes the item id that GetCountryInvitation returns, such as 2003, and not a position from
    // zero.
    int32_t GetCountryInvitationCount(int32_t i);
    // Gives a clone of the table's item with the reward's count. It is never chosen with a count
    // of zero, because an incomplete setting leads to the coins instead.
    std::shared_ptr<Item> GetCardVipReward();
    int32_t GetRandomRoleRate(int32_t defaultVal);
    std::string GetDropBoxRate();
    int32_t GetRandomSkinRateInMain();
    int32_t GetRandomRatePackageInMain();
    // A fraction and not a percentage: a setting of 25 comes back as 0.25, and no setting gives 0.
    static float s_randomShow();
    static bool s_randomOpen();
    static bool isOpenActivity() { return m_isOpenActivity; }
    static bool isOpenChangeReadyUI() { return m_isOpenChangeReadyUI; }

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;
    void onPaused(bool isPaused) override;
    void onRemoved() override;

private:
    // The defaults mean that no pet comes along. An itemID of -1 is tested by OnItmeAdded and
    // saved unchanged by SaveGameData.
    struct Companion {
        int32_t itemID = -1, skin = 0;
    };
    // The pet chosen in the menus, with its number of rebirths as the skin.
    static Companion PetOnBoard();
    static Companion PetOfTheRun(); // that the run's display offers
    void OpenActivity();
    // Has to run again after the server sends new values, because the fields it fills are copies.
    void ReadSwitches();
    void StartPacks();
};

}
