#include "game/track/data/road_system_math_utils.h"

namespace game {

using engine::Vector3;

Vector3 RoadSystemMathUtils::BezierDeCasteljau(Vector3 p0, Vector3 tangentP0, Vector3 tangentP1, Vector3 p1,
                                               float t) {
    const Vector3 a = lerp(p0, tangentP0, t), b = lerp(tangentP0, tangentP1, t), c = lerp(tangentP1, p1, t);
    return lerp(lerp(a, b, t), lerp(b, c, t), t);
}

Vector3 RoadSystemMathUtils::CubicHermitSpline(Vector3 p0, Vector3 m0, Vector3 p1, Vector3 m1, float t) {
    const float t2 = t * t, t3 = t2 * t;
    return p0 * (2 * t3 - 3 * t2 + 1) + m0 * (t3 - 2 * t2 + t) + p1 * (3 * t2 - 2 * t3) + m1 * (t3 - t2);
}

float RoadSystemMathUtils::ProjectPointToLineSegmentIgnoringYAndReturnT(Vector3 A, Vector3 B, Vector3 p) {
    const float x = B.x - A.x, z = B.z - A.z;
    return ((p.x - A.x) * x + (p.z - A.z) * z) / (x * x + z * z);
}

float RoadSystemMathUtils::PointPlaneDistance(Vector3 point, Vector3 planeNormal, Vector3 planePoint) {
    return dot(planeNormal, point) - dot(planeNormal, planePoint);
}

Vector3 Triangle::Excenter(Vector3 p1, Vector3 p2, Vector3 p3) {
    const float d = 2 * cross(p2 - p1, p3 - p2).lengthSquared();
    const float a = (p2 - p3).lengthSquared() * dot(p1 - p2, p1 - p3) / d;
    const float b = (p1 - p3).lengthSquared() * dot(p2 - p1, p2 - p3) / d;
    const float c = (p1 - p2).lengthSquared() * dot(p3 - p1, p3 - p2) / d;
    return p1 * a + p2 * b + p3 * c;
}

}
