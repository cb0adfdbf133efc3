/*
 * Computes curves, projections, plane maths, aiming, colour blends and shuffles as static
 * functions that keep no state of their own. What has to last between calls, such as the velocity
 * of a damped value, is held by the caller and passed by reference. The projection functions share
 * two parameter formulas, one in full 3D and one on the XZ plane, and the aiming overloads share
 * one template built on the quadratic solver. Vectors go through the lowercase engine lerp where t
 * must be clamped and through this struct's own Lerp where it must not.
 */
#include "game/track/data/road_system_math_utils.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

#include <bit>
#include <chrono>
#include <numeric>

namespace game {

// Repeated blending: four points become three, then two, then the one on the curve. At t = 0.5 the
// weights come out as 1/8, 3/8, 3/8 and 1/8.
Vector3 RoadSystemMathUtils::BezierDeCasteljau(Vector3 p0, Vector3 tangentP0, Vector3 tangentP1, Vector3 p1,
                                               float t) {
    const Vector3 a = lerp(p0, tangentP0, t), b = lerp(tangentP0, tangentP1, t), c = lerp(tangentP1, p1, t);
    return lerp(lerp(a, b, t), lerp(b, c, t), t);
}

// The weights of p0 and p1 add up to 1 for every t, and those of m0 and m1 vanish at both ends, so
// the curve passes exactly through p0 and p1.
Vector3 RoadSystemMathUtils::CubicHermitSpline(Vector3 p0, Vector3 m0, Vector3 p1, Vector3 m1, float t) {
    const float t2 = t * t, t3 = t2 * t;
    return p0 * (2 * t3 - 3 * t2 + 1) + m0 * (t3 - 2 * t2 + t) + p1 * (3 * t2 - 2 * t3) + m1 * (t3 - t2);
}

float RoadSystemMathUtils::ProjectPointToLineSegmentIgnoringYAndReturnT(Vector3 A, Vector3 B, Vector3 p) {
    const float x = B.x - A.x, z = B.z - A.z;
    return ((p.x - A.x) * x + (p.z - A.z) * z) / (x * x + z * z);
}

// Signed: positive on the side the normal points to. It is a true distance only for a normal of
// length 1, otherwise it is scaled by that length.
float RoadSystemMathUtils::PointPlaneDistance(Vector3 point, Vector3 planeNormal, Vector3 planePoint) {
    return dot(planeNormal, point) - dot(planeNormal, planePoint);
}

// Turns by at most maxDegreesDelta and stops at the target. For rotations 90 degrees apart the dot
// product is about 0.707, so angle is 90 and a step of 30 gives the fraction 1/3.
Quaternion RoadSystemMathUtils::RotateTowards(Quaternion from, Quaternion to, float maxDegreesDelta) {
    if (maxDegreesDelta == 0) return from;
    const float d = dot(from, to);
    if (d > 0.999999f) return from;
    // q and -q are the same rotation, so the sign is dropped. The cap at 1 keeps rounding from
    // pushing acos out of its domain, and the test below keeps a near-zero angle out of the
    // division.
    const float nearness = std::fmin(std::abs(d), 1.0f);
    if (nearness > 0.999999f) return to;
    const float angle = 2 * std::acos(nearness) * engine::radiansToDegrees;
    return slerpUnclamped(from, to, std::fmin(1.0f, maxDegreesDelta / angle));
}

float RoadSystemMathUtils::SmoothDamp(float current, float target, float& currentVelocity, float smoothTime,
                                      float maxSpeed) {
    return SmoothDamp(current, target, currentVelocity, smoothTime, maxSpeed, engine::frame::delta());
}

// currentVelocity is read and written, so each damped value needs its own variable, kept from call
// to call.
float RoadSystemMathUtils::SmoothDamp(float current, float target, float& currentVelocity, float smoothTime,
                                      float maxSpeed, float deltaTime) {
    // The engine takes deltaTime before maxSpeed, the reverse of this signature. Both are floats,
    // so the compiler would not notice a swap.
    return engine::smoothDamp(current, target, currentVelocity, smoothTime, deltaTime, maxSpeed);
}

// Column 2 serves as forward and column 1 as up. Column 0 is not read, so a mirrored x axis is
// lost.
Quaternion RoadSystemMathUtils::QuaternionFromMatrix(const engine::Matrix& m) {
    return Quaternion::lookRotation(m.column(2), m.column(1));
}

Vector3 RoadSystemMathUtils::LineIntersection(Vector3 a1, Vector3, Vector3 b1, Vector3) {
    return Lerp(a1, b1, 0.5f);
}

Vector3 RoadSystemMathUtils::BezierInterpolation(Vector3 p0, Vector3 p1, Vector3 p2, float t) {
    const float s = 1 - t;
    return p0 * (s * s) + p1 * (2 * s * t) + p2 * (t * t);
}

// A Catmull-Rom curve: p0 and p3 are not touched, they only set the slopes, which are (p2 - p0) /
// 2 at p1 and (p3 - p1) / 2 at p2. Neighbouring pieces therefore join without a kink.
Vector3 RoadSystemMathUtils::CubicInterpolation(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float x) {
    const Vector3 bend = 2 * p0 - 5 * p1 + 4 * p2 - p3;
    return p1 + 0.5f * x * (p2 - p0 + x * (bend + x * (3 * (p1 - p2) + p3 - p0)));
}

// ---------------------------------------------------------------- planes and lines

Vector4 RoadSystemMathUtils::PlaneEquation(Vector3 planeNormal, Vector3 planePoint) {
    // Points on the plane satisfy dot(normal, point) + w = 0, which is the form
    // CalculateReflectionMatrix expects.
    return {planeNormal.x, planeNormal.y, planeNormal.z, -dot(planeNormal, planePoint)};
}

// The normal enters twice, once in the distance and once as the direction, so it must have length
// 1. A length of 2 would move the point four times too far.
Vector3 RoadSystemMathUtils::PointPlaneProjection(Vector3 point, Vector3 planeNormal, Vector3 planePoint) {
    return point - planeNormal * PointPlaneDistance(point, planeNormal, planePoint);
}

// Needs a unit normal, and builds on the default matrix being the identity. For the plane y = 3,
// which is (0, 1, 0, -3), the y scale becomes 1 - 2 = -1 and the y translation 6, so a point at y
// = 1 lands at 5.
engine::Matrix RoadSystemMathUtils::CalculateReflectionMatrix(Vector4 plane) {
    engine::Matrix result;
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 4; ++column) result.m[column][row] -= 2 * plane[row] * plane[column];
    return result;
}

