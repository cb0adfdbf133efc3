/*
 * Checks the passages between running in lanes and being carried along a curve, whether the spline
 * comes with a piece, is added to it or is built by hand. The tests count frames on the spline and
 * keep the largest step between two frames, so a jolt anywhere fails even if he ends in the right
 * place. Flights and forks are tried on the same roads, since both may meet a spline.
 */
#include "tests/game/run/run_test.h"

#include "game/enemies/enemy_track_info.h"
#include "game/road/pieces/ground.h"
#include "game/run/runner/spline_controller.h"
#include "game/run/runner/spline_interpolator.h"
#include "game/run/runner/spline_run11.h"
#include "game/skills/skill_control.h"
#include "game/track/data/spline.h"

using namespace game;
using engine::Key;
using engine::Vector3;

// Over a bend of which a part is a spline, without a step at either end.
TEST_F(RunTest, ASplineLeadsRoundTheBendAndBackToTheLanes) {
    begin({1, 2}, 25);
    const auto bend = [] {
        const Ref<Ground> ground = GroundManager::instance->curGround;
        return ground && ground->object().name().starts_with("Road_1_2") ? ground : nullptr;
    };
    for (int i = 0; i < 1800 && !bend(); ++i) frame();
    ASSERT_TRUE(bend());
    bend()->object().getOrAdd<Spline>();
    // Nodes 6 to 14 only, so he comes from lanes and returns to lanes within the same piece.
    bend()->splineSegmentInfo[1] = {{6, 14, 0}};

    Vector3 last = position();
    float step = 0;
    int onSpline = 0;
    for (int i = 0; i < 600; ++i) {
        // The count rises on each frame on the spline, so while he is on it each value lasts one
        // frame and each key is pressed once. The swipe has 29 frames to show before the lane is
        // checked, the jump ten.
        if (onSpline == 30) press(Key::Left);
        if (onSpline == 60) press(Key::Up);
        frame();
        step = std::max(step, distance(position(), last));
        last = position();
        onSpline += player().IsSplineRun();
        if (onSpline == 59) {
            EXPECT_EQ(state().trackId, -1);
        }
        if (onSpline == 70) {
            EXPECT_GT(heightOfFeet(), 1);
        }
    }
    EXPECT_GT(onSpline, 100);
    EXPECT_TRUE(player().IsRuning());
    // Running alone makes 25 / 60, about 0.42 a frame. The rest is room for moving sideways and
    // up.
    EXPECT_LT(step, 1.3f) << "25 a second forward, a jump and a lane change at once";
    // The lane he chose on the spline must still be his after it.
    EXPECT_NEAR(offset(), -player().roadWidth, 0.1f);
    EXPECT_TRUE(isGrounded());
}

// As its piece is laid, with all that stands on it.
TEST_F(RunTest, TheFallenTreeCarriesTheRunner) {
    begin({21}, 28, 1, 0, 2);
    Vector3 last = position();
    float step = 0, sharpest = 0;
    int onSpline = 0, entered = 0;
    Vector3 heading = player().object().forward();
    for (int i = 0; i < 60 * 40; ++i) {
        const bool was = player().IsSplineRun();
        frame();
        // Counts entries, not frames: the one piece is laid again and again, and he has to get on
        // more than once.
        entered += player().IsSplineRun() && !was;
        onSpline += player().IsSplineRun();
        step = std::max(step, distance(position(), last));
        sharpest = std::max(sharpest, angle(player().object().forward(), heading));
        last = position();
        heading = player().object().forward();
    }
    EXPECT_TRUE(Master::IsGameRun());
    EXPECT_GE(entered, 2);
    EXPECT_GT(onSpline, 600);
    EXPECT_LT(step, 1.3f);
    EXPECT_LT(sharpest, 6);
}

TEST_F(RunTest, AFlightLastsOverTheWindingBoardwalk) {
    begin({9}, 28, 1, 0, 2);
    // Each wait is added to all that went before, so the flights begin at different places on the
    // road. Four seconds in he must still fly, and three more pass before the next wait.
    for (const int later : {60, 120, 180, 240}) {
        frames(later);
        player().skillControl->StartFly(5, 0);
        frames(4 * 60);
        EXPECT_TRUE(state().isFly) << later;
        frames(3 * 60);
    }
}

