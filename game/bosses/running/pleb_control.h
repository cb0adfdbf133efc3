#pragma once

#include "game/bosses/running/pleb_hit_pickup_vo.h"
#include "game/bosses/running/throw_records.h"
#include "game/enemies/enemy_track_info.h"
#include "game/run/runner/character_control.h"

#include "engine/scene/routine.h"

#include <map>

namespace engine {
class Camera;
class Collider;
}

namespace game {

class ChangeColour;
class EnemyThrowFromBoss;
class PlayerControl;
class PlebOpenningShow;
class PlebRoadChecker;
class PlebSlide;
enum class PlebRunState : int32_t;
struct PlebData;

// The boss that runs ahead on the same lanes, throws things and is hurt by what comes back. It steers itself,
// and each level of its health begins with a show.
class PlebControl : public CharacterControl {
    DESCRIBED(PlebControl)
public:
    // Sparks that begin in the middle of a throw's animation.
    struct EffectSkill {
        DESCRIBED(EffectSkill)
        Ref<SceneObject> obj;
        float delay = 0; // in lengths of the animation
        bool isPlay = false;

        void init() { isPlay = false; }
        void SetVisible(bool isVisible);
        void Play(float dt);
        // Gives its longest duration.
        static float PlayEffect(Ref<SceneObject> effect);
    };

    int32_t plebId = 0; // place in the manager's list
    Ref<PlebRoadChecker> roadChecker;
    Ref<PlayerControl> playerCtl;
    Ref<SceneObject> npcModel, m_transformNPC; // the second is turned round from level 2 on
    int32_t npcModelId = 0;
    bool isStart = false, isPlebInit = false;

    int32_t m_HP = 0, m_HPMax = 100;
    std::vector<float> m_listStateHPState; // shares of m_HPMax; a level lasts while there is more
    int32_t m_stateLast = 1;               // the level last shown, from 1
    std::vector<Ref<SceneObject>> m_listObjectLevel1, m_listObjectLevel2,
        m_listObjectLevel3; // seen from then on

    Ref<SceneObject> m_objectEffectHurt;
    std::vector<Ref<ChangeColour>> m_listChangerColor;
    float m_FHurtTime = 1;
    Ref<SceneObject> m_transformCoinCenter;
    int32_t m_lostCoinType = 1;
    Ref<engine::Camera> m_cameraDead;
    float m_deadDelay = 1; // before the level is won

    std::vector<int32_t> hitSpawnIdList; // pickups that it takes from the road
    std::vector<PlebHitPickupVO> hitPickupList;
    int32_t selfSpawnId = 1;
    std::vector<PickupData> selfSpawnDataList;
    std::map<LocalPickUpType, int32_t> pickList; // what it holds
    Ref<SceneObject> faceEffect;
    float faceTime = 1, curFaceTime = 0;
    bool isFaceEffect = false;

    // Throws.
    std::vector<BossCallInterval> attackData; // empty: it doesn't throw
    int32_t curAttackIndex = 0;
    float m_timeThrow = 0;
    Ref<CommonBossThrowData> m_throwData;              // under way
    bool m_isLockThrow = false, m_isLockThrow1 = true; // waits for its moment in the skill animation
    int32_t m_lastSkillType = 0, m_lastTrackID = 0;
    std::vector<float> m_throwTimeDelay;        // that moment, by kind
    std::vector<EffectSkill> m_listEffectSkill; // by kind too
    Ref<SceneObject> m_transformStartThrow;
    float heightPos = 0;
    std::vector<Ref<EnemyThrowFromBoss>> m_listEnemy;

    // Shows.
    Ref<PlebOpenningShow> m_openningShow;
    Ref<SceneObject> m_objectBossOpenningPrefab, m_objectBossOpenningPrefab2; // it runs into one of them
    std::vector<Ref<engine::Camera>> m_cameraBossOpeingPreview;
    Vector3 m_vec3OffsetPrefab;
    bool m_isBossOpenningShow = false;
    Ref<SceneObject> m_objectBossOpenningInstance;

    // Caught by the player.
    bool m_isSlide = false;
    Ref<PlebSlide> m_slide;
    int32_t m_hurtSlidePer = 10, m_hurtSlideMax = 100, m_hurtSlideNumber = 0;
    float m_timeSlideMax = 0, m_timeSlide = 0;
    bool m_isHurtSlide = false;
    std::vector<Ref<engine::Camera>> m_listCameraQTE;
    bool m_isSpeedUp = false; // runs off until it has its lead back
    float m_speedAdd = 2, m_lastSpeed = -1;
    bool m_isInitDistance = true;
    float m_distanceFromPlayer = -1;
    int32_t m_hurtNoShow = 0, m_QTE = 0, m_QTEMax = 3;
    bool m_isQTE = false, m_isQTE1 = false;

    // Drops, and being knocked away.
    bool isDropProp = false;
    int32_t dropPropType = 0;
    std::vector<int32_t> dropPropId;
    float dropPropGapTime = 0, dropPropCountTotal = 0, dropPropTimeCurr = 0;
    bool isHitFly = false;
    float hitFlyMulZ = 1.2f, hitFlyMulY = 1.2f, hitFlyGravity = -8, hitFlyTime = 4, hitFlyTimeCurr = 0;
    Vector3 hitFlySpeed;
    bool isDrawDebuff = false;

