#include "game/bosses/road/robot_boss_ctrl.h"

#include "game/bosses/road/boss_ctrl.h"
#include "game/bosses/road/child_robot_ctrl.h"
#include "game/core/log/tobrin_log.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/tutorial_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(RobotBossCtrl::RobotBossState, Show, MoveToPlayer, WaitTap, Attack, Recover, Die)
DESCRIBE(RobotBossCtrl, Component,
         FIELDS(bossCtrl, animator, state, Health, PlayerAttackTime, attackTime, attackNum, attackCD,
                attackID, isReady, enemyNum, leftChildThrow, rightChildThrow, childThrows, missleBornTr,
                childPoses, ChildPrefabs, ChildBombPrefabs, MisslePrefab, phase2AttackNum, upTime,
                bossActions, actionID, curAction, MaxCD, MinCD, RecoverSpeed, Phase2Duration, Phase3Health,
                updateTime, throwChildParticle, beHurtParticle, layerMask, tapPos, getHurtPos, childRobots)
             METHODS(Init, AttackLeft, AttackRight, AttackMissle, CreateMissle, GetHurt, ThrowChildRobot,
                     CreateChildRobots, EnterWaitTapState, UpdateAction))

void RobotBossCtrl::Init(Ref<BossCtrl> bossCtrl) {
    actionID = 0;
    attackNum = 0;
    state = RobotBossState::Attack;
    this->bossCtrl = bossCtrl;
    Health = bossCtrl->Phase2health;
    attackCD = MaxCD = bossCtrl->Phase2MaxCD;
    MinCD = bossCtrl->Phase2MinCD;
    RecoverSpeed = bossCtrl->Phase2RecoverSpeed;
    Phase2Duration = bossCtrl->Phase2Duration;
    Phase3Health = bossCtrl->Phase3Health;
    updateTime = 0;
    childRobots = {};
    childThrows = {};
    if (GameRunBossUI* display = GameRunBossUI::OfRun()) display->Show(Health);
}

void RobotBossCtrl::onDisabled() {
    if (GameRunBossUI* display = GameRunBossUI::OfRun()) display->Hide();
}

void RobotBossCtrl::onFirstFrame() {
    animator = object().getBelow<engine::Animator>();
    state = RobotBossState::Attack;
    layerMask = engine::layers::mask({"Item"});
}

void RobotBossCtrl::onFrame() {
    const bool isRunning = Master::GameState() == GameState::Running;
    animator->speed = isRunning ? 1.0f : 0.0f; // else it goes on throwing
    if (!isRunning) return;
    updateTime += engine::frame::delta();
    UpdateAttack();
    UpdateState();
}

void RobotBossCtrl::UpdateAttack() {
    if (!animator->isIn("idle")) return;
    attackTime += engine::frame::delta();
    if (!isReady) {
        if (attackTime <= attackCD * 0.5f) return;
        CreateChildRobots();
        isReady = true;
    }
    if (attackTime <= attackCD || state != RobotBossState::Attack) return;
    isReady = false;
    ++attackNum;
    attackTime = 0;
    attackCD = std::clamp(attackCD - RecoverSpeed, MinCD, MaxCD);
    upTime = static_cast<float>(engine::frame::realtime());
    if (updateTime < Phase2Duration)
        attackID = engine::random::range(1, 5);
    else
        attackID = engine::random::range(3, Health < Phase3Health ? 6 : 5);
    animator->setInt("attackID", attackID);
    animator->setTrigger("attackTrigger");
}

void RobotBossCtrl::UpdateState() {
    switch (state) {
    case RobotBossState::MoveToPlayer:
        return ApproachPlayer();
    case RobotBossState::WaitTap:
        return WaitForTaps();
    case RobotBossState::Recover:
        return RecoverFromTaps();
    case RobotBossState::Die:
        if (engine::frame::realtime() <= upTime + 2.5f) return;
        bossCtrl->Die();
        for (const Ref<SceneObject>& child : childRobots) engine::destroy(child);
        setEnabled(false);
        return;
    case RobotBossState::Show:
    case RobotBossState::Attack:
        return;
    }
}

// ---------------------------------------------------------------- what it throws

void RobotBossCtrl::CreateChildRobots() {
    for (size_t i = 0; i < childRobots.size(); ++i) {
        if (childRobots[i]) continue;
        TobrinLog::Warning("CreateChildRobot : ", static_cast<int32_t>(i));
        const bool isBomb = updateTime > Phase2Duration && engine::random::range(0, 3) == 1;
        const auto& prefabs = isBomb ? ChildBombPrefabs : ChildPrefabs;
        const auto kind = static_cast<size_t>(engine::random::place(prefabs));
        SceneObject& child = engine::clone(*prefabs.at(kind), object().parent());
        const SceneObject& place = *childPoses.at(i);
        child.setPose(place.position(), place.rotation());
        child.get<ChildRobotCtrl>()->robotBossCtrl = this;
        childRobots[i] = &child;
    }
}

void RobotBossCtrl::ThrowChildRobot(int32_t dir) {
    Ref<SceneObject>& mounted = childRobots.at(static_cast<size_t>(dir));
    if (!mounted) return;
    ++enemyNum;
    engine::clone(*throwChildParticle, mounted->position() + Vector3::up() * 1.8f, mounted->rotation(),
                  &RunScope::things());
    mounted->setParent(&RunScope::things());
    const Ref<ChildRobotCtrl> child = mounted->get<ChildRobotCtrl>();
    childThrows[static_cast<size_t>(dir)] = child;
    child->EnableMove(dir - 1, attackNum > phase2AttackNum);
    mounted = nullptr;
    // Until he has understood it.
    if (child->isBomb && Health == bossCtrl->Phase2health && TutorialManager::instance)
        TutorialManager::instance->ShowTutorialTip("撞上蓝色炸弹，把它们顶回去！", 2.5f);
}

// Now and then the middle one goes instead.
void RobotBossCtrl::ThrowSide(int32_t dir) {
    ThrowChildRobot(engine::random::range(1, 4) == 1 && !childThrows[1] && childRobots[1] ? 1 : dir);
}

void RobotBossCtrl::AttackLeft() {
    ThrowSide(0);
}

void RobotBossCtrl::AttackRight() {
    ThrowSide(2);
}

void RobotBossCtrl::AttackMissle() {
    SceneObject& missle =
        engine::clone(*MisslePrefab, missleBornTr->position(), missleBornTr->rotation(), &RunScope::things());
    ChildRobotCtrl& child = *missle.get<ChildRobotCtrl>();
    child.robotBossCtrl = this;
    child.EnableMove(0, true);
}

void RobotBossCtrl::GetHurt() {
    if (state == RobotBossState::Die) return;
    --Health;
    if (GameRunBossUI* display = GameRunBossUI::OfRun()) display->RefreshBlood(Health);
    if (Health <= 0) {
        animator->setInt("health", Health);
        upTime = static_cast<float>(engine::frame::realtime());
        state = RobotBossState::Die;
        return;
    }
    engine::clone(*beHurtParticle, object().position() + getHurtPos, object().rotation(),
                  &RunScope::things());
    animator->setInt("hurtID", engine::random::range(1, 4));
    animator->setTrigger("hurtTrigger");
}

}
