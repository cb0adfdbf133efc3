/*
 * Lets an enemy chase the player along the road from behind. After its way in it brings the gap to
 * stillDistance, keeps pace for stillDuration, and then goes for the player, either along the road
 * or straight to a meeting point; curRunState selects the phase. On the road enemyTrackInfo holds
 * the place, and the transform is derived from it with trackShift and trackHeight, while a
 * straight run moves the transform alone. A hit after the way in leads into one of the two last
 * phases.
 */
#include "game/enemies/logics/run_after_enemy_logic.h"

#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_control.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/running.h"

#include "engine/scene/frame.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace game {

DESCRIBE(RunAfterEnemyLogic, EnemyAttackBehaviour,
         FIELDS(enemyTrackInfo, trackShift, trackHeight, moveSpeed, runSpeed, stillDuration, stillDistance,
                pre_pos, curRunState, totalMeetDis, curMeetDis, pathMove, endTrans, needFaceToPlayer,
                isHurtAlongTrack, curState, isBackTrack, initTrackShift, initTrackHeight))

void RunAfterEnemyLogic::Init(std::shared_ptr<EnemyTrackInfo> enemyTrackInfo, float trackShift,
                              float trackHeight, float moveSpeed, float runSpeed, float stillDuration,
                              float stillDistance, std::vector<float> backDistance, float meetSpeed,
                              float minMeetAngle, bool isHurtAlongTrack, const EnemyControl& eCtrl) {
    this->enemyTrackInfo = std::move(enemyTrackInfo);
    this->trackShift = trackShift;
    this->trackHeight = trackHeight;
    this->moveSpeed = moveSpeed;
    this->runSpeed = runSpeed;
    this->stillDuration = stillDuration;
    this->stillDistance = stillDistance;
    this->backDistance = std::move(backDistance);
    this->meetSpeed = meetSpeed;
    this->minMeetAngle = minMeetAngle;
    this->isHurtAlongTrack = isHurtAlongTrack;
    enemy->HandleMessage(EnemyBase::State_Move);
    curState = EnemyBase::State_Move;
    pathMove.Take(eCtrl);
    endTrans = eCtrl.end;
    needFaceToPlayer = eCtrl.needFaceToPlayer;
}

void RunAfterEnemyLogic::InitMovePath() {
    pathMove.InitMovePath(trans, endTrans);
}

// ---------------------------------------------------------------- where it is

float RunAfterEnemyLogic::Gap() const {
    // Positive while the player is ahead. Without his track info the result is NaN, for which `<`
    // and `>` are both false, so callers have to word their tests with that in mind.
    const auto& player = PlayerControl::instance->playerTrackInfo;
    return player ? *player - *enemyTrackInfo : std::numeric_limits<float>::quiet_NaN();
}

Vector3 RunAfterEnemyLogic::GetEnemyTrackPosition() const {
    return enemyTrackInfo->GetCurrentPosition() + trans->right() * trackShift + trans->up() * trackHeight;
}

void RunAfterEnemyLogic::PlaceOnRoad() {
    // The rotation comes first because GetEnemyTrackPosition uses the transform's right and up.
    trans->setRotation(enemy->GetQuaternionLerp(*enemyTrackInfo));
    trans->setPosition(GetEnemyTrackPosition());
}

void RunAfterEnemyLogic::MoveStateLogic() {
    ApplyStateLogic(moveSpeed);
    // Called even when the next line overrides the facing, since it also keeps pre_pos up to date.
    FaceTravel(pre_pos);
    if (needFaceToPlayer) trans->setForward(PlayerControl::instance->object().forward());
}

void RunAfterEnemyLogic::MoveStateFinished() {
    curRunState = Run_State_Chase;
    enemy->HandleMessage(EnemyBase::State_Run);
    curState = EnemyBase::State_Run;
}

// ---------------------------------------------------------------- the chase

void RunAfterEnemyLogic::InitRunState() {
    // After a hit the phase is another one, and curTime and the sign of runSpeed have to stay as
    // they are.
    if (curRunState != Run_State_Chase) return;
    curTime = 0;
    // Who came in too near falls back.
    if (!(Gap() > stillDistance)) runSpeed = -runSpeed;
}

void RunAfterEnemyLogic::RunStateLogic() {
    if (!enemyTrackInfo->curGround) return enemy->Recycle(); // past the end of the road
    const float dt = engine::frame::delta();
    switch (curRunState) {
    case Run_State_Chase:
        return Chase(dt);
    case Run_State_Still:
        return KeepPace(dt);
    case Run_State_Catch:
        return Catch(dt);
    default:
        trans->setPosition(trans->position() + moveDir * GetEnemySpeed() * dt);
        UpdateAttack(target, true);
    }
}

