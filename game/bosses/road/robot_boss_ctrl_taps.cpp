/*
 * Runs the tapping part of the fight: game time slows as the boss comes near, the player taps
 * thrown robots while it almost stands still, and in recovery the boss itself can be tapped. Each
 * step measures real time from upTime and ends by setting state. The count enemyNum and the two
 * marked robots link the steps, so a tap must update both.
 */
#include "game/bosses/road/robot_boss_ctrl.h"

#include "game/app/kv_ui_interface.h"
#include "game/bosses/road/child_robot_ctrl.h"

#include "engine/input/input.h"
#include "engine/physics/physics.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {

static float realtime() {
    return static_cast<float>(engine::frame::realtime());
}

void RobotBossCtrl::ApproachPlayer() {
    const float scale = engine::frame::timeScale();
    // Each frame covers 5% of the way to 0.1, so 1 becomes 0.955 first; a scale of 0 is left
    // alone.
    if (scale > 0) engine::frame::setTimeScale(scale + (0.1f - scale) * 0.05f);
    if (realtime() <= upTime + 1.5f) return;
    engine::frame::setTimeScale(0.01f);
    EnterWaitTapState();
}

void RobotBossCtrl::EnterWaitTapState() {
    state = RobotBossState::WaitTap;
    upTime = realtime();
    Mark(rightChildThrow, 1);
    Mark(leftChildThrow, 2);
}

void RobotBossCtrl::Mark(const Ref<ChildRobotCtrl>& child, int32_t id) {
    const Ref<KVUIInterface> screens = KVUIInterface::instance;
    if (!child || !screens) return;
    const SceneObject& object = child->object();
    screens->CreateClickItem(object.position() + object.up(), id, PlayerAttackTime);
}

void RobotBossCtrl::WaitForTaps() {
    // At a scale of 0.01, 3 seconds of game time would last 300 real ones, hence the real clock.
    if (realtime() > upTime + PlayerAttackTime || enemyNum == 0) {
        engine::frame::setTimeScale(1);
        state = RobotBossState::Attack;
    }
    const Ref<engine::Collider> hit = Tapped();
    const Ref<ChildRobotCtrl> child = hit ? hit->object().get<ChildRobotCtrl>() : nullptr;
    if (child && !child->isDie) OnTapped(*child);
}

void RobotBossCtrl::OnTapped(ChildRobotCtrl& child) {
    child.Die();
    --enemyNum;
    // The numbers must match those given to Mark: 1 for the right robot, 2 for the left.
    const auto clearMark = [&](Ref<ChildRobotCtrl>& marked, int32_t id) {
        if (marked.get() != &child) return;
        marked = nullptr;
        if (KVUIInterface::instance) KVUIInterface::instance->TapClickItem(id);
    };
    clearMark(rightChildThrow, 1);
    clearMark(leftChildThrow, 2);
    // Time runs again at once; WaitForTaps sees the zero and changes state on its next call.
    if (enemyNum == 0) engine::frame::setTimeScale(1);
}

void RobotBossCtrl::RecoverFromTaps() {
    if (realtime() > upTime + curAction.recoverTime) {
        state = RobotBossState::Attack;
        attackNum = 0;
        if (!bossActions.empty()) {
            // Wraps round: with three actions, 2 is followed by 0.
            actionID = (actionID + 1) % static_cast<int32_t>(bossActions.size());
            curAction = bossActions[static_cast<size_t>(actionID)];
        }
        CreateChildRobots();
        return;
    }
    const Ref<engine::Collider> hit = Tapped();
    if (hit && hit->object().isChildOf(object())) GetHurt();
}

void RobotBossCtrl::UpdateAction() {
    attackCD = curAction.attackCD;
}

Ref<engine::Collider> RobotBossCtrl::Tapped() {
    const auto& touches = engine::input::touches();
    const Ref<engine::Camera> camera = engine::Camera::main();
    // Only the first touch counts, and a ray that meets nothing within 100 units gives no
    // collider.
    if (touches.empty() || !camera) return {};
    tapPos = {touches[0].position.x, touches[0].position.y, 0};
    engine::physics::Hit hit;
    engine::physics::raycast(camera->screenRay(touches[0].position), 100, hit, layerMask);
    return hit.collider;
}

}
