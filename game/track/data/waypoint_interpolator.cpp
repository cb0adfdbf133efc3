/*
 * Turns the few authored way points of a chunk into a dense list, and answers where on such a list
 * a place or a share of the length lies. GetInterpolator picks one of four shapes, two of which
 * share generateCurve. Each Generate walks the stretches between neighbouring authored points and
 * collects its output in a Dense, which counts the distance run. The distances are normalized
 * after the last stretch, and only then are the two end points replaced. The queries at the bottom
 * depend on the order of the list, and the one by share also on the normalized distances.
 */
#include "game/track/data/waypoint_interpolator.h"

#include "game/track/data/road_system_math_utils.h"

#include <algorithm>
#include <utility>

namespace game {
namespace {

using Waypoints = std::vector<TrackWaypoint>;

// Everything that lies between two way points but for the place.
TrackWaypoint blend(const TrackWaypoint& a, const TrackWaypoint& b, float t) {
    // Position, rotation and both distances keep their defaults, so the caller has to set what it
    // needs. That makes blend(p, p, 0) a copy of the cross-section of p without its place.
    TrackWaypoint result;
    result.halfWidth = engine::lerpUnclamped(a.halfWidth, b.halfWidth, t);
    result.height = engine::lerpUnclamped(a.height, b.height, t);
    result.leftSegment = engine::lerpUnclamped(a.leftSegment, b.leftSegment, t);
    result.rightSegment = engine::lerpUnclamped(a.rightSegment, b.rightSegment, t);
    result.trackColor = lerp(a.trackColor, b.trackColor, t);
    result.sidewallColor = lerp(a.sidewallColor, b.sidewallColor, t);
    // One marked end is enough to mark every point blended between the two.
    result.dontTrackCamera = a.dontTrackCamera || b.dontTrackCamera;
    return result;
}

TrackWaypoint blendWhole(const TrackWaypoint& a, const TrackWaypoint& b, float t) {
    TrackWaypoint result = blend(a, b, t);
    result.position = engine::lerpUnclamped(a.position, b.position, t);
    result.rotation = lerp(a.rotation, b.rotation, t);
    result.trackDistanceNormalized =
        engine::lerpUnclamped(a.trackDistanceNormalized, b.trackDistanceNormalized, t);
    result.trackDistanceAbsolute = engine::lerpUnclamped(a.trackDistanceAbsolute, b.trackDistanceAbsolute, t);
    return result;
}

// The list under construction, with the distance run so far.
struct Dense {
    // The caller's own list: begin and normalize write into it.
    Waypoints& authored;
    // Values below 1 count as 1.
    int32_t resolution;
    Waypoints points;
    // That of the next point to be added. add stamps it on the point, so a generator raises it
    // only after adding.
    float distance = 0;

