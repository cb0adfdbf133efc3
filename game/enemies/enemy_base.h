#pragma once

#include "game/enemies/enemy_effects.h"
#include "game/enemies/movement_behaviour.h"
#include "game/presentation/animation/animation_key_frame.h"
#include "game/track/data/record.h"

#include "engine/base/delegate.h"

namespace engine {
class Clip;
class ClipPlayer;
class Collider;
class ParticleSystem;
}

namespace game {

class EnemyBase;
class EnemyLogicBase;
class HPBarCtrl;
struct EnemyDeadBackData;

// Each kind of enemy has its sounds.
struct IEnemySound {
    virtual ~IEnemySound() = default;
    virtual void PlayHurtSound(int32_t soundId) = 0;
    virtual void PlayDeadSound(int32_t soundId) = 0;
};

// An enemy on the road, from the pools. Its states are numbers; its logic moves it in each of them, its kind
// adds what is special to it. A placement (EnemyControl) makes it ready.
class EnemyBase : public MovementBehaviour {
    DESCRIBED(EnemyBase)
public:
    static constexpr int32_t State_None = 0, State_Move = -1, State_Run = -2, State_Hurt = -3,
                             State_Dead = -4, State_Exit = -5, State_WaitAfterShow = -10;
    using OnEnemyInit = engine::Delegate<void(Ref<EnemyBase>)>;
    using RemoveEnemyEvent = engine::Delegate<void(Ref<EnemyBase>)>;
    using ClipRef = std::shared_ptr<engine::Clip>;
    using Clips = std::vector<ClipRef>;

    bool needStopDefendWhenDie = false;
    OnEnemyInit EnemyInitEvent;      // when its kind is ready to move
    RemoveEnemyEvent RemoveEnemyEvt; // once, when it dies or leaves

    // Of the template.
    ClipRef moveClip, runClip, attackClip;
    Clips standClip, hurtClip, deadClip;
    ClipRef exitClip;
    Ref<engine::ClipPlayer> ani;
    Ref<engine::Collider> slideCollider; // what the finger hits, in enemy levels
    Ref<SceneObject> sightingEffect;     // shown while it can be hit
    int32_t hurtSoundId = 0;
    Ref<SceneObject> coinStart, hurtEffect;
    EnemyHurtAttribute hurtAttribute;
    std::vector<EnemyDeadAttribute> deadAttribute; // chosen by InitAfterDead
    float minScaleDis = 0, minScale = 0;           // it shrinks when it's nearer, in enemy levels
    float minMeetAngle = 90, fallSpeed = 15;
    AnimationKeyFrame attackKeyFrame;
    float attackDistance = 0;

    int32_t preState = 0, curState = 0;
    bool checkGround = false; // it falls to the ground
    bool isHurtDirLeft = false;
    Ref<SceneObject> trans;
    IEnemySound* enemySound = nullptr; // itself
    std::shared_ptr<engine::Material> initMaterial;
    std::shared_ptr<EnemyLogicBase> enemyLogic;
    int32_t enemyId = 0; // from 1
    bool lookPlayer = false;
    float hurtTime = 0;
    float deadTime = 0, curDeadTime = 0, curDeadBackDis = 0;
    bool IsAfterDeadState = false;
    int32_t hurtId = -1, deadId = 0; // of the clip; after death of deadAttribute
    float initScale = 1;
    std::vector<Ref<engine::ParticleSystem>> sightingParticles;
    std::vector<float> initSightingScale;
    bool startDeadEffect = false;
    Records<EnemyDeadBackData> enemyDeadBack;
    int32_t groundLayer = 0; // a mask
    bool isStandState = false;
    float standDelay = 0, curStandDelay = 0;
    bool isTutorial = false, firstShowSlide = false, canTutorialSlide = false;
    bool isPushEnemy = false; // acts in a show
    bool needDropToGroundWhenDie = false;

