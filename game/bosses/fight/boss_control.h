#pragma once

#include "game/bosses/fight/boss_stage_config.h"
#include "game/enemies/enemy_track_info.h"
#include "game/enemies/movement_behaviour.h"
#include "game/track/data/boss_records.h"

namespace engine {
class Camera;
class ClipPlayer;
class Collider;
class Shader;
class SkinnedMeshRenderer;
}

namespace game {

class GameRunBossUI;

enum class BossState : int32_t {
    空,             // nothing
    进入,           // shows itself, without a movie before
    正常,           // fights
    离开,           // unused
    死亡,           // its death clip
    移动到激活距离, // comes near
    特写镜头,       // close-up
    渐隐消失,       // fades out
    坠落,           // falls
};
ENUM_NAMES(BossState)

// A large enemy that keeps ahead of the runner and attacks in stages until its health runs out.
class BossControl : public MovementBehaviour {
    DESCRIBED(BossControl)
public:
    using ClipRef = std::shared_ptr<engine::Clip>;
    enum class BossStageState : int32_t { 过渡, 做行为 };                  // a pause, a motion
    enum class BossAttackState : int32_t { 冲过来, 蓄力攻击, 打断, 回去 }; // rush in, charge, broken, back

    static inline Ref<BossControl> instance; // the one in play

    // --- looks
    Ref<engine::ClipPlayer> anim; // the model's; its object is hidden until the movie
    ClipRef showAni;
    Ref<SceneObject> showEffect;
    float showEffectTime = 0.9f; // share of showAni
    ClipRef dieAni;
    Ref<SceneObject> sightingEffect; // while it can be hit
    Ref<SceneObject> hurtEffect;     // template
    Ref<SceneObject> dieEffect;
    int32_t hurtSoundId = 0;
    ClipRef startMoveAni;
    float startMoveSpeed = 0;
    Ref<engine::Camera> closeUpCam; // none: no close-up
    ClipRef closeUpAni;
    float closeUpTimescale = 0.5f;
    float bossDieFadeTime = 0;
    std::shared_ptr<engine::Shader> fadeShader; // with a number "_Alpha"
    Ref<engine::SkinnedMeshRenderer> smRenderer;
    float dropAcc = 1;
    std::vector<Ref<SceneObject>> buttocksEffect; // from the movie's end on
    Ref<engine::Collider> collider;               // on while it can be hit
    std::vector<BossStageConfig> bossStageCfgs;

    // --- as it stands now
    Ref<SceneObject> self;
    BossData bossData;
    float bossLifeCurr = 0;
    EnemyTrackInfo trackInfo; // where on the road it stands, without its own motions
    Vector3 oriPos;           // that place
    Vector3 curOffsetPos;     // its own motions
    BossState bossState = BossState::进入;
    bool showedshowEffect = false;
    float activeToplayerDistance = 0; // while it comes near
    int32_t bossStageIndex = 0;
    bool bossAIEnable = true; // not while a stage's enterClip plays
    int32_t curStageMotionCount = 0, curStageMotionIndex = 0;
    BossStageState curBossStageState = BossStageState::过渡;
    float idleTime = 0;
    // Random moves: their sum, the present one, the last point drawn.
    Vector2 preMoveOffsetV2, moveOffsetV2, tempMoveOffsetV2;
    Vector3 bossMoveDir;
    float bossMoveDis = 0, curMoveDis = 0;
    bool isIdleAfterMove = false;
    float timer = 0; // of the present motion
    int32_t throwNum = 0;
    bool hasCreateThrowObjs = false, hasSummonEnemys = false;
    Vector3 OffsetPosClone, rushOffsetDir; // from where it rushed, and where to
    BossAttackState bossAtkState = BossAttackState::冲过来;
    bool showWeak = false, attacked = false, breakAttack = false;
    Ref<engine::Camera> UIcamera;
    float bossDieFadeTimer = 0;
    Vector3 droptargetPos;
    float dropSpeed = 0;
    std::string curAniName; // frozen while it falls

    void Init(const BossData& bossDataVal);
    // Only while its collider is on.
    void OnHurt(int32_t damage);
    void ShowHurtEffect(Vector3 showPos);
    // A weak point was broken.
    void BreakAttack() { breakAttack = true; }
    // From 1 to 0.
    float HPPercent() const { return bossData.life > 0 ? bossLifeCurr / bossData.life : 0; }
    void ResumeBossAI_EnterStage();
    void BossMoveEnd(); // the movie's
    void BossTipsEnd() { ShowMovie(); }
    void CreateBossMovie();
    void SetBossState(BossState state);
    static std::string GetCurrentPlayingAnimationClip(const Ref<engine::ClipPlayer>& animation);

protected:
    void onWake() override;
    void onFrame() override;
    void onRemoved() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    // --- on the road
    void OnUpdateMove(float dis);
    void Move(float dis);
    // --- states
    void ShowMovie();
    void EndCloseUp();
    void UpdateEnter();
    void UpdateApproach();
    void UpdateFight();
    void HoldClips();
    void UpdateFall();
    void UpdateDeath();
    void UpdateFade();
    void Leave();
    void SetHittable(bool isHittable);
    // --- stages
    BossStageConfig& Stage() { return bossStageCfgs.at(static_cast<size_t>(bossStageIndex)); }
    void EnterStage();
    void StartStage();
    void UpdateStage();
    void NextMotion();
    void BeginPause();
    void BeginIdle();
    bool UpdatePause();
    // --- motions; true once done
    void BeginMotion(BossMotion motion);
    bool UpdateMotion(BossMotion motion);
    bool UpdateThrow();
    bool UpdateSummon();
    bool UpdateRush();
    void LeaveMotion();
    void UpdateCharge();
    void UpdateWeakPoint(float time);
    Vector3 ChargeOffset() const;
    void CreateThrowObj();
    void CreateEnemy(const SceneObject& pose);

    Ref<GameRunBossUI> display;
    bool isCalledBack = false; // from a rush, to OffsetPosClone
};

}
