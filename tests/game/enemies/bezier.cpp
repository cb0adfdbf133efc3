/*
 * Checks a curve that is laid through points and then walked by distance. The curve is cut into
 * steps when it is built, and each request moves the walker on by the distance given, so the order
 * of requests matters. Reaching the end is told through a callback, whose values the fixture
 * collects.
 */
#include "game/enemies/bezier_util.h"

#include "engine/scene/scene_object.h"

#include <gtest/gtest.h>

using namespace game;

struct BezierWay : testing::Test {
    static Ref<SceneObject> point(Vector3 place, float turn = 0) {
        SceneObject& object = SceneObject::create("point");
        object.setPose(place, Quaternion::euler(0, turn, 0));
        return &object;
    }

    BezierUtil way;
    std::vector<float> overshoots;

    void follow(std::vector<Ref<SceneObject>> points) {
        way.Init(std::move(points), 0.5f);
        way.OnFinished([this](float overshoot) { overshoots.push_back(overshoot); });
    }
};

TEST_F(BezierWay, LeadsThroughItsPointsTheWayTheyFace) {
    follow({point({0, 0, 0}), point({0, 0, 1.5f}), point({2, 0, 1.5f}, 90)});
    // Stretches of 1.5 and 2 are cut into steps of 0.5, which makes 3 and 4, and the end point
    // adds one. So the second point has index 3.
    ASSERT_EQ(way.position.size(), 3u + 4 + 1);
    EXPECT_LT(distance(way.position[3], {0, 0, 1.5f}), 1e-5f);
    EXPECT_LT(distance(way.EndPoint(), {2, 0, 1.5f}), 1e-5f);
    // It leaves the second one ahead and comes to the last one from the left.
    EXPECT_GT(way.position[4].z, 1.6f);
    // The last step goes more sideways than ahead, because the last point is turned by 90 degrees.
    EXPECT_GT(way.position[7].x - way.position[6].x, std::abs(way.position[7].z - way.position[6].z));
}

TEST_F(BezierWay, IsWalkedByItsLength) {
    follow({point({0, 0, 0}), point({0, 0, 10})});
    ASSERT_EQ(way.position.size(), 21u);
    EXPECT_EQ(way.GetPointAtDistance(0), Vector3(0, 0, 0));
    EXPECT_EQ(way.curindex, 0);
    const float length = way.totalDistance;
    EXPECT_NEAR(length, 10, 1e-4f);
    EXPECT_NEAR(way.GetPointAtDistance(4.3f).z, 4.3f, 1e-4f);
    EXPECT_GT(way.getNextPos().z, 4.3f);
    // Together with the 4.3 before, this stops 0.1 short of the end.
    way.GetPointAtDistance(length - 4.3f - 0.1f);
    EXPECT_TRUE(overshoots.empty());
    // Asks for 0.4 with 0.1 left: the walker stays at the end, and the 0.3 too much is reported.
    EXPECT_EQ(way.GetPointAtDistance(0.4f), Vector3(0, 0, 10));
    // Going on past the end must not report it a second time.
    way.GetPointAtDistance(1);
    ASSERT_EQ(overshoots.size(), 1u);
    EXPECT_NEAR(overshoots[0], 0.3f, 1e-4f);
}

TEST_F(BezierWay, BuiltAnewBeginsAnewAndStillTellsItsEnd) {
    follow({point({0, 0, 0}), point({0, 0, 10})});
    way.GetPointAtDistance(6);
    // The walker begins at 0 again, so the 6 already walked don't count. The callback was not set
    // anew and still has to be called.
    way.Init({point({5, 0, 0}), point({5, 0, 3})}, 0.5f);
    EXPECT_NEAR(way.GetPointAtDistance(1).z, 1, 1e-4f);
    way.GetPointAtDistance(9);
    EXPECT_EQ(overshoots.size(), 1u);
}

TEST_F(BezierWay, WithTwoPointsInOnePlaceGoesOnFromThere) {
    // The first stretch has no length. It must add nothing to the total and not hold up the
    // walker.
    follow({point({0, 0, 0}), point({0, 0, 0}), point({0, 0, 2})});
    EXPECT_NEAR(way.totalDistance, 2, 1e-4f);
    EXPECT_NEAR(way.GetPointAtDistance(1).z, 1, 1e-4f);
}
