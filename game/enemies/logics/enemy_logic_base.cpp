/*
 * Moves the enemy through its way in, on a straight line, a curve or a parabola. One of the
 * Init...Data methods sets the kind and its data, InitMoveState derives the direction or
 * acceleration from them, and ApplyStateLogic then takes a step each frame. On arrival it calls
 * MoveStateFinished, where the derived logic decides what follows. What a straight or curved step
 * went too far is kept in error_value, so that the next state can make up for it.
 */
#include "game/enemies/logics/enemy_logic_base.h"

#include "game/enemies/bezier_util.h"
#include "game/enemies/kinds/mouse_enemy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/running_level.h"

#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(EnemyLogicBase, void,
         FIELDS(moveType, level, hp, needCheckGound, isHurtInterrupt, enemy, start, end, startSpeed,
                totalTime, moveDir, curTime, error_value, trans, isCurveEnd, m_StartSpeed, m_Accelerate,
                mouseEnemy)
             METHODS(InitMoveData, InitParabolaData, InitMoveState, MoveStateFinished, MoveStateLogic,
                     InitRunState, RunStateLogic, InitHurtState, HurtStateLogic))

EnemyLogicBase::EnemyLogicBase(EnemyBase& enemy)
    : enemy(&enemy), trans(&enemy.object()), mouseEnemy(dynamic_cast<MouseEnemy*>(&enemy)) {}

EnemyLogicBase::~EnemyLogicBase() = default;

void EnemyLogicBase::InitMoveData(Vector3 start, Vector3 end) {
    moveType = EnemyMoveType::直线移动;
    this->start = start;
    this->end = end;
}

void EnemyLogicBase::InitCurveData(std::shared_ptr<BezierUtil> bezier, Vector3 start, Vector3 end) {
    moveType = EnemyMoveType::曲线移动;
    this->bezier = std::move(bezier);
    this->start = start;
    this->end = end;
    isCurveEnd = false;
    // The curve reports its end through this callback, which holds a bare `this`: the logic has to
    // outlive the curve's use.
    this->bezier->OnFinished([this](float error) { OnBezierFinished(error); });
}

void EnemyLogicBase::InitParabolaData(Vector3 start, Vector3 end, float startSpeed, float totalTime) {
    moveType = EnemyMoveType::抛物线;
    this->start = start;
    this->end = end;
    m_StartSpeed = startSpeed;
    this->totalTime = totalTime;
}

void EnemyLogicBase::OnBezierFinished(float error_value) {
    this->error_value = error_value;
    isCurveEnd = true;
}

void EnemyLogicBase::InitMoveState() {
    if (moveType == EnemyMoveType::直线移动) moveDir = (end - trans->position()).normalized();
    // Solves end.y = start.y + v * t + a * t * t / 2 for a. A level way with v = 6 and t = 2 gives
    // a = 2 * (0 - 12) / 4 = -6, and the height after 2 seconds is 12 - 12 = 0.
    if (moveType == EnemyMoveType::抛物线 && totalTime > 0)
        m_Accelerate = 2 * (end.y - start.y - m_StartSpeed * totalTime) / (totalTime * totalTime);
}

void EnemyLogicBase::ApplyStateLogic(float speed) {
    const float dt = engine::frame::delta();
    if (moveType == EnemyMoveType::曲线移动) {
        trans->setPosition(bezier->GetPointAtDistance(dt * speed));
        if (isCurveEnd) MoveStateFinished();
        return;
    }
    if (moveType == EnemyMoveType::直线移动) {
        const Vector3 place = trans->position() + moveDir * speed * dt;
        // Past `end` the way left points against moveDir. With 0.5 left and a step of 0.8 the
        // enemy is put at `end` and error_value becomes 0.3. A moveDir of 0 counts as arrived.
        const bool isShort = dot(moveDir, end - place) > 0;
        trans->setPosition(isShort ? place : end);
        if (isShort) return;
        error_value = distance(place, end);
        MoveStateFinished();
        return;
    }
    if (curTime < totalTime) {
        curTime = std::min(curTime + dt, totalTime);
        const float part = curTime / totalTime;
        const float height = m_StartSpeed * curTime + m_Accelerate * curTime * curTime / 2;
        trans->setPosition(
            {engine::lerp(start.x, end.x, part), start.y + height, engine::lerp(start.z, end.z, part)});
    }
    // A totalTime of 0 skips the division above and lands at once.
    if (curTime < totalTime) return;
    trans->setPosition(end);
    MoveStateFinished();
}

void EnemyLogicBase::FacePlayer() {
    const Vector3 ahead = PlayerControl::instance->object().forward();
    trans->setForward(runningLevel::isRunAfter() ? ahead : -ahead);
}

void EnemyLogicBase::FaceAlong(Vector3 way) {
    trans->setForward(Vector3(way.x, 0, way.z).normalized());
}

void EnemyLogicBase::FaceTravel(Vector3& from) {
    FaceAlong(trans->position() - from);
    from = trans->position();
}

}
