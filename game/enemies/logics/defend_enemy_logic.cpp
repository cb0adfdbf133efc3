/*
 * Moves an enemy up to the player and lets it strike him again and again, at speeds of its own
 * that don't depend on his. Init stores the data and chooses between waiting, moving in and
 * running at once; the first two end in StartRun, which either stands the enemy still or sends it
 * to State_Run. RunStateLogic then follows the curve or walks straight and hands over to Attack. A
 * hit that interrupts takes the enemy off its curve for good and makes it begin its attack anew.
 */
#include "game/enemies/logics/defend_enemy_logic.h"

#include "game/enemies/bezier_util.h"
#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_clips.h"
#include "game/enemies/kinds/mouse_enemy.h"
#include "game/enemies/logics/enemy_data.h"
#include "game/run/player/player_control.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(DefendEnemyLogic, EnemyAttackBehaviour,
         FIELDS(defendEnemyData, pre_pos, isCurveMove, isAttackState, isHurt, isEnemyStop, needFaceToPlayer,
                curState, waitAfterShowTimer)
             METHODS(WaitAfterShowStateLogic, isHitObstacale, IsSkillProtected, CheckEnemyData))

void DefendEnemyLogic::Init(std::shared_ptr<BezierUtil> runBezier, std::shared_ptr<DefendEnemyData> data,
                            bool needFaceToPlayer) {
    this->runBezier = std::move(runBezier);
    defendEnemyData = std::move(data);
    // The data must not be null: they are read here and in each later step without a check.
    backDistance = defendEnemyData->backDistance;
    if (this->runBezier)
        this->runBezier->OnFinished([enemy = enemy](float) {
            // The callback holds the enemy rather than this logic, and the end of the curve takes
            // the enemy off the field.
            if (enemy) enemy->Recycle();
        });
    pre_pos = trans->position();
    this->needFaceToPlayer = needFaceToPlayer;
    isAttackState = false;
    isCurveMove = this->runBezier != nullptr;
    // With openMoveType off there is no way in; pre_pos and isCurveMove are already set, as the
    // run needs them.
    if (!defendEnemyData->openMoveType) return StartRun();
    curState = defendEnemyData->waitAfterShow ? EnemyBase::State_WaitAfterShow : EnemyBase::State_Move;
    waitAfterShowTimer = defendEnemyData->waitAfterShowTime;
    enemy->HandleMessage(curState);
}

// False until Init has supplied data.
bool DefendEnemyLogic::isHitObstacale() const {
    return defendEnemyData && defendEnemyData->isHitObstacle;
}

bool DefendEnemyLogic::IsSkillProtected() const {
    return defendEnemyData && defendEnemyData->isSkillProtected;
}

// ---------------------------------------------------------------- the way in

void DefendEnemyLogic::WaitAfterShowStateLogic() {
    if (needFaceToPlayer) FacePlayer();
    // A wait of 0 ends on the first frame.
    waitAfterShowTimer -= engine::frame::delta();
    if (waitAfterShowTimer > 0) return;
    curState = EnemyBase::State_Move;
    enemy->HandleMessage(curState);
}

void DefendEnemyLogic::MoveStateLogic() {
    ApplyStateLogic(defendEnemyData->moveSpeed);
    UpdateDirect();
}

void DefendEnemyLogic::MoveStateFinished() {
    StartRun();
}

void DefendEnemyLogic::StartRun() {
    FacePlayer();
    if (defendEnemyData->moveType == DefendEnemyMoveType::静止) {
        Stand();
        enemy->ClearState();
        curState = EnemyBase::State_None;
        return;
    }
    curState = EnemyBase::State_Run;
    enemy->HandleMessage(curState);
}

void DefendEnemyLogic::Stand() {
    const auto& stands = enemy->standClip;
    // Falls back to the run clip when there are no stand clips or the first is null.
    enemyClips::play(enemy->ani, stands.empty() || !stands[0] ? enemy->runClip : stands[0]);
}

