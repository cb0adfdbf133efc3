// What others do to the runner: props, hits, requests of the road, a retreat.
#include "tests/game/run/run_test.h"

#include "game/core/values/dynamic_data.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/animation/animator_control.h"
#include "game/road/pieces/ground.h"
#include "game/run/events.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_date.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/rules/time_scale_manager.h"
#include "game/run/runner/path_run.h"
#include "game/run/runner/spline_interpolator.h"
#include "game/skills/skill_control.h"

#include "engine/physics/collider.h"

using namespace game;
using engine::SceneObject;
using engine::Vector3;

// Each test begins 120 frames into a run, with the runner up and moving. The event in tell lives
// only for the call, so listeners have to be done with it when dispatching returns.
struct Orders : RunTest {
    void SetUp() override {
        begin({1});
        frames(120);
    }
    template <class Event, class... Arguments> static void tell(Arguments&&... arguments) {
        const Event event(std::forward<Arguments>(arguments)...);
        GameEventDispatcher::dispatcherEvent({}, &event);
    }
    static Healthy& health() { return *state().healthy; }
};

TEST_F(Orders, APropsHitLeavesTheRunnerWithoutABodyForAWhile) {
    // The banana lasts 1 second, so after 70 frames the controller must be back on and the speed
    // as before. The later check of z makes sure that he really runs again and doesn't just have
    // the speed.
    BuffPropInfo banana;
    banana.type = BuffPropType::香蕉皮;
    banana.buffKeepDuration = 1;
    const float speed = player().currentSpeed;
    player().onTriggeredByBanana(banana);
    EXPECT_FALSE(state().characterController->isEnabled());
    frames(70);
    EXPECT_TRUE(state().characterController->isEnabled());
    EXPECT_FLOAT_EQ(player().currentSpeed, speed);
    const float z = position().z;
    frames(60);
    EXPECT_GT(position().z, z + 5);

    // Protected, he must not lose the controller even for a moment, hence the check straight after
    // the call.
    player().characterData->isBuffProtect = true;
    player().onTriggeredByBigPop(banana);
    EXPECT_TRUE(state().characterController->isEnabled());
}

// The half is taken from the speed at the hit and given back in full: 20 becomes 10, then 20
// again.
TEST_F(Orders, AFlyingSaucerHalvesTheSpeed) {
    const float speed = player().currentSpeed;
    player().onHitedByUFO({});
    EXPECT_FLOAT_EQ(player().currentSpeed, speed / 2);
    player().onUFOBuffOver();
    EXPECT_FLOAT_EQ(player().currentSpeed, speed);
}

// The first tell leaves 3 of 4, and the second comes too soon to count. After 130 frames, more
// than two seconds, 5 is more than what is left, and the health must stop at 0 and not go to -2.
TEST_F(Orders, DirectDamageCountsOnceInTwoSecondsAndKills) {
    health().setHealthyValue(4);
    tell<CharacterGetHurtEvent>(1);
    tell<CharacterGetHurtEvent>(1);
    EXPECT_EQ(health().HealthyValue(), 3);
    frames(130);
    tell<CharacterGetHurtEvent>(5);
    frame();
    EXPECT_EQ(health().HealthyValue(), 0);
    EXPECT_EQ(Master::GameState(), GameState::Die);
    // The death gets time to play out before he is revived, and the revival 30 frames before he
    // has to be running with health again.
    frames(100);
    player().Resurrection(true, true);
    frames(30);
    EXPECT_TRUE(Master::IsGameRun());
    EXPECT_GT(health().HealthyValue(), 0);
}

TEST_F(Orders, TheRoadCanSendTheRunnerToALane) {
    // The faster shift of 15 is only lent for this change of lane; once he has arrived, the usual
    // one must be back.
    const float usual = player().characterState->shiftSpeed;
    tell<CharacterChangeTrackEvent>(-1, &player());
    frame();
    EXPECT_FLOAT_EQ(player().characterState->shiftSpeed, 15);
    frames(60);
    EXPECT_NEAR(offset(), -player().roadWidth, 0.1f);
    EXPECT_FLOAT_EQ(player().characterState->shiftSpeed, usual);
}

