/*
 * Declares a flying enemy with its own states for entrance, flight and hurt, and a burst at death.
 * The settings choose the clips and whether the burst replaces the body; the rest tracks one life
 * and is renewed as it goes.
 */
#pragma once

#include "game/enemies/kinds/enemy_kind.h"

namespace game {

// Flies unless it must check the ground. Hits throw it to their side; it dies in a burst.
class FireEnemy : public EnemyKind {
    DESCRIBED(FireEnemy)
public:
    enum class ActionType : int32_t { 无, 转圈出场 };
    // InitGameState enters all three; UpdateGameState goes on with State_Action and
    // State_Fire_Hurt but leaves State_Fly alone.
    static constexpr int32_t State_Action = 1, State_Fly = -2, State_Fire_Hurt = -3;

    ClipRef actionClip, leftHurtClip, rightHurtClip, flyClip;
    bool isHurtBreak = false; // a hit interrupts what plays
    Ref<SceneObject> hurtHitEffect, deadBombEffect;
    AnimationKeyFrame deadBombKeyFrame;
    bool isParticleDead = false; // the burst replaces its body
    ActionType actionType = ActionType::无;
    // Length of the hurt clip started last, handed to the logic on entering the state and on each
    // update.
    float fireHurtTime = 0;
    // Set by UpdateDeadTime and cleared by Initialization.
    bool isDeadBomb = false; // has burst
    // Gathered anew at each burst; UpdateAfterDead waits for them if isParticleDead.
    std::vector<Ref<engine::ParticleSystem>> deadBombParticles;
    bool needCheckGround = false;

    void SetCheckGround(bool checkGround) { needCheckGround = checkGround; }

    // Hits don't count until the entrance is over.
    bool IsHurtEnabled() override { return curState != State_Action; }
    void Initialization(int32_t actionType) override;
    void UpdateDeadTime(float curDeadTime, float totalDeadTime) override;
    int32_t InitAfterDead() override;
    bool UpdateAfterDead() override;
    bool InitGameState(int32_t newState) override;
    bool UpdateGameState() override;
    std::vector<std::string> GetActionType() override;
    float GetActionDelay(int32_t actionType) override;

private:
    // Looked up at each use, so a change of useFlyAnims also changes which clips IsHurtPlaying
    // looks for.
    const ClipRef& LeftHurt() const { return useFlyAnims ? Fly_leftHurtClip : leftHurtClip; }
    const ClipRef& RightHurt() const { return useFlyAnims ? Fly_rightHurtClip : rightHurtClip; }
    bool IsHurtPlaying() const;
    void EnterHurt();
    void Burst();
};
ENUM_NAMES(FireEnemy::ActionType)

}