// It would end at the first step, paid for, and the camera would look for him in the air.
TEST_F(RunTest, NoFlightBeginsOnTheFallenTree) {
    int entry = 0;
    begin({21}, 28, 1, 0, 2);
    for (; entry < 60 * 20 && !player().IsSplineRun(); ++entry) frame();
    ASSERT_TRUE(player().IsSplineRun());
    EXPECT_NE(player().skillControl->StartFly(5, 0), "OK");
    frames(2);
    EXPECT_NE(Master::gameMode, GameMode::Fly);

    // The same pieces, speed and seed again, so the first run's count tells when he will reach the
    // spline. He swipes 40 frames before that and asks for the flight ten before it. It is
    // granted, but 30 frames later the spline has him and the mode isn't Fly.
    begin({21}, 28, 1, 0, 2);
    frames(entry - 40);
    press(Key::Left);
    frames(30);
    EXPECT_EQ(player().skillControl->StartFly(5, 0), "OK") << "he has to go to the middle first";
    frames(30);
    EXPECT_TRUE(player().IsSplineRun());
    EXPECT_NE(Master::gameMode, GameMode::Fly);
}

TEST_F(RunTest, ATimedCurveCarriesTheRunnerAndGivesHimBack) {
    begin({1}, 25);
    SceneObject& curve = SceneObject::create("Curve");
    curve.add<SplineInterpolator>();
    SplineController& timed = curve.add<SplineController>();
    timed.AutoClose = false;
    const Vector3 start = position(), ahead = player().object().forward(), aside = player().object().right();
    for (int i = 0; i < 3; ++i) {
        // Three nodes in a straight line at 0, 10 and 20 ahead, so halfway along the curve is 10
        // from the start.
        SceneObject& node = SceneObject::create("Node", &curve);
        node.setPosition(start + ahead * (10.0f * static_cast<float>(i)));
        timed.mTransforms.emplace_back(&node);
    }
    SplineRun11& run = player().object().add<SplineRun11>();
    run.Init();
    run.Reset(&timed);
    player().SetCharacterState(Ref<CharacterState>(&run));
    frames(27);
    EXPECT_NEAR(dot(position() - start, ahead), 10, 0.5f)
        << "half of its second, whatever the runner's speed";
    // Given to the state directly, without a key. The 27, 24 and 10 frames add up to 61, just over
    // the curve's second, after which he must be running again.
    run.HandleSwipe(SwipeDir::Left);
    frames(24);
    EXPECT_LT(dot(position() - start, aside), -2);
    frames(10);
    EXPECT_TRUE(player().IsRuning());
}

// Where a road divides, both paths lie side by side for a while.
TEST_F(RunTest, ASwipeLeadsOntoTheNextPath) {
    for (const bool isSpline : {false, true}) {
        SCOPED_TRACE(isSpline ? "on a spline" : "in lanes");
        begin({9}, 30);
        for (int i = 0; i < 1800 && GroundManager::instance->curGround->mapID != 9; ++i) frame();
        Ground& fork = *GroundManager::instance->curGround;
        ASSERT_EQ(fork.curRoadID, 1);
        fork.pipeType = PipeRoadType::变道换路径;
        if (isSpline) {
            fork.object().getOrAdd<Spline>();
            // Both paths get a spline over the same nodes, so that the swipe leads from one curve
            // to the other.
            for (const int32_t path : {1, 2}) fork.splineSegmentInfo[path] = {{1, 12, 0}};
        }
        press(Key::Right);
        float step = 0;
        for (int i = 0; i < 90; ++i) {
            const Vector3 last = position();
            frame();
            step = std::max(step, distance(position(), last));
        }
        EXPECT_EQ(fork.curRoadID, 2);
        EXPECT_EQ(player().IsSplineRun(), isSpline);
        // The swipe was spent on the change of path, so he is in the middle lane of the new one.
        EXPECT_EQ(state().trackId, 0);
        EXPECT_LT(step, 1) << "30 a second forward and a lane change at once";
        // With no ground below him heightOfFeet() gives 100, so this also shows that the new path
        // is under him.
        EXPECT_LT(heightOfFeet(), 0.5f);
    }
}

// Whoever acts ahead of him, as skills and pets do, begins there.
TEST_F(RunTest, HisPlaceOnTheRoadIsKnownOnASpline) {
    begin({21}, 28, 1, 0, 2);
    int onSpline = 0;
    float furthest = 0;
    for (int i = 0; i < 60 * 20; ++i) {
        frame();
        if (!player().IsSplineRun()) continue;
        ++onSpline;
        const Vector3 away = player().playerTrackInfo->GetCurrentPosition() - position();
        // Height is left out, as only the place along and across the road matters. The limit below
        // allows for a lane to the side and 1 more.
        furthest = std::max(furthest, Vector3(away.x, 0, away.z).length());
    }
    // Without enough frames on the spline the furthest distance would stay near 0 and prove
    // nothing.
    EXPECT_GT(onSpline, 300);
    EXPECT_LT(furthest, player().roadWidth + 1);
}
