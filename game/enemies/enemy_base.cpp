/*
 * Does the work common to enemies: gathers their parts on waking, picks a logic by how they cross
 * the runner, and makes them ready for each use. The logic holds hp and level, so SetEnemyLogic
 * must have run by the time Reset reads the level or CheckEnemyDead is asked. Reset stores the
 * caller's settings and callbacks, clears what an earlier use left and calls Initialization. If
 * the enemy is still active after that, it sets the health bar and may begin the tutorial.
 */
#include "game/enemies/enemy_base.h"

#include "game/core/helper/game_helper_build.h"
#include "game/enemies/enemy_manager.h"
#include "game/enemies/hp_bar_ctrl.h"
#include "game/enemies/logics/back_enemy_logic.h"
#include "game/enemies/logics/defend_enemy_logic.h"
#include "game/enemies/logics/dont_meet_enemy_logic.h"
#include "game/enemies/logics/meet_enemy_logic.h"
#include "game/enemies/logics/run_after_enemy_logic.h"
#include "game/enemies/logics/static_enemy_logic.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/running_level.h"
#include "game/track/data/enemy_records.h"

#include "engine/animation/clip_player.h"
#include "engine/physics/collider.h"
#include "engine/render/particles.h"

#include <utility>

namespace game {

DESCRIBE(EnemyBase, MovementBehaviour,
         FIELDS(needStopDefendWhenDie, moveClip, runClip, attackClip, standClip, hurtClip, deadClip, exitClip,
                ani, slideCollider, sightingEffect, hurtSoundId, coinStart, hurtEffect, hurtAttribute,
                deadAttribute, minScaleDis, minScale, minMeetAngle, fallSpeed, attackKeyFrame, attackDistance)
             FIELDS(preState, curState, checkGround, isHurtDirLeft, trans, enemyId, lookPlayer, hurtTime,
                    deadTime, curDeadTime, curDeadBackDis, IsAfterDeadState, hurtId, deadId, initScale,
                    sightingParticles, initSightingScale, startDeadEffect, groundLayer, isStandState,
                    standDelay, curStandDelay, isTutorial, firstShowSlide, canTutorialSlide, isPushEnemy,
                    needDropToGroundWhenDie)
                 FIELDS(useFlyAnims, Fly_leftHurtClip, Fly_rightHurtClip, Fly_AttackClip, Fly_deadClip,
                        AfterDeadTwitchClip, FallOnGroundClip, hadFallOnGround, showFallOnGroundClip,
                        useOwnBeAttackDistance, beAttackDistance, recycleDistance, useOwnRecycleDistance,
                        hpbar, HP, waitAfterShowClip, isGamePause, m_lostCoin)
                     FIELD_AS("enemyLogic", enemyLogic, engine::NotStored)
                         METHODS(IsHurtEnabled, Initialization, CanLostBlood, GetActionType, GetActionDelay,
                                 SetEnemyLogic, SetRecycleDistance, SetBeAttackDistance, SetUseFlyAnims,
                                 SetDropToGroundWhenDie, HandleMessage, ClearState, LookPlayer, IsPushEnemy,
                                 CheckEnemyDead, OnHurt, OnSkillHurt, EnemyHurt, Recycle, RemoveEnemyList,
                                 AttackPlayer, PlayStandStatic, UpdateDeadTime, InitAfterDead,
                                 UpdateAfterDead, InitGameState, UpdateGameState))

EnemyBase::EnemyBase() = default;
EnemyBase::~EnemyBase() = default;

void EnemyBase::onWake() {
    trans = &object();
    // Cameras leave enemies out by their layer.
    for (const auto* part : object().getAllBelow<engine::Renderer>(true))
        part->object().setLayer(object().layer());
    // Once for the life of the object; Reset then puts the same attributes back before each use.
    hurtAttribute.Initialization();
    for (EnemyDeadAttribute& fade : deadAttribute) fade.Initialization();
    if (sightingEffect)
        for (auto* particles : sightingEffect->getAllBelow<engine::ParticleSystem>(true)) {
            // Both lists grow together, so entry k of initSightingScale is the size that entry k
            // of sightingParticles had on waking.
            sightingParticles.emplace_back(particles);
            initSightingScale.push_back(particles->startSize);
        }
    // Kept as a mask of bits, not as a layer number, so it can't be compared with layer().
    groundLayer = static_cast<int32_t>(engine::layers::mask({"Ground"}).bits);
    if (!ani) return;
    // Looked for only below ani, so initMaterial stays as it was if there is no renderer there.
    if (const auto renderer = ani->object().getBelow<engine::Renderer>(true))
        initMaterial = renderer->sharedMaterial();
}

void EnemyBase::SetEnemyLogic(int32_t crossType) {
    // Each case makes a new logic, and the old one's hp and level don't carry over. A number
    // without a case leaves the present logic in place, or none if there was none.
    switch (static_cast<EnemyCrossType>(crossType)) {
    case EnemyCrossType::相遇:
        enemyLogic = std::make_shared<MeetEnemyLogic>(*this);
        break;
    case EnemyCrossType::不相遇:
        enemyLogic = std::make_shared<DontMeetEnemyLogic>(*this);
        break;
    case EnemyCrossType::追赶:
        enemyLogic = std::make_shared<RunAfterEnemyLogic>(*this);
        break;
    case EnemyCrossType::倒退:
        enemyLogic = std::make_shared<BackEnemyLogic>(*this);
        break;
    case EnemyCrossType::静止:
        enemyLogic = std::make_shared<StaticEnemyLogic>(*this);
        break;
    case EnemyCrossType::防守:
        enemyLogic = std::make_shared<DefendEnemyLogic>(*this);
        break;
    }
}

void EnemyBase::SetRecycleDistance(bool useOwn, float distance) {
    // The distance is stored even when useOwn is false, so an earlier one is lost;
    // SetBeAttackDistance works the same way.
    useOwnRecycleDistance = useOwn;
    recycleDistance = distance;
}

void EnemyBase::SetBeAttackDistance(bool useOwn, float distance) {
    useOwnBeAttackDistance = useOwn;
    beAttackDistance = distance;
}

void EnemyBase::SetDropToGroundWhenDie(bool value) {
    needDropToGroundWhenDie = value;
    // Turning it on prepares for a new fall. Turning it off leaves both flags as they were.
    if (value) hadFallOnGround = showFallOnGroundClip = false;
}

void EnemyBase::Reset(int32_t enemyIdVal, int32_t actionType, float standDelayVal, bool lookPlayerVal,
                      bool isPushEnemyVal, Records<EnemyDeadBackData> enemyDeadBackVal,
                      OnEnemyInit EnemyInitEventVal, RemoveEnemyEvent RemoveEnemyEvtVal) {
    enemyId = enemyIdVal;
    standDelay = standDelayVal;
    isPushEnemy = isPushEnemyVal;
    lookPlayer = lookPlayerVal;
    // The records and both callbacks are moved in and replace those of an earlier use, even when
    // the new ones are empty.
    enemyDeadBack = std::move(enemyDeadBackVal);
    EnemyInitEvent = std::move(EnemyInitEventVal);
    RemoveEnemyEvt = std::move(RemoveEnemyEvtVal);
    SetSighted(false);
    // Only x is kept, so one number stands for the scale along all three axes.
    initScale = trans->localScale().x;
    ScaleSighting();
    StopEffect(hurtEffect);
    hurtId = -1;
    hurtAttribute.Reset();
    for (EnemyDeadAttribute& fade : deadAttribute) fade.Reset();
    checkGround = startDeadEffect = IsAfterDeadState = isStandState = false;
    // Reads the old flag and clears it in one step. The speed goes back to 1 only when the last
    // use ended during a pause.
    if (std::exchange(isGamePause, false)) SetAnimationSpeed(1);
    isTutorial = false;
    // Comes after the new settings are stored and the old flags cleared, so it works with the
    // values of this use. If it leaves the object inactive, the bar and the tutorial are skipped.
    Initialization(actionType);
    if (!object().isActive()) return; // there was no place for it
    if (hpbar) hpbar->SetInitValue(1, 1, enemyLogic->level);
    BeginTutorial();
}

void EnemyBase::BeginTutorial() {
    const Ref<LevelModelManager> level = LevelModelManager::Instance;
    // A missing level or enemy manager simply means no tutorial. The level is tested before its
    // flag is read, so the order matters.
    isTutorial = GameHelper::isFromLoading() && level && level->isEnemyTutorial && EnemyManager::instance;
    if (!isTutorial) return;
    // The flags and the list entry come before ShowTutorial, so that it finds this enemy listed
    // and in its starting state.
    canTutorialSlide = false;
    firstShowSlide = true;
    EnemyManager::instance->enemyTutorialList.emplace_back(this);
    EnemyManager::instance->ShowTutorial();
}

bool EnemyBase::CheckEnemyDead() const {
    // Zero and below both count as dead, so a hit larger than the remaining hp needs no special
    // care here.
    return enemyLogic->hp <= 0;
}

bool EnemyBase::IsRunAfterLevel() {
    // Depends on the level alone, not on the logic this enemy was given.
    return runningLevel::isRunAfter();
}

}