void DefendEnemyLogic::UpdateDirect() {
    if (needFaceToPlayer) {
        FacePlayer();
        // Kept up to date although unused for this facing, so that it always holds the last place.
        pre_pos = trans->position();
    } else {
        FaceTravel(pre_pos);
    }
}

// ---------------------------------------------------------------- the fight

void DefendEnemyLogic::InitRunState() {
    // On a curve neither moveDir nor an attack distance is set, so no attack is pending.
    if (isCurveMove) return;
    const Vector3 way = PlayerControl::instance->object().position() - trans->position();
    FaceAlong(way);
    // The direction is fixed once, towards where the player is now; RunStateLogic doesn't steer
    // after him.
    moveDir = way.normalized();
    CalculteAttackDistance(defendEnemyData->moveSpeed);
    isEnemyStop = false;
    curTime = 0;
}

void DefendEnemyLogic::RunStateLogic() {
    const float step = defendEnemyData->moveSpeed * engine::frame::delta();
    if (isCurveMove && defendEnemyData->moveType == DefendEnemyMoveType::曲线移动不攻击) {
        const Vector3 place = runBezier->GetPointAtDistance(step);
        if (enemy->curState != EnemyBase::State_Run) return; // the curve ended and took it away
        trans->setPosition(place);
        return UpdateDirect();
    }
    // A mouse still in its barrel rolls on even within reach and doesn't strike. The others halt
    // at attackDistance, or for good once they have struck.
    const bool isRolling = mouseEnemy && !mouseEnemy->isShowMouse;
    const float distance = engine::distance(trans->position(), PlayerControl::instance->object().position());
    if (isRolling || (!isEnemyStop && distance > enemy->attackDistance))
        trans->setPosition(trans->position() + moveDir * step);
    if (!isRolling) Attack();
}

// The first swing waits for the range check; later ones go by time. The pause counts only while
// the clip isn't playing, so a clip of 1 s with its key at 0.4 s and an attackFrequency of 2
// strike at about 0.4 s and 3.4 s.
void DefendEnemyLogic::Attack() {
    if (!isAttackState) {
        if (UpdateDefendEnemyAttack(PlayerControl::instance->object().position()))
            isAttackState = isHurt = true;
        return;
    }
    const auto& clip = AttackClip();
    if (enemyClips::isPlaying(enemy->ani, clip)) {
        // One swing hurts once: isHurt is dropped at the key time and raised again only when the
        // clip restarts.
        if (!isHurt || enemyClips::find(enemy->ani, clip)->time < attackKeyTime) return;
        isHurt = false;
        isEnemyStop = true;
        return enemy->AttackPlayer();
    }
    curTime += engine::frame::delta();
    if (curTime >= defendEnemyData->attackFrequency) {
        isHurt = true;
        curTime = 0;
        enemyClips::play(enemy->ani, clip);
    } else if (!enemyClips::isPlaying(enemy->ani)) {
        Stand();
    }
}

// ---------------------------------------------------------------- hits

void DefendEnemyLogic::InitHurtState(float hurtTime) {
    if (GoesOn()) return;
    // Off the curve, even an enemy whose moveType forbids attacking runs straight at the player
    // and fights.
    isCurveMove = isAttackState = false;
    StartKnockBack(hurtTime);
    trans->setForward(-PlayerControl::instance->object().forward());
}

void DefendEnemyLogic::HurtStateLogic(bool isFinish, float hurtTime) {
    if (GoesOn()) {
        MoveStateLogic();
        if (isFinish) enemy->HandleMessage(EnemyBase::State_Move);
    } else if (isFinish) {
        curState = EnemyBase::State_Run;
        enemy->HandleMessage(curState);
        // The first swing needs a pending attack again; if one is pending already, this does
        // nothing.
        CalculteAttackDistance(defendEnemyData->moveSpeed);
    } else {
        trans->setPosition(trans->position() - trans->forward() * StepKnockBack(hurtTime));
    }
}

}
