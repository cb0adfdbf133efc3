#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"
#include "game/track/data/record.h"

#include "engine/base/delegate.h"

namespace engine {
class AudioClip;
class AudioSource;
class Clip;
class ClipPlayer;
}

namespace game {

class CameraParameterRecorder;
class CharacterControl;
class PlayerControl;
enum class AIType : int32_t;
struct BrokenLineAttribute;
struct MoveObstacleAttribute;
struct ObstacleAnimClip;
struct ObstacleComponentCurvedVO;
struct ObstacleComponentDebuffVO;
struct ObstacleComponentFieldInfo;
struct ObstacleMoreData;
struct ObstacleMoreMoveVO;
struct ObstacleMultAnimMoveVO;
struct ObstacleMultiAnimData;
struct ObstacleMultiAnimTriggerData;
struct SplineObstacleAttribute;
struct TriggerResultData;
struct WaveObstacleAttribute;

// Whatever stands or moves on the road and does something to the runner who touches it. Its template says
// what it is; a plan lends it a place, loads the rest and calls Init each time it shows.
class ObstacleComponent : public Component {
    DESCRIBED(ObstacleComponent)
public:
    using ClearDropObsCom = engine::Delegate<void(Ref<ObstacleComponent>)>;

    ObstacleComponent();

    int32_t obstacleID = 0;
    static inline Ref<SceneObject> playerTrans;
    Ref<SceneObject> Self;
    Ref<SceneObject> obstacleTrans; // the body, which moves and flies off; none: the object itself
    ObstacleType type = ObstacleType::静态障碍;
    TriggerType triggerType = TriggerType::普通;
    TriggerResult triggerResult = TriggerResult::角色受伤;
    ObstacleAudioType audioType = ObstacleAudioType::无;
    ObstacleAnimType animType = ObstacleAnimType::无;
    bool random = false; // shows with a chance of randomRate
    float randomRate = 0;
    bool isRender = true;
    float colliderRadius = 1;
    Vector3 colliderCenter, colliderSize{3, 3, 1};
    bool up = false, down = false, left = false, right = false; // how computer-run runners may dodge it
    ResurrectionType resurrentType = ResurrectionType::原地复活;
    Ref<SceneObject> resurrectionPoint;
    std::vector<int32_t> RaycastNPCIdList; // who has reacted to it
    // None of the records below is ever none.
    std::shared_ptr<MoveObstacleAttribute> moveObstacleAttribute;
    std::shared_ptr<WaveObstacleAttribute> waveObstacleAttribute;
    std::shared_ptr<SplineObstacleAttribute> splineObstacleAttribute;
    std::shared_ptr<BrokenLineAttribute> brokenLineAttribute;
    std::shared_ptr<TriggerResultData> triggerData;
    int32_t hurtType = 0;
    float moreDataActiveTime = 2; // 多功能 starts closer than the player's speed times this
    Records<ObstacleMoreData> moreDataList;
    int32_t moreDataInd = 0; // the next, -1 at the end
    float moreGapTime = 0;   // until then
    std::vector<std::shared_ptr<ObstacleMoreMoveVO>> moreDataMoveList;
    std::shared_ptr<ObstacleComponentCurvedVO> obstacleCurved;
    std::shared_ptr<ObstacleComponentDebuffVO> obstacleDebuff;
    bool drawDebuffVODistance = false;
    AIType aiType{};
    bool isActiveTargetEffect = true;                              // marked while the level asks for it
    float minRandomTime = 0, maxRandomTime = 0, curRandomTime = 0; // between idle clips
    bool hasAnim = false;
    Ref<engine::ClipPlayer> anim;
    std::shared_ptr<ObstacleAnimClip> animClip, activeAnimClip; // idle, and once triggered
    bool animStop = true;                                       // until triggered it shows the first frame
    bool isSingleTrackTrigger = false;                          // only a runner in its lane triggers it
    std::vector<std::string> idleAnimNames;
    float activeAnimDis = 0, standDelay = 0;
    int32_t totemsAniID = 1; // which block figure, from 1
    bool isFowardPlay = true;
    std::vector<std::string> totemsAniNames{"积木动画一", "积木动画二", "积木动画三", "积木动画四",
                                            "积木动画五", "积木动画六", "积木动画三"};
    std::shared_ptr<ObstacleMultiAnimData> multiAnimDef;
    Records<ObstacleMultiAnimData> multiAnimList;
    std::shared_ptr<ObstacleMultiAnimTriggerData> multiAnimTriggerData;
    float multiAnimTimeCurr = 0; // until the next step
    int32_t multiAnimInd = 0;
    float multiAnimEditorPlayerSpeed = 30;
    bool multiAnimDrawCircle = false;
    Color multiAnimDrawColor{1, 0, 0, 1};
    ParticleType particleType = ParticleType::无;
    Ref<SceneObject> particle;
    float activeParticleDis = 0;
    CameraParamType cameraParamType = CameraParamType::无;
    bool hasAudio = false;
    float playAudioTime = 0.1f; // share of audioAnimClip
    float playAudioDis = 30;
    Ref<engine::AudioSource> audioSource;
    std::shared_ptr<engine::AudioClip> audioClip;
    std::shared_ptr<engine::Clip> audioAnimClip;
    bool Enabled = true; // it moves and acts
    bool isOnTargetPos = false;
    bool isHitFly = false;                   // knocked off the road
    int32_t hitFlyState = 0;                 // 1: by the mech
    bool isPause = false, isRecycle = false; // its plan leaves it alone, or takes it back at once
    bool skillProtected = false;
    bool isSkillShoot = false;
    bool isPointActive = false; // it will carry the player
    bool showFace = false;
    Ref<SceneObject> faceTrans;
    bool isObstacleRecycle = false; // recycleDistance counts
    float recycleDistance = 0;
    bool useOwnShowDistance = false;
    float showDistance = 100;
    Vector3 bounceStartOff;
    Vector3 localPos;        // of the body, in the template
    bool animStates = false; // the clips of `anim` follow the run's time scale
    bool lastIsRender = true;
    Vector3 flyDir;
    float m_time = 0, totaltime = 0; // of lifting the player over it
    std::vector<std::shared_ptr<ObstacleMultAnimMoveVO>> multAnimMoveList;
    // Of a hit by the mech.
    float curTime = 0;
    Vector3 hitFlyDir;
    float hitStartSpeed = 0, curHitSpeed = 0; // up and along
    Vector3 hitForward, centerLocal;
    bool isPlayAudio = false;
    bool enableAudio = true;
    std::string audioName;
    bool isPlayActiveAnim = false;
    float dis2Player = 0; // squared
    float curStandDelay = 0;
    ClearDropObsCom _clearFare;
    Ref<SceneObject> playerTran;
    float playerheight = 0;
    bool isJumpPlayer = false;
    Vector3 playerInitPos;
    Ref<CharacterControl> characterCtrl;       // who touched it last
    std::vector<int32_t> CollisionPlayerNPCId; // whose speed it has changed
    bool isCanbeTap = false;
    bool isTriggered = false; // touching it again does nothing
    float triggerEndTime = 0;
    float triggerDataUpspeed = 15, triggerDataFlyspeed = 15, triggerDataGravity = 15;
    bool isDrawGizoms = false;
    Color drawGizomsSceneColor{0, 1, 0, 1};
    int32_t drawGizomsSceneSize = 16;
    Color drawGizomsColor{1, 0, 0, 1};
    Vector3 drawGizomsSize{2, 0.2f, 2};
    // Whose place it takes; none once it has left its plan.
    std::shared_ptr<ObstacleComponentFieldInfo> slot;

