/*
 * Plays enemies that run along with the runner, wait for him, or hold him up. Followers::meet()
 * makes a placement of one crossing type, lets the case fill in its data and runs until the enemy
 * is there; the tests then follow its logic from state to state. Defence adds a stop ahead of the
 * runner with fighters around it, and checks that he stands while the fight lasts and gets his
 * speed back however it ends. Times are measured by secondsUntil(), which plays frames until a
 * condition holds.
 */
#include "game/enemies/defend/defend_enemy_obstacle.h"
#include "game/enemies/defend/defend_enemy_stop.h"
#include "game/enemies/logics/back_enemy_logic.h"
#include "game/enemies/logics/defend_enemy_logic.h"
#include "game/enemies/logics/enemy_data.h"
#include "game/enemies/logics/run_after_enemy_logic.h"
#include "game/enemies/logics/static_enemy_logic.h"
#include "game/road/sequence/rainbow_manger.h"
#include "game/skills/skill_control.h"
#include "tests/game/enemies/enemies_test.h"

using namespace game;
using engine::Ref;
using engine::SceneObject;

struct Followers : Enemies {
    // One whose placement says all but what the case changes.
    template <class Set> static EnemyBase& meet(EnemyCrossType type, float ahead, const Set& set) {
        // The case's own changes come later, after Init() but before the first frame, so they can
        // replace this distance too: the chaser below sets 8.
        EnemyControl& control = place(Green, ahead, type == EnemyCrossType::追赶 ? -50.0f : 60.0f);
        control.crossType = type;
        control.start->setLocalPosition({});
        set(control);
        // Enemies from earlier may still be there, so the wait is for a higher count. It lasts at
        // most 300 frames.
        const size_t before = living().size();
        for (int i = 0; i < 60 * 5 && living().size() == before; ++i) frame();
        return *living().back();
    }
    // Positive when the runner is in front of the place: a chaser 5 behind him gives 5, an enemy
    // 12 ahead gives -12.
    static float gap(const EnemyTrackInfo& place) { return *player().playerTrackInfo - place; }
    template <class Done> static float secondsUntil(const Done& done, float most = 20) {
        // Asks before the first frame, so a condition that already holds gives 0. If it never
        // holds the result is about `most`, with no failure reported; tests that depend on it
        // check the condition again afterwards.
        float seconds = 0;
        for (; seconds < most && !done(); seconds += frameLength) frame();
        return seconds;
    }
};

TEST_F(Followers, AChaserKeepsPaceThenCatchesUp) {
    EnemyBase& enemy = meet(EnemyCrossType::追赶, 2, [](EnemyControl& c) {
        c.distance = 8;
        c.trackShift = 3;
        *c.runAfterEnemyData = {};
        c.runAfterEnemyData->moveSpeed = 30;
        c.runAfterEnemyData->runSpeed = 10;
        c.runAfterEnemyData->stillDistance = 5;
        c.runAfterEnemyData->stillDuration = 1;
        c.runAfterEnemyData->meetSpeed = 20;
        c.runAfterEnemyData->isHurtAlongTrack = true;
    });
    auto& logic = dynamic_cast<RunAfterEnemyLogic&>(*enemy.enemyLogic);
    secondsUntil([&] { return logic.curRunState == RunAfterEnemyLogic::Run_State_Still; });
    EXPECT_NEAR(gap(*logic.enemyTrackInfo), 5, 0.6f);
    // The clock starts on entering Run_State_Still, so this measures stillDuration alone.
    EXPECT_NEAR(secondsUntil([&] { return logic.curRunState == RunAfterEnemyLogic::Run_State_Catch; }), 1,
                0.1f);
    // Closing the gap of 5 at 20 units a second takes a quarter of a second, and the runner moves
    // on meanwhile. At a speed of 10 that makes 5 + 2.5 = 7.5 units.
    EXPECT_NEAR(logic.totalMeetDis, 5 + 5.0f / 20 * player().GetCurrentSpeed(), 1.5f);
    secondsUntil([&] { return gap(*logic.enemyTrackInfo) <= 0; });
    EXPECT_NEAR(logic.trackShift, 0, 0.3f); // it slid over to him
}