    void Init() override;
    void UpdateLate() override;
    void OnJump() override;
    void OnRoll() override {}
    void OnTurnLeft(bool isTurnBack) override;
    void OnTurnRight(bool isTurnBack) override;
    void OnBounceJump(int32_t id) override;
    void OnGround() override;
    void OnHurt() override;
    void OnDead(DeathType deathType) override;
    bool IsPleb() const override { return true; }
    Ref<Ground> RoadPiece() const override;

    Ref<engine::Collider> colliderSelf();
    int32_t m_state() const; // the level of its present health
    bool isDead() const { return m_HP < 1; }
    bool isPauseTutorial() const;
    Ref<PlayerControl> playerControl() const;
    int32_t trackId() const;
    // Along the road.
    float DistanceFromPlayer();
    bool IsUsePlayerTrackInfo() const { return playerTrackInfo != nullptr; }
    bool isStateChangeRoad() const { return m_stateLast == 2; }

    // From marks on the road.
    void SetSpeed(float playerSpeedMul);
    void SetPlebRunState(PlebRunState runState);
    void SetHitSpawn(const PlebData& plebData);
    void SetSelfSpawn(const PlebData& plebData);
    void SetDropProp(const PlebData& plebData);
    bool CheckHitSpawn(int32_t idVal, const std::vector<PickupData>& pickupDataListVal);
    void AddHitSpawn(int32_t idVal, const std::vector<PickupData>& pickupDataListVal);
    void AddPickupData(int32_t spawnID, const std::vector<PickupData>& pickupDatas);
    void OpenFace();
    void UpdateFace();
    void CloseFace();

    void initLevel();
    void NoteDistance();
    void SetVisible(bool isVisible);
    void OnHurt(int32_t hurt);
    void OnDead();
    // Wins the level at once, without a word.
    void callback_deadClose();
    void LostCoin();
    void OnRecycle();
    void destroyThis();
    // The run waits for a show, and goes on.
    void FeatureOn();
    void FeatureOff();
    static void ShowInterface(bool isShown);
    float PlayEffect(Ref<SceneObject> effect) { return EffectSkill::PlayEffect(effect); }

    void initAnimatorState();
    void OnAnimatorRun();
    void OnOnpenningShow();
    void OnAnimatorSkill(int32_t skillID);
    void OnAnimatorHurtForse();
    void OnAnimatorHurt();
    void OnAnimatorDead();
    void OnAnimatorRunPlayer();

    // The level's schedule; and the tutorial's next one as long as that goes on.
    void initThrow1();
    void initThrow();
    void UpdateEnemyThrowBoss();
    void CreateObstacle();
    Ref<EnemyThrowFromBoss> CreateObstacle1(const CommonBossThrowTrackData& trackData);
    Vector3 GetThrowEndPoint(const CommonBossThrowTrackData& data, EnemyTrackInfo& info, int32_t trackType);
    Vector3 MoveForward(EnemyTrackInfo& trackInfo, float distance);
    Vector3 MoveBack(EnemyTrackInfo& trackInfo, float distance);
    void RefreshGroundNode(EnemyTrackInfo& trackInfo);
    void RemoveAllEnemy();
    void removeEnemy(Ref<EnemyThrowFromBoss> enemy);

    void initOpenning();
    // At once at level 1; else it first runs into what stands for it on the road.
    void showOpenning();
    void showOpenning1();
    void initCameraOpenningShow();
    void ResetRoad();
    void RotationNPC();

    void OnHurtByPlayer(int32_t hurt);
    bool isSlide() const { return m_isSlide; }
    bool isQTE() const { return false; }
    void SetSlide(Ref<engine::Camera> camera);
    void initSlide();
    void UpdateSlide();
    void OnSlideEnd();
    bool callback_isSlide();
    void callback_slide();
    void OnHurtBySlide(int32_t hurt);
    void UpdateSpeed();
    void ShowOpenningDelay();
    void initQTE();
    void OnQTE(bool isSuccess, int32_t hurtNumber);
    void OnAnimatorQTE();
    void UpdateQTE();
    void OnQTEEnd();
    void OnHurtNoShow(int32_t hurt);

    // Nothing happens there.
    void ShowNextQTE() {}
    void HitPlayerAnim() {}
    void UpdateAnimatorRun() {}
    void ShowSlideUI() {}
    void HideSlideUI() {}

    void ShowHealth() const; // in the run's display
    static void HideHealth();

    void UpdateDropProp();
    void DropProp();
    void HitFly();
    void MoveHitFly();

    // For developers.
    void test() { OnHurt(400); }
    void PrintHitSpawn() const;
    void DrawDebuff() const;

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;

private:
    void BeginSchedule();
    void WaitForThrow(const BossCallInterval& next);
    // None for a kind without.
    EffectSkill* SparksOf(int32_t kind);
    // Of the skill animation.
    float ThrowMoment(int32_t kind) const;
    int32_t LaneFor(const CommonBossThrowTrackData& data);

    // The look-ahead that steers it.
    void StartRoadChecker();
    void CheckRoadObstacle();
    void EndRoadChecker();

    void HoldAnimator();
    void StayAhead();
    Routine DeadShow();
    void callback_deadSpeak(bool isOK);
    void FinishLevel();
    bool IsShowing() const;
    void LoseHealth(int32_t hurt);
    void FlashHurt();
    void ReleasePlayer();

    Ref<engine::Collider> _collider;
    engine::RoutineHandle death_;
    bool isHoldingRun_ = false; // else the player himself has paused it
};

}
