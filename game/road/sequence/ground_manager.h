#pragma once

#include "game/core/values/callbacks.h"
#include "game/obstacles/types.h"
#include "game/road/sequence/map_random.h"
#include "game/road/sequence/road_scense.h"
#include "game/road/types.h"

#include <optional>

namespace engine {
class Renderer;
}

namespace game {

class CharacterControl;
class GameSpecialScene;
class Ground;
class Invitation;
class MapRandomManager;
class PlebControl;
class PreloadingResources;
class PushItemCamera;
class RewardItem;
class Spline;
class TelephoneFare;
class WinCamera;
struct FlyThroughBase;
struct MapConfig;
struct TrackInfo;

// The road builder: lays pieces ahead of the runner as the sequence says, and lets go of those behind.
class GroundManager : public Component {
    DESCRIBED(GroundManager)
public:
    // What control steps do, by their mapID.
    static constexpr int32_t Special_Type_Tutorial = 0, Special_Type_Boss = 1, Special_Type_SkipStory = 2,
                             Special_Type_SkipStart = 3, Special_Type_Back = 4, Special_Type_Endless = 5,
                             Special_Type_SkipFish = 6, Special_Type_Once = 7, Special_Type_LoopFirstTime = 8,
                             Special_Type_LoopSecondTime = 9, Special_Type_StartPosition = 10,
                             Special_Type_NormalRun = 11, Special_Type_Enemy = 12, Special_Type_Choose = 13,
                             Special_Type_Assist = 14;

    static inline Ref<GroundManager> instance;

    Ref<SceneObject> player;
    Ref<Ground> firstGround;
    Ref<SceneObject> FirstPlace; // its object
    Ref<PreloadingResources> preloading;
    Ref<MapRandomManager> mapRandomManager;
    Ref<MapRandom> PKMapRandom;
    std::vector<float> roadWidth; // by theme, from 1
    float deadlyDepth = 12;       // so far below the road a fall ends
    Ref<MapRandom> mapRandom;     // in use
    Ref<MapRandom> startMapRandom, mapRandomLevelMode;
    int32_t mapRandomID = 0; // of mapRandomManager; -1: the mode's own
    std::shared_ptr<MapConfig> mapConfig;
    Ref<SceneObject> nextMap; // laid last
    Ref<Ground> nextMapGround;
    Ref<Ground> curGround; // under the runner
    Vector3 endPos;        // where the next piece starts
    Quaternion endRot;
    Vector3 nextMapPos; // the end of the last piece's default path
    Quaternion nextMapRot;
    bool isStartPos = false; // the piece being laid lies by its start marker
    game::GroundType groundType = game::GroundType::Normal;
    int32_t levelID = 0;
    bool isTutorial = false, isSkipRoad = false;
    std::vector<int32_t> skipRoadIndex; // positions without decorations of their own
    bool isBuildStatic = false;
    int32_t activityType = 0; // 2: the level pays a reward
    Ref<RewardItem> rewardItem;
    float distancePerRoad = 360;
    float roadOffset = 33;                   // from the last distance road to whom the parcel is for
    int32_t roadCount = 0, curRoadCount = 0; // distance roads: of the run, and passed
    Ref<Ground> parcelRoad;                  // where somebody waits for it
    bool isDelivered = false;
    bool showLastDistanceUI = false;
    std::string firstCutSceneKey = "FirstCutScene";
    bool isFirstCutScene = false, isRestartGame = true;
    int32_t SceneID = 0; // the theme that the camera knows
    int32_t firstSceneID = 0, preSceneID = 0, nextSceneID = 0;
    bool isToNextScene = false;
    Ref<SceneObject> backTrans; // where a restart begins
    int32_t backMapRandomID = -1;
    bool isBackMap = false; // the next piece becomes that place
    bool canCreateFlyProp = false;
    int32_t pushTutorialState = 0; // 1 the flight is due, 2 the mech, 3 the flight stands on the road
    float showTurnBasedGroundDis = 180, hideTurnBasedGroundDis = 10;
    float showNormalGroundDis = 180, hideNormalGroundDis = 10;
    float showRunAfterGroundDis = 180, hideRunAfterGroundDis = 180;
    float showPKGroundDis = 160, hidePKGroundDis = 30;
    Vector3 distort;

    // Control steps.
    bool isSkipOnce = false, isLoopFirstTime = false, isLoopSecondTime = false;
    int32_t changeTimer = 0;
    bool changeSpeedInEndlessLevel = true;
    std::vector<std::vector<std::shared_ptr<MapConfig>>> bossMapConfig; // what each boss step may lay
    int32_t bossMapIndex = 0;
    std::vector<int32_t> bossMapBuilds;
    int32_t mapBuildCount = 0;
    bool openBossAppear = false, isChooseRoad = false;
    std::shared_ptr<MapConfig> chooseMapConfig;
    int32_t assistRoadState = 0; // -1 undecided, 0 skipped, 1 shown

