#include "game/enemies/enemy_base.h"

#include "game/enemies/hp_bar_ctrl.h"
#include "game/track/data/enemy_records.h"

#include "engine/animation/clip_player.h"
#include "engine/physics/collider.h"
#include "engine/render/particles.h"

namespace game {

DESCRIBE(EnemyBase, MovementBehaviour,
         FIELDS(needStopDefendWhenDie, moveClip, runClip, attackClip, standClip, hurtClip, deadClip, exitClip,
                ani, slideCollider, sightingEffect, hurtSoundId, coinStart, hurtEffect, hurtAttribute,
                deadAttribute, minScaleDis, minScale, minMeetAngle, fallSpeed, attackKeyFrame, attackDistance)
             FIELDS(preState, curState, checkGround, isHurtDirLeft, trans, initMaterial, enemyId, lookPlayer,
                    hurtTime, deadTime, curDeadTime, curDeadBackDis, IsAfterDeadState, hurtId, deadId,
                    initScale, sightingParticles, initSightingScale, startDeadEffect, groundLayer,
                    isStandState, standDelay, curStandDelay, isTutorial, firstShowSlide, canTutorialSlide,
                    isPushEnemy, needDropToGroundWhenDie)
                 FIELDS(useFlyAnims, Fly_leftHurtClip, Fly_rightHurtClip, Fly_AttackClip, Fly_deadClip,
                        AfterDeadTwitchClip, FallOnGroundClip, hadFallOnGround, showFallOnGroundClip,
                        useOwnBeAttackDistance, beAttackDistance, recycleDistance, useOwnRecycleDistance,
                        hpbar, HP, waitAfterShowClip, isGamePause, m_lostCoin)
                     METHODS(IsHurtEnabled, Initialization, CanLostBlood, GetActionType, GetActionDelay,
                             SetEnemyLogic, SetUseFlyAnims, SetDropToGroundWhenDie, HandleMessage, ClearState,
                             LookPlayer, IsPushEnemy, CheckEnemyDead, OnHurt, OnSkillHurt, EnemyHurt, Recycle,
                             RemoveEnemyList, AttackPlayer, PlayStandStatic))

EnemyBase::EnemyBase() = default;
EnemyBase::~EnemyBase() = default;

}
