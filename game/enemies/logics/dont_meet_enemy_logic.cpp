/*
 * Carries an enemy along a fixed course without aiming at the player or attacking. A move-only
 * enemy leaves when its way in ends; the other kind goes on along runBezier, then exitBezier, and
 * leaves at the end of that. The curves report their ends through callbacks set in
 * InitRunExitData. curState remembers the leg, so that a hit can play while the movement goes on.
 */
#include "game/enemies/logics/dont_meet_enemy_logic.h"

#include "game/enemies/bezier_util.h"
#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_clips.h"
#include "game/run/rules/running_level.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(DontMeetEnemyLogic, EnemyLogicBase,
         FIELDS(dontMeetType, moveSpeed, runSpeed, exitSpeed, pre_pos, curState, needFaceToPlayer)
             METHODS(InitMoveOnlyData, IsMoveOnlyType, ExitStateLogic))

void DontMeetEnemyLogic::InitMoveOnlyData(float moveSpeed, bool needFaceToPlayer) {
    dontMeetType = DontMeetEnemyMoveType::仅空中移动;
    Begin(moveSpeed, needFaceToPlayer);
}

void DontMeetEnemyLogic::InitRunExitData(std::shared_ptr<BezierUtil> runBezier,
                                         std::shared_ptr<BezierUtil> exitBezier, float moveSpeed,
                                         float runSpeed, float exitSpeed, bool needFaceToPlayer) {
    dontMeetType = DontMeetEnemyMoveType::空中落地移动;
    this->runBezier = std::move(runBezier);
    this->exitBezier = std::move(exitBezier);
    this->runSpeed = runSpeed;
    this->exitSpeed = exitSpeed;
    // Both curves must exist. The callbacks keep a bare this, so the curves mustn't be advanced
    // once this logic is gone.
    this->runBezier->OnFinished([this](float error) { OnRunBezierFinished(error); });
    this->exitBezier->OnFinished([this](float error) { OnExitBezierFinished(error); });
    Begin(moveSpeed, needFaceToPlayer);
}

void DontMeetEnemyLogic::Begin(float moveSpeed, bool needFaceToPlayer) {
    this->moveSpeed = moveSpeed;
    // Taken before the first step, so that the first direction comes from the starting place.
    pre_pos = trans->position();
    enemy->HandleMessage(EnemyBase::State_Move);
    this->needFaceToPlayer = needFaceToPlayer;
    curState = EnemyBase::State_Move;
}

void DontMeetEnemyLogic::UpdateDirect() {
    const Vector3 place = trans->position();
    FaceAlong(place - pre_pos);
    pre_pos = place;
}

void DontMeetEnemyLogic::MoveStateLogic() {
    ApplyStateLogic(moveSpeed);
    UpdateDirect();
    // Comes last to override the facing along the way, while pre_pos has still been brought up to
    // date.
    if (needFaceToPlayer) FacePlayer();
}

void DontMeetEnemyLogic::MoveStateFinished() {
    if (IsMoveOnlyType())
        Leave();
    else
        enemy->HandleMessage(EnemyBase::State_Run);
}

void DontMeetEnemyLogic::InitRunState() {
    // A flag left set would end the run on its first frame.
    isCurveEnd = false;
    curState = EnemyBase::State_Run;
}

void DontMeetEnemyLogic::RunStateLogic() {
    trans->setPosition(runBezier->GetPointAtDistance(runSpeed * engine::frame::delta()));
    UpdateDirect();
    // Checked after the placing, so the enemy stands on the curve's last point before it changes
    // to the exit.
    if (!isCurveEnd) return;
    curState = EnemyBase::State_Exit;
    enemy->HandleMessage(EnemyBase::State_Exit);
}

void DontMeetEnemyLogic::ExitStateLogic() {
    trans->setPosition(exitBezier->GetPointAtDistance(exitSpeed * engine::frame::delta()));
    UpdateDirect();
}

void DontMeetEnemyLogic::Leave() {
    curState = EnemyBase::State_None;
    // In an enemy level it is taken away; elsewhere it stays, with its first stand clip if it has
    // one.
    if (runningLevel::isEnemyLevel()) {
        enemy->Recycle();
        return;
    }
    if (!enemy->standClip.empty()) enemyClips::play(enemy->ani, enemy->standClip.front());
    enemy->ClearState();
}

void DontMeetEnemyLogic::HurtStateLogic(bool isFinish, float) {
    // Read before the step, because the step itself can reach Leave. An enemy that left during
    // this frame then gets no further message, while one that was already standing goes through
    // Leave again to drop the hurt state.
    const bool stands = curState == EnemyBase::State_None;
    if (curState == EnemyBase::State_Exit)
        ExitStateLogic();
    else if (curState == EnemyBase::State_Run)
        RunStateLogic();
    else if (!stands)
        MoveStateLogic();
    if (!isFinish) return;
    if (stands)
        Leave();
    else if (curState != EnemyBase::State_None)
        enemy->HandleMessage(curState);
}

}
