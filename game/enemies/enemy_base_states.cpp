/*
 * Moves an enemy between its states and runs the current one each frame. HandleMessage enters a
 * state and onFrame carries it on through UpdateState; in both, the kind is asked first and the
 * shared work is done only if it returns false. The logic object does the moving, while the code
 * here picks clips and decides when the enemy is sent back. In levels where the finger cuts it,
 * the frame also updates what can be hit and its size.
 */
#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_clips.h"
#include "game/enemies/enemy_manager.h"
#include "game/enemies/logics/defend_enemy_logic.h"
#include "game/enemies/logics/dont_meet_enemy_logic.h"
#include "game/enemies/logics/static_enemy_logic.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/skills/skill_manager.h"
#include "game/track/data/enemy_records.h"

#include "engine/base/random.h"
#include "engine/physics/collider.h"
#include "engine/render/particles.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <utility>

// Its states, and what it does in each frame of them.
namespace game {

void EnemyBase::HandleMessage(int32_t newState) {
    // Both states are written before InitGameState, so the kind already sees the new one in
    // curState.
    preState = curState;
    curState = newState;
    if (!InitGameState(newState)) {
        // During the mech skill the state changes but neither the logic nor a clip is started for
        // it.
        if ((newState == State_Run || newState == State_Move) && SkillManager::isMechSkill) return;
        switch (newState) {
        case State_WaitAfterShow:
            enemyClips::crossFade(ani, waitAfterShowClip);
            break;
        case State_Exit:
            enemyClips::crossFade(ani, exitClip);
            break;
        case State_Dead:
            EnterDead();
            break;
        case State_Hurt:
            EnterHurt();
            break;
        case State_Run:
            enemyLogic->InitRunState();
            if (!PlayStandStatic()) enemyClips::crossFade(ani, runClip);
            break;
        case State_Move:
            enemyLogic->InitMoveState();
            // Only the parabola has the move clip; the other ways of moving use the run clip.
            enemyClips::play(ani, enemyLogic->moveType == EnemyMoveType::抛物线 ? moveClip : runClip);
            break;
        default:
            break;
        }
    }
    if (CheckEnemyDead()) RemoveEnemyList();
}

void EnemyBase::EnterHurt() {
    if (hurtClip.empty()) return;
    // A hit during the hurt clip doesn't restart it, nor hurtTime or the logic's hurt state.
    if (hurtId != -1 && enemyClips::isPlaying(ani, hurtClip[static_cast<size_t>(hurtId)])) return;
    hurtId = engine::random::place(hurtClip);
    const ClipRef& clip = hurtClip[static_cast<size_t>(hurtId)];
    enemyClips::play(ani, clip);
    hurtTime = enemyClips::length(clip);
    enemyLogic->InitHurtState(hurtTime);
}

bool EnemyBase::PlayStandStatic() {
    curStandDelay = 0;
    auto* standing = dynamic_cast<StaticEnemyLogic*>(enemyLogic.get());
    isStandState = standing && standing->PlayStands();
    return isStandState;
}

// ---------------------------------------------------------------- each frame

void EnemyBase::onFrame() {
    if (!enemyLogic) return;
    // Comes before the return below, so that clips are stopped and released also while the game
    // isn't running.
    UpdatePause();
    if (!Master::IsGameRun() && !isPushEnemy) return;
    // Asked before the state is updated, so an enemy left behind does no more work in this frame.
    if (CheckRecycle()) return Recycle();
    if (!UpdateGameState()) UpdateState();
    if (!object().isActive()) return; // it has left
    if (runningLevel::isEnemyLevel()) {
        UpdateSlideCollider();
        if (curState != State_Dead) UpdateScale();
    }
    hurtAttribute.UpdateHurtEffect();
    UpdateFallToGround();
}

void EnemyBase::UpdateState() {
    switch (curState) {
    case State_WaitAfterShow:
        // A cast to a reference throws if the logic is of another type, so this state is for
        // defenders only, as State_Exit is for DontMeetEnemyLogic, unless the kind handles the
        // frame itself.
        dynamic_cast<DefendEnemyLogic&>(*enemyLogic).WaitAfterShowStateLogic();
        break;
    case State_Exit:
        dynamic_cast<DontMeetEnemyLogic&>(*enemyLogic).ExitStateLogic();
        break;
    case State_Dead:
        UpdateDead();
        break;
    case State_Hurt:
        // The first argument is true when the hurt clip is over or none was ever chosen.
        enemyLogic->HurtStateLogic(
            hurtId < 0 || !enemyClips::isPlaying(ani, hurtClip[static_cast<size_t>(hurtId)]), hurtTime);
        break;
    case State_Run:
        enemyLogic->RunStateLogic();
        if (!isStandState || enemyClips::isPlaying(ani)) break;
        // Counts only while no clip plays. With a standDelay of 1.5 and frames of 0.5, the third
        // silent frame starts the next stand. The cast below relies on PlayStandStatic setting
        // isStandState only for a StaticEnemyLogic.
        curStandDelay += engine::frame::delta();
        if (curStandDelay < standDelay) break;
        curStandDelay = 0;
        dynamic_cast<StaticEnemyLogic&>(*enemyLogic).PlayStands();
        break;
    case State_Move:
        enemyLogic->MoveStateLogic();
        break;
    default:
        break;
    }
}

void EnemyBase::UpdatePause() {
    const bool isPaused =
        Master::GameState() == GameState::Pause && !PlayerControl::Instance()->isPushCameraPlaying;
    // Speeds are written only when the pause begins or ends. At the end each clip gets 1, whatever
    // it had before.
    if (std::exchange(isGamePause, isPaused) != isPaused) SetAnimationSpeed(isPaused ? 0.0f : 1.0f);
}

void EnemyBase::SetAnimationSpeed(float speed) {
    for (auto* player : object().getAllBelow<engine::ClipPlayer>(true))
        for (auto& state : player->states()) state.speed = speed;
}

bool EnemyBase::CheckRecycle() const {
    // A dead one stays until UpdateDead has finished with it.
    if (CheckEnemyDead()) return false;
    const SceneObject& runner = *PlayerControl::Instance()->trans;
    // Measured along the runner's forward, so a shift to the side doesn't count. With a limit of
    // 20 an enemy at -21 goes; in run-after levels one at 21 goes instead.
    const float ahead = dot(trans->position() - runner.position(), runner.forward());
    const float limit = useOwnRecycleDistance ? recycleDistance : 20;
    return IsRunAfterLevel() ? ahead > limit : ahead < -limit;
}

// ---------------------------------------------------------------- levels in which the finger cuts it

float EnemyBase::DistanceToPlayer() const {
    return distance(trans->position(), PlayerControl::Instance()->trans->position());
}

void EnemyBase::SetSighted(bool isSighted) {
    if (slideCollider) slideCollider->setEnabled(isSighted);
    if (sightingEffect) sightingEffect->setActive(isSighted);
}

void EnemyBase::ScaleSighting() {
    const float scale = trans->localScale().x;
    // Starts from the first sizes each time, so the scale doesn't pile up over the frames. The two
    // lists go by the same index.
    for (size_t i = 0; i < sightingParticles.size(); ++i)
        if (sightingParticles[i]) sightingParticles[i]->startSize = initSightingScale[i] * scale;
}

void EnemyBase::UpdateSlideCollider() {
    if (CheckEnemyDead() || !IsHurtEnabled() || isPushEnemy || !slideCollider) return;
    const float shared = EnemyManager::instance ? EnemyManager::instance->maxAttackDistance : 50;
    // The lesson's distance comes before the enemy's own, and that before the shared one.
    const float reach = isTutorial               ? EnemyManager::instance->lessonDistance
                        : useOwnBeAttackDistance ? beAttackDistance
                                                 : shared;
    const bool isNear = DistanceToPlayer() <= reach;
    // Acts only when the range is entered or left, so the effect isn't switched and the lesson
    // isn't told in every frame.
    if (slideCollider->isEnabled() != isNear) {
        SetSighted(isNear);
        if (isNear) firstShowSlide = false;
        if (isTutorial) EnemyManager::instance->ShowTutorial();
    }
    if (isNear) ScaleSighting();
}

void EnemyBase::UpdateScale() {
    const float away = DistanceToPlayer();
    // With minScale 0.5, initScale 1 and minScaleDis 10, a distance of 5 gives 0.75 and 10 or more
    // gives 1. A minScaleDis of 0 always takes the first branch, so it never divides by 0.
    const float scale =
        away >= minScaleDis ? initScale : minScale + away * (initScale - minScale) / minScaleDis;
    const Vector3 size{scale, scale, scale};
    // Differences too small to see aren't written to the transform.
    if ((trans->localScale() - size).lengthSquared() >= 1e-10f) trans->setLocalScale(size);
}

}
