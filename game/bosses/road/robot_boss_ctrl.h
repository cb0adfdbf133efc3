#pragma once

#include "game/bosses/road/boss_action.h"
#include "game/engine.h"

#include <array>

namespace engine {
class Animator;
}

namespace game {

class BossCtrl;
class ChildRobotCtrl;

// What the road boss turns into. Its animations throw small robots and bombs into the lanes; bombs that the
// runner touches come back and hurt it.
class RobotBossCtrl : public Component {
    DESCRIBED(RobotBossCtrl)
public:
    enum class RobotBossState : int32_t { Show, MoveToPlayer, WaitTap, Attack, Recover, Die };

    Ref<BossCtrl> bossCtrl;
    Ref<engine::Animator> animator;
    RobotBossState state = RobotBossState::Show;
    int32_t Health = 30;
    float PlayerAttackTime = 3; // to tap the thrown ones
    float attackTime = 0;       // idle since the last attack
    int32_t attackNum = 0;
    float attackCD = 2;
    int32_t attackID = 0;
    bool isReady = false;                                // for the next attack
    int32_t enemyNum = 0;                                // thrown and not tapped
    Ref<ChildRobotCtrl> leftChildThrow, rightChildThrow; // with a mark to tap
    std::array<Ref<ChildRobotCtrl>, 3> childThrows;      // the last ones from the left, middle and right
    Ref<SceneObject> missleBornTr;
    std::vector<Ref<SceneObject>> childPoses; // left, middle, right
    std::vector<Ref<SceneObject>> ChildPrefabs, ChildBombPrefabs;
    Ref<SceneObject> MisslePrefab;
    int32_t phase2AttackNum = 10; // attacks after which the thrown ones may drift by a lane
    float upTime = 0;             // real time of the last attack or change of state
    std::vector<BossAction> bossActions;
    int32_t actionID = 0;
    BossAction curAction;
    float MaxCD = 2, MinCD = 0.8f, RecoverSpeed = 0.05f;
    float Phase2Duration = 20; // until then no bombs
    int32_t Phase3Health = 6;  // below, the last attack joins
    float updateTime = 0;
    Ref<SceneObject> throwChildParticle, beHurtParticle;
    engine::LayerMask layerMask; // what can be tapped
    Vector3 tapPos, getHurtPos;
    std::array<Ref<SceneObject>, 3> childRobots; // waiting to be thrown

    void Init(Ref<BossCtrl> bossCtrl);
    // For the attack animations.
    void AttackLeft();
    void AttackRight();
    void AttackMissle();
    void CreateMissle() {}
    void GetHurt();
    void ThrowChildRobot(int32_t dir);
    void CreateChildRobots();

    // --- slow motion in which the player taps the thrown ones; begins with MoveToPlayer
    void EnterWaitTapState();
    void UpdateAction();

protected:
    void onFirstFrame() override;
    void onFrame() override;
    void onDisabled() override;

private:
    void UpdateAttack();
    void UpdateState();
    void ThrowSide(int32_t dir);
    void ApproachPlayer();
    void WaitForTaps();
    void RecoverFromTaps();
    void Mark(const Ref<ChildRobotCtrl>& child, int32_t id);
    void OnTapped(ChildRobotCtrl& child);
    // What the finger is on; none without one.
    Ref<engine::Collider> Tapped();
};
ENUM_NAMES(RobotBossCtrl::RobotBossState)

}