// Not clamped: below 0 lies before A, above 1 beyond B. A and B must differ, since equal points
// give 0 / 0 and so NaN.
float RoadSystemMathUtils::ProjectPointToLineSegmentAndReturnT(Vector3 A, Vector3 B, Vector3 p) {
    return dot(B - A, p - A) / (B - A).lengthSquared();
}

// Only the returned point is held to the segment. t keeps its raw value, so a caller can tell that
// p lies past an end.
Vector3 RoadSystemMathUtils::ProjectPointToLineSegment(Vector3 A, Vector3 B, Vector3 p, float& t) {
    t = ProjectPointToLineSegmentAndReturnT(A, B, p);
    return t < 0 ? A : t > 1 ? B : Lerp(A, B, t);
}

Vector3 RoadSystemMathUtils::ProjectPointToLineSegmentWithoutClamping(Vector3 A, Vector3 B, Vector3 p) {
    return Lerp(A, B, ProjectPointToLineSegmentAndReturnT(A, B, p));
}

// Height is ignored in finding t but not in the result, whose y is interpolated between A and B
// and does not come from p.
Vector3 RoadSystemMathUtils::ProjectPointToLineSegmentIgnoringY(Vector3 A, Vector3 B, Vector3 p, float& t) {
    t = ProjectPointToLineSegmentIgnoringYAndReturnT(A, B, p);
    return t < 0 ? A : t > 1 ? B : Lerp(A, B, t);
}

