/*
 * Measures a polyline through scene nodes and converts between distance along it and position.
 * Init copies the node positions, and Reset takes any points and works out the lengths that the
 * distance queries rely on. Moving a node afterwards changes nothing in those until Init runs
 * again, though rotations and GetDistanceByPosition read the nodes directly.
 */
#include "game/track/data/spline.h"

#include "engine/render/debug_draw.h"
#include "engine/scene/scene_object.h"

#include <algorithm>

namespace game {

DESCRIBE(Spline, engine::Component,
         FIELDS(nodes, firstNode, point, length, lengthTotal) METHODS(OnDrawGizmos))

void Spline::Init() {
    std::vector<Vector3> points;
    for (const auto& node : nodes) points.push_back(node->position());
    Reset(std::move(points));
}

// length[i] is the stretch that ends at point i, so length[0] stays 0. Points at 0, 3 and 7 give
// 0, 3, 4 and a total of 7.
void Spline::Reset(std::vector<Vector3> points) {
    point = std::move(points);
    length.assign(point.size(), 0);
    lengthTotal = 0;
    for (size_t i = 1; i < point.size(); ++i)
        lengthTotal += length[i] = engine::distance(point[i - 1], point[i]);
}

SplineTrackInfo Spline::GetPointAtDistance(float distance) const {
    return GetPointAtLineDistance(std::min(distance, lengthTotal));
}

// Past the end it runs on along the last stretch, where GetPointAtDistance stops. With points at
// 0, 3 and 7, a distance of 5 gives index 1 and 2 past it.
SplineTrackInfo Spline::GetPointAtLineDistance(float distance) const {
    // Written as a negation so that NaN also ends up at the first point.
    if (point.size() < 2 || !(distance > 0)) return {point.empty() ? Vector3() : point.front()};
    size_t next = 1;
    float before = 0;
    for (; next + 1 < point.size() && distance > before + length[next]; ++next) before += length[next];
    const float past = distance - before;
    const Vector3 way = (point[next] - point[next - 1]).normalized();
    return {point[next - 1] + way * past, static_cast<int32_t>(next) - 1, past};
}

Quaternion Spline::GetQuaternionAtDistance(float distance) const {
    // Reset may have been given fewer points than there are nodes; the lengths would then not
    // cover them.
    if (nodes.size() < 2 || length.size() < nodes.size()) return {};
    distance = std::min(distance, lengthTotal);
    size_t node = 0;
    float passed = 0;
    while (passed < distance && node + 2 < nodes.size()) passed += length[++node];
    const float stretch = length[node + 1];
    const float t = stretch > 0 ? 1 - (passed - distance) / stretch : 1;
    return lerp(nodes[node]->rotation(), nodes[node + 1]->rotation(), t);
}

// Looks ahead by a tenth of the distance, from 100 to 110. At distance 0 and at the end both
// points coincide and the result is zero, so callers must allow for that.
Vector3 Spline::GetForward(float distance, float totalLen) const {
    const Vector3 from = GetPointAtDistance(distance).position;
    const Vector3 to = GetPointAtDistance(std::min(distance * 1.1f, totalLen)).position;
    return from == to ? Vector3() : (to - from).normalized();
}

// Adds up how far the position reaches along each stretch, at most its full length and nothing if
// it lies behind. On a straight line with nodes at 0, 3 and 7, position 5 gives 3 + 2.
float Spline::GetDistanceByPosition(Vector3 position) const {
    float result = 0;
    for (size_t i = 1; i < nodes.size(); ++i) {
        const Vector3 from = nodes[i - 1]->position(), way = nodes[i]->position() - from;
        const float along = dot(way.normalized(), position - from);
        if (along >= 0) result += std::min(along, way.length());
    }
    return result;
}

// Red lines show the copied points and green spheres the nodes as they stand now, so a gap between
// them means Init is due.
void Spline::OnDrawGizmos() const {
    if (nodes.size() < 2) return;
    for (size_t i = 1; i < point.size(); ++i) engine::debugDraw::line(point[i - 1], point[i], {1, 0, 0, 1});
    for (const auto& node : nodes)
        if (node) engine::debugDraw::sphere(node->position(), 0.5f, {0, 1, 0, 1});
}

}