    // Begins the stretch after an authored point; returns its steps (at least 1) and the points to make.
    std::pair<float, int32_t> begin(size_t stretch, float length) {
        // The index is the current size, so this has to run before the first point of the stretch
        // is added.
        authored[stretch].interpolatedStartAt = static_cast<int32_t>(points.size());
        // A stretch of a thousand kilometres comes from damaged data.
        const float steps =
            length < 1e6f ? std::ceil(length / static_cast<float>(std::max(resolution, 1))) : 0;
        // Other stretches leave out their end, because the next stretch or Corner supplies it; the
        // last one has to make it. 45 units at a resolution of 10 give 5 steps and 5 points, or 6
        // points in the last stretch. A length of 0 gives no point, or 1 in the last stretch,
        // while the steps returned stay at 1 so that callers can divide by them.
        const bool isLast = stretch + 2 == authored.size();
        return {std::max(steps, 1.0f), static_cast<int32_t>(steps) + isLast};
    }
    void add(TrackWaypoint point) {
        point.trackDistanceAbsolute = distance;
        points.push_back(std::move(point));
    }
    // The stamp of the last point is the length. `distance` is not, as it already includes the
    // step beyond that point.
    void normalize() {
        if (!points.empty())
            WaypointInterpolator::NormalizeTrackDistance(points.back().trackDistanceAbsolute, authored,
                                                         points);
    }
};

// Each edge of the road follows a cubic; the middle line lies between them.
template <class Edge>
Waypoints generateCurve(Waypoints& waypoints, int32_t resolution, bool isForceY, Edge edge) {
    Dense dense{waypoints, resolution};
    for (size_t i = 0; i + 1 < waypoints.size(); ++i) {
        const TrackWaypoint &a = waypoints[i], &b = waypoints[i + 1];
        const float chord = distance(a.position, b.position);
        const auto [steps, count] = dense.begin(i, chord);
        const float step = 1 / steps;
        // The tangents grow with the stretch: points 30 units apart get tangents of length 30.
        // Both edges share them and differ only in their end points.
        const Vector3 startTangent = a.forward() * chord, endTangent = b.forward() * chord;
        const Vector3 leftStart = a.positionLeft(), leftEnd = b.positionLeft();
        const Vector3 rightStart = a.positionRight(), rightEnd = b.positionRight();
        Vector3 position = a.position;
        float t = 0;
        for (int32_t k = 0; k < count; ++k) {
            TrackWaypoint point = blend(a, b, static_cast<float>(k) / steps);
            // Point k stands at k / steps but faces point k + 1, so the place ahead is computed
            // before the point is finished. In the last stretch the final pass therefore looks one
            // step past the end.
            t += step;
            const Vector3 left = edge(leftStart, startTangent, leftEnd, endTangent, t);
            const Vector3 right = edge(rightStart, startTangent, rightEnd, endTangent, t);
            const Vector3 next = left + (right - left) * 0.5f;
            const Vector3 forward = (next - position).normalized();
            // Forward crossed with the direction from left to right gives up, so the road banks
            // where one edge lies higher than the other.
            const Vector3 up = isForceY ? Vector3::up() : cross(forward, (right - left).normalized());
            point.position = position;
            point.rotation = Quaternion::lookRotation(forward, up);
            dense.add(std::move(point));
            dense.distance += distance(next, position);
            position = next;
        }
    }
    dense.normalize();
    if (!dense.points.empty()) {
        // Only after normalize do the authored points have the distances that these copies must
        // carry.
        dense.points.front() = waypoints.front();
        dense.points.back() = waypoints.back();
    }
    return std::move(dense.points);
}

struct WaypointInterpolatorCubicHermitSpline final : WaypointInterpolator {
    Waypoints Generate(Waypoints& waypoints, int32_t resolution, bool isForceY) const override {
        return generateCurve(waypoints, resolution, isForceY, RoadSystemMathUtils::CubicHermitSpline);
    }
};

struct WaypointInterpolatorDeCasteljau final : WaypointInterpolator {
    Waypoints Generate(Waypoints& waypoints, int32_t resolution, bool isForceY) const override {
        return generateCurve(
            waypoints, resolution, isForceY, [](Vector3 p0, Vector3 m0, Vector3 p1, Vector3 m1, float t) {
                // The inner control points lie half a tangent from the ends, 15 units along the
                // road's heading for points 30 apart. A third would give the same curve as a
                // Hermite spline with these tangents; half swings wider.
                return RoadSystemMathUtils::BezierDeCasteljau(p0, p0 + m0 * 0.5f, p1 - m1 * 0.5f, p1, t);
            });
    }
};

// Through exactly three points.
struct WaypointInterpolatorCircle final : WaypointInterpolator {
    // True when they are not.
    static bool CheckPointsInSameLine(Vector3 p1, Vector3 p2, Vector3 p3) {
        // Seen from p1, the other two lie in the same or in opposite directions when all are on
        // one line. Then, as with coinciding points, no single circle passes through them.
        const Vector3 a = (p2 - p1).normalized(), b = (p3 - p1).normalized();
        return !(p1 == p2 || p2 == p3 || p1 == p3 || a == b || a == -b);
    }

