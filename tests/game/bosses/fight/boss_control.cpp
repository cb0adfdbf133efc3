/*
 * Plays the boss fight frame by frame and reads the boss's state, place and health after each
 * step. A test clones the boss with meet(), steps frames until it is in the wanted state, usually
 * through fights(), and then drives it with OnHurt(), whose damage decides which stage comes next.
 * Rush does this in its SetUp(), so its tests begin with the boss already charging. The boss is
 * reached through BossControl::instance, so boss() must not be used before meet() or after the
 * boss is gone.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/skills/skill_manager.h"
#include "tests/game/bosses/fight/fight_test.h"

#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"

using namespace game;
using engine::SceneObject;

namespace {

using S = BossState;

// Takes only the part of the way that lies along the runner's forward axis, so an offset to the
// side or in height doesn't count. It starts from oriPos, not from the object's current position,
// and is negative behind him.
float ahead() {
    return dot(Fight::boss().oriPos - RunTest::position(), Fight::player().trans->forward());
}

// The motion is looked up in the second stage's list whatever stage the boss is in, and at()
// throws when curStageMotionIndex lies outside it. The lookup comes last, so it is reached only
// while a motion runs in the asked phase.
bool rushes(BossControl::BossAttackState phase) {
    const BossControl& boss = Fight::boss();
    return boss.curBossStageState == BossControl::BossStageState::做行为 && boss.bossAtkState == phase &&
           boss.bossStageCfgs.at(1).BossMotions.at(static_cast<size_t>(boss.curStageMotionIndex)) ==
               BossMotion::冲过来攻击;
}

}

// In its second stage, which rushes at him.
struct Rush : Fight {
    // The list is replaced before the hit, so the second stage finds nothing but the rush in it.
    // The hit itself has to wait for fights(), because a boss in its close-up ignores OnHurt(). It
    // leaves 10000 - 5000 = 5000 life, enough for the second stage but not for the third.
    void SetUp() override {
        Fight::SetUp();
        meet(10000);
        ASSERT_TRUE(fights());
        boss().bossStageCfgs[1].BossMotions = {BossMotion::冲过来攻击};
        boss().OnHurt(5000);
        ASSERT_TRUE(until(10, [] { return rushes(BossControl::BossAttackState::蓄力攻击); }));
    }
    // Looked up anew on each call and not checked, so the boss has to exist still.
    static WeakPoint& weak() { return *boss().bossStageCfgs[1].weakObj->get<WeakPoint>(); }
    static bool opens() {
        return until(3, [] { return weak().object().isActive(); });
    }
};

TEST_F(Fight, ComesInACloseUpFromFarAway) {
    const Ref<engine::Camera> display = SceneObject::find("UICamera")->get<engine::Camera>();
    meet();
    ASSERT_TRUE(until(10, [] { return boss().bossState == S::特写镜头; }));
    frame();
    EXPECT_EQ(Master::GameState(), GameState::Pause);
    EXPECT_LT(engine::frame::timeScale(), 1);
    EXPECT_TRUE(boss().closeUpCam->isEnabled());
    EXPECT_FALSE(display->isEnabled());
    // meet() gave it 9000 life, so an unchanged value shows that the hit was ignored.
    boss().OnHurt(100);
    EXPECT_EQ(boss().bossLifeCurr, 9000) << "not yet";

    ASSERT_TRUE(until(10, [] { return boss().bossState == S::移动到激活距离; }));
    EXPECT_EQ(Master::GameState(), GameState::Running);
    EXPECT_EQ(engine::frame::timeScale(), 1);
    EXPECT_FALSE(boss().closeUpCam->isEnabled());
    EXPECT_TRUE(display->isEnabled());
    EXPECT_NEAR(ahead(), boss().bossData.activeDistance, 0.5f);

    ASSERT_TRUE(fights());
    frame();
    // playerDistance is 17 in meet(), so the boss has to end between 16.9 and 17.1 ahead; the
    // approach before it allowed half a unit.
    EXPECT_NEAR(ahead(), boss().bossData.playerDistance, 0.1f);
    EXPECT_TRUE(boss().collider->isEnabled());
    EXPECT_EQ(boss().HPPercent(), 1);
}

TEST_F(Fight, WaitsWhileARobotStrikes) {
    meet();
    ASSERT_TRUE(fights());
    // The flag is static and outlives the test, so it is cleared at the end. The checks in between
    // are EXPECTs, which go on after a failure and let that line be reached.
    SkillManager::isMechSkill = true;
    const engine::Vector3 place = boss().object().position();
    const float idle = boss().idleTime, way = boss().curMoveDis;
    frames(30);
    EXPECT_EQ(boss().object().position(), place);
    EXPECT_EQ(boss().idleTime, idle);
    EXPECT_EQ(boss().curMoveDis, way);
    SkillManager::isMechSkill = false;
}

TEST_F(Fight, GoesThroughItsStagesOneByOne) {
    meet(10000);
    ASSERT_TRUE(fights());
    boss().OnHurt(9000); // below both limits
    EXPECT_EQ(boss().bossLifeCurr, 1000);
    // Although 1000 is under the limits of both later stages, the index moves by one only. The
    // next stage has to wait until the rage is over.
    frame();
    EXPECT_EQ(boss().bossStageIndex, 1);
    EXPECT_FALSE(boss().bossAIEnable) << "it shows its rage first";
    boss().OnHurt(500);
    EXPECT_EQ(boss().bossLifeCurr, 1000) << "and takes no hits then";
    EXPECT_TRUE(until(5, [] { return boss().bossStageIndex == 2; }));
    EXPECT_TRUE(until(5, [] { return boss().bossAIEnable; }));
    // About five seconds more, in which the index must not run past the end of the stage list.
    frames(300);
    EXPECT_EQ(boss().bossStageIndex, 2) << "the last";
}

TEST_F(Fight, FallsFadesAndLetsTheRunnerGo) {
    meet();
    ASSERT_TRUE(fights());
    const auto bar = GameRunUI::instance->object().getBelow<GameRunBossUI>(true);
    EXPECT_TRUE(bar->object().isActive());
    // Set by hand, so that the check after the boss is gone can tell that leaving clears it.
    player().isDefendEnemyStop = true;
    // Far more than the 9000 it has: life stops at 0 and doesn't go negative.
    boss().OnHurt(100000);
    EXPECT_EQ(boss().bossLifeCurr, 0);
    EXPECT_EQ(boss().bossState, S::坠落);
    // A hit on a boss that is already falling must neither start the fall again nor stop the
    // states that follow.
    boss().OnHurt(1);
    for (const S state : {S::死亡, S::渐隐消失})
        EXPECT_TRUE(until(5, [=] { return boss().bossState == state; })) << static_cast<int>(state);
    // He is still held while the boss fades; he gets free only once the instance is gone.
    EXPECT_TRUE(player().isStopRun);
    EXPECT_TRUE(until(5, [] { return !BossControl::instance; }));
    frames(60);
    EXPECT_FALSE(player().isStopRun);
    EXPECT_FALSE(player().isDefendEnemyStop);
    EXPECT_GT(player().GetCurrentSpeed(), 10);
    EXPECT_FALSE(bar->object().isActive());
}

TEST_F(Rush, WhoBreaksTheWeakPointIsntHit) {
    const int health = static_cast<int>(hearts());
    frames(2);
    EXPECT_NEAR(distance(boss().object().position(), position()), boss().bossStageCfgs[1].attackDistance, 1);
    ASSERT_TRUE(opens());
    EXPECT_EQ(weak().Health, boss().bossStageCfgs[1].weakHP);
    // One point short of breaking it: with 1 left the charge must go on.
    weak().OnHurt(weak().Health - 1);
    frame();
    EXPECT_EQ(boss().bossAtkState, BossControl::BossAttackState::蓄力攻击);
    // 50 against the 1 that is left, so health has to stop at 0. The boss takes notice in the next
    // frame.
    weak().OnHurt(50);
    EXPECT_EQ(weak().Health, 0);
    frame();
    EXPECT_EQ(boss().bossAtkState, BossControl::BossAttackState::打断);
    EXPECT_FALSE(weak().object().isActive());
    EXPECT_TRUE(until(5, [] { return rushes(BossControl::BossAttackState::回去); }));
    EXPECT_TRUE(until(5, [] { return boss().curBossStageState == BossControl::BossStageState::过渡; }));
    EXPECT_LT(boss().curOffsetPos.length(), 2) << "back at its place";
    EXPECT_EQ(hearts(), health);

    // The rush is the only motion in the list, so the next one is a rush too. This time nobody
    // touches the weak point, and the strike costs one heart.
    ASSERT_TRUE(until(10, [] { return rushes(BossControl::BossAttackState::蓄力攻击); }));
    ASSERT_TRUE(opens());
    EXPECT_EQ(weak().Health, boss().bossStageCfgs[1].weakHP) << "whole again";
    EXPECT_TRUE(until(5, [] { return rushes(BossControl::BossAttackState::回去); }));
    EXPECT_EQ(hearts(), health - 1) << "missed";
    EXPECT_FALSE(weak().object().isActive());
}

TEST_F(Rush, APauseDoesntLetItsChargePass) {
    const int health = static_cast<int>(hearts());
    Master::setGameState(GameState::Pause);
    // About five seconds under Pause. The charge must not have run on meanwhile, and the strike
    // still has to come afterwards and cost its heart.
    frames(300);
    Master::setGameState(GameState::Running);
    frame();
    EXPECT_TRUE(rushes(BossControl::BossAttackState::蓄力攻击));
    EXPECT_TRUE(opens());
    EXPECT_TRUE(until(5, [] { return rushes(BossControl::BossAttackState::回去); }));
    EXPECT_EQ(hearts(), health - 1);
}

TEST_F(Rush, AStageThatEndsMeanwhileCallsItBack) {
    ASSERT_TRUE(opens());
    // Taken before the stage ends. The later check that it is above 5 proves that the boss was
    // really away, as otherwise being within 2 would say nothing about its return.
    const float near = boss().curOffsetPos.length();
    // SetUp() left 5000 life, so 1000 remains, which is low enough for the last stage.
    boss().OnHurt(4000);
    frame();
    EXPECT_EQ(boss().bossStageIndex, 2);
    EXPECT_FALSE(weak().object().activeSelf());
    EXPECT_GT(near, 5);
    EXPECT_TRUE(until(2, [] { return boss().curOffsetPos.length() < 2; }));
}

TEST_F(Fight, ARunThatIsLeftLeavesNothingOfIt) {
    const Ref<engine::Camera> display = SceneObject::find("UICamera")->get<engine::Camera>();
    meet();
    ASSERT_TRUE(until(10, [] { return boss().bossState == S::特写镜头; }));
    // Left in the middle of the close-up, while the display camera is off and time is slowed. Both
    // have to be restored although the close-up never reaches its own end.
    RunScope::end();
    frame();
    EXPECT_FALSE(BossControl::instance);
    EXPECT_TRUE(display->isEnabled());
    EXPECT_EQ(engine::frame::timeScale(), 1);
}

TEST_F(Fight, SoDoItsMinionsAndThrows) {
    meet(10000);
    ASSERT_TRUE(fights());
    boss().bossStageCfgs[1].BossMotions = {BossMotion::召小兵, BossMotion::扔东西};
    // The second stage takes the first one's throw clip for the throw that is now in its list.
    boss().bossStageCfgs[1].throwClip = boss().bossStageCfgs[0].throwClip;
    boss().OnHurt(5000);
    ASSERT_TRUE(until(20, [] { return !SceneObject::findComponents<SummonedEnemy>().empty(); }));
    EXPECT_EQ(SceneObject::findComponents<SummonedEnemy>().size(), 2u);
    RunScope::end();
    frame();
    EXPECT_TRUE(SceneObject::findComponents<SummonedEnemy>().empty());
    EXPECT_FALSE(BossControl::instance);
}