TEST_F(Followers, ABackwardRunnerActsAfterItsWay) {
    for (const auto type :
         {BackEnemyAttackType::冲向主角, BackEnemyAttackType::逃跑, BackEnemyAttackType::持续僵持}) {
        EnemyBase& enemy = meet(EnemyCrossType::倒退, 59, [&](EnemyControl& c) {
            c.start->setLocalPosition({0, 0, 20});
            c.backEnemyData->attackType = type;
            c.backEnemyData->stopDistance = 12;
            c.backEnemyData->backtotalDistance = 30;
            c.backEnemyData->meetSpeed = 15;
        });
        auto& logic = dynamic_cast<BackEnemyLogic&>(*enemy.enemyLogic);
        secondsUntil([&] { return logic.runState == BackEnemyLogic::State_Still; });
        // The enemy is ahead, which makes the gap negative; the sign is turned to compare it with
        // stopDistance.
        const float arrived = -gap(*logic.enemyTrackInfo);
        EXPECT_NEAR(arrived, 12, 1.5f);
        secondsUntil([&] { return logic.curStillDistance >= 30; });
        // The full 30 units are reached in one frame and acted on by the next, so the state is
        // read after one more.
        frame();
        EXPECT_EQ(logic.runState, type == BackEnemyAttackType::冲向主角 ? BackEnemyLogic::State_Attack
                                  : type == BackEnemyAttackType::逃跑   ? BackEnemyLogic::State_Exit
                                                                        : BackEnemyLogic::State_Still);
        if (type == BackEnemyAttackType::持续僵持) {
            // Below -0.9 the two directions are within about 26 degrees of opposite: it runs
            // backwards with its face to him.
            EXPECT_LT(dot(enemy.object().forward(), player().object().forward()), -0.9f);
            // This type holds its distance without end, and a hit is what turns it to the attack.
            enemy.EnemyHurt(1, true);
            secondsUntil([&] { return enemy.curState == EnemyBase::State_Run; });
            EXPECT_EQ(logic.runState, BackEnemyLogic::State_Attack);
        }
        // Taken out of the scene before the next type gets its turn.
        enemy.Recycle();
    }
}

TEST_F(Followers, AStandingOneRunsOnceItWasHit) {
    EnemyBase& enemy = meet(EnemyCrossType::静止, 55, [](EnemyControl& c) {
        c.staticEnemyData->meetSpeed = 20;
        c.staticEnemyData->backDistance = {2, 3};
        c.standAniId = {7, 0};
        // High enough that a hit of 1 sets it off without killing it.
        c.HP = 1000;
    });
    const engine::Vector3 place = enemy.object().position();
    frames(20);
    // Twenty frames with the runner closing in must not set it going; the hit after them has to be
    // the cause.
    EXPECT_LT(distance(place, enemy.object().position()), 0.1f);
    enemy.EnemyHurt(1, true);
    secondsUntil([&] { return enemy.curState == EnemyBase::State_Run; });
    frames(5);
    EXPECT_GT(dynamic_cast<StaticEnemyLogic&>(*enemy.enemyLogic).speedMultiple, 0);
}

// The stop and its fighters hang below one plan object on the runner's piece of road. SetUp() can
// be called again after a new begin(); it then points plan and stop at fresh objects.
struct Defence : Followers {
    SceneObject* plan = nullptr;
    DefendEnemyStop* stop = nullptr;