TEST_F(Orders, AnAccelerationEndsByItself) {
    const float speed = player().GetCurrentSpeed();
    tell<CharacterAccEvent>(true, &player(), 0.6f, nullptr, true);
    // Half a second in he must be at least 20 faster; after 180 frames in all nothing may be left
    // but a gain below 5, without any call that ends it.
    frames(30);
    EXPECT_GT(player().GetCurrentSpeed(), speed + 20);
    frames(150);
    EXPECT_LT(player().GetCurrentSpeed(), speed + 5);
}

TEST_F(Orders, ARetreatGoesOnFromTheEndOfThePiece) {
    // Noted before the retreat, since the current piece may be another one afterwards.
    const Vector3 end = GroundManager::instance->curGround->EndPoint()->position();
    health().setHealthyValue(0);
    frames(100);
    // He must stand at the end of the piece at once, and the frames after it show that the road
    // goes on there: 10 further, still running and on the ground.
    GameControl::instance->ResetGame();
    EXPECT_LT(distance(position(), end), 0.1f);
    EXPECT_TRUE(Master::IsGameRun());
    frames(120);
    EXPECT_TRUE(Master::IsGameRun());
    EXPECT_GT(position().z, end.z + 10);
    EXPECT_LT(heightOfFeet(), 0.1f);
}

TEST_F(Orders, TimeEasesToItsPaceAndBack) {
    auto& time = SceneObject::create("Time").add<TimeScaleManager>();
    time.TweenTo(0.5f, 0.5f);
    frames(40);
    EXPECT_NEAR(engine::frame::timeScale(), 0.5f, 0.01f);
    // Back to exactly 1, not just near it, within five frames.
    time.Reset(true);
    frames(5);
    EXPECT_EQ(engine::frame::timeScale(), 1);
}

TEST_F(Orders, APathCarriesTheRunnerAndLetsItGo) {
    PathRun& path = *player().pathRun;
    const Vector3 start = position();
    path.Init();
    path.spline->Reset();
    // Four points, 10 apart and one second apart, so the path moves at 10 a second. With timeTotal
    // at 2 he is at +10 after 60 frames, leaves the path near +20 and must have run past +22 by
    // frame 150.
    for (int i = 0; i < 4; ++i)
        path.spline->AddPoint(start + Vector3{0, 0, 10.0f * static_cast<float>(i)}, {}, static_cast<float>(i),
                              {0, 1});
    path.spline->StartInterpolation(true, ObstacleWrapMode::ONCE);
    path.timeCurr = 0;
    path.timeTotal = 2;
    // Comes last: from here on the frames move him along the path, so its points and times have to
    // be set.
    player().characterState = player().pathRun;
    frames(60);
    EXPECT_TRUE(player().IsPathRun());
    EXPECT_NEAR(position().z, start.z + 10, 1);
    frames(90);
    EXPECT_TRUE(player().IsRuning());
    EXPECT_GT(position().z, start.z + 22);
}

TEST_F(Orders, TheRobotKnocksObstaclesAwaySideways) {
    SceneObject& crate = SceneObject::create("Crate");
    crate.setPosition(position() + Vector3{0, 0, 30});
    crate.setTag("Obstacle");
    crate.add<engine::BoxCollider>().setTrigger(true);
    auto& obstacle = crate.add<ObstacleComponent>();
    // The flag is needed only while the hit is dispatched. It is cleared right after, so the rest
    // of the flight can't depend on it.
    state().isChangeToMecha = true;
    const CharacterGetObstacleEvent hit(&obstacle, &player(), 1, 0);
    GameEventDispatcher::dispatcherEvent(engine::Value(&obstacle), &hit);
    state().isChangeToMecha = false;
    EXPECT_TRUE(obstacle.CheckHitFly());
    const Vector3 before = crate.position();
    // After 15 frames the crate must be on its way up and forward, and after 75 it must have
    // switched itself off.
    frames(15);
    EXPECT_GT(crate.position().y, before.y + 1);
    EXPECT_GT(crate.position().z, before.z + 5);
    frames(60);
    EXPECT_FALSE(crate.isActive());
}
