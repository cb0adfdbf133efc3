#pragma once

#include "game/run/runner/character_control.h"

#include "engine/base/delegate.h"
#include "engine/physics/physics.h"

#include <array>

namespace game {

class CameraParameterRecorder;
class DeadCameraChanger;
class DeadTrigger;
class PlebControl;
struct EnemyTrackInfo;
struct FlyBase;
struct Game_EquipmentProperty;
struct GameEvent;
struct RainbowFly;

// Clears obstacles up to a distance.
using PlayerResurrectClearObstacle = engine::Delegate<void(float)>;

// The player's runner, on the object "Player".
class PlayerControl : public CharacterControl {
    DESCRIBED(PlayerControl)
public:
    static inline Ref<PlayerControl> instance;
    Ref<SceneObject> DestyorObsEffectPrefab, BigWaterParticle, bubbleEffect;
    float flyAddCoins = 0, flyAddScores = 0; // by the flight's bonus
    Ref<SceneObject> shootPoint;
    float tutorialSpeed = 20;
    float respondTime = 0.5f; // that obstacles leave the player to react
    std::shared_ptr<FlyBase> curFlyingObject;
    float isflyshowtime = 0;
    int32_t flyThroughBackState = 0; // 1 falls back to the road, 2 has landed, 3 has the camera back
    float lastFlyThroughTime = 0, groundspeed = 0, flyThroughGravity = 0;
    int32_t equipId = 0; // the weapon
    Ref<SceneObject> sendShotTrans;
    float clearObstacleDistance = 100;
    PlayerResurrectClearObstacle resurrectClearObstcleEvent; // one at most
    std::shared_ptr<Game_EquipmentProperty> equipProperty;
    bool isRoadSpline = false; // a road's spline carries the player
    bool isPetGoOn = false;
    Ref<SceneObject> runSmoke;
    bool isDefendEnemyStop = false, isPushCameraPlaying = false;
    Ref<CameraParameterRecorder> mechaCameraParam, FlyCameraParam;
    Vector3 coinEffectPos, rollCoinEffectPos;
    float preSpeedRatio = 0;
    int32_t obstacleLayer = 0, groundLayer = 0;
    bool isMechaSkillTutorial = false, isFlySkillTutorial = false;
    int32_t mechaSkillTutorialState = 0; // 0 waits for the robot, 1 for the car
    float mechaSkillChangeTutorialTime = 2, curMechaSkillCDTime = 0, curMecahSkillTutorialTime = 0;
    static inline float ObstacleHeight = 0;           // of the ground ahead
    static inline bool isOpenPlayerJumpTruck = false; // the next obstacle may be jumped over while protected
    Ref<engine::ParticleSystem> FlyTrail, RainbowFlyAniLeft, RainbowFlyAniRight, FlyEndKnife;
    Vector3 KnifeMoveDis, KnifeInitialPos;
    float KnifeMoveDuration = 0;
    int32_t RaycastLength = 0, EndFlyClearDis = 0; // cleared ahead in flight, and at its end
    bool EnableInput = true;
    Vector3 prePosition;
    bool isinit = false;
    Ref<PlebControl> m_plebControl; // the boss that the player is attached to
    int32_t m_hurtPleb = 0;
    Vector3 m_offsetPleb;
    bool isOnRoad = false;
    std::string skyboxMaterialRotateName = "_Rotation", DeadTagForHole = "Dead";
    bool isPipeRun = false, isPrePipeRun = false;
    float outRoadTime = 0;
    bool IfDie = false; // waits for the end of the run
    float DieTime = 0;
    int32_t i = 0; // 1: the next landing from a flight plays no slide
    bool isAutoResurrect = false, isGameOver = false;
    bool isDeadTrigger = false; // resurrectPosition counts
    Vector3 resurrectPosition;
    float runDis = 0; // of this frame
    bool pauseRunTime = false;
    float mechaDuration = 0; // left
    bool isMechaStart = false, isMechaCar = false;
    std::array<engine::physics::Hit, 20> targetColliders, flytargetColliders;
    int32_t targetColliderLength = 0;
    std::string groundTag = "Ground", obstacleTag = "Obstacle", slopeTag = "slope";
    std::string mechaStandAnimName = "Mecha_Stand";
    bool isMechaAttack = false;
    float mechaAttackTime = 0;
    bool isPushCam = false;
    Ref<SceneObject> boatParent;
    Vector3 boatPos;
    Ref<DeadCameraChanger> deadCameraChanger;
    Ref<SceneObject> YiJiBiShaObj, YiJiBiShaEffectObj, m_objectMech, m_objectMechEffect;
    // How obstacles fly off that the mech hits.
    float hitRelativeSpeed = 20, hitFlyAngle = 5, hitSpeed = 70, hitAccerate = 30, hitMinSpeed = 0;
    float hitHeight = 10, hitGravity = 30, hitTotalTime = 1, hitRotateSpeed = 180;
    std::shared_ptr<RainbowFly> rainbowFly;
    float shuttleFlytime = 10;

    // Found by the object's name when it isn't known yet.
    static Ref<PlayerControl> Instance();

