/*
 * Checks a path that is laid through timed points and then asked for a place and a turn at a given
 * time. The order of calls matters: Reset, then AddPoint for each point, SetAutoCloseMode where
 * the path is closed, StartInterpolation, and then the questions. One test breaks this order on
 * purpose and expects std::logic_error.
 */
#include "game/obstacles/motion/spline_obstacle_interpolator.h"

#include "engine/scene/scene_object.h"

#include <gtest/gtest.h>

using namespace game;
using engine::Quaternion;
using engine::SceneObject;
using engine::Vector3;

namespace {

constexpr engine::Vector2 plain{0, 1};

struct Curve : testing::Test {
    SplineObstacleInterpolator& curve = SceneObject::create("curve").add<SplineObstacleInterpolator>();

    void expectAt(float time, Vector3 place) const {
        const Vector3 found = curve.GetHermiteAtTime(time);
        EXPECT_LT(distance(found, place), 1e-4f)
            << "at " << time << ": " << found.x << ' ' << found.y << ' ' << found.z;
    }
};

}

TEST_F(Curve, PassesThroughItsPointsAtTheirTimes) {
    curve.Reset();
    const Vector3 points[] = {{0, 0, 0}, {10, 5, 0}, {10, 0, 20}};
    for (int i = 0; i < 3; ++i)
        curve.AddPoint(points[i], Quaternion::euler(0, 40.0f * static_cast<float>(i), 0),
                       5.0f * static_cast<float>(i), plain);
    curve.StartInterpolation(true, ObstacleWrapMode::ONCE);
    for (int i = 0; i < 3; ++i) {
        expectAt(5.0f * static_cast<float>(i), points[i]);
        EXPECT_LT(angle(curve.GetQuaternionAtTime(5.0f * static_cast<float>(i)),
                        Quaternion::euler(0, 40.0f * static_cast<float>(i), 0)),
                  0.1f);
    }
    // Times beyond either end give the nearest end point under ONCE.
    expectAt(99, points[2]);
    expectAt(-1, points[0]);
    // No step anywhere, in place or turn.
    for (float time = 0; time < 10; time += 0.01f) {
        // The longer stretch is about 20.6 in 5 seconds, so 0.04 a step on average; 0.1 leaves
        // room for the faster middle of a curve. The turn is 40 degrees in 5 seconds, 0.08 a step.
        EXPECT_LT(distance(curve.GetHermiteAtTime(time), curve.GetHermiteAtTime(time + 0.01f)), 0.1f);
        EXPECT_LT(angle(curve.GetQuaternionAtTime(time), curve.GetQuaternionAtTime(time + 0.01f)), 0.5f);
    }
}

TEST_F(Curve, BetweenTwoPointsItIsStraight) {
    curve.Reset();
    curve.AddPoint({0, 0, 0}, {}, 0, plain);
    curve.AddPoint({8, 0, 0}, {}, 1, plain);
    curve.StartInterpolation(false, ObstacleWrapMode::ONCE);
    // With two points the slope at both ends is half the stretch, so the pace isn't even: u = 0.25
    // gives 1.625, 0.5 gives 4 and 0.75 gives 6.375.
    for (const float u : {0.25f, 0.5f, 0.75f})
        expectAt(u, {8 * (-u * u * u + 1.5f * u * u + 0.5f * u), 0, 0});
}

TEST_F(Curve, AClosedOneComesBackAndStays) {
    curve.Reset();
    curve.AddPoint({0, 0, 0}, {}, 0, plain);
    curve.AddPoint({10, 0, 0}, {}, 1, plain);
    curve.AddPoint({10, 0, 10}, {}, 2, plain);
    // The way back to the first point ends at time 3, one second after the last point.
    curve.SetAutoCloseMode(3);
    curve.StartInterpolation(false, ObstacleWrapMode::LOOP);
    expectAt(1, {10, 0, 0});
    expectAt(3, {0, 0, 0});
    expectAt(50, {0, 0, 0});
}

TEST_F(Curve, RefusesWhatComesOutOfTurn) {
    EXPECT_THROW(curve.AddPoint({}, {}, 0, plain), std::logic_error);
    curve.Reset();
    EXPECT_THROW(curve.SetAutoCloseMode(1), std::logic_error);
    curve.AddPoint({}, {}, 0, plain);
    EXPECT_THROW(curve.StartInterpolation(false, ObstacleWrapMode::ONCE), std::logic_error);
    EXPECT_THROW(curve.SetExplicitMode(), std::logic_error) << "until the next reset";
}
