/*
 * Brings an enemy to a spot ahead of the player, lets it run backwards there at his pace, and then
 * has it rush at him, flee sideways or keep running. Init picks the first enemy state by moveType,
 * and a straight mover goes to State_Run without State_Move. From there runState leads from
 * State_Near through State_Still to State_Attack or State_Exit. Init must come first, since the
 * later steps read the target, track info and distances it stores.
 */
#include "game/enemies/logics/back_enemy_logic.h"

#include "game/enemies/bezier_util.h"
#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_control.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/running.h"

#include "engine/base/random.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(BackEnemyLogic, EnemyAttackBehaviour,
         FIELDS(enemyTrackInfo, attackType, distance, stopDistance, stillTotalDistance, curStillDistance,
                trackShift, trackHeight, runState, pathMove, needFaceToPlayer, curState))

void BackEnemyLogic::Init(std::shared_ptr<EnemyTrackInfo> enemyTrackInfo, Vector3 target,
                          BackEnemyAttackType attackType, float distance, float stopDistance,
                          float stillTotalDistance, std::vector<float> backDistance, float meetSpeed,
                          float minMeetAngle, float trackShift, float trackHeight,
                          const EnemyControl& eCtrl) {
    this->enemyTrackInfo = std::move(enemyTrackInfo);
    this->target = target;
    this->attackType = attackType;
    this->distance = distance;
    this->stopDistance = stopDistance;
    this->stillTotalDistance = stillTotalDistance;
    this->backDistance = std::move(backDistance);
    this->meetSpeed = meetSpeed;
    this->minMeetAngle = minMeetAngle;
    this->trackShift = trackShift;
    this->trackHeight = trackHeight;
    // Reads target, distance and stopDistance, so it must follow their assignment.
    CalcuteInitSpeedMultiple();
    const bool isStraight = moveType == EnemyMoveType::直线移动;
    // Stays off until RunStateLogic has put the enemy on its target and turns it on again.
    if (isStraight) needCheckGound = false;
    const int32_t state = isStraight ? EnemyBase::State_Run : EnemyBase::State_Move;
    enemy->HandleMessage(state);
    curState = state;
    pathMove.Take(eCtrl);
    needFaceToPlayer = eCtrl.needFaceToPlayer;
}

// Scales the enemy's speed to the player's, so that it arrives just when he has stopDistance left,
// however fast he runs. With 15 to go, distance 50 and stopDistance 20, the multiple is 15 / 30 =
// 0.5. A parabola gets its multiple later, in MoveStateFinished.
void BackEnemyLogic::CalcuteInitSpeedMultiple() {
    const float rest = distance - stopDistance;
    if (moveType == EnemyMoveType::直线移动)
        speedMultiple = SpeedFor(engine::distance(start, target), rest);
    else if (moveType == EnemyMoveType::曲线移动)
        speedMultiple = SpeedFor(bezier->totalDistance + engine::distance(end, target), rest);
}

void BackEnemyLogic::InitMovePath() {
    pathMove.InitMovePath(trans, trans);
}

// Seen from the enemy, who faces against the road, left and right change places.
Vector3 BackEnemyLogic::GetEnemyTrackPosition() const {
    return enemyTrackInfo->GetCurrentPosition() - trans->right() * trackShift + trans->up() * trackHeight;
}

// ---------------------------------------------------------------- the way in

void BackEnemyLogic::MoveStateLogic() {
    ApplyStateLogic(GetEnemySpeed());
    if (needFaceToPlayer)
        FacePlayer();
    else
        FaceAlong(target - trans->position());
}

void BackEnemyLogic::MoveStateFinished() {
    if (moveType == EnemyMoveType::抛物线) {
        // After a parabola only the leg from end to target is left, so the multiple is worked out
        // from the gap to the player as it is now. Without a player it becomes 0, and State_Near
        // then puts the enemy on the target at once.
        const auto& player = PlayerControl::instance->playerTrackInfo;
        speedMultiple =
            SpeedFor(engine::distance(end, target), player ? *enemyTrackInfo - *player - stopDistance : 0);
    }
    enemy->HandleMessage(EnemyBase::State_Run);
    curState = EnemyBase::State_Run;
}

// ---------------------------------------------------------------- before the player