Vector3 RoadSystemMathUtils::ProjectPointToLineSegmentIgnoringYWithoutClamping(Vector3 A, Vector3 B,
                                                                               Vector3 p) {
    return Lerp(A, B, ProjectPointToLineSegmentIgnoringYAndReturnT(A, B, p));
}

// Sine and cosine both carry the lengths of a and b, which cancel in atan2, so only n must have
// length 1. From the x axis to the y axis about z gives 90, the other way round -90.
float RoadSystemMathUtils::AngleSigned(Vector3 a, Vector3 b, Vector3 n) {
    return std::atan2(dot(n, cross(a, b)), dot(a, b)) * engine::radiansToDegrees;
}

// A negative size is taken as positive and then halved, so a size of -4 reaches 2 to each side of
// the centre.
engine::Bounds RoadSystemMathUtils::NewBounds(Vector3 center, Vector3 size) {
    return {center, Vector3(std::abs(size.x), std::abs(size.y), std::abs(size.z)) * 0.5f};
}

// ---------------------------------------------------------------- aiming

std::optional<std::pair<float, float>> RoadSystemMathUtils::SolveQuadratic(float a, float b, float c) {
    constexpr float none = 0.000001f;
    // Without a squared term the equation is linear and its one root is returned twice. If b
    // vanishes too, either every t fits and 0 stands for them, or none does.
    if (std::abs(a) < none) {
        if (std::abs(b) >= none) return std::pair(-c / b, -c / b);
        if (std::abs(c) < none) return std::pair(0.0f, 0.0f);
        return {};
    }
    // A negative discriminant makes sqrt return NaN, which is how the lack of real roots is
    // noticed.
    const float root = std::sqrt(b * b - 4 * a * c);
    if (std::isnan(root)) return {};
    return std::pair((-b - root) / (2 * a), (root - b) / (2 * a));
}

namespace {

// Finds the time t at which a shot of the given speed has flown as far as the target then is from
// the shooter: |way + velocity * t| = speed * t, squared and sorted by powers of t. A resting
// target 10 away and a speed of 5 give the roots 2 and -2, so t is 2. On failure the output is
// left at zero.
template <class Vector> bool aim(Vector from, Vector target, Vector velocity, float speed, Vector& at) {
    at = {};
    const Vector way = target - from;
    const auto times = RoadSystemMathUtils::SolveQuadratic(velocity.lengthSquared() - speed * speed,
                                                           2 * dot(way, velocity), way.lengthSquared());
    if (!times) return false;
    // The earlier hit wins unless it lies in the past. A shooter standing on the target gets no
    // positive time and so false; writing the test as !(t > 0) turns away NaN as well.
    float t = std::fmin(times->first, times->second);
    if (t < 0) t = std::fmax(times->first, times->second);
    if (!(t > 0)) return false;
    at = target + velocity * t;
    return true;
}

}

bool RoadSystemMathUtils::CalculateIntersection(Vector2 srcPos, Vector2 targetPos, Vector2 targetVelocity,
                                                float firingSpeed, Vector2& shootAtPosition) {
    return aim(srcPos, targetPos, targetVelocity, firingSpeed, shootAtPosition);
}

bool RoadSystemMathUtils::CalculateIntersection(Vector3 srcPos, Vector3 targetPos, Vector3 targetVelocity,
                                                float firingSpeed, Vector3& shootAtPosition) {
    return aim(srcPos, targetPos, targetVelocity, firingSpeed, shootAtPosition);
}

// ---------------------------------------------------------------- colours, chance, speed

engine::Color32 RoadSystemMathUtils::Lerp(engine::Color32 a, engine::Color32 b, float t) {
    const auto mix = [t](uint8_t from, uint8_t to) {
        return static_cast<uint8_t>(engine::toInt(Lerp(static_cast<float>(from), static_cast<float>(to), t)));
    };
    return {mix(a.r, b.r), mix(a.g, b.g), mix(a.b, b.b), mix(a.a, b.a)};
}

