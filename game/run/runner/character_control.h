#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace engine {
class CharacterController;
class Collider;
class ParticleSystem;
class WorldText;
}

namespace game {

class AnimatorControl;
class CameraFollowPlayer;
class Character;
class CharacterState;
class Ground;
class ObstacleComponent;
class PathRun;
class PlayerFlags;
class PlayerModelController;
class PlebObstacle;
class Running;
class ShipsControl;
class SkillControl;
class SplineRun;
class TutorialManager;
struct BuffPropInfo;
struct CharacterStateChangeEvent;
struct EnemyTrackInfo;
struct PlayerDate;
struct Swipe;
enum class AnimatorEventType : int32_t;

// A runner: the player, a computer-run rival or a running boss. It drives one of three movement states, which
// call it back when the runner jumps, lands, turns …
class CharacterControl : public Component {
    DESCRIBED(CharacterControl)
public:
    struct SwipeInfo {
        DESCRIBED(SwipeInfo)
        float distanceMin = 0.1f; // between world points 2 units before the camera; shorter ones are taps
        float doubleTapDuration = 0.3f;
    };

    int32_t Player_NPC_id = 0; // of a rival; 0 for the player
    Ref<engine::ParticleSystem> NewSpeedUpParticle, NewSpeedUpParticleLong, NewSpeedDownParicle;
    Ref<SceneObject> trans;
    Ref<ShipsControl> shipsContrl; // its models
    std::shared_ptr<Swipe> currentSwipe;
    Ref<CharacterState> characterState; // the current one of the three below
    Ref<Character> character;
    Ref<Running> running;
    Ref<SplineRun> splineRun;
    Ref<PathRun> pathRun;
    Ref<SceneObject> slideEffect;
    Ref<engine::Collider> curCollider; // the ground it was last found on
    float speed = 0;                   // eased toward currentSpeed
    float currentSpeed = 0;
    float baseSpeed = 0, maxShiftSpeedMultiple = 4;
    float speedRatio = 0; // speed over baseSpeed, from 1 to maxShiftSpeedMultiple
    float weaponAttackForce = 0;
    float petCritRate = 0; // percent
    float mechaSpeed = 0, currentMechaSpeed = 0;
    float verticalSpeed = 0; // at which a jump starts
    float mechaEndVerticalSpeed = 0, gravity = 0;
    float curVerticalSpeed = 0;   // at which the last jump started
    float roadWidth = 3;          // between the middles of two lanes
    bool changeCurGround = false; // takes the road along with it
    SwipeInfo swipe;
    Ref<PlayerFlags> flags;
    Ref<CameraFollowPlayer> cameraFollow;
    std::shared_ptr<PlayerDate> characterData; // never none
    Ref<TutorialManager> tutorialManager;
    int32_t curRank = 0;         // in a prop race
    bool isBalanceShift = false; // tilting steers, swipes don't
    bool isDrevan = false;       // in the boat
    DeathType deathType = DeathType::普通陆地死亡;
    Ref<PlayerModelController> characterModelCtrl;
    Ref<SkillControl> skillControl;
    int32_t petId = -1, driverId = -1;
    bool isHavePet = false, isDrivering = false, isPauseRuntimeAdd = false;
    Ref<engine::WorldText> rankLabel; // in a prop race
    int32_t rewardId = 0;
    float fallDis = 5, fallDelay = 0.1f; // a fall begins after so long without ground so near
    Ref<SceneObject> speedUpParticle, pipeEffect;
    bool isBuffProp = false; // was just given a battle prop
    bool isInit = false, isPlayer = false, isDrawDebuffGUI = false;
    float tempCurSpeed = 0; // from before a prop's hit
    bool isSlowedByUFO = false;
    bool isStopRun = false;
    float preSpeed = 0; // from before StopRun
    Ref<SceneObject> hitMarkObj;
    float hitedDuration = 0, curHitedDuration = 0, curBuffTime = 0, buffDuration = 1;
    bool isInRoof = false; // stands on an obstacle
    Ref<engine::CharacterController> charCtrl;
    float fixErrorStep = 0;
    Ref<SceneObject> lastObstacle;
    float sameColliderCD = 0;          // while lastObstacle doesn't count again
    bool changeCharacterState = false; // the next move direction is the one before the change
    Vector3 characterStateMoveDirect;
    std::shared_ptr<EnemyTrackInfo> playerTrackInfo; // its place on the road; none before its first piece

    // Cutting enemies with the finger.
    Vector2 mouse;
    bool isFingerExit = true;
    Vector2 direction;
    Ref<SceneObject> preSlideEnemy, slideEnemy;
    bool isEnemySlide = false, isMouseDown = false;
    float damage = 0;
    Vector2 damageTextPosInUI;
    Vector3 tempScreenPos;
    bool isDirKey = true; // swipes steer

    CharacterControl();

