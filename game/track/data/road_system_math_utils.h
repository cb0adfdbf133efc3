#pragma once

#include "engine/base/math.h"

namespace game {

struct RoadSystemMathUtils {
    // Cubic, with the control points p0, tangentP0, tangentP1, p1; t is clamped.
    static engine::Vector3 BezierDeCasteljau(engine::Vector3 p0, engine::Vector3 tangentP0,
                                             engine::Vector3 tangentP1, engine::Vector3 p1, float t);
    // From p0 to p1 with the tangents m0 and m1; t is not clamped.
    static engine::Vector3 CubicHermitSpline(engine::Vector3 p0, engine::Vector3 m0, engine::Vector3 p1,
                                             engine::Vector3 m1, float t);
    // Where p lies between A (0) and B (1), seen from above. Not a number when they stand above each other.
    static float ProjectPointToLineSegmentIgnoringYAndReturnT(engine::Vector3 A, engine::Vector3 B,
                                                              engine::Vector3 p);
    static float PointPlaneDistance(engine::Vector3 point, engine::Vector3 planeNormal,
                                    engine::Vector3 planePoint);
};

struct Triangle {
    // The centre of the circle through three points that are not on one line.
    static engine::Vector3 Excenter(engine::Vector3 p1, engine::Vector3 p2, engine::Vector3 p3);
};

}