// The weight starts and ends with slope 0: t = 0.25 gives about 0.156 and t = 0.5 gives 0.5.
Color RoadSystemMathUtils::SmoothStep(Color from, Color to, float t) {
    t = engine::clamp01(t);
    const float s = t * t * (3 - 2 * t);
    return from * (1 - s) + to * s;
}

float RoadSystemMathUtils::RandomSign() {
    return engine::random::value() < 0.5f ? -1.0f : 1.0f;
}

Vector3 RoadSystemMathUtils::InsideUnitHemisphere(Vector3 up) {
    const Vector3 point = engine::random::insideUnitSphere();
    return point.normalized() * std::abs(dot(point, up));
}

// Fills the range in order, then swaps random pairs, between two and three times as many as there
// are numbers. 3 and 7 give 3, 4, 5, 6 in some order after 8 to 12 swaps; max at or below min
// gives an empty list.
std::vector<int32_t> RoadSystemMathUtils::RandomArrayInRange(int32_t min, int32_t max) {
    std::vector<int32_t> numbers(static_cast<size_t>(std::max(max - min, 0)));
    std::iota(numbers.begin(), numbers.end(), min);
    const auto count = static_cast<int32_t>(numbers.size());
    for (int32_t swaps = engine::random::range(2 * count, 3 * count); swaps > 0; --swaps) {
        // This must be a reference, or the swap would change a copy. Both picks may be the same
        // element, which merely wastes a swap.
        int32_t& first = engine::random::pick(numbers);
        std::swap(first, engine::random::pick(numbers));
    }
    return numbers;
}

// For positive x only. Shifting the bits halves the exponent and the subtraction negates it, which
// gives a first guess; zero yields a large finite number instead of infinity.
float RoadSystemMathUtils::InvSqrt(float x) {
    const float y = std::bit_cast<float>(0x5F3759DF - (std::bit_cast<int32_t>(x) >> 1));
    // One Newton step towards 1 / sqrt(x). An exact guess stays put: for x = 4 and y = 0.5 the
    // bracket is 1.
    return y * (1.5f - 0.5f * x * y * y);
}

void RoadSystemMathUtils::BenchmarkInvSqrt() {
    using Clock = std::chrono::steady_clock;
    const auto seconds = [](Clock::duration time) { return std::chrono::duration<double>(time).count(); };
    const Clock::time_point start = Clock::now(), begin = Clock::now();
    // volatile forces each read and write, so the compiler can't drop the loop whose result nobody
    // uses.
    volatile float a = 10;
    for (int i = 0; i < 100000; ++i) a = a + InvSqrt(a);
    engine::logInfo(
        engine::str("Slow time: ", seconds(begin - start), " Fast time: ", seconds(Clock::now() - begin)));
}

// Weights the corners so that the weights add up to 1. In a right triangle the corner with the
// right angle gets 0 and the others 0.5 each, which is the middle of the longest side. Points on
// one line make d zero.
Vector3 Triangle::Excenter(Vector3 p1, Vector3 p2, Vector3 p3) {
    const float d = 2 * cross(p2 - p1, p3 - p2).lengthSquared();
    const float a = (p2 - p3).lengthSquared() * dot(p1 - p2, p1 - p3) / d;
    const float b = (p1 - p3).lengthSquared() * dot(p2 - p1, p2 - p3) / d;
    const float c = (p1 - p2).lengthSquared() * dot(p3 - p1, p3 - p2) / d;
    return p1 * a + p2 * b + p3 * c;
}

// The product of the sides over four times the area; the cross product's length is already twice
// the area. Sides of 2, 2 and 2.83 give 11.31 / 8, about 1.41.
float Triangle::CircumcircleRaduis(Vector3 p1, Vector3 p2, Vector3 p3) {
    const float sides = distance(p1, p2) * distance(p2, p3) * distance(p3, p1);
    return sides / (2 * cross(p2 - p1, p3 - p1).length());
}

}
