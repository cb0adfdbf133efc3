/*
 * Cuts a polygon by clipping ears: triangulate keeps a ring of the corners that are left,
 * counter-clockwise, and takes one off at a time until three remain. The turn of three corners
 * decides both which corners stick out and what lies inside a triangle. The numbers returned are
 * places in the caller's list of corners.
 */
#include "engine/ui/polygon.h"

#include <numeric>

namespace engine {
namespace {

// Above 0 when c lies to the left of the way from a to b.
float turn(Vector2 a, Vector2 b, Vector2 c) {
    return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
}

// Twice the area, and below 0 when the corners run clockwise: (0,0), (1,0), (1,1), (0,1) give 2.
float area(std::span<const Vector2> corners) {
    float sum = 0;
    for (size_t i = 0; i < corners.size(); ++i) {
        const Vector2 a = corners[i], b = corners[(i + 1) % corners.size()];
        sum += a.x * b.y - b.x * a.y;
    }
    return sum;
}

}

std::vector<uint32_t> triangulate(std::span<const Vector2> corners) {
    std::vector<uint32_t> triangles;
    if (corners.size() < 3) return triangles;
    std::vector<uint32_t> left(corners.size()); // counter-clockwise
    std::iota(left.begin(), left.end(), 0u);
    if (area(corners) < 0) left = {left.rbegin(), left.rend()};

    const auto isEar = [&](uint32_t a, uint32_t b, uint32_t c) {
        const Vector2 p = corners[a], q = corners[b], r = corners[c];
        if (turn(p, q, r) <= 0) return false;
        for (const uint32_t other : left) {
            const Vector2 o = corners[other];
            // A corner at the same place as p or r would count as inside and block the ear, as
            // where a polygon touches itself.
            if (other == a || other == b || other == c || (o.x == p.x && o.y == p.y) ||
                (o.x == r.x && o.y == r.y))
                continue;
            if (turn(p, q, o) >= 0 && turn(q, r, o) >= 0 && turn(r, p, o) >= 0) return false;
        }
        return true;
    };
    while (left.size() > 3) {
        const size_t count = left.size();
        size_t ear = count;
        for (size_t i = 0; i < count && ear == count; ++i)
            if (isEar(left[(i + count - 1) % count], left[i], left[(i + 1) % count])) ear = i;
        // Corners on a line, or a polygon that crosses itself: take one that changes least.
        const bool isFound = ear < count;
        for (size_t i = 0; i < count && ear == count; ++i)
            if (turn(corners[left[(i + count - 1) % count]], corners[left[i]],
                     corners[left[(i + 1) % count]]) == 0)
                ear = i;
        // One corner must go in each round, even without a triangle, or the loop would never end.
        if (ear == count) ear = 0;
        if (isFound)
            triangles.insert(triangles.end(),
                             {left[(ear + count - 1) % count], left[ear], left[(ear + 1) % count]});
        left.erase(left.begin() + static_cast<std::ptrdiff_t>(ear));
    }
    if (turn(corners[left[0]], corners[left[1]], corners[left[2]]) != 0)
        triangles.insert(triangles.end(), left.begin(), left.end());
    return triangles;
}

}