    void SetUp() override {
        Enemies::SetUp();
        plan = &SceneObject::create("plan", &player().playerTrackInfo->curGround->object());
        SceneObject& object = SceneObject::create("stop", plan);
        // The stop is 35 ahead and the fighters' placements 52, so he is held before he gets to
        // them.
        object.setPosition(player().object().position() + player().object().forward() * 35);
        stop = &object.add<DefendEnemyStop>();
    }
    void fighter(float after, bool isTheLast = false) const {
        EnemyControl& c = place(Green, 52);
        // Built on the road like any placement, then moved under the plan, where the stop is. The
        // fields that follow are set before a frame has passed.
        c.object().setParent(plan, true);
        c.crossType = EnemyCrossType::防守;
        c.HP = 50;
        c.defendEnemyData->appearTime = after;
        c.defendEnemyData->moveSpeed = 12;
        c.defendEnemyData->attackFrequency = 1;
        c.needStopDefendWhenDie = isTheLast;
    }
    void arrive() const {
        secondsUntil([this] { return stop->isPlayerStop; });
        ASSERT_TRUE(stop->isPlayerStop);
    }
    static void expectFree(float speedBefore) {
        // The hold must be over at once, while his speed has three seconds to come back to within
        // 2 of what it was.
        EXPECT_FALSE(player().isDefendEnemyStop);
        secondsUntil([&] { return player().GetCurrentSpeed() > speedBefore - 2; }, 3);
        EXPECT_GT(player().GetCurrentSpeed(), speedBefore - 2);
    }
};

TEST_F(Defence, HoldsTheRunnerUntilTheLastOneIsGone) {
    stop->maxEnemyCount = 2;
    // Two fighters fill the two places and the other two have to wait until one of those falls.
    for (const float after : {0.0f, 0.0f, 1.0f, 1.0f}) fighter(after);
    const float speed = player().GetCurrentSpeed();
    arrive();
    frames(60);
    const engine::Vector3 place = player().object().position();
    // The first 60 frames let him come to rest, the next 60 show that he stays there.
    frames(60);
    EXPECT_LT(distance(place, player().object().position()), 0.5f);
    EXPECT_EQ(stop->enemyList.size(), 2u);
    EXPECT_LT(stop->curTime, 0.1f); // it waits for room
    int beaten = 0;
    secondsUntil([&] {
        // Filled up again in each frame, so the fighters' blows cannot end the run before the
        // fight is over.
        state().healthy->setHealthyValue(5);
        // 1000 damage is far above their 50 HP, so one call fells one fighter. That the count ends
        // at exactly 4 shows that the fallen leave the list and the waiting ones do come.
        if (!stop->enemyList.empty()) stop->enemyList[0]->EnemyHurt(1000, true), ++beaten;
        return stop->isPause;
    });
    EXPECT_EQ(beaten, 4);
    expectFree(speed);
}

TEST_F(Defence, AHitMovesNobodyWhoStands) {
    // With an appearTime of 20 the fighter is far from due, so the hit below is all that could
    // move him.
    fighter(20);
    arrive();
    frames(60);
    const engine::Vector3 place = player().object().position();
    player().OnHurt();
    frames(60);
    EXPECT_LT(distance(place, player().object().position()), 0.1f);
    EXPECT_GE(player().GetCurrentSpeed(), 0);
}

TEST_F(Defence, WhoIsCarriedAwayRunsOn) {
    const std::pair<const char*, void (*)()> ways[] = {
        {"rainbow", [] { RainbowManger::instance->EnterRainbowRoad(1); }},
        {"robot", [] { player().StartChangeToMecha(3); }},
        {"flight", [] { player().skillControl->StartFly(3, 0); }}};
    for (const auto& [name, leave] : ways) {
        SCOPED_TRACE(name);
        // Each way out starts from a new run with its own plan and stop, so nothing is carried
        // over from the one before.
        begin({6});
        Defence::SetUp();
        // Two are fighting and the third is still due when he is carried off. No enemy may be left
        // at the end, neither those two nor the late one.
        for (const float after : {0.0f, 0.0f, 6.0f}) fighter(after);
        const float speed = player().GetCurrentSpeed();
        arrive();
        frames(30);
        ASSERT_EQ(stop->enemyList.size(), 2u);
        leave();
        secondsUntil([] { return !player().isStopRun; }, 3);
        EXPECT_FALSE(player().isStopRun);
        frames(60 * 5);
        expectFree(speed);
        EXPECT_TRUE(living().empty());
    }
}