    Waypoints Generate(Waypoints& waypoints, int32_t resolution, bool) const override {
        // Another number of points, or three on one line, gives an empty list and not a different
        // shape.
        if (waypoints.size() != 3) return {};
        const Vector3 p0 = waypoints[0].position, p1 = waypoints[1].position, p2 = waypoints[2].position;
        if (!CheckPointsInSameLine(p0, p1, p2)) return {};
        const Vector3 center = Triangle::Excenter(p0, p1, p2);
        const float radius = distance(center, p0);
        Dense dense{waypoints, resolution};
        for (size_t i = 0; i < 2; ++i) {
            const TrackWaypoint &a = waypoints[i], &b = waypoints[i + 1];
            const Vector3 from = a.position - center, to = b.position - center;
            // The arc decides the number of steps, not the chord: a radius of 20 and 90 degrees
            // make 31.4 units, so 4 steps at a resolution of 10.
            const auto [steps, count] = dense.begin(i, radius * angle(from, to) * engine::degreesToRadians);
            const float step = 1 / steps;
            Vector3 position = a.position;
            float t = 0;
            for (int32_t k = 0; k < count; ++k) {
                // The summed steps can end slightly above 1, hence the clamp.
                TrackWaypoint point = blend(a, b, engine::clamp01(t));
                point.position = position;
                // Each point faces away from the one before it. The first has none and gets its
                // rotation after the loop.
                if (!dense.points.empty())
                    point.rotation = Quaternion::lookRotation(position - dense.points.back().position);
                dense.add(std::move(point));
                t += step;
                // Blends along the chord and pushes the result out to the radius. Equal steps of t
                // are not quite equal angles, so the distance is measured from point to point.
                const Vector3 next = center + lerp(from, to, t).normalized() * radius;
                dense.distance += distance(next, position);
                position = next;
            }
        }
        dense.normalize();
        Waypoints& points = dense.points;
        // Each end takes its rotation from its neighbour below, which needs two points.
        if (points.size() < 2) return {};
        points.front() = waypoints[0];
        points.front().rotation = Quaternion::lookRotation(points[1].position - p0);
        points.back() = waypoints[2];
        points.back().rotation = Quaternion::lookRotation(p2 - points[points.size() - 2].position);
        return std::move(points);
    }
};

// Straight stretches. Where the road turns, its inner edge has a corner, and one more point bridges the outer
// edge.
struct WaypointInterpolatorLineal final : WaypointInterpolator {
    Waypoints Generate(Waypoints& waypoints, int32_t resolution, bool) const override {
        const size_t size = waypoints.size();
        if (size < 2) return {};
        const std::vector<float> turns = Turns(waypoints);
        // Stretch i runs from ends[2 * i] to ends[2 * i + 1].
        const Waypoints ends = Ends(waypoints, turns);
        Dense dense{waypoints, resolution};
        for (size_t i = 0; i + 1 < size; ++i) {
            const TrackWaypoint &a = ends[2 * i], &b = ends[2 * i + 1];
            // Comes before begin, so that the points of the corner belong to the stretch behind it
            // and interpolatedStartAt names the new start. turns[0] is 0, so Corner can look back
            // to ends[2 * i - 1].
            if (turns[i] != 0) Corner(dense, ends, i, turns[i]);
            const auto [steps, count] = dense.begin(i, distance(a.position, b.position));
            const Vector3 stride = (b.position - a.position) / steps;
            Vector3 position = a.position;
            float t = 0;
            for (int32_t k = 0; k < count; ++k) {
                TrackWaypoint point = blend(a, b, engine::clamp01(t));
                point.position = position;
                // Only the first stretch can have two different rotations; Ends gives both ends of
                // a later one the same.
                point.rotation = slerp(a.rotation, b.rotation, t);
                dense.add(std::move(point));
                dense.distance += stride.length();
                position += stride;
                t += 1 / steps;
            }
        }
        if (dense.points.empty()) return {};
        // ends was filled before any distance was known, so the length is kept here and written
        // over the copy of its last point below.
        const float length = dense.points.back().trackDistanceAbsolute;
        dense.normalize();
        dense.points.front() = waypoints.front();
        TrackWaypoint& last = dense.points.back() = ends.back();
        last.trackDistanceAbsolute = length;
        last.trackDistanceNormalized = 1;
        return std::move(dense.points);
    }

private:
    // At each inner point: above 0 for a turn to the right, below 0 to the left.
    static std::vector<float> Turns(const Waypoints& waypoints) {
        // The first and the last point join no two stretches and stay 0.
        std::vector<float> turns(waypoints.size());
        for (size_t w = 1; w + 1 < waypoints.size(); ++w) {
            const Vector3 way = (waypoints[w + 1].position - waypoints[w].position).normalized();
            // The sideways part of the coming stretch in the frame of the point before: 1 when it
            // runs exactly to that point's right, -1 to its left, 0 when it goes straight on.
            turns[w] = dot(waypoints[w - 1].tangent(), way);
        }
        return turns;
    }