    void Deserialize(const ObstacleComponentFieldInfo& obsInfo, bool isRunning);
    void Init();
    std::shared_ptr<ObstacleComponentFieldInfo> Serialized();
    Ref<SceneObject> ObstacleTrans() const;
    Ref<SceneObject> GetObstacleTrans() const { return ObstacleTrans(); }
    // With the containers that carry it.
    float GetMoveSpeed() const;
    // One of the ways to dodge it: 0 up, 1 down, 2 left, 3 right; 4 when there is none.
    int32_t GetMoveDir() const;
    AIType GetAIType() const { return aiType; }
    void onGetTargetPos() { isOnTargetPos = true; }
    void SetClearFare(ClearDropObsCom clearFareVal) { _clearFare = clearFareVal; }
    void Deactivate();
    void SetObstacleColider(bool isActive);
    void EnableObstacleTrans();
    void checkTargetEffectShow();
    void activeChildRender(Ref<SceneObject> trans, bool isActive);

    void ActiveTriggerResult();
    void UpdateLate(float deltaTime);
    void UpdateMove(float deltaTime);

    // A runner touches it, or leaves it.
    void GetObstacle(Ref<CharacterControl> playerControl);
    void ExitObstacle(Ref<CharacterControl> playerControl);
    // May skills clear it away?
    bool CanUseSkill() const;
    bool CheckPlayerHurt() const;
    // The player is carried no further.
    void EndAutoMove();
    void OnDebuffTrigger();
    void OnCurvedTrigger();

