/*
 * Checks the geometry helpers on input whose results can be worked out by hand, and puts the
 * degenerate cases beside the ordinary ones: equal rotations, equations without roots, targets
 * that can't be reached, empty ranges. No scene is needed, since a call is judged by what it
 * returns and by the reference it fills in.
 */
#include "game/presentation/camera/math_utils.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace game;

TEST(MathUtils, TurnsByNoMoreThanAsked) {
    const Quaternion from, to = Quaternion::euler(0, 90, 0);
    // All four parts negated give the same rotation. The angle between them is 0, so the target
    // itself is returned, with its w of -1.
    const Quaternion other{-from.x, -from.y, -from.z, -from.w};
    EXPECT_NEAR(angle(MathUtils::RotateTowards(from, to, 30), Quaternion::euler(0, 30, 0)), 0, 0.1f);
    // 200 is more than the 90 between them, and the turn stops at the target.
    EXPECT_NEAR(angle(MathUtils::RotateTowards(from, to, 200), to), 0, 0.1f);
    EXPECT_EQ(MathUtils::RotateTowards(from, to, 0).y, 0);
    EXPECT_EQ(MathUtils::RotateTowards(from, other, 10).w, -1);
}

TEST(MathUtils, RootsOfAQuadratic) {
    using Roots = std::optional<std::pair<float, float>>;
    // The three coefficients are packed into a vector. x² - 4 gives both roots, the smaller first;
    // 2x - 4 is linear and gives its root twice; 0 = 0 counts as 0; 1 = 0 and x² + 1 have none.
    const std::pair<Vector3, Roots> cases[] = {{{1, 0, -4}, {{-2, 2}}},
                                               {{0, 2, -4}, {{2, 2}}},
                                               {{0, 0, 0}, {{0, 0}}},
                                               {{0, 0, 1}, {}},
                                               {{1, 0, 1}, {}}};
    for (const auto& [of, roots] : cases)
        EXPECT_EQ(RoadSystemMathUtils::SolveQuadratic(of.x, of.y, of.z), roots) << of.x << of.y << of.z;
}

TEST(MathUtils, AimsAheadOfATarget) {
    Vector3 at;
    EXPECT_TRUE(MathUtils::CalculateIntersection(Vector3(), Vector3(0, 0, 10), Vector3(3, 0, 0), 5, at));
    // Shot and target must need the same time: the one goes at 5, the other drifts at 3. After 2.5
    // seconds they meet at (7.5, 0, 10), which is 12.5 away.
    EXPECT_NEAR(at.length() / 5, at.x / 3, 0.001f);
    // At 9 it flees faster than the shot's 5. The result is cleared too, so the earlier point
    // doesn't remain.
    EXPECT_FALSE(MathUtils::CalculateIntersection(Vector3(), Vector3(0, 0, 10), Vector3(0, 0, 9), 5, at));
    EXPECT_EQ(at, Vector3());
    Vector2 flat;
    // At equal speed and without distance any moment would fit, which counts as no answer.
    EXPECT_FALSE(MathUtils::CalculateIntersection(Vector2{}, Vector2{}, Vector2{5, 0}, 5, flat));
}

TEST(MathUtils, LinesPlanesAndCurves) {
    const Vector3 a{0, 0, 0}, b{10, 10, 0};
    float t;
    EXPECT_EQ(MathUtils::ProjectPointToLineSegment(a, b, {20, 20, 0}, t), b);
    // The point is held at the end of the segment, but t isn't: it tells that the projection lies
    // twice as far out.
    EXPECT_NEAR(t, 2, 0.0001f);
    // Only x and z decide, so the -99 has no effect. Half the way along gives the height 5 of the
    // line itself.
    EXPECT_EQ(MathUtils::ProjectPointToLineSegmentIgnoringY(a, b, {5, -99, 3}, t), Vector3(5, 5, 0));
    EXPECT_EQ(MathUtils::ProjectPointToLineSegmentWithoutClamping(a, b, {20, 20, 0}), Vector3(20, 20, 0));
    EXPECT_EQ(MathUtils::PointPlaneProjection({1, 5, 2}, Vector3::up(), {0, 1, 0}), Vector3(1, 1, 2));
    const Vector4 plane = MathUtils::PlaneEquation(Vector3::up(), {0, 1, 0});
    // Mirrored at y = 1 the height 5 becomes 2 * 1 - 5 = -3.
    EXPECT_EQ(MathUtils::CalculateReflectionMatrix(plane).point({1, 5, 2}), Vector3(1, -3, 2));
    // The weights are 0.25, 0.5 and 0.25, so x is 2.5 + 2.5 and y is 0.5 * 10.
    EXPECT_EQ(MathUtils::BezierInterpolation(a, {5, 10, 0}, {10, 0, 0}, 0.5f), Vector3(5, 5, 0));
    // Points at equal distances on a line give a straight curve, where a quarter of the time is a
    // quarter of the way.
    EXPECT_EQ(MathUtils::CubicInterpolation({-1, 0, 0}, a, {1, 0, 0}, {2, 0, 0}, 0.25f),
              Vector3(0.25f, 0, 0));
    EXPECT_NEAR(MathUtils::AngleSigned({0, 0, 1}, {1, 0, 0}, Vector3::up()), 90, 0.001f);
    EXPECT_NEAR(MathUtils::InvSqrt(4), 0.5f, 0.001f);
}

TEST(MathUtils, ShufflesARange) {
    std::vector<int32_t> numbers = MathUtils::RandomArrayInRange(3, 9);
    // The order is random and is removed by sorting. What remains shows that 3 belongs to the
    // range and 9 doesn't.
    std::sort(numbers.begin(), numbers.end());
    EXPECT_EQ(numbers, (std::vector<int32_t>{3, 4, 5, 6, 7, 8}));
    EXPECT_TRUE(MathUtils::RandomArrayInRange(3, 3).empty());
}
