/*
 * Tests the marks on the road that bring a running boss, send him or the runner along a path, or
 * hold data for a plan, and the manager that owns the bosses. A mark waits until the runner is
 * within its hit distance, asks the manager for the boss with its ID and then switches itself off.
 * If its points make a usable path he follows it, otherwise he runs in his lane. The last test
 * uses the full fixture, with a boss already on the road.
 */
#include "tests/game/bosses/running/brute_test.h"

#include "game/bosses/running/pleb_obstacle.h"
#include "game/bosses/running/throws/pleb_road_checker.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/run/events.h"
#include "game/run/runner/path_run.h"
#include "game/track/data/obstacle_records.h"

#include "engine/resources/resources.h"

using namespace game;

namespace {

// On a straight road without a boss.
struct BossMarks : Brute {
    // Leaves out the base's SetUp() on purpose, as that would bring a boss. The inherited boss
    // reference stays empty here, so tests keep their own.
    void SetUp() override {
        begin({1});
        frames(30);
    }
    PlebObstacle& mark(float ahead, const PlebData& data) {
        PlebData placed;
        // Works on a copy, so one set of data can serve several marks. The place is filled in
        // before SetData(), straight ahead of where the runner is now.
        placed.SetData(data);
        placed.localPosition = position() + engine::Vector3(0, 0, ahead);
        placed.localRotation = {};
        placed.localScale = {1, 1, 1};
        auto& made = engine::SceneObject::create("NPC").add<PlebObstacle>();
        made.SetData(placed);
        return made;
    }
    // Data for a mark that brings boss 0 once the runner is within 30.
    static PlebData comes() {
        PlebData data;
        data.plebId = 0;
        data.isHitPlayer = data.isIn = data.isChangeSpeed = true;
        data.hitDistance = 30;
        return data;
    }
};

}

TEST_F(BossMarks, TheManagerMakesABossOnce) {
    const Ref<PlebControl> boss = manager().ShowPleb(3);
    // The list is indexed by ID, so asking for 3 makes four places, of which 0 to 2 are empty.
    EXPECT_EQ(manager().plebList.size(), 4);
    EXPECT_EQ(boss->plebId, 3);
    // Below the list, an empty place in it, and just past its end: none may be found or cause
    // trouble.
    for (const int32_t id : {-1, 0, 4}) {
        EXPECT_FALSE(manager().HasPleb(id)) << id;
        EXPECT_FALSE(manager().GetPleb(id)) << id;
        manager().HidePleb(id);
    }
    manager().HidePleb(3);
    EXPECT_FALSE(boss->object().isActive());
    // Hiding only switches him off, so the same one comes back.
    EXPECT_EQ(manager().ShowPleb(3), boss);
    EXPECT_TRUE(boss->object().isActive());
}

TEST_F(BossMarks, ABossComesWhenTheRunnerIsNear) {
    PlebObstacle& place = mark(50, comes());
    // Half a second isn't enough to get from 50 to within 30.
    frames(30);
    EXPECT_FALSE(manager().HasPleb(0));
    ASSERT_TRUE(until(2, [] { return manager().HasPleb(0); }));
    const Ref<PlebControl> boss = manager().GetPleb(0);
    EXPECT_FALSE(place.isEnabled());
    EXPECT_NEAR(boss->object().position().z, place.object().position().z, 1);
    EXPECT_EQ(boss->currentSpeed, player().currentSpeed);
    EXPECT_TRUE(boss->IsRuning());
    // Showing the mark again arms it once more after it has switched itself off.
    place.OnShowObstacles();
    EXPECT_TRUE(place.isEnabled());
}

TEST_F(BossMarks, OneBehindTheRunnerSleeps) {
    PlebData data = comes();
    // The mark lies 4 to the side, so the runner passes it without ever coming within 1.
    data.hitDistance = 1;
    data.points = {{40, 0, 0}}; // beside nobody
    PlebObstacle& aside = mark(5, data);
    aside.object().setPosition(aside.object().position() + engine::Vector3(4, 0, 0));
    // This one is within reach from the start, but without isIn it brings nobody.
    data.isIn = false;
    data.hitDistance = 30;
    PlebObstacle& forNobody = mark(20, data);
    frames(30);
    EXPECT_FALSE(aside.isEnabled());
    EXPECT_FALSE(forNobody.isEnabled());
    EXPECT_FALSE(manager().HasPleb(0));
}