    void OnHitFly(Vector3 forward, Vector3 up);
    void OnMechaHitFly(Ref<engine::Collider> collider);
    void UpdatePreviewMechaHitFly();
    bool CheckHitFly() const { return isHitFly; }
    void SetFlyDirection(Vector3 forward, Vector3 up);
    // Clears it away, and all that hurts up to `distance` ahead of the player.
    void RecurrentClearObstacleEvent(float distance);
    // With all that its container carries. Takes them out of the list too.
    void RecycleObstalce(Ref<ObstacleComponent> obstacleComponent, std::vector<Ref<ObstacleComponent>>* list);
    void RecycleObstacleAtTime(float time);
    Routine Recycle(float time);

    void InitAnim();
    void EnableAnim();
    void UpdateAnimation();
    Routine PlayActive2Idle();
    void PlayMultiAnim();
    void activeTotemsAniModels(bool isActive);
    void showTotemsAniModel() { activeTotemsAniModels(true); }
    void hideTotemsAniModel() { activeTotemsAniModels(false); }
    void UpdateParticle();
    void PlayEffect(Ref<SceneObject> particle);
    void InitAudio();
    void EnableAudio();
    void UpdateAudio();
    void PlaySound();

    // For authoring.
    std::vector<std::string> GetMultiAnimName(int32_t i);
    void CheckMultAnim();
    void AddMultiAnimListAnim();
    void AddMultiAnimListObj() {}
    void GetMoveDirTest() {}
    float GetBounceSpeedY(Vector3 target, float speed, float gravity) const;
    void OnDrawGizmos();

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFirstFrame() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;
    void onSeen() override;
    void onUnseen() override;

private:
    void DrawBounce() const;
    void DrawMultiAnim() const;

    void InitKeyframes();
    void TakeResultData(const ObstacleComponentFieldInfo& info);

    void Act(float dt);
    // Until the player is near enough, or whatever else starts it.
    void Wait(PlayerControl& player);
    template <class Attribute> void WaitToMove(Attribute& motion, PlayerControl& player);
    void CarryPlayer(PlayerControl& player);

    bool TakeEffect(CharacterControl& runner);
    void ShowContact(Vector3 place);
    void Hurt(CharacterControl& runner, int32_t kind);
    void HurtOrLift(CharacterControl& runner);
    void LiftPlayer(float dt);
    bool ChangeSpeed(CharacterControl& runner);
    Ref<CameraParameterRecorder> ApplyCamera();
    void Bounce(CharacterControl& runner);
    void KnockAway(CharacterControl& runner);
    void PlayKnockClip();
    void UpdateTriggerResult(float dt);
    bool IsTapped() const;
    void FlyTapped(float dt);
    void FlyKnocked(float dt);
    void FlyOff(float dt);
    void FlyOffMecha(float dt);
    // Into its pool. Its plan has nothing to do with it any more.
    void PutBack();

    void EnableWaitingAnim();
    bool IsPlayerNear();
    bool IsPlayerInLane() const;
    void PlayActiveFromStart();
    void UpdateRandomIdle(float dt);
    void PlayBlocks();
    void ResetMultiAnim();
    void UpdateMultiAnim(float dt);
    void ResetMoreData();
    void UpdateMoreData(float dt);
    void PlayMoreData();
    void Apply(const ObstacleMoreData& step);
};

}