    // The road's edge at the inner (1) or outer (-1) side of a turn.
    static Vector3 Edge(const TrackWaypoint& point, float turn, float side) {
        // For a left turn both signs flip, so side 1 is the right edge in a right turn and the
        // left edge in a left one.
        return point.position + point.tangent() * (engine::sign(turn) * side * point.halfWidth);
    }

    // Start and end of each stretch. Behind a corner it runs along the line of the inner edge.
    static Waypoints Ends(const Waypoints& waypoints, const std::vector<float>& turns) {
        Waypoints ends{waypoints[0], waypoints[1]};
        for (size_t w = 1; w + 1 < waypoints.size(); ++w) {
            const TrackWaypoint &here = waypoints[w], &next = waypoints[w + 1];
            // Without a turn the stretch starts where the last one ended and keeps its rotation.
            if (turns[w] == 0)
                ends.push_back(ends.back());
            else {
                const Vector3 corner = Edge(here, turns[w], 1), end = Edge(next, turns[w], 1);
                TrackWaypoint start = blend(here, here, 0);
                start.rotation = Quaternion::lookRotation(end - corner);
                // Steps back from the inner edge to the middle, by the new heading. In a right
                // turn with a half width of 5, the corner is 5 to the right of the way point and
                // the start 5 to the left of the corner along the new tangent, so the start
                // usually differs from the way point itself.
                start.position = corner - start.tangent() * (engine::sign(turns[w]) * here.halfWidth);
                ends.push_back(start);
            }
            TrackWaypoint end = blend(next, next, 0);
            end.position = next.position;
            end.rotation = ends.back().rotation;
            ends.push_back(end);
        }
        return ends;
    }