TEST_F(BossMarks, ABossFollowsItsPathAtAnEvenPace) {
    PlebData data = comes();
    data.isSpline = data.isOut = true;
    // 20 long in 2 seconds, so 10 a second.
    data.points = {{1, 0, 0}, {1, 0, 10}, {1, 0, 20}};
    data.splineTime = 2;
    // Just inside the hit distance of 30, so he comes almost at once.
    PlebObstacle& place = mark(29, data);
    ASSERT_TRUE(until(1, [] { return manager().HasPleb(0); }));
    const Ref<PlebControl> boss = manager().GetPleb(0);
    EXPECT_TRUE(boss->IsPathRun());
    ASSERT_TRUE(until(1, isShowing));
    ASSERT_TRUE(until(6, Master::IsGameRun));
    // He may have covered some of the path before the show held him, so the second measured below
    // is added to that. Having begun at 0.1, he would be at 11.
    const float begun = boss->pathRun->timeCurr;
    frames(60);
    const engine::Vector3 way = boss->object().position() - place.object().position();
    EXPECT_NEAR(way.x, 1, 0.01f);
    EXPECT_NEAR(way.z, (begun + 1) * 10, 0.3f);
    EXPECT_GT(boss->object().forward().z, 0.99f);
    // With isOut he leaves at the end of the path, for which less than a second remains.
    EXPECT_TRUE(until(1.5f, [&] { return !boss->object().isActive(); }));
}

TEST_F(BossMarks, WithoutAPathItRunsInItsLane) {
    PlebData data = comes();
    data.isSpline = true;
    // No points, a single one, and two in the same place: none of them gives a way to follow.
    for (const std::vector<engine::Vector3>& points :
         {std::vector<engine::Vector3>{}, {{1, 0, 0}}, {{0, 0, 2}, {0, 0, 2}}}) {
        data.points = points;
        mark(20, data);
        frame();
        ASSERT_TRUE(manager().HasPleb(0));
        EXPECT_TRUE(manager().GetPleb(0)->IsRuning()) << points.size();
    }
}

TEST_F(BossMarks, ARunnerLandsOnAPathAndGoesOnFromItsEnd) {
    PlebData data;
    data.points = {{0, 0, 10}};
    data.splineTime = 0.5f;
    PlebObstacle& place = mark(2, data);
    // Switched off, so that the event alone puts the runner on the path and not his coming near.
    place.setEnabled(false);
    // He arrives falling, and the path has to end that.
    state().isFall = true;
    const CharacterStateChangeEvent change(CharacterStateType::PathRun, &player());
    GameEventDispatcher::dispatcherEvent(&place, &change);
    EXPECT_FALSE(state().isFall);
    EXPECT_TRUE(player().IsPathRun());
    // One frame more than the half second the path takes.
    frames(31);
    EXPECT_TRUE(player().IsRuning());
    EXPECT_NEAR(position().z, place.object().position().z + 10, 1);
}

TEST_F(BossMarks, APlanKeepsThem) {
    PlebData data = comes();
    data.hitSpawnIdList = {1, 2};
    PlebObstacle& place = mark(90, data);
    // Moved after it was made: GetData() must give the place where it is now, not the one it was
    // given.
    place.object().setPosition({1, 2, 3});
    const PlebData stored = place.GetData();
    EXPECT_EQ(stored.localPosition, engine::Vector3(1, 2, 3));
    EXPECT_EQ(stored.hitSpawnIdList, data.hitSpawnIdList);
    EXPECT_TRUE(stored.isIn);
}

TEST_F(Brute, PoisonMeantForHimTakesHimOffTheRoad) {
    meet();
    boss->roadChecker->AIHideObsProbably = boss->roadChecker->AIFindPropProbably = -1; // he sees nothing
    // Lays poison 8 ahead of him that works on the boss with the given ID only.
    const auto lay = [&](int32_t forWhom) {
        SceneObject& poison = engine::clone(*engine::resources::loadTemplate("Obstacle/Poison"));
        poison.setPosition(boss->object().position() + engine::Vector3(0, 0, 8));
        poison.setActive(true);
        ObstacleComponentDebuffVO& debuff = *poison.get<ObstacleComponent>()->obstacleDebuff;
        debuff.debuffType = ObstacleDebuffType::NPC;
        debuff.debuffOtherId = forWhom;
        debuff.debuffLifeTime = 0.5f;
    };
    // He is boss 0, so he runs through this one unharmed; the next is meant for him.
    lay(1);
    frames(90);
    EXPECT_TRUE(boss->object().isActive());
    lay(0);
    EXPECT_TRUE(until(2, [&] { return !boss->object().isActive(); }));
}