void BackEnemyLogic::InitRunState() {
    const Vector3 way = target - trans->position();
    moveDir = way.normalized();
    FaceAlong(way);
    // A positive error_value is spent as an extra step along the new way, then cleared so that it
    // counts once.
    if (error_value > 0) trans->setPosition(trans->position() + moveDir * error_value);
    error_value = 0;
    curStillDistance = 0;
    runState = State_Near;
}

void BackEnemyLogic::RunStateLogic() {
    const float dt = engine::frame::delta();
    switch (runState) {
    case State_Near:
        trans->setPosition(trans->position() + moveDir * GetEnemySpeed() * dt);
        // A negative dot product means the step went past the target: 0.3 to go and a step of 0.5
        // give -0.2. A zero direction or speed could never arrive, so these too fall through to
        // the snap below.
        if (dot(moveDir, target - trans->position()) >= 0 && moveDir != Vector3{} && speedMultiple > 0)
            return;
        trans->setPosition(target);
        pathMove.Reset();
        needCheckGound = true;
        runState = State_Still;
        return;
    case State_Still:
        return RunBackwards();
    case State_Attack:
        trans->setPosition(trans->position() + moveDir * GetEnemySpeed() * dt);
        return UpdateAttack(target, false);
    case State_Exit:
        // Here meetSpeed is the whole speed; it isn't multiplied by the player's.
        return trans->setPosition(trans->position() + moveDir * meetSpeed * dt);
    }
}

void BackEnemyLogic::RunBackwards() {
    if (!enemyTrackInfo->curGround) return enemy->Recycle(); // past the end of the road
    // Moving by just what the player ran this frame keeps the enemy's lead over him constant.
    const float way = PlayerControl::instance->running->GetDeltaDistance();
    curStillDistance += way;
    enemy->MoveForward(*enemyTrackInfo, way, true);
    // The turn comes before the placing, because GetEnemyTrackPosition measures the shift along
    // the enemy's own right.
    trans->setForward(-enemy->GetDirectionLerp(*enemyTrackInfo));
    trans->setPosition(GetEnemyTrackPosition());
    pathMove.Update(*trans, trans);
    if (curStillDistance >= stillTotalDistance) Act();
}

// Any other attackType leaves runState at State_Still, so the enemy runs on backwards until the
// road ends.
void BackEnemyLogic::Act() {
    if (attackType == BackEnemyAttackType::冲向主角) {
        runState = State_Attack;
        ResetMeetAgain();
    } else if (attackType == BackEnemyAttackType::逃跑) {
        runState = State_Exit;
        // A shifted enemy leaves across the path: with trackShift 2 it stands at -2 along its own
        // right and moves towards plus. Without a shift the side is drawn at random.
        const bool isRight = trackShift != 0 ? trackShift > 0 : engine::random::range(0, 2) == 1;
        moveDir = trans->right() * (isRight ? 1.0f : -1.0f);
    }
}

void BackEnemyLogic::ResetMeetAgain() {
    AimAtMeetingPoint(false);
    // The bool overload, which works from GetEnemySpeed. It changes nothing while an earlier
    // attack is still pending.
    CalculteAttackDistance(false);
    const Vector3 way = target - trans->position();
    moveDir = way.normalized();
    FaceAlong(way);
}

// ---------------------------------------------------------------- hits

void BackEnemyLogic::InitHurtState(float hurtTime) {
    if (GoesOn()) return;
    if (runState == State_Exit) {
        m_StartSpeed = m_Accelerate = 0; // it only stumbles
        return;
    }
    StartKnockBack(hurtTime);
    // HurtStateLogic pushes against the enemy's forward, so this facing sends it the way the
    // player looks.
    trans->setForward(-PlayerControl::instance->object().forward());
}

void BackEnemyLogic::HurtStateLogic(bool isFinish, float hurtTime) {
    if (GoesOn()) {
        MoveStateLogic();
        if (isFinish) enemy->HandleMessage(EnemyBase::State_Move);
    } else if (isFinish) {
        // Whatever runState was before the hit, the enemy comes out of it rushing at the player.
        ResetMeetAgain();
        enemy->HandleMessage(EnemyBase::State_Run);
        curState = EnemyBase::State_Run;
        // Set after the message, since InitRunState puts runState back to State_Near.
        runState = State_Attack;
    } else {
        trans->setPosition(trans->position() - trans->forward() * StepKnockBack(hurtTime));
    }
}

}
