/*
 * Checks rotations, rounding, matrices, damping and curves at the points where formulas tend to
 * break: poles, opposite directions, zero quaternions, halves and zero time steps. Results that
 * pass through floating point are compared by distance or angle, since their last digits may
 * differ.
 */
#include "engine/base/math.h"

#include "engine/base/curve.h"

#include <gtest/gtest.h>

#include <limits>

using namespace engine;

namespace {

void expectNear(Vector3 a, Vector3 b, float tolerance = 1e-4f) {
    EXPECT_LT(distance(a, b), tolerance)
        << a.x << " " << a.y << " " << a.z << " against " << b.x << " " << b.y << " " << b.z;
}

}

TEST(Math, EulerAnglesTurnAboutZThenXThenY) {
    // About z the right axis goes up, about x up goes forward, about y forward goes right.
    expectNear(Quaternion::euler(90, 90, 90) * Vector3::right(), Vector3::right());
    expectNear(Quaternion::euler(0, 90, 0) * Vector3::forward(), Vector3::right());
    expectNear(Quaternion::euler(90, 0, 0) * Vector3::forward(), -Vector3::up());
}

// At 90 and -90 about x, the y and z turns share one axis and many triples mean the same rotation.
// So the rotations are compared, not the angles.
TEST(Math, EulerAnglesReadBackAsTheSameRotation) {
    for (float x : {0.0f, 30.0f, 89.9f, 90.0f, -90.0f, 271.0f})
        for (float y : {0.0f, 45.0f, 200.0f, -10.0f})
            for (float z : {0.0f, 5.0f, 170.0f, -60.0f}) {
                const Quaternion q = Quaternion::euler(x, y, z);
                const Vector3 read = q.eulerAngles();
                for (int i = 0; i < 3; ++i) {
                    EXPECT_GE(read[i], 0);
                    EXPECT_LT(read[i], 360);
                }
                EXPECT_LT(angle(q, Quaternion::euler(read)), 0.3f) << x << " " << y << " " << z;
            }
}

TEST(Math, LookRotationFacesItsDirection) {
    // Straight back has no single axis to turn about from forward, and straight up is parallel to
    // the usual up direction; both still need an answer.
    for (Vector3 way :
         {Vector3{0, 0, 1}, Vector3{1, 2, -3}, Vector3{-1, 0, 0}, Vector3{0, 0, -1}, Vector3{0, 1, 0}}) {
        const Quaternion q = Quaternion::lookRotation(way);
        expectNear(q * Vector3::forward(), way.normalized());
        expectNear(Quaternion::fromTo(Vector3::forward(), way) * Vector3::forward(), way.normalized());
    }
    EXPECT_GT((Quaternion::lookRotation({1, 0, 1}) * Vector3::up()).y, 0.999f);
}

TEST(Math, UnsetRotationsLeaveVectorsAlone) {
    const Quaternion unset{0, 0, 0, 0};
    expectNear(unset * Vector3{1, 2, 3}, {1, 2, 3});
    // A product with an unset rotation stays unset; normalizing it gives the identity and does not
    // divide by zero.
    EXPECT_EQ((unset * Quaternion::euler(10, 0, 0)).w, 0);
    EXPECT_EQ(unset.normalized(), Quaternion::identity());
}

TEST(Math, NumbersBecomeIntsWithoutSurprise) {
    constexpr int smallest = std::numeric_limits<int>::min();
    EXPECT_EQ(toInt(2.9), 2);
    EXPECT_EQ(toInt(-2.9), -2);
    // What has no `int` value gives the smallest `int`: NaN, infinity and 3e9, which is above
    // 2147483647.
    EXPECT_EQ(toInt(NAN), smallest);
    EXPECT_EQ(toInt(INFINITY), smallest);
    EXPECT_EQ(toInt(3e9), smallest);
    // Halves go to the even neighbour: 0.5 to 0, 1.5 to 2, -2.5 to -2.
    EXPECT_EQ(roundToInt(0.5), 0);
    EXPECT_EQ(roundToInt(1.5), 2);
    EXPECT_EQ(roundToInt(-2.5), -2);
    EXPECT_EQ(roundToInt(-2.6), -3);
}

TEST(Math, MatricesInvertAlsoWhenMirrored) {
    const Matrix matrix = Matrix::pose({1, 2, 3}, Quaternion::euler(20, 40, 60), {-1, 2, 0.5f});
    // The determinant is the product of the scales, -1 * 2 * 0.5 = -1; a rotation and a move do
    // not change it.
    EXPECT_LT(matrix.determinant(), 0);
    expectNear(matrix.inverse().point(matrix.point({4, 5, 6})), {4, 5, 6});
}

TEST(Math, DampingNeverPassesItsGoal) {
    float value = 0, speed = 0;
    // 200 steps of 0.02 are 4 seconds, forty times the smoothing time. `speed` carries over from
    // call to call.
    for (int i = 0; i < 200; ++i) {
        value = smoothDamp(value, 10, speed, 0.1f, 0.02f);
        ASSERT_LE(value, 10);
    }
    EXPECT_NEAR(value, 10, 0.01f);
    // No time passed means no movement, and no division by the step.
    EXPECT_EQ(smoothDamp(1, 10, speed, 0.1f, 0), 1);
}

TEST(Curve, EndsClampLoopOrSwing) {
    Curve curve = Curve::linear(0, 0, 2, 4);
    EXPECT_FLOAT_EQ(curve.evaluate(1), 2);
    EXPECT_FLOAT_EQ(curve.evaluate(5), 4);
    curve.after = CurveEnd::Loop;
    // Time 5 on a curve of length 2 is 1 into the third round, which gives 2.
    EXPECT_FLOAT_EQ(curve.evaluate(5), 2);
    curve.after = CurveEnd::PingPong;
    // The second round runs backwards, so time 3 reads like time 1.
    EXPECT_FLOAT_EQ(curve.evaluate(3), 2);
    // Only `after` was changed; before the start the curve still clamps to its first value.
    EXPECT_FLOAT_EQ(curve.evaluate(-1), 0);
    EXPECT_FLOAT_EQ(Curve::ease().evaluate(0.5f), 0.5f);
    EXPECT_EQ(Curve{}.evaluate(1), 0);
}
