/*
 * Brings the enemy to `target` on the road, timed so that the player gets there at the same
 * moment. Init computes the speed and starts the way in, or the run at once on a straight way; the
 * run then heads for `target` and calls UpdateAttack each frame. A hit during the run throws the
 * enemy back, after which a new meeting point is sought and the run begins again. curState keeps
 * the move or run state last sent to the enemy, so that a hit can tell the way in from the run.
 */
#include "game/enemies/logics/meet_enemy_logic.h"

#include "game/enemies/bezier_util.h"
#include "game/enemies/enemy_base.h"
#include "game/run/player/player_control.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(MeetEnemyLogic, EnemyAttackBehaviour,
         FIELDS(distance, enemyTrackInfo, curMeetDis, curState, needFaceToPlayer))

void MeetEnemyLogic::Init(std::shared_ptr<EnemyTrackInfo> enemyTrackInfo, Vector3 target, float distance,
                          std::vector<float> backDistance, float meetSpeed, float minMeetAngle,
                          bool needFaceToPlayer) {
    this->enemyTrackInfo = std::move(enemyTrackInfo);
    this->target = target;
    this->distance = distance;
    this->backDistance = std::move(backDistance);
    this->meetSpeed = meetSpeed;
    this->minMeetAngle = minMeetAngle;
    // Needs `target` and `distance`, and the way's own data from before Init.
    CalcuteInitSpeedMultiple();
    const int32_t state = moveType == EnemyMoveType::直线移动 ? EnemyBase::State_Run : EnemyBase::State_Move;
    enemy->HandleMessage(state);
    this->needFaceToPlayer = needFaceToPlayer;
    curState = state;
}

void MeetEnemyLogic::CalcuteInitSpeedMultiple() {
    // A parabola gets its speed in MoveStateFinished, as its flight doesn't depend on one.
    if (moveType == EnemyMoveType::直线移动)
        speedMultiple = SpeedFor(engine::distance(start, target), distance);
    else if (moveType == EnemyMoveType::曲线移动)
        speedMultiple = SpeedFor(bezier->totalDistance + engine::distance(end, target), distance);
}

void MeetEnemyLogic::MoveStateLogic() {
    ApplyStateLogic(GetEnemySpeed());
    if (needFaceToPlayer)
        FacePlayer();
    else
        FaceAlong(target - trans->position());
}

void MeetEnemyLogic::MoveStateFinished() {
    if (moveType == EnemyMoveType::抛物线) {
        const auto& player = PlayerControl::instance->playerTrackInfo;
        // Measured anew, since the player has run on during the flight.
        speedMultiple = SpeedFor(engine::distance(end, target), player ? *enemyTrackInfo - *player : 0);
    }
    enemy->HandleMessage(EnemyBase::State_Run);
    curState = EnemyBase::State_Run;
}

void MeetEnemyLogic::InitRunState() {
    const Vector3 way = target - trans->position();
    moveDir = way.normalized();
    FaceAlong(way);
    // What the last step went past `end` is added in the new direction, so no way is lost at the
    // corner.
    if (error_value > 0) trans->setPosition(trans->position() + moveDir * error_value);
    error_value = 0;
    CalculteAttackDistance(false);
}

void MeetEnemyLogic::RunStateLogic() {
    trans->setPosition(trans->position() + moveDir * GetEnemySpeed() * engine::frame::delta());
    if (enemy->LookPlayer()) UpdateEnemyDir();
    UpdateAttack(target, false);
}

void MeetEnemyLogic::UpdateEnemyDir() {
    Vector3 toPlayer = PlayerControl::instance->object().position() - trans->position();
    toPlayer.y = 0;
    // The enemy turns to the player while he is in front of it; moveDir stays, so its path doesn't
    // bend.
    if (dot(toPlayer.normalized(), moveDir) > 0) FaceAlong(toPlayer);
}

// Hits don't hold it up on its way in.
bool MeetEnemyLogic::GoesOn() const {
    return !isHurtInterrupt && curState == EnemyBase::State_Move;
}

void MeetEnemyLogic::InitHurtState(float hurtTime) {
    if (GoesOn()) return;
    StartKnockBack(hurtTime);
    trans->setForward(-PlayerControl::instance->object().forward());
}

void MeetEnemyLogic::HurtStateLogic(bool isFinish, float hurtTime) {
    if (GoesOn()) {
        MoveStateLogic();
        if (isFinish) enemy->HandleMessage(EnemyBase::State_Move);
    } else if (isFinish) {
        // Comes before State_Run, as InitRunState takes moveDir from the new `target`.
        curMeetDis = AimAtMeetingPoint(false);
        enemy->HandleMessage(EnemyBase::State_Run);
        curState = EnemyBase::State_Run;
        CalculteAttackDistance(false);
    } else {
        trans->setPosition(trans->position() - trans->forward() * StepKnockBack(hurtTime));
    }
}

}