    // Fills the wedge between two stretches: first the end that the earlier stretch left out, then
    // a wider cross-section from the inner corner to the point where the outer edges meet.
    static void Corner(Dense& dense, const Waypoints& ends, size_t i, float turn) {
        const TrackWaypoint &before = ends[2 * i - 1], &after = ends[2 * i];
        // Both directions lead away from the corner, so a slight turn gives nearly 180 degrees and
        // a right angle gives 90.
        const float corner = angle(Edge(ends[2 * i - 2], turn, 1) - Edge(before, turn, 1),
                                   Edge(ends[2 * i + 1], turn, 1) - Edge(after, turn, 1));
        const float sine = std::sin(corner * 0.5f * engine::degreesToRadians);
        const Vector3 outer = Edge(before, turn, -1), inner = Edge(after, turn, 1);
        // A road that turns back on itself has no outer corner.
        const float reach = sine > 1e-3f ? distance(outer, Edge(after, turn, -1)) * 0.5f / sine : 0;
        // In a right-angled turn of a road 10 wide the outer edges end 14.14 apart; half of that
        // over the sine of 45 degrees is a reach of 10. The line from here to the inner corner is
        // then 14.14 long, and the bridge's half width 7.07.
        const Vector3 miter = outer + before.forward() * reach;

        dense.add(before);
        TrackWaypoint bridge = blend(dense.authored[i], dense.authored[i], 0);
        bridge.position = (miter + inner) * 0.5f;
        bridge.rotation = slerp(before.rotation, after.rotation, 0.5f);
        bridge.halfWidth = distance(miter, inner) * 0.5f;
        dense.add(bridge);
        dense.distance += distance(bridge.position, after.position);
    }
};

}

void WaypointInterpolator::NormalizeTrackDistance(float distanceAbsolute, Waypoints& waypoints,
                                                  Waypoints& interpolatedWaypoints) {
    // Written as a negation so that NaN is turned away too. Both lists then keep the values they
    // had.
    if (!(distanceAbsolute > 0) || waypoints.size() < 2 || interpolatedWaypoints.size() < 2) return;
    for (Waypoints* list : {&interpolatedWaypoints, &waypoints}) {
        for (TrackWaypoint& point : *list)
            point.trackDistanceNormalized = point.trackDistanceAbsolute * (1 / distanceAbsolute);
        // The ends are set exactly. Rounding could leave the last share just below 1, and a query
        // for 1 would then find no pair.
        list->front().trackDistanceNormalized = list->front().trackDistanceAbsolute = 0;
        list->back().trackDistanceNormalized = 1;
        list->back().trackDistanceAbsolute = distanceAbsolute;
    }
}

TrackWaypoint WaypointInterpolator::Interpolate(const Waypoints& list, Vector3 pos, float& lastT,
                                                int32_t startAtIndex) {
    lastT = 0;
    for (size_t i = static_cast<size_t>(std::max(startAtIndex, 0)); i + 1 < list.size(); ++i) {
        const TrackWaypoint &a = list[i], &b = list[i + 1];
        const bool isLast = i + 2 == list.size();
        float t =
            RoadSystemMathUtils::ProjectPointToLineSegmentIgnoringYAndReturnT(a.position, b.position, pos);
        // A last pair without a usable projection counts as its own start.
        if (isLast && std::isnan(t)) t = 0;
        // The first pair whose end is not yet passed is taken, even with t below 0. With 1.3 on
        // one pair and -0.2 on the next, lastT becomes -0.2 and the answer is the point both
        // share. NaN fails the comparison as well, so such a pair is skipped. The last pair takes
        // whatever is left.
        if (!isLast && !(t <= 1)) continue;
        lastT = t;
        return blendWhole(a, b, engine::clamp01(t));
    }
    // No pair is left from the start index on. lastT is 0 here as well, so it can't tell this case
    // from a hit.
    return TrackWaypoint::Zero();
}

TrackWaypoint WaypointInterpolator::Interpolate(const Waypoints& list, Vector3 pos) {
    float lastT;
    return Interpolate(list, pos, lastT, 0);
}

TrackWaypoint WaypointInterpolator::InterpolateFromTrackDistance(const Waypoints& list, float trackDistance) {
    const float t = engine::clamp01(trackDistance);
    for (size_t i = 0; i + 1 < list.size(); ++i) {
        const float from = list[i].trackDistanceNormalized, to = list[i + 1].trackDistanceNormalized;
        // A share of 0.25 between points at 0.2 and 0.4 gives 0.25 of the way. Two points at the
        // same distance would divide 0 by 0, so the first of them is taken.
        if (from <= t && t <= to)
            return blendWhole(list[i], list[i + 1], to > from ? (t - from) / (to - from) : 0);
    }
    return TrackWaypoint::Zero();
}

const WaypointInterpolator& WaypointInterpolatorFactory::GetInterpolator(WaypointInterpolatorType type) {
    // The interpolators have no state, so one shared instance of each serves all callers and stays
    // valid until the program ends.
    static const WaypointInterpolatorCubicHermitSpline cspline;
    static const WaypointInterpolatorLineal lineal;
    static const WaypointInterpolatorDeCasteljau decasteljau;
    static const WaypointInterpolatorCircle circle;
    switch (type) {
    case WaypointInterpolatorType::三次插值样条曲线:
        return cspline;
    case WaypointInterpolatorType::贝塞尔曲线:
        return decasteljau;
    case WaypointInterpolatorType::圆弧曲线:
        return circle;
    // Covers 直线 and also any number that is not in the enum.
    default:
        return lineal;
    }
}

}
