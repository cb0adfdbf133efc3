#pragma once

#include "game/engine.h"

#include <cmath>
#include <optional>
#include <utility>
#include <vector>

namespace game {

// Formulas for roads, cameras and what moves in a scene. t is clamped only where it says so.
struct RoadSystemMathUtils {
    // Cubic, with the control points p0, tangentP0, tangentP1, p1; t is clamped.
    static Vector3 BezierDeCasteljau(Vector3 p0, Vector3 tangentP0, Vector3 tangentP1, Vector3 p1, float t);
    // From p0 to p1 with the tangents m0 and m1; t is not clamped.
    static Vector3 CubicHermitSpline(Vector3 p0, Vector3 m0, Vector3 p1, Vector3 m1, float t);
    // Where p lies between A (0) and B (1), seen from above. Not a number when they stand above each other.
    static float ProjectPointToLineSegmentIgnoringYAndReturnT(Vector3 A, Vector3 B, Vector3 p);
    static float PointPlaneDistance(Vector3 point, Vector3 planeNormal, Vector3 planePoint);

    static Quaternion RotateTowards(Quaternion from, Quaternion to, float maxDegreesDelta);
    // A critically damped approach over the time of this frame, or a given one.
    static float SmoothDamp(float current, float target, float& currentVelocity, float smoothTime,
                            float maxSpeed = INFINITY);
    static float SmoothDamp(float current, float target, float& currentVelocity, float smoothTime,
                            float maxSpeed, float deltaTime);

    static Quaternion QuaternionFromMatrix(const engine::Matrix& m);
    // Halfway between the lines' first points.
    static Vector3 LineIntersection(Vector3 a1, Vector3 a2, Vector3 b1, Vector3 b2);
    static Vector3 BezierInterpolation(Vector3 p0, Vector3 p1, Vector3 p2, float t);
    // From p1 (0) to p2 (1).
    static Vector3 CubicInterpolation(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float x);

    static Vector4 PlaneEquation(Vector3 planeNormal, Vector3 planePoint);
    static Vector3 PointPlaneProjection(Vector3 point, Vector3 planeNormal, Vector3 planePoint);
    static engine::Matrix CalculateReflectionMatrix(Vector4 plane);

    // The point of the segment nearest to p; t says where on the line through A (0) and B (1) p lies.
    static Vector3 ProjectPointToLineSegment(Vector3 A, Vector3 B, Vector3 p, float& t);
    static float ProjectPointToLineSegmentAndReturnT(Vector3 A, Vector3 B, Vector3 p);
    static Vector3 ProjectPointToLineSegmentWithoutClamping(Vector3 A, Vector3 B, Vector3 p);
    static Vector3 ProjectPointToLineSegmentIgnoringY(Vector3 A, Vector3 B, Vector3 p, float& t);
    static Vector3 ProjectPointToLineSegmentIgnoringYWithoutClamping(Vector3 A, Vector3 B, Vector3 p);

    // Degrees from a to b, seen against the axis.
    static float AngleSigned(Vector3 a, Vector3 b, Vector3 n);
    static float SqrMagnitude(float dx, float dy) { return dx * dx + dy * dy; }
    static float RandomSign();
    static engine::Bounds NewBounds(Vector3 center, Vector3 size);
    static Vector3 InsideUnitHemisphere(Vector3 up = Vector3::up());

    // The roots of a t² + b t + c.
    static std::optional<std::pair<float, float>> SolveQuadratic(float a, float b, float c);
    // Where to aim at a moving target; false when it can't be hit.
    static bool CalculateIntersection(Vector2 srcPos, Vector2 targetPos, Vector2 targetVelocity,
                                      float firingSpeed, Vector2& shootAtPosition);
    static bool CalculateIntersection(Vector3 srcPos, Vector3 targetPos, Vector3 targetVelocity,
                                      float firingSpeed, Vector3& shootAtPosition);

    static Vector3 Lerp(Vector3 from, Vector3 to, float t) { return engine::lerpUnclamped(from, to, t); }
    static Vector2 Lerp(Vector2 from, Vector2 to, float t) { return engine::lerpUnclamped(from, to, t); }
    static float Lerp(float from, float to, float t) { return engine::lerpUnclamped(from, to, t); }
    static engine::Color32 Lerp(engine::Color32 a, engine::Color32 b, float t);
    // t is clamped.
    static Color SmoothStep(Color from, Color to, float t);
    static float GetMaxComponent(Vector3 v) { return std::fmax(v.x, std::fmax(v.y, v.z)); }
    // The whole numbers from min to max - 1, shuffled.
    static std::vector<int32_t> RandomArrayInRange(int32_t min, int32_t max);

    // Fast and rough.
    static float InvSqrt(float x);
    static void BenchmarkInvSqrt();
};

struct Triangle {
    // The centre of the circle through three points that are not on one line.
    static Vector3 Excenter(Vector3 p1, Vector3 p2, Vector3 p3);
    // Its radius.
    static float CircumcircleRaduis(Vector3 p1, Vector3 p2, Vector3 p3);
};

}
