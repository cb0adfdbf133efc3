/*
 * Runs an enemy that may enter with a clip, flies unless bound to the ground, and bursts when
 * dying. InitGameState starts what belongs to a state, and UpdateGameState watches the clips to
 * end the entrance or feed the hurt logic. Death can burst at a key frame of the dying time,
 * through UpdateDeadTime, or in place of the body, through InitAfterDead.
 */
#include "game/enemies/kinds/fire_enemy.h"

#include "game/enemies/enemy_clips.h"
#include "game/enemies/logics/enemy_logic_base.h"

#include "engine/render/particles.h"

namespace game {

DESCRIBE_ENUM(FireEnemy::ActionType, 无, 转圈出场)
DESCRIBE(FireEnemy, EnemyKind,
         FIELDS(actionClip, leftHurtClip, rightHurtClip, flyClip, isHurtBreak, hurtHitEffect, deadBombEffect,
                deadBombKeyFrame, isParticleDead, actionType, fireHurtTime, isDeadBomb, deadBombParticles,
                needCheckGround) METHODS(SetCheckGround))

std::vector<std::string> FireEnemy::GetActionType() {
    return NamesOf(enumNames(&actionType));
}

float FireEnemy::GetActionDelay(int32_t actionType) {
    return static_cast<ActionType>(actionType) == ActionType::转圈出场 ? enemyClips::length(actionClip) : 0;
}

void FireEnemy::Initialization(int32_t actionType) {
    this->actionType = static_cast<ActionType>(actionType);
    Announce();
    Show(ani, true);
    // The entrance clip ends in UpdateGameState, which calls GetReady then; without an entrance
    // that happens here.
    if (this->actionType == ActionType::转圈出场)
        HandleMessage(State_Action);
    else if (this->actionType == ActionType::无)
        GetReady();
    isDeadBomb = false;
    StopEffect(deadBombEffect);
    StopEffect(hurtHitEffect);
}

bool FireEnemy::InitGameState(int32_t newState) {
    // Decided by needCheckGround, so EnemyKind's version isn't called.
    if (needCheckGround && (newState == State_Dead || newState == State_Hurt || newState == State_Run))
        checkGround = true;
    switch (newState) {
    case State_Fire_Hurt:
        EnterHurt();
        return true;
    case State_Fly:
        // One bound to the ground doesn't take up flying here; false tells that the state wasn't
        // handled.
        if (needCheckGround) return false;
        enemyLogic->InitRunState();
        if (!PlayStandStatic()) enemyClips::play(ani, flyClip);
        return true;
    case State_Action:
        enemyClips::play(ani, actionClip);
        return true;
    default:
        return false;
    }
}

bool FireEnemy::IsHurtPlaying() const {
    return enemyClips::isPlaying(ani, LeftHurt()) || enemyClips::isPlaying(ani, RightHurt());
}

void FireEnemy::EnterHurt() {
    ShowEffect(hurtHitEffect);
    // Stopping the clip makes the check below fail, so the new hit starts its own clip. Without
    // isHurtBreak a hit during a hurt clip adds only the effect, and clip and fireHurtTime stay
    // those of the earlier hit.
    if (isHurtBreak && ani) ani->stop();
    if (IsHurtPlaying()) return;
    const ClipRef& clip = isHurtDirLeft ? LeftHurt() : RightHurt();
    enemyClips::play(ani, clip);
    fireHurtTime = enemyClips::length(clip);
    enemyLogic->InitHurtState(fireHurtTime);
}

bool FireEnemy::UpdateGameState() {
    if (curState == State_Fire_Hurt) {
        // The first argument turns true once neither hurt clip is playing.
        enemyLogic->HurtStateLogic(!IsHurtPlaying(), fireHurtTime);
        return true;
    }
    if (curState != State_Action) return false;
    if (!enemyClips::isPlaying(ani)) GetReady();
    return true;
}

void FireEnemy::Burst() {
    ShowEffect(deadBombEffect);
    // Emptied before the null check, so without an effect UpdateAfterDead has no old particles to
    // wait for.
    deadBombParticles.clear();
    if (!deadBombEffect) return;
    for (engine::ParticleSystem* particles : deadBombEffect->getAllBelow<engine::ParticleSystem>(true))
        deadBombParticles.emplace_back(particles);
}

void FireEnemy::UpdateDeadTime(float curDeadTime, float totalDeadTime) {
    // The key frame is placed within totalDeadTime; isDeadBomb keeps later calls from bursting
    // again.
    if (isDeadBomb || curDeadTime < deadBombKeyFrame.GetKeyFrameTime(totalDeadTime)) return;
    isDeadBomb = true;
    Burst();
}

int32_t FireEnemy::InitAfterDead() {
    // Then the body stays in view, and UpdateAfterDead is done at its first call.
    if (!isParticleDead) return 0;
    Burst();
    Show(ani, false);
    return -1;
}

bool FireEnemy::UpdateAfterDead() {
    return !isParticleDead || !IsPlayingEffect(deadBombParticles);
}

}