void RunAfterEnemyLogic::Chase(float dt) {
    // The player's own step plus the gain on him: with his step 0.3, runSpeed 5 and dt 0.02 it is
    // 0.4. A runSpeed of -20 gives -0.1, which means going back.
    const float way = PlayerControl::instance->running->GetDeltaDistance() + runSpeed * dt;
    if (way >= 0)
        enemy->MoveForward(*enemyTrackInfo, way, true);
    else
        enemy->MoveBack(*enemyTrackInfo, -way, true);
    PlaceOnRoad();
    const float gap = Gap();
    // The sign of runSpeed tells from which side stillDistance is approached. Without a gap to
    // measure, the chase ends here.
    if (!std::isnan(gap) && (runSpeed > 0 ? gap > stillDistance : gap < stillDistance)) return;
    pathMove.Reset();
    curRunState = Run_State_Still;
}

void RunAfterEnemyLogic::KeepPace(float dt) {
    if (curTime < stillDuration) curTime += dt;
    enemy->MoveForward(*enemyTrackInfo, PlayerControl::instance->GetCurrentSpeed() * dt, true);
    PlaceOnRoad();
    // Comes after PlaceOnRoad, which takes back the last frame's offset.
    pathMove.Update(*trans, endTrans);
    if (curTime < stillDuration) return;
    if (isHurtAlongTrack) {
        ResetMeetTrackInfo();
        curRunState = Run_State_Catch;
    } else {
        ResetMeetInfo();
        curRunState = Run_State_AfterHurt;
    }
    CalculteAttackDistance(true);
}

void RunAfterEnemyLogic::Catch(float dt) {
    const float step = (PlayerControl::instance->GetCurrentSpeed() + meetSpeed) * dt;
    // The offsets fade as the enemy closes in: after 5 of 20 units `rest` is 0.75, and a
    // trackShift of 2 has become 1.5.
    if (totalMeetDis > 0) {
        curMeetDis = std::min(curMeetDis + step, totalMeetDis);
        const float rest = 1 - curMeetDis / totalMeetDis;
        trackShift = initTrackShift * rest;
        trackHeight = initTrackHeight * rest;
    }
    enemy->MoveForward(*enemyTrackInfo, step, true);
    PlaceOnRoad();
    if (const auto& player = PlayerControl::instance->playerTrackInfo)
        UpdateAttackTrack(*player, *enemyTrackInfo);
}

// Along the road, until it is level with him.
void RunAfterEnemyLogic::ResetMeetTrackInfo() {
    // Both stay 0 when there is no gap to close, which makes Catch keep the offsets as they are.
    totalMeetDis = curMeetDis = 0;
    const float gap = Gap();
    if (!(gap > 0)) return;
    initTrackShift = trackShift;
    initTrackHeight = trackHeight;
    totalMeetDis = gap;
    // The player runs on while the gap closes: a gap of 6 at meetSpeed 3 takes 2 seconds, in which
    // he covers 20 at speed 10, so the enemy has 26 to go.
    if (meetSpeed > 0) totalMeetDis += gap / meetSpeed * PlayerControl::instance->GetCurrentSpeed();
}

void RunAfterEnemyLogic::ResetMeetInfo() {
    curMeetDis = AimAtMeetingPoint(true);
    moveDir = target - trans->position();
    // The run stays level even if the target lies higher or lower.
    moveDir.y = 0;
    moveDir = moveDir.normalized();
}

// ---------------------------------------------------------------- hits

void RunAfterEnemyLogic::InitHurtState(float hurtTime) {
    if (GoesOn()) return;
    // A straight run doesn't advance enemyTrackInfo, so a hit then has to throw the transform back
    // instead of moving along the road.
    isBackTrack = isHurtAlongTrack && curState == EnemyBase::State_Run && curRunState != Run_State_AfterHurt;
    StartKnockBack(hurtTime);
    if (!isBackTrack) trans->setForward(PlayerControl::instance->object().forward());
}

void RunAfterEnemyLogic::HurtStateLogic(bool isFinish, float hurtTime) {
    if (GoesOn()) {
        MoveStateLogic();
        if (isFinish) enemy->HandleMessage(EnemyBase::State_Move);
    } else if (isFinish) {
        if (isBackTrack)
            ResetMeetTrackInfo();
        else
            ResetMeetInfo();
        // Set before State_Run is sent: a phase still at Chase would let InitRunState begin it
        // again and perhaps turn runSpeed round.
        curRunState = isBackTrack ? Run_State_Catch : Run_State_AfterHurt;
        enemy->HandleMessage(EnemyBase::State_Run);
        curState = EnemyBase::State_Run;
        CalculteAttackDistance(false);
    } else if (const float way = StepKnockBack(hurtTime); isBackTrack) {
        // MoveBack and MoveForward each get a length that isn't negative; the sign of the step
        // chooses between them.
        if (way > 0)
            enemy->MoveBack(*enemyTrackInfo, way, true);
        else
            enemy->MoveForward(*enemyTrackInfo, -way, true);
        PlaceOnRoad();
    } else {
        trans->setPosition(trans->position() - trans->forward() * way);
    }
}

}