    bool useFlyAnims = false;
    ClipRef Fly_leftHurtClip, Fly_rightHurtClip, Fly_AttackClip;
    Clips Fly_deadClip;
    ClipRef AfterDeadTwitchClip, FallOnGroundClip; // while its body falls, and on the ground
    bool hadFallOnGround = false, showFallOnGroundClip = false;
    bool useOwnBeAttackDistance = false;
    float beAttackDistance = 100, recycleDistance = 20;
    bool useOwnRecycleDistance = false;
    Ref<HPBarCtrl> hpbar;
    float HP = 0; // full; what is left has the logic
    ClipRef waitAfterShowClip;
    bool isGamePause = false;
    int32_t m_lostCoin = 0; // EnemyLostItemManager's group

    EnemyBase();
    ~EnemyBase() override;

    virtual bool IsHurtEnabled() { return true; }
    // The last step of Reset. Calls EnemyInitEvent, at once or after an entrance of its own.
    virtual void Initialization(int32_t actionType) = 0;
    virtual void UpdateDeadTime(float curDeadTime, float totalDeadTime) = 0;
    // The place in deadAttribute of its fade; one that isn't there: none.
    virtual int32_t InitAfterDead() = 0;
    // True once it may fade.
    virtual bool UpdateAfterDead() = 0;
    // True: the kind did all that the state needs.
    virtual bool InitGameState(int32_t newState) = 0;
    virtual bool UpdateGameState() = 0;
    virtual bool CanLostBlood() = 0;
    // For authoring.
    virtual std::vector<std::string> GetActionType() = 0;
    virtual float GetActionDelay(int32_t actionType) = 0;

    // A new life. The logic and its hp come first.
    void Reset(int32_t enemyId, int32_t actionType, float standDelay, bool lookPlayer, bool isPushEnemy,
               Records<EnemyDeadBackData> enemyDeadBack, OnEnemyInit EnemyInitEvent,
               RemoveEnemyEvent RemoveEnemyEvt);
    // By EnemyControl::CrossType.
    void SetEnemyLogic(int32_t crossType);
    void SetRecycleDistance(bool useOwn, float distance);
    void SetBeAttackDistance(bool useOwn, float distance);
    void SetUseFlyAnims(bool value) { useFlyAnims = value; }
    void SetDropToGroundWhenDie(bool value);
    // Changes the state.
    void HandleMessage(int32_t newState);
    void ClearState() { curState = State_None; }
    bool LookPlayer() const { return lookPlayer; }
    bool IsPushEnemy() const { return isPushEnemy; }
    bool CheckEnemyDead() const;
    // By the runner. False: it wasn't taken.
    bool OnHurt(float attack, bool isLeft);
    void OnSkillHurt(float attack, bool isLeft);
    // Without asking whether it can be hurt now.
    void EnemyHurt(float attack, bool isLeft);
    void Recycle();
    void RemoveEnemyList();
    void AttackPlayer();
    // A standing enemy's clips; false without them.
    bool PlayStandStatic();

protected:
    // The longest duration of its particles.
    float PlayEffect(Ref<SceneObject> effect);
    void StopEffect(Ref<SceneObject> effect);
    static bool IsPlayingEffect(const std::vector<Ref<engine::ParticleSystem>>& particles);
    bool IsStaticEnemyDontCheckGround() const;
    static bool IsRunAfterLevel();
    void LostCoin(Vector3 position, Quaternion rotation);
    // Dead or gone: the lesson goes on without it.
    void LeaveTutorial();

    void onWake() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    void BeginTutorial();
    void SetSighted(bool isSighted);
    void ScaleSighting();
    void SetAnimationSpeed(float speed);
    void UpdatePause();

    void EnterDead();
    void EnterHurt();
    void UpdateState();
    bool CheckRecycle() const;
    float DistanceToPlayer() const;
    void UpdateSlideCollider();
    void UpdateScale();

    void UpdateDead();
    bool IsDeadClipOver();
    void BackStep();
    void UpdateFallToGround();
    bool FindGround(Vector3& point) const;
};

}
