/*
 * Measures and sweeps convex shapes that are kept as a core of few points plus a radius.
 * separation() runs the GJK algorithm on the cores with Bullet's simplex solver and takes the
 * radii off at the end; when the cores themselves overlap, depthInside() finds the way out
 * instead. sweep() calls separation() again and again, each time moving by a distance that can't
 * jump over the other shape. Rays need no such search: each kind they support has its own direct
 * solution.
 */
#include "engine/physics/convex.h"

#include <BulletCollision/NarrowPhaseCollision/btVoronoiSimplexSolver.h>

#include <algorithm>

namespace engine {
namespace {

constexpr float thinnest = 1e-4f; // half a flat box
constexpr float close = 1e-4f;

btVector3 toBullet(Vector3 v) {
    return {v.x, v.y, v.z};
}
Vector3 fromBullet(const btVector3& v) {
    return {v.x(), v.y(), v.z()};
}

// Needs a unit direction. A ball of radius 1 at the origin and a ray from x = -3 towards +x give
// along = -3 and across = 1, so the distance is 3 - 1 = 2. Starting inside or heading away is no
// hit.
bool raycastBall(Vector3 center, float radius, const Ray& ray, float& distance) {
    const Vector3 from = ray.origin - center;
    const float along = dot(from, ray.direction), outside = from.lengthSquared() - radius * radius;
    if (outside <= 0 || along >= 0) return false;
    // Measured from the closest point, so that far rays stay exact.
    const float across = radius * radius - (from - ray.direction * along).lengthSquared();
    if (across < 0) return false;
    distance = -along - std::sqrt(across);
    return true;
}

// The way out of `b` for shapes whose cores overlap: the shortest along one of b's faces.
float depthInside(const Convex& a, const Convex& b, TouchPoint& touch) {
    Vector3 ways[6];
    int count = 0;
    if (b.kind == Convex::Triangle) {
        const Vector3 normal = cross(b.axes[1] - b.axes[0], b.axes[2] - b.axes[0]).normalized();
        // A triangle has two sides; the way out is the one on which a's centre lies.
        ways[count++] = dot(a.center - b.center, normal) < 0 ? -normal : normal;
    } else if (b.kind == Convex::Box) {
        for (int i = 0; i < 3; ++i) {
            const Vector3 normal = cross(b.axes[(i + 1) % 3], b.axes[(i + 2) % 3]).normalized();
            ways[count++] = normal;
            ways[count++] = -normal;
        }
    } else {
        // A ball or capsule has no faces, so the line between the centres serves; when the centres
        // coincide there is none, and up takes its place.
        const Vector3 way = (a.center - b.center).normalized();
        ways[count++] = way.lengthSquared() > 0 ? way : Vector3::up();
    }
    float least = INFINITY;
    for (int i = 0; i < count; ++i) {
        const Vector3 top = b.center + b.support(ways[i]), bottom = a.center + a.support(-ways[i]);
        // How far `a` must move this way until its lowest point reaches b's top: top at 1 and
        // bottom at 0.8 give 0.2.
        const float depth = dot(top - bottom, ways[i]);
        if (depth >= least) continue;
        least = depth;
        touch.normal = ways[i];
        touch.point = bottom + ways[i] * depth;
    }
    // The cores overlap by `least`, and both roundings come on top: 0.2 with radii 0.5 and 0 gives
    // -0.7.
    return -least - a.radius - b.radius;
}

}

Convex Convex::capsule(Vector3 center, Vector3 halfWay, float radius) {
    return {Capsule, center, {halfWay}, radius};
}

Convex Convex::box(Vector3 center, Quaternion rotation, Vector3 extents) {
    const auto edge = [&](Vector3 axis, float extent) {
        // An edge of length 0 would make the cross products of the other faces vanish, and
        // raycast() divides by what they give.
        return rotation * axis * std::max(extent, thinnest);
    };
    return {Box,
            center,
            {edge(Vector3::right(), extents.x), edge(Vector3::up(), extents.y),
             edge(Vector3::forward(), extents.z)},
            0};
}

Convex Convex::triangle(Vector3 a, Vector3 b, Vector3 c) {
    const Vector3 center = (a + b + c) / 3;
    return {Triangle, center, {a - center, b - center, c - center}, 0};
}

Bounds Convex::bounds() const {
    if (kind == Triangle) {
        const Vector3 low = min(min(axes[0], axes[1]), axes[2]), high = max(max(axes[0], axes[1]), axes[2]);
        return Bounds::between(center + low, center + high);
    }
    Vector3 extents{radius, radius, radius};
    // Unused axes are zero, so this one sum serves balls, capsules and boxes.
    for (const Vector3 axis : axes) extents += {std::abs(axis.x), std::abs(axis.y), std::abs(axis.z)};
    return {center, extents};
}

Vector3 Convex::support(Vector3 direction) const {
    if (kind == Triangle) {
        const float a = dot(axes[0], direction), b = dot(axes[1], direction), c = dot(axes[2], direction);
        return a > b ? (a > c ? axes[0] : axes[2]) : (b > c ? axes[1] : axes[2]);
    }
    // Each half edge is turned to the side of the direction; for a box the three together lead to
    // its farthest corner.
    const auto end = [direction](Vector3 axis) { return dot(axis, direction) < 0 ? -axis : axis; };
    if (kind == Ball) return {};
    if (kind == Capsule) return end(axes[0]);
    return end(axes[0]) + end(axes[1]) + end(axes[2]);
}

bool Convex::raycast(const Ray& ray, float length, TouchPoint& touch) const {
    float distance = INFINITY;
    if (kind == Box) {
        float enter = -INFINITY, leave = INFINITY;
        for (int i = 0; i < 3; ++i) {
            // In units of the half edge, so that skewed boxes work too.
            const Vector3 normal = cross(axes[(i + 1) % 3], axes[(i + 2) % 3]);
            const float unit = dot(axes[i], normal);
            // The two faces now lie at -1 and 1. With a half edge of 2, a start 6 before the
            // centre and a head-on ray, from is -3 and way 0.5, so the near face is met at (-1 +
            // 3) / 0.5 = 4.
            const float from = dot(ray.origin - center, normal) / unit,
                        way = dot(ray.direction, normal) / unit;
            // A ray parallel to this pair of faces either stays between them or never gets there.
            if (way == 0) {
                if (std::abs(from) > 1) return false;
                continue;
            }
            const float side = way > 0 ? -1.0f : 1.0f;
            if (const float at = (side - from) / way; at > enter) {
                enter = at;
                // The cross product points against the half edge when the axes are mirrored; the
                // sign of `unit` turns it back outward.
                touch.normal = normal * (side * sign(unit));
            }
            leave = std::min(leave, (-side - from) / way);
        }
        // The ray is inside the box only after the last entry and before the first exit. An entry
        // below 0 means that it starts inside or has the box behind it.
        if (enter > leave || enter < 0) return false;
        distance = enter;
        touch.normal = touch.normal.normalized();
    } else if (kind == Ball) {
        if (!raycastBall(center, radius, ray, distance)) return false;
        touch.normal = (ray.at(distance) - center).normalized();
    } else if (kind == Capsule) {
        const Vector3 from = ray.origin - center, half = axes[0];
        const float size = half.lengthSquared();
        const auto nearest = [&](Vector3 p) { return half * clamp(dot(p, half) / size, -1.0f, 1.0f); };
        // Without a length there is no axis to project on, and nearest() would divide by 0.
        if (size == 0) return Convex::ball(center, radius).raycast(ray, length, touch);
        if ((from - nearest(from)).lengthSquared() <= radius * radius) return false;
        // The tube between the ends, then the balls at its ends.
        const Vector3 across = projectOnPlane(ray.direction, half), start = projectOnPlane(from, half);
        // Seen along the axis the tube is a ball at the origin. raycastBall() wants a unit
        // direction, so its result is divided by the speed again: 2 across at speed 0.5 is 4 along
        // the ray.
        if (const float speed = across.length(); speed > 0) {
            float way = 0;
            if (raycastBall({}, radius, {start, across / speed}, way)) {
                const float at = way / speed;
                // The tube is endless in that view. At an end of the axis the dot product is
                // exactly `size`, so anything beyond belongs to the balls.
                if (std::abs(dot(from + ray.direction * at, half)) <= size) distance = at;
            }
        }
        for (const Vector3 end : {center + half, center - half})
            if (float at = 0; raycastBall(end, radius, ray, at)) distance = std::min(distance, at);
        const Vector3 point = from + ray.direction * distance;
        if (distance <= length) touch.normal = (point - nearest(point)).normalized();
    }
    if (!(distance <= length)) return false;
    touch.distance = distance;
    touch.point = ray.at(distance);
    touch.isInside = false;
    return true;
}

float separation(const Convex& a, const Convex& b, TouchPoint& touch) {
    const Vector3 apart = a.center - b.center;
    Vector3 way = apart; // from b to a: the shortest so far
    btVoronoiSimplexSolver simplex;
    simplex.reset();
    for (int i = 0; i < 32; ++i) {
        // `way` leads from b to a, so a's nearest corner is sought against it and b's along it.
        const Vector3 onA = a.support(-way), onB = b.support(way);
        // A point of the difference of both cores; its closest point to the origin gives their
        // distance. Everything is relative to b's centre, which keeps the numbers small far from
        // the world's origin.
        const Vector3 corner = apart + onA - onB;
        const float size = way.lengthSquared();
        // No corner lies noticeably nearer than the current way, so it is the shortest. The first
        // round has to pass, as the simplex is still empty then.
        if (i > 0 && size - dot(way, corner) <= 1e-6f * size) break;
        if (simplex.inSimplex(toBullet(corner))) break;
        simplex.addVertex(toBullet(corner), toBullet(apart + onA), toBullet(onB));
        btVector3 closest;
        if (!simplex.closest(closest)) break;
        // Four corners around the origin, or a distance of nearly 0, mean that the cores overlap
        // and `way` no longer gives a usable normal.
        if (simplex.fullSimplex() || closest.length2() < 1e-10f) return depthInside(a, b, touch);
        // Rounding can stop the way from shrinking; the last better one is kept.
        if (i > 0 && closest.length2() >= size) break;
        way = fromBullet(closest);
    }
    btVector3 onA, onB;
    simplex.compute_points(onA, onB);
    const float length = way.length();
    touch.normal = way / length;
    touch.point = b.center + fromBullet(onB) + touch.normal * b.radius;
    return length - a.radius - b.radius;
}

bool sweep(const Convex& a, Vector3 direction, float length, const Convex& b, float gap, TouchPoint& touch) {
    Convex moving = a;
    touch.distance = 0;
    for (int i = 0; i < 64; ++i) {
        const float space = separation(moving, b, touch) - gap;
        if (space <= close) {
            // Only in the first round has nothing moved yet, so only then were the shapes too
            // close from the start, and the depth tells by how much.
            touch.isInside = i == 0;
            touch.depth = i == 0 ? -space : 0;
            return true;
        }
        // No nearer along the line between them, no nearer at all.
        const float speed = -dot(direction, touch.normal);
        // The speed is how much space closes per unit travelled. A space of 2 at speed 0.5 takes 4
        // units, a miss if fewer are left.
        if (speed <= 1e-6f || space > (length - touch.distance) * speed) return false;
        touch.distance += space / speed;
        // Computed from the start each time, so that rounding errors don't add up over the rounds.
        moving.center = a.center + direction * touch.distance;
    }
    // Shapes still creeping closer after all rounds count as meeting where they got to.
    return true;
}

}