    // Time travel: pieces come from a sub-sequence, by city.
    std::vector<Ref<MapRandom>> subMapRandoms;
    bool isTimeTravel = false;
    bool isTimeTravelEnter = false; // the runner isn't there yet
    bool isTimeTravelEnd = false, isTimeTravelExit = false, isRemoveNextGround = false;
    TimeTravelExitType timeTravelExitType = TimeTravelExitType::默认;
    Vector3 timeTravelEndPos;
    int32_t subMapRandomID = 0, sunmapcity = 0;
    Ref<MapRandom> savedMapRandom;
    std::shared_ptr<MapConfig> savedMapConfig;
    game::GroundType savedGroundType = game::GroundType::Normal;
    float aniTime = 0;
    Ref<SceneObject> leftfoot, rightfoot; // of the rainbow flight
    Ref<GameSpecialScene> m_speicalScene;

    // Runners.
    std::shared_ptr<TrackInfo> trackInfo;    // the player's place: one record, filled by every query
    std::shared_ptr<TrackInfo> trackInfoNPC; // and the other runner's that was asked for last
    Ref<CharacterControl> characterCtrl, characterCtrlNPC;
    Ref<Spline> spline; // that the player runs along

    // Flights above the road, which comes back afterwards.
    float rainbowFlySpeed = 0;
    int32_t rainbowFlyTime = 0; // seconds
    bool isEnterFlyScene = false;
    Vector3 playerPos;
    Quaternion playerRot;
    Vector3 preFlyEndPos;
    Ref<MapRandom> preFlyMapRandom;
    std::shared_ptr<MapConfig> preFlyMapConfig;
    game::GroundType preFlyGroundType = game::GroundType::Normal;
    Ref<Ground> preFlyGround, preFlyNextGround;
    bool isSkipOncePre = false;
    CallBack_Void onFlyStart, onFlyFinished;
    float roadStartOffset = 0;
    Vector3 flyplayerpos, curThroughPropCreatePoint;

    // Kept for others.
    BuildStyle settingBuildStyle = BuildStyle::None;
    float flyPropCreateDistance = 300;
    float curFlyPropCreatePoint = 0; // the last one, along the road
    float coinRotInterval = 0.1f;    // seconds that a coin turns behind the one before
    float skyboxRotateSpeed = -0.2f;
    std::vector<Vector3> lastCollectItemCreatPos; // by fragment
    std::vector<int32_t> allCollectItemExistNum;
    bool useDistortImmediate = false, isEquipRoad = false;
    Ref<WinCamera> winCamera;
    Ref<PushItemCamera> pushCamera;
    Ref<Invitation> invitation;
    Ref<TelephoneFare> telephoneFare;
    float normalBossSpeed = 10;
    bool isGoldenSharkShow = true, groundCanUseDriver = false;
    std::vector<RoadScense> m_listRoadScense;

    GroundManager();
    // Found by its path when it isn't known yet.
    static Ref<GroundManager> Instance();

    // One of these three first.
    void InitLevelModel(int32_t levelID);
    void InitEndlessModel();
    void InitPKModel();
    void Initialize(bool isTutorial);
    // False lays the same step again.
    void AddNextRoad(bool isNextRoad);
    bool IsAddNextRoad() const;
    // How far ahead the road is laid, and how far behind it is taken away, in this mode.
    float ShowDistance() const;
    float HideDistance() const;
    void InitMapData(Ref<SceneObject> map, std::shared_ptr<MapConfig> config, const std::string& key);
    void ChangeCurGround(Ref<Ground> ground, bool changeCurGround);
    void RemoveGround(Ref<Ground> ground);
    void RemoveAllRoad();
    void RemoveNextGround();
    // From the back point.
    void Reset();
    bool CheckBackMap();
    int32_t GetMapTotalCount() const;
    float LastRoadDistance() const;
    // From the run's start, along the road, to a place that the player sees.
    float WayTo(Vector3 place) const;
    float GetPkMapDistance() const;
    bool CheckBuildStatic() const;
    bool IsBuildStatic() const;
    MapRandom::MapRandomList GetMapRandomDict() const;
    void ChangeSkyBox(int32_t countryID);
    void CheckCameraState();
    void InitPushTutorial();
    void ShowGameRunDistanceUI();
    void HideGameRunDistanceUI();
    std::vector<Ref<engine::Renderer>> GetAllDistortRenderers(Ref<SceneObject> object);
    void EnterRainbowRoad(bool isEnter);
    void MoveToRoadStart();

    // True: a piece is ready to be placed.
    bool AddSpecialRoad();
    void AddForksRoad();
    int32_t GetAssistRoadCount();
    int32_t GetChooseRoadCount();
    // The assist road was shown once. Saved.
    bool IsAssistShowed() const;
    void setIsAssistShowed(bool value);
    // All numbers from the first to the last, shuffled.
    std::vector<int32_t> RandomRange(int32_t minValue, int32_t maxValue) const;
    void InitMapBuildCount();
    void AddMapBuildCount();
    bool IsSkipSpecialRoad(int32_t index) const;
    static bool CheckSpecialSkip(int32_t type);
    void SetLoopNextTime(int32_t type);
    void AddGround(Vector3 position);
    void AddNextRoadLoop();
    void ChangeMapRandom(int32_t roadID);
    void ResetNextMapByChangeTrack();

