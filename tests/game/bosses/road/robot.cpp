/*
 * Plays the robot half of the road boss fight in a real run and checks its attacks, its health
 * display and its end. The fixture meets the robot once; after that a test either steps frames
 * until something happens, or writes the robot's timers, state and health itself to reach a moment
 * quickly. Children put on the road by thrown() behave as the robot's own, since they are given it
 * as their boss before they start to move. References to them turn empty when they are destroyed,
 * which is how the tests see that something has gone.
 */
#include "game/bosses/road/click_item.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "tests/game/bosses/road/road_boss_test.h"

#include "engine/animation/animator.h"
#include "engine/render/camera.h"
#include "engine/render/texture.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

using namespace game;
using engine::Ref;
using engine::SceneObject;
using Robot = RobotBossCtrl::RobotBossState;

// Gives the runner hearts enough to take hits through a long test. The frame after the meeting
// lets the robot start before a test looks at it.
struct RoadBossRobot : RoadBoss {
    void SetUp() override {
        RoadBoss::SetUp();
        meetRobot();
        frame();
        state().healthy->setHealthyValue(100);
    }
    bool isIdle() const { return robot->animator && robot->animator->isIn("idle"); }
    // One thrown at the runner, from the middle.
    ChildRobotCtrl& thrown(const char* path = "Boss/Road/Springling", int32_t lane = 0) {
        // The clone hangs below the run's things, like whatever else belongs to the run, and
        // starts where the robot stands. The boss must be set before EnableMove, so that the child
        // knows it from its first step.
        SceneObject& object = engine::clone(*engine::resources::loadTemplate(path),
                                            robot->object().position(), {}, &RunScope::things());
        ChildRobotCtrl& child = *object.get<ChildRobotCtrl>();
        child.robotBossCtrl = robot;
        child.EnableMove(lane, false);
        return child;
    }
};

// The robot begins with half a rest behind it, so the first throw comes sooner than the later
// ones. After that throw the rest is shorter by Phase2RecoverSpeed.
TEST_F(RoadBossRobot, MountsHalfwayAndThrowsAtTheEndOfEachRest) {
    EXPECT_EQ(robot->Health, boss->Phase2health);
    ASSERT_TRUE(until(3, [&] { return isIdle(); }));
    EXPECT_EQ(count<ChildRobotCtrl>(), 0u);
    ASSERT_TRUE(until(3, [&] { return robot->isReady; }));
    EXPECT_NEAR(robot->attackTime, boss->Phase2MaxCD / 2, 0.05f);
    EXPECT_EQ(count<ChildRobotCtrl>(), 3u);
    ASSERT_TRUE(until(3, [&] { return robot->attackNum == 1; }));
    EXPECT_FLOAT_EQ(robot->attackCD, boss->Phase2MaxCD - boss->Phase2RecoverSpeed);
    // attackNum counts when the attack begins, but a place empties only when the animation lets
    // go, hence the further wait. Whichever of the three goes first is fine.
    ASSERT_TRUE(until(2, [&] {
        return !robot->childRobots[0] || !robot->childRobots[1] || !robot->childRobots[2];
    })) << "its animation throws";
}

TEST_F(RoadBossRobot, ThrowsNothingInAPause) {
    // Children still in the robot's hold: a thrown one leaves an empty reference in its place.
    const auto mounted = [&] {
        return std::ranges::count_if(robot->childRobots, [](const auto& child) { return child; });
    };
    // The pause has to fall between the start of the attack and the throw itself, while three
    // children are still held.
    ASSERT_TRUE(until(6, [&] { return robot->attackNum == 1; }));
    Master::setGameState(GameState::Pause);
    // Three seconds, longer than the two within which the throw must follow once the run goes on.
    frames(180);
    EXPECT_EQ(mounted(), 3);
    Master::setGameState(GameState::Running);
    EXPECT_TRUE(until(2, [&] { return mounted() < 3; }));
}

TEST_F(RoadBossRobot, ShowsHowNearItIsToBeaten) {
    const GameRunBossUI* display = GameRunBossUI::OfRun();
    ASSERT_TRUE(display);
    EXPECT_TRUE(display->m_sliderBoss->object().isActive());
    EXPECT_EQ(display->m_textBossBlood->text, "5/5");
    // One hit takes one point: the text shows what is left, then the full health.
    robot->GetHurt();
    EXPECT_EQ(display->m_textBossBlood->text, "4/5");
    engine::destroy(&boss->object());
    frame();
    EXPECT_FALSE(display->object().isActive()) << "it leaves with the boss";
}