TEST_F(Defence, EndsWithItsLeader) {
    fighter(0, true);
    fighter(0);
    const float speed = player().GetCurrentSpeed();
    arrive();
    frames(5);
    ASSERT_EQ(stop->enemyList.size(), 2u);
    // Walks over a copy, because a death changes the stop's own list while the loop is running.
    for (const Ref<EnemyBase>& enemy : std::vector(stop->enemyList))
        if (enemy && enemy->needStopDefendWhenDie) enemy->EnemyHurt(1000, true);
    // Read without a frame in between: the leader's death ends the defence in the same call,
    // though the second fighter is alive.
    EXPECT_TRUE(stop->isPause);
    expectFree(speed);
}

TEST_F(Defence, ADeadHeroFightsOnAfterHisRevival) {
    fighter(0);
    // Due at 6, so part of the fight still lies ahead when he dies.
    fighter(6);
    const float speed = player().GetCurrentSpeed();
    arrive();
    frames(30);
    player().OnDead(DeathType::普通陆地死亡);
    frames(60);
    player().Resurrection(true, true);
    // The stop can finish only if the fight goes on after the revival, with the remaining fighters
    // being met and beaten.
    secondsUntil([&] {
        state().healthy->setHealthyValue(5);
        if (!stop->enemyList.empty()) stop->enemyList[0]->EnemyHurt(1000, true);
        return stop->isPause;
    });
    EXPECT_TRUE(stop->isPause);
    expectFree(speed);
}

TEST_F(Defence, APlainHaltLastsItsTime) {
    stop->justStopPlayer = true;
    stop->stopPlayerTime = 1.5f;
    const float speed = player().GetCurrentSpeed();
    arrive();
    frames(30);
    Master::setGameState(GameState::Pause); // doesn't count
    frames(120);
    Master::setGameState(GameState::Running);
    // Half a second of the 1.5 went by before the pause and its two seconds don't count, so one is
    // left.
    EXPECT_NEAR(secondsUntil([&] { return stop->isPause; }), 1, 0.1f);
    expectFree(speed);
}

TEST_F(Defence, AnObstacleComesWaitsAndIsKnockedAway) {
    SceneObject& object = SceneObject::create("crate", plan);
    const auto point = [&](const char* name, engine::Vector3 at) {
        SceneObject& place = SceneObject::create(name, plan);
        // The points belong to the plan and not to the crate, so they stay where they are when it
        // moves.
        place.setPosition(object.position() + at);
        return Ref<SceneObject>(&place);
    };
    auto& obstacle = object.add<DefendEnemyObstacle>();
    obstacle.stopPoint = point("stop", {0, 0, 6});
    obstacle.exitPoint = point("exit", {6, 0, 6});
    obstacle.hitPoint = point("hit", {0, 0, 16});
    // At 6 units a second the 6 units to the stop point take one second, as does the wait that
    // follows.
    obstacle.runSpeed = obstacle.exitSpeed = obstacle.hitSpeed = 6;
    obstacle.waitTime = 1;
    obstacle.Init();
    obstacle.OnStart();
    obstacle.OnHurt();
    EXPECT_EQ(obstacle.curState, DefendEnemyObstacle::State_Run); // not on its way
    EXPECT_NEAR(secondsUntil([&] { return obstacle.curState == DefendEnemyObstacle::State_Wait; }), 1, 0.1f);
    EXPECT_NEAR(secondsUntil([&] { return obstacle.curState == DefendEnemyObstacle::State_Exit; }), 1, 0.1f);
    secondsUntil([&] { return !object.activeSelf(); });
    EXPECT_FALSE(object.activeSelf());
    // Leaving ended with the object switched off, so it is woken and put back into waiting by hand
    // to try the hit, which counts in this state.
    object.setActive(true);
    obstacle.SetState(DefendEnemyObstacle::State_Wait);
    obstacle.OnHurt();
    EXPECT_EQ(obstacle.curState, DefendEnemyObstacle::State_Hit);
    secondsUntil([&] { return !object.activeSelf(); });
    EXPECT_FALSE(object.activeSelf());
}
