/*
 * Holds what attacking enemies share: speed relative to the player, the moment to start the attack
 * clip, and the knock-back. CalculteAttackDistance makes an attack pending through isAttack, an
 * Update method fires it within attackDistance, and Attack clears the flag, so each swing needs a
 * new calculation. StartKnockBack must run before StepKnockBack.
 */
#include "game/enemies/logics/enemy_attack_behaviour.h"

#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_clips.h"
#include "game/enemies/enemy_track_info.h"
#include "game/run/player/player_control.h"

#include "engine/base/random.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(EnemyAttackBehaviour, EnemyLogicBase,
         FIELDS(speedMultiple, attackKeyTime, isAttack, attackTotalTime, attackDistance, target, backDistance,
                curBackDis, meetSpeed, minMeetAngle) OVERLOAD(CalculteAttackDistance, void(bool))
             OVERLOAD(CalculteAttackDistance, void(float)))

EnemyAttackBehaviour::EnemyAttackBehaviour(EnemyBase& enemy) : EnemyLogicBase(enemy) {
    // Both times are taken once, from the clip in use at construction.
    attackTotalTime = enemyClips::length(AttackClip());
    attackKeyTime = enemy.attackKeyFrame.GetKeyFrameTime(attackTotalTime);
}

const std::shared_ptr<engine::Clip>& EnemyAttackBehaviour::AttackClip() const {
    return enemy->useFlyAnims ? enemy->Fly_AttackClip : enemy->attackClip;
}

std::string EnemyAttackBehaviour::GetAttackName() const {
    const auto& clip = AttackClip();
    return clip ? clip->name() : "";
}

float EnemyAttackBehaviour::GetEnemySpeed() const {
    return PlayerControl::instance->GetCurrentSpeed() * speedMultiple;
}

float EnemyAttackBehaviour::SpeedFor(float way, float playerDistance) {
    // Gives 0 when the player has no way left, which also avoids dividing by zero.
    return playerDistance > 0 ? way / playerDistance : 0;
}

// ---------------------------------------------------------------- the attack

void EnemyAttackBehaviour::CalculteAttackDistance(bool isRunAfter) {
    if (!isRunAfter) return CalculteAttackDistance(GetEnemySpeed());
    if (isAttack || !AttackClip()) return;
    isAttack = true;
    const float speed = GetEnemySpeed();
    // For an enemy faster than the player: the key time plus the time to gain 4 on him, times its
    // speed. At 12 against 10 with a key time of 0.5 that is 12 * (0.5 + 2) = 30.
    attackDistance = speed * (attackKeyTime + 4 / (speed - PlayerControl::instance->GetCurrentSpeed()));
}

void EnemyAttackBehaviour::CalculteAttackDistance(float enemySpeed) {
    if (isAttack || !AttackClip()) return;
    isAttack = true;
    // Starts the clip early by the way covered before the key time: reach 2, speed 4 and key time
    // 0.5 give 4, so the blow falls at 2.
    attackDistance = enemy->attackDistance + enemySpeed * attackKeyTime;
}

void EnemyAttackBehaviour::Attack(bool andRun) {
    // Cleared before the check below, so an inactive animation still uses up the attack.
    isAttack = false;
    if (!enemy->ani || !enemy->ani->object().isActive()) return;
    enemyClips::play(enemy->ani, AttackClip());
    if (andRun) enemyClips::queue(enemy->ani, enemy->runClip);
}

void EnemyAttackBehaviour::UpdateAttack(Vector3 target, bool isRunAfter) {
    if (isAttack && distance(trans->position(), target) <= attackDistance && CheckAttackDir(isRunAfter))
        Attack(true);
}

void EnemyAttackBehaviour::UpdateAttackTrack(const EnemyTrackInfo& playerTrackInfo,
                                             const EnemyTrackInfo& enemyTrackInfo) {
    // Measured along the track, with no check of direction.
    if (isAttack && playerTrackInfo - enemyTrackInfo <= attackDistance) Attack(true);
}

bool EnemyAttackBehaviour::UpdateDefendEnemyAttack(Vector3 target) {
    if (!isAttack || distance(trans->position(), target) > attackDistance) return false;
    Attack(false);
    return true;
}

bool EnemyAttackBehaviour::CheckAttackDir(bool isRunAfter) const {
    const SceneObject& player = PlayerControl::instance->object();
    // Positive in front of the player, negative behind; 0 passes for both kinds of attack.
    const float ahead = dot(player.forward(), trans->position() - player.position());
    return isRunAfter ? ahead <= 0 : ahead >= 0;
}

// ---------------------------------------------------------------- hits

void EnemyAttackBehaviour::StartKnockBack(float hurtTime) {
    // Needs at least two entries, lowest first; at() throws if there are fewer.
    curBackDis = engine::random::range(backDistance.at(0), backDistance.at(1));
    curTime = 0;
    // Slows evenly to a stop at hurtTime: 2 in 0.5 s starts at 8 with -16, and 8 * 0.5 - 16 * 0.25
    // / 2 = 2.
    m_StartSpeed = hurtTime > 0 ? 2 * curBackDis / hurtTime : 0;
    m_Accelerate = hurtTime > 0 ? -m_StartSpeed / hurtTime : 0;
}

float EnemyAttackBehaviour::StepKnockBack(float hurtTime) {
    const float dt = engine::frame::delta();
    // Cuts the last step to the time left, or the speed would turn negative and pull the enemy
    // back. At 0.45 of 0.5 s, a frame of 0.1 counts as 0.05.
    const float step = std::clamp(hurtTime - curTime, 0.0f, dt);
    const float way = step * step * m_Accelerate / 2 + step * m_StartSpeed;
    m_StartSpeed += step * m_Accelerate;
    curTime += dt;
    return way;
}

}