    void TimeTravelStart(int32_t subMapRandomID, Vector3 nextPos, Quaternion nextRot,
                         TimeTravelExitType exitType);
    void TimeTravelEnd();
    void TimeTravelExit(Vector3 nextPos, Quaternion nextRot);
    int32_t SubMapcityID() const;
    void ReadyToNextScene();
    void GoToNextScene();
    bool isSpeicalScene() const;
    void ShowSpeicalScene(CallBack_Void callback);
    void HideItemPush();

    // Where the player is. With changeCurGround the road moves along. The one record stays as it was when no
    // piece holds the position.
    std::shared_ptr<TrackInfo> GetMoveDirection(Vector3 position, bool changeCurGround,
                                                Ref<CharacterControl> characterCtrl);
    bool GetMoveDirectionByGround(Vector3 position, Ref<Ground> ground, bool changeCurGround);
    // Any other runner; `pleb` when it is a running boss.
    std::shared_ptr<TrackInfo> GetMoveDirectionNPC(Ref<PlebControl> pleb, Ref<Ground> groundNPC,
                                                   Vector3 position, bool changeCurGround,
                                                   Ref<CharacterControl> characterCtrl);
    bool GetMoveDirectionByGroundNPC(Ref<PlebControl> pleb, Vector3 position, Ref<Ground> ground,
                                     bool changeCurGround);
    bool InGround(Ref<Ground> ground, Vector3 position) const;
    std::shared_ptr<TrackInfo> GetLastTrackInfo() const { return trackInfo; }
    void ChangeCharaterState(int32_t waypointIndex);
    void CheckSplineState(int32_t waypointIndex);
    void ChangeCurGroundFromSpline(Ref<CharacterControl> playerCtrl);

    void EnterFlyScene(std::shared_ptr<FlyThroughBase> fly, CallBack_Void onFlyStart);
    void CreateFlyScene(std::shared_ptr<FlyThroughBase> fly);
    void ExitFlyScene(std::shared_ptr<FlyThroughBase> fly, CallBack_Void onFlyFinished);
    int32_t DestroyFlyScene(std::shared_ptr<FlyThroughBase> fly);
    Routine FlyShowWaite(std::shared_ptr<FlyThroughBase> fly);
    Routine FlyWaitStartAnimator(std::shared_ptr<FlyThroughBase> fly);
    Routine FlyStartAnimator();

protected:
    void onWake() override;
    void onFrame() override;

private:
    bool TellsStory() const; // the mode's sequence
    void UseRunAfterStart();
    float RoadWidth(int32_t theme) const;
    // Of the level, by its number there; below 0 its own.
    void UseMapRandom(int32_t id);
    int32_t GetStepCount() const;

    // What a control step led to: a piece that waits to be placed, the step that comes next, or the step that
    // it skipped to, which is mapConfig now.
    enum class Led : uint8_t { ToPiece, Onwards, ToStep, Nowhere };
    struct Search {
        bool hasPiece = false;       // nextMap
        bool isFurther = false;      // a later step than the first one gave it
        std::optional<int32_t> fork; // the sequencer that follows it
    };
    // Goes through the sequence up to a piece. A sequence that has none comes to an end.
    Search FindPiece(bool isNextRoad);
    void Place(const Search& found);
    // The piece for mapConfig, dressed.
    void TakePiece(const std::string& key = {});
    void TakeBossPiece(const std::vector<std::shared_ptr<MapConfig>>& group);
    void PlaceNextMap();
    void Attach(Ground& piece, Vector3 position, Quaternion rotation) const;
    void Link(Ref<Ground> before, Ground& piece);
    void RememberEnd(Ground& piece);
    void TakeBackPoint();

    // What control steps do.
    Led FollowControlStep();
    Led TakeNextStep(const std::string& key = {});
    Led StartBossRoad(int32_t groups);
    Led StartChooseRoad(int32_t count);
    int32_t ForkTarget() const;
    bool IsChooseSkipped() const;
    void DecideAssistRoad(float skipChance);

    void UpdateTimeTravel();
    void LeavePortal();
    void CheckMissedPortal();
    void UpdateRainbowFeet();
    bool isStepAhead = false; // mapConfig's piece had been laid when the rainbow began

    // The place on the current piece's path, or the one after it, that is nearest to who fell beside the
    // road.
    void FindNearest(Vector3 position, bool changeCurGround);
    void EnterGround(Ref<Ground> ground, bool changeCurGround);
    void EndFall();
    void CountScene(const Ground& ground);

    Vector3 firstEnd;       // of the first piece, which may be gone by now
    int32_t besideRoad = 0; // queries since the player was on it
    // Theme and journey of the road under the player.
    std::optional<std::pair<int32_t, int32_t>> scene;
};

}