    void Init() override;
    void onGotBuffProp(std::shared_ptr<BuffPropInfo> prop) override;
    void UpdateLate() override;
    void HandleSwipe(SwipeDir dir) override;
    void changeTargetTrackId(int32_t trackId) override;
    void MoveToTargetTrack(int32_t targetTrackId, float turnSpeed) override;
    void OnJump() override;
    void OnRoll() override;
    void OnTurnLeft(bool isTurnBack) override;
    void OnTurnRight(bool isTurnBack) override;
    void OnBounceJump(int32_t id) override;
    void OnGround() override;
    void OnHurt() override;
    float GetCurrentGravity() const override; // a rainbow flight pulls with a gravity of its own
    void OnPkHurt() override;
    void OnFall() override;
    void OnDead(DeathType deathType) override;
    void OnResurrect() override;
    void OnDestroyObstacle(bool isHurt, bool isEffect, int32_t trackId) override;

    void Reset();
    void PauseAnimator();
    void ResumeAnimator();
    void UpdateAnimatorSpeed();
    void UpdateControl();
    Ref<Ground> RoadPiece() const override;
    void UpdatePlayerRunning();
    void UpdateRunTime();
    void UpdateFlyThroughBack();
    void AddRunDistance(float distance);
    void AddRunScore(float score);
    float GetRunScoreMultiple() const { return 1; }
    bool HasScoreMultiple() const;
    int32_t GetRunTypeId() const;
    // Less than 200 above or below the player.
    bool IsTransformInEffectiveRange(Ref<SceneObject> target) const;
    // The way there doesn't count as run.
    void ResetPosition(Vector3 pos);
    // The road leads him: in the middle lane, on foot, without swipes and flights, until it gives him back.
    void TakeOver();
    void GiveBack();
    bool IsPetFollowPlayer() const;
    void SetPleb(Ref<PlebControl> plebControl, int32_t hurtPleb, Vector3 offset);
    void SetPlebControl(Ref<PlebControl> plebControl);
    void UpdateSprintToPleb();
    void OnResumePlebTutorial();
    // One more frame, for who was held in this one.
    void StepNow();
    void OnAttackTurnBased(int32_t skillID);
    void OnAttackBox();
    void OnHurtTurnBased(int32_t hurt);
    // flag false only asks whether it can be.
    bool PlayerRelay(bool flag);
    void initPlayer() { isinit = true; }
    void fixoutroad() {}
    void OnTurntoCenterRoad() {}

    void ShowMech(bool isShow);
    void ShowMechEffect(bool isShow);
    // "OK" or why not.
    std::string StartChangeToMecha(float duration);
    bool IsMechaPerson() const;
    bool ISMechaState() const;
    bool IsMechaCar() const;
    bool ChangeCarToMecha();
    bool ChangeMechaToCar();
    void EndChangeToMecha();
    // Without a closing jump.
    void ForceEndMecha();
    void StandOnGround();
    void SetMechaSkillTutorialTime();
    bool CheckNearestColliders(float attackTime);
    void CheckMechaAttack();
    void StartFly2();
    void OnFlyComplete();
    // Ahead of `trans`, in its lane or on the whole road.
    void DestroyObstacles(Ref<SceneObject> trans, float distance, bool oneTrack, bool showEffect);
    void SetFlyParticle();
    void SetFlyEndParticle();
    void ShowYiJiBiSha();
    void HideYiJiBiSha();
    void ShowYiJiBiShaEffect();
    void HideYiJiBiShaEffect();
    void characterMoveToCamera();
    void characterMoveOutCamera();
    Routine doMoveToTargetTrack(float turnSpeed);

    void IfDeath(bool enabled);
    void GameOver();
    void Resurrection(bool isAddResurrectCount, bool isPlayer);
    void resurrectResetPosition();
    void SetResurrectDistance(Ref<DeadTrigger> trigger);
    void SetResurrectDistance(Ref<SceneObject> trans);
    void StartDieCamera();
    void ResumeDieCamera();
    bool isCanGoOn();
    bool isDeadInAir() const { return false; }
    void fixOutRoad();
    Routine waitGameState();
    // Pits are covered while a robot runs, and for a while after robots, flights and revivals.
    void CoverPits();
    void UncoverPits();

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;
    void onRemoved() override;

private:
    void TakeEquipment();
    void TakeAttack();
    void PutOnWeapon();
    void OnDataChange(const engine::Value& sender, const GameEvent& evt);
    void OnLevelUp(const engine::Value& sender, const GameEvent& evt);
    void OnEquipment(const engine::Value& sender, const GameEvent& evt);

    void RunOn();
    void TurnSky();
    void UpdateMecha();
    void UpdateMechaLesson();
    bool IsGettingOn() const;
    void StaySeated();
    void BoardMecha();
    void LeaveMecha();
    float AttackKeyframe() const;
    Ref<ObstacleComponent> ObstacleOf(const engine::physics::Hit& hit) const;
    void SweepAhead(float halfWidth, float reach);
    void Smash(float reach);
    void ShowSmash(SceneObject& obstacle);
    void UpdateSpeedRatio();
    void UpdatePipe();
    void CheckHole();
    bool IsDraggedByBoss() const;
    bool IsHeldByLesson() const; // of the running boss, until the right gesture
    bool IsLedByLesson() const;  // which steers him
    void UpdateFlyingObject();
    float FlyingBonus() const; // share of the score
    void EndFlyingObject();
    bool HasWaitingCamera() const;
    void KeepViewClear() const;
    bool LeavesWaitingCamera() const;
    void TakeWaitingCameraAlong();
    void HaveCameraFollow();
    void UseDeveloperKeys();

    void ShowTurn(SwipeDir dir, AnimatorEventType event, bool isTurnBack);
    void ShowMechaAction(SwipeDir dir);
    float usualShiftSpeed = 0; // while a move to a lane has another

    void UseRiderSkill();
    void OfferRevival();
    Routine doCoverShow();
};

}
