#include "game/bosses/road/child_robot_ctrl.h"

#include "game/bosses/road/boss_ctrl.h"
#include "game/bosses/road/robot_boss_ctrl.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/base/random.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(ChildRobotCtrl, Component,
         FIELDS(robotBossCtrl, animator, animation, bombHint, speed, isMove, upTime, height, animCurve, tr,
                trackID, bornPosition, tempPosition, posY, tempY, moveDistance, t, p0, p1, targetPos, isDie,
                flySpeed, fly2Boss, isBomb) METHODS(EnableMove, Die, DieAnimEnd, BezierMove))

void ChildRobotCtrl::onWake() {
    tr = &object();
}

void ChildRobotCtrl::onFirstFrame() {
    if (animator) animator->setInt("idleID", engine::random::range(1, 3));
    isDie = false;
    if (!isBomb) return;
    if (!isMove) bombHint->setActive(false);
    animation->play("bombStart");
    animation->queue("bombIdle");
}

void ChildRobotCtrl::EnableMove(int32_t trackID, bool randomTrack) {
    if (randomTrack) trackID += engine::random::range(-1, 2);
    this->trackID = std::clamp(trackID, -1, 1);
    tempPosition = object().position();
    const SceneObject& robot = robotBossCtrl->object();
    const float side = static_cast<float>(this->trackID) * PlayerControl::Instance()->roadWidth;
    bornPosition = robot.position() + robot.right() * side;
    posY = GroundManager::Instance()->curGround->StartPoint()->position().y;
    upTime = 0;
    height = 3;
    isMove = true;
    if (animator) animator->setInt("attackID", 1);
    if (isBomb) bombHint->setActive(true);
}

void ChildRobotCtrl::Die() {
    isDie = true;
    if (animator) animator->setInt("hurtID", 2);
}

void ChildRobotCtrl::DieAnimEnd() {
    engine::destroy(&object());
}

float ChildRobotCtrl::AxesDistance(const SceneObject& A, const SceneObject& B) {
    return BossCtrl::AxesDistance(A, B);
}

void ChildRobotCtrl::onFrame() {
    if (!isMove || Master::GameState() != GameState::Running) return;
    if (!robotBossCtrl)
        engine::destroy(&object());
    else
        fly2Boss ? FlyBack() : Run();
}

void ChildRobotCtrl::Run() {
    if (robotBossCtrl->state != RobotBossCtrl::RobotBossState::Attack) return;
    const float dt = engine::frame::delta();
    upTime += dt;
    tempPosition = lerp(tempPosition, bornPosition, std::clamp(dt * 3, 0.0f, 1.0f));
    tempY = height * animCurve.evaluate(upTime);
    moveDistance += speed * dt;
    Vector3 place = tempPosition - object().forward() * moveDistance;
    place.y = posY + tempY;
    object().setPosition(place);
    if (AxesDistance(PlayerControl::Instance()->object(), object()) < -10) engine::destroy(&object());
}

void ChildRobotCtrl::onTriggerEnter(engine::Collider& other) {
    const SceneObject& who = other.object();
    TobrinLog::Warning(who.name());
    if (who.tag() == "Player" && who.name() == "Player") {
        if (!isBomb) {
            engine::destroy(&object());
            const CharacterGetHurtEvent hurt(1);
            GameEventDispatcher::dispatcherEvent(engine::Value(this), &hurt);
        } else if (!fly2Boss) {
            TurnBack();
        }
    } else if (who.name() == "RobotBoss" && fly2Boss && isBomb) {
        robotBossCtrl->GetHurt();
        engine::destroy(&object());
    }
}

// ---------------------------------------------------------------- a bomb's way back

void ChildRobotCtrl::TurnBack() {
    animation->play("fly");
    fly2Boss = true;
    bombHint->setActive(false);
    p0 = object().position();
    targetPos = robotBossCtrl->object().position();
    const auto part = static_cast<float>(engine::random::range(3, 6)) / 10;
    const auto rise = static_cast<float>(engine::random::range(10, 20)) / 10;
    p1 = p0 + (targetPos - p0) * part + Vector3(0, 4 * rise, 0);
}

Vector3 ChildRobotCtrl::OnWayBack() const {
    return p0 * ((1 - t) * (1 - t)) + p1 * (2 * t * (1 - t)) + targetPos * (t * t);
}

void ChildRobotCtrl::FlyBack() {
    t += engine::frame::delta() * flySpeed;
    const SceneObject& robot = robotBossCtrl->object();
    targetPos = robot.position() + robot.up() * 2;
    object().setPosition(OnWayBack());
}

void ChildRobotCtrl::BezierMove() {
    targetPos = robotBossCtrl->object().position();
    object().setPosition(OnWayBack());
}

}
