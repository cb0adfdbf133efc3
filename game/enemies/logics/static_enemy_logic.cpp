/*
 * Drives an enemy that stands at its place and, once it has a speed, runs straight at a target.
 * The switch between the two is speedMultiple: Init sets it to 0, and PlayStands, InitRunState and
 * RunStateLogic branch on it. A hit pushes the enemy back step by step; when that ends,
 * HurtStateLogic takes a new aim and sends the enemy back to the run state.
 */
#include "game/enemies/logics/static_enemy_logic.h"

#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_clips.h"
#include "game/enemies/enemy_control.h"
#include "game/run/player/player_control.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(StaticEnemyLogic, EnemyAttackBehaviour, FIELDS(standId, curMeetDis, pathMove, oriPos, startTrans))

void StaticEnemyLogic::Init(Vector3 target, std::vector<float> backDistance, float meetSpeed,
                            float minMeetAngle, std::vector<int32_t> standId, const EnemyControl& eCtrl) {
    this->standId = std::move(standId);
    this->minMeetAngle = minMeetAngle;
    this->target = target;
    this->backDistance = std::move(backDistance);
    this->meetSpeed = meetSpeed;
    // Zero means standing, so the run state requested below begins with the enemy held at oriPos.
    speedMultiple = 0;
    moveDir = trans->forward();
    oriPos = trans->position();
    startTrans = eCtrl.start;
    enemy->HandleMessage(EnemyBase::State_Run);
    pathMove.Take(eCtrl);
    pathMove.Reset();
}

void StaticEnemyLogic::InitMovePath() {
    pathMove.InitMovePath(trans, startTrans);
}

bool StaticEnemyLogic::PlayStands() {
    if (speedMultiple != 0) return false;
    bool isPlaying = false;
    for (const int32_t id : standId) {
        // Ids without a clip, and below clips the player doesn't hold, are passed over: with three
        // clips, ids 5, 0, 2 play 0 and queue 2.
        if (id < 0 || id >= static_cast<int32_t>(enemy->standClip.size())) continue;
        const auto& clip = enemy->standClip[static_cast<size_t>(id)];
        engine::ClipPlayer::State* state = enemyClips::find(enemy->ani, clip);
        if (!state) continue;
        state->wrap = engine::WrapMode::Once;
        if (isPlaying)
            enemyClips::queue(enemy->ani, clip);
        else
            enemyClips::play(enemy->ani, clip);
        isPlaying = true;
    }
    return isPlaying;
}

void StaticEnemyLogic::InitRunState() {
    if (speedMultiple != 0) {
        const Vector3 way = target - trans->position();
        moveDir = way.normalized();
        FaceAlong(way);
    }
    CalculteAttackDistance(false);
}

void StaticEnemyLogic::RunStateLogic() {
    if (speedMultiple == 0) {
        // Goes back to its place before each path update, so the shift of earlier frames can't add
        // up.
        trans->setPosition(oriPos);
        pathMove.Update(*trans, startTrans);
        return;
    }
    trans->setPosition(trans->position() + moveDir * GetEnemySpeed() * engine::frame::delta());
    UpdateAttack(target, false);
}

void StaticEnemyLogic::InitHurtState(float hurtTime) {
    StartKnockBack(hurtTime);
    // Facing against the player makes the backward steps of HurtStateLogic go the way the player
    // is heading.
    if (curBackDis != 0) trans->setForward(-PlayerControl::instance->object().forward());
}

void StaticEnemyLogic::HurtStateLogic(bool isFinish, float hurtTime) {
    if (!isFinish) return trans->setPosition(trans->position() - trans->forward() * StepKnockBack(hurtTime));
    curMeetDis = AimAtMeetingPoint(false);
    enemy->HandleMessage(EnemyBase::State_Run);
    CalculteAttackDistance(false);
}

}