TEST_F(RoadBossRobot, UsesOtherAttacksAndBombsLater) {
    // Counts by attackID, one list for each stage. The stages differ in the robot's time and
    // health: 8 lies above Phase3Health, 6 is equal to it and 5 is below, and attack 5 is expected
    // only in the last.
    std::vector<int> early(6), late(6), last(6);
    int bombs = 0, attacks = 0;
    robot->Phase3Health = 6; // however many bombs come back at once
    for (const auto& [seen, from, health] :
         {std::tuple{&early, 0.0f, 8}, {&late, 21.0f, 6}, {&last, 21.0f, 5}})
        for (int i = 0; i < 40; ++i) {
            // Set anew before each attack, so that all 40 of a stage are chosen at the same point
            // in time and not ever later.
            robot->updateTime = from;
            attacks = robot->attackNum;
            robot->attackTime = 3;
            ASSERT_TRUE(until(4, [&] {
                robot->Health = health; // whatever comes back
                return robot->attackNum > attacks;
            }));
            ++(*seen)[static_cast<size_t>(robot->attackID)];
            // The sum runs on through all stages and may count a bomb more than once. That is
            // enough, as it is only compared with zero: none in the early stage, some by the end.
            for (const ChildRobotCtrl* child : SceneObject::findComponents<ChildRobotCtrl>())
                bombs += child->isBomb;
            if (seen == &early) {
                ASSERT_EQ(bombs, 0);
            }
        }
    // Turns counts into the IDs that occurred: {0, 9, 12, 8, 11, 0} gives "1234". How often each
    // came is left to chance, and with 40 attacks one that can come is unlikely to be missed.
    const auto used = [](const std::vector<int>& counts) {
        std::string ids;
        for (size_t i = 0; i < counts.size(); ++i)
            if (counts[i]) ids += std::to_string(i);
        return ids;
    };
    EXPECT_EQ(used(early), "1234");
    EXPECT_EQ(used(late), "34");
    EXPECT_EQ(used(last), "345");
    EXPECT_GT(bombs, 0);
}

TEST_F(RoadBossRobot, WhatItThrowsHurtsOnceOrPasses) {
    const float before = hearts();
    // The first runs in the middle lane, where the runner is, the second in the lane beside him.
    const Ref<ChildRobotCtrl> hit = &thrown(), passes = &thrown("Boss/Road/Rocket", 1);
    // Lanes go from -1 to 1, so 4 is held at 1. This child also runs beside him and must not cost
    // a heart either.
    EXPECT_EQ(thrown("Boss/Road/Springling", 4).trackID, 1);
    ASSERT_TRUE(until(4, [&] { return !hit; }));
    frame();
    EXPECT_EQ(hearts(), before - 1);
    ASSERT_TRUE(until(2, [&] { return !passes; })) << "it goes once it is behind him";
    EXPECT_EQ(hearts(), before - 1);
}

TEST_F(RoadBossRobot, ATouchedBombComesBackToIt) {
    const float before = hearts();
    const int32_t health = robot->Health;
    // A bomb in his lane costs him nothing: his touch turns it round, its hint goes out, and it
    // takes one point from the robot on arrival.
    const Ref<ChildRobotCtrl> bomb = &thrown("Boss/Road/GoodBomb");
    frame();
    EXPECT_TRUE(bomb->bombHint->isActive());
    ASSERT_TRUE(until(4, [&] { return bomb->fly2Boss; }));
    EXPECT_FALSE(bomb->bombHint->isActive());
    ASSERT_TRUE(until(2, [&] { return !bomb; }));
    EXPECT_EQ(robot->Health, health - 1);
    EXPECT_EQ(hearts(), before);

    const Ref<ChildRobotCtrl> second = &thrown("Boss/Road/GoodBomb");
    ASSERT_TRUE(until(4, [&] { return second->fly2Boss; }));
    // Only the robot is removed, while the second bomb is already on its way to it.
    engine::destroy(robot);
    frames(2);
    EXPECT_FALSE(second) << "nobody to fly to";
}

TEST_F(RoadBossRobot, DiesWithTheLastHitAndLeaves) {
    // Thrown before the robot dies, to show what becomes of children that are still under way.
    const Ref<ChildRobotCtrl> onItsWay = &thrown();
    frames(10);
    const Ref<SceneObject> whole = &boss->object();
    robot->Health = 1;
    robot->GetHurt();
    EXPECT_EQ(robot->state, Robot::Die);
    frames(60);
    // The change to Exit is due between 145 and 155 frames after the deadly hit. Were this second
    // hit, at frame 60, to start the wait again, it would come about a second late and the check
    // below would fail.
    robot->GetHurt();
    const engine::Vector3 place = onItsWay->object().position();
    frames(85);
    EXPECT_EQ(boss->state, BossCtrl::BossState::Phase2);
    EXPECT_EQ(onItsWay->object().position(), place) << "it has stopped";
    frames(10);
    EXPECT_EQ(boss->state, BossCtrl::BossState::Exit) << "a late hit doesn't delay it";
    // The slot is free as soon as the boss starts to leave, though its object stays for up to
    // about three seconds more.
    EXPECT_FALSE(slot().activeBoss);
    ASSERT_TRUE(until(3.2f, [&] { return !whole; }));
    frames(2);
    EXPECT_FALSE(onItsWay);
}