    virtual void Init();
    virtual void onGotBuffProp(std::shared_ptr<BuffPropInfo> prop);
    virtual void UpdateLate() {}
    virtual void HandleSwipe(SwipeDir dir);
    virtual void changeTargetTrackId(int32_t trackId);
    virtual void MoveToTargetTrack(int32_t targetTrackId, float turnSpeed);
    virtual void OnFlyOver() {}
    virtual void OnJump() {}
    virtual void OnRoll() {}
    // isTurnBack: there is no lane on that side.
    virtual void OnTurnLeft(bool isTurnBack);
    virtual void OnTurnRight(bool isTurnBack);
    virtual void OnStartAcc() {}
    virtual void OnBounceJump(int32_t id);
    virtual void OnGround() {}
    virtual void OnHurt() {}
    virtual void OnPkHurt() {}
    // A fall begins or ends.
    virtual void OnFall() {}
    virtual void OnDead(DeathType deathType);
    virtual void OnResurrect();
    virtual void OnDestroyObstacle(bool isHurt, bool isEffect, int32_t trackId);
    // Past the tutorial.
    virtual void HandleControl(SwipeDir dir);
    virtual bool IsPleb() const { return false; }
    // Whose nodes its place is measured by.
    virtual Ref<Ground> RoadPiece() const { return nullptr; }

    // Of its model; none without one.
    AnimatorControl* Animator() const;
    void ShowAction(AnimatorEventType event, int32_t param = 0) const;
    // What it really moves at.
    float GetCurrentSpeed() const;
    virtual float GetCurrentGravity() const;
    bool IsPlayer() const { return isPlayer; }
    void SetCharacterState(Ref<CharacterState> state);
    void SetCharacterState(const CharacterStateChangeEvent& evt);
    void ResetPathRun(Ref<PlebObstacle> plebObs);
    void ResetRunning();
    bool IsRuning() const;
    bool IsSplineRun() const;
    bool IsPathRun() const;
    Vector3 GetMoveDirect();
    void UpdatePlayerTrackInfo();
    void StopRun();
    // At once.
    void StopRunTurnBased();
    void ResetRun();
    // Of a stopped runner: for when it runs on.
    void SetMoveSpeed(float speed);
    void HandleControls();
    SwipeDir AnalyzeSwipe(const Swipe& swipe) const;
    void HandleTap() {}
    void HandleDebugControls();
    // Is a button under that finger?
    static bool CheckUIEventSystem(Vector2 point, int32_t fingerId);
    void UseDriverSkill(int32_t skillId);

    // Height of the ground ahead, into PlayerControl::ObstacleHeight.
    void getObstacleHeight();
    void useBuffProp();
    void useBombBuffProp();
    void SetBuffProp();
    void onHited(const BuffPropInfo& info);
    void onTriggeredByBanana(const BuffPropInfo& info);
    void onTriggeredByBigPop(const BuffPropInfo& info);
    void onHitedBySeekerBomb(const BuffPropInfo& info);
    void onHitedByUFO(const BuffPropInfo& info);
    void onUFOBuffOver();
    void onMarkedBySeekerBomb();
    void hitedOver();
    void showSpeedupParticle(float time);
    void ShowSpeedUpParticle(bool active);
    void StopSpeedParticle();
    void ShowNewSpeedParticle(bool isSpeedUp, float time);
    // Starts every particle system below anew.
    static void PlayEffect(Ref<SceneObject> effect);
    Routine doOnGotBuffProp();
    Routine doSpeedupParticle(float time);
    Routine ShowParticle(bool isSpeedUp, float time);

    void UpdateEnemyTouch();
    void UpdateEnemyMouse();
    void FingerSlideLogic(Vector2 point);
    // None: nothing there to cut.
    Ref<SceneObject> GetSlideEnemy(Vector2 point, Vector3& hitPoint) const;
    void SlideEnemyLogic(Ref<SceneObject> enemy, Vector2 point, Vector3 hitPoint);
    void OnEnemyHurt(Ref<SceneObject> enemy, Vector2 point, Vector3 hitPoint, bool isFromLeft);
    void ShowEnemyHurtEffect(Vector3 hitPoint, Vector2 dir);
    bool isCrit() const;
    // What follows the finger on the screen.
    void ShowSlideEffect();
    void HideSlideEffect();
    void UpdateSlidePosition(Vector3 point);
    Routine ShowSlideEffectCoroutine();

protected:
    void KeepRunning(float dt);
    void TouchObstacle(SceneObject& touched);
    void PassObstacle(ObstacleComponent& obstacle, SceneObject& touched);
    void ThrowProp(std::shared_ptr<BuffPropInfo> prop);
    // Of an obstacle, in front of the run's camera.
    void ShowDestroyed(Ref<SceneObject> effectTemplate) const;
    void onWake() override;
    void onFirstFrame() override;
    void onLateFrame() override;
    void onTriggerEnter(engine::Collider& other) override;
    void onTriggerExit(engine::Collider& other) override;
    void onControllerHit(const engine::ControllerHit& hit) override;
};

}