TEST_F(RoadBossRobot, CanBeTappedInSlowMotion) {
    ChildRobotCtrl& child = thrown();
    // Sets up by hand what the robot has after a throw at the runner: the child, the number of
    // enemies and the starting time. That time is real time, since game time nearly stands still
    // in this state.
    robot->rightChildThrow = &child;
    robot->enemyNum = 1;
    robot->upTime = static_cast<float>(engine::frame::realtime());
    robot->state = Robot::MoveToPlayer;
    frames(80);
    EXPECT_LT(engine::frame::timeScale(), 0.2f);
    ASSERT_TRUE(until(1, [&] { return robot->state == Robot::WaitTap; }));
    EXPECT_FLOAT_EQ(engine::frame::timeScale(), 0.01f);

    // A point a little above the child's origin, so that the touch meets its body and not the
    // ground.
    const engine::Vector3 seen =
        Ref<engine::Camera>(engine::Camera::main())
            ->worldToScreen(child.object().position() + engine::Vector3::up() * 0.8f);
    engine::input::feedTouch(1, engine::TouchPhase::Begin, {seen.x, seen.y});
    frames(3);
    engine::input::feedTouch(1, engine::TouchPhase::End, {seen.x, seen.y});
    // The tap removes the last enemy, so the next frame brings back normal time and the robot goes
    // on attacking.
    EXPECT_TRUE(child.isDie);
    EXPECT_EQ(robot->enemyNum, 0);
    EXPECT_FALSE(robot->rightChildThrow);
    frame();
    EXPECT_EQ(engine::frame::timeScale(), 1);
    EXPECT_EQ(robot->state, Robot::Attack);
}

TEST_F(RoadBossRobot, RecoversBetweenItsCycles) {
    // The three numbers are attacks, rest between them and recovery: "4_1.5_2" is read as 4
    // attacks, 1.5 seconds apart, then 2 seconds to recover.
    robot->bossActions = {BossAction("3_3_3"), BossAction("4_1.5_2")};
    robot->curAction = robot->bossActions[0];
    robot->upTime = static_cast<float>(engine::frame::realtime());
    robot->state = Robot::Recover;
    const int32_t health = robot->Health;
    // About 1.7 seconds, well inside the 3 that the first action gives for recovery. The wait
    // further down covers the rest.
    frames(100);
    EXPECT_EQ(robot->state, Robot::Recover);
    const engine::Vector3 seen = Ref<engine::Camera>(engine::Camera::main())
                                     ->worldToScreen(robot->object().position() + engine::Vector3::up());
    engine::input::feedTouch(1, engine::TouchPhase::Begin, {seen.x, seen.y});
    engine::input::feedTouch(1, engine::TouchPhase::End, {seen.x, seen.y});
    frames(3);
    EXPECT_LT(robot->Health, health) << "it can be tapped meanwhile";
    ASSERT_TRUE(until(2, [&] { return robot->state == Robot::Attack; }));
    EXPECT_EQ(robot->curAction.attackNum, 4);
    EXPECT_EQ(robot->curAction.recoverTime, 2);
    // The next action is already chosen, but its rest reaches attackCD through this call.
    robot->UpdateAction();
    EXPECT_EQ(robot->attackCD, 1.5f);
}

TEST_F(RoadBossRobot, MarksChangeAsTheirTimeRunsOut) {
    SceneObject& object = SceneObject::create("mark");
    auto& image = object.add<engine::Image>();
    ClickItem& mark = object.add<ClickItem>();
    mark.lifeTime = 3;
    mark.SetPosition(1, 2, 0);
    EXPECT_EQ(object.localPosition(), engine::Vector3(1, 2, 0));
    // Makes the mark look as old as wanted by moving its start back, then lets it update once.
    // Without a sprite the name is empty.
    const auto shown = [&](float age) {
        mark.startTime = static_cast<float>(engine::frame::realtime()) - age;
        mark.Updata();
        return image.sprite ? image.sprite->name() : "";
    };
    // With a life of 3 seconds the picture changes soon after 1 and again by 2.1 seconds; past 3
    // the mark no longer shows.
    EXPECT_EQ(shown(0.9f), "");
    EXPECT_EQ(shown(1.1f), "gq_bossdianjihong");
    EXPECT_EQ(shown(2.1f), "gq_bossdianjihuang");
    EXPECT_TRUE(mark.isShow);
    shown(3.1f);
    EXPECT_FALSE(mark.isShow);
    mark.ClickDestroy();
    frames(80);
    // Only the component goes; the object it sat on stays and can be used again.
    EXPECT_FALSE(object.get<ClickItem>());
    EXPECT_FALSE(object.isCondemned());
}
