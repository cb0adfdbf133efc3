#pragma once

#include "engine/base/math.h"

namespace engine {

// Where two shapes meet; the normal points away from the shape that was hit.
struct TouchPoint {
    Vector3 point, normal;
    float distance = 0;    // travelled until then
    bool isInside = false; // they were too close from the start
    float depth = 0;       // by how much

    bool isBefore(const TouchPoint& other) const {
        return distance < other.distance || (distance == other.distance && depth > other.depth);
    }
};

// A ball, capsule, box or triangle in the world: the hull of a few points, rounded by a radius.
struct Convex {
    enum Kind : uint8_t { Ball, Capsule, Box, Triangle };

    static Convex ball(Vector3 center, float radius) { return {Ball, center, {}, radius}; }
    static Convex capsule(Vector3 center, Vector3 halfWay, float radius);
    static Convex box(Vector3 center, Quaternion rotation, Vector3 extents);
    static Convex triangle(Vector3 a, Vector3 b, Vector3 c);

    Kind kind = Ball;
    Vector3 center;
    // Of a capsule the way from the centre to an end, of a box three half edges, of a triangle its corners as
    // seen from the centre.
    Vector3 axes[3];
    float radius = 0;

    Bounds bounds() const;
    // The farthest point in a direction, without the rounding, as seen from the centre.
    Vector3 support(Vector3 direction) const;
    // Not for triangles. A ray that starts inside doesn't hit.
    bool raycast(const Ray& ray, float length, TouchPoint& touch) const;
};

// The space between two shapes, below 0 when they overlap; the touch is on `b`.
float separation(const Convex& a, const Convex& b, TouchPoint& touch);

// Moves `a` along a unit direction until it comes closer to `b` than `gap`. Shapes that are that close
// already touch at distance 0.
bool sweep(const Convex& a, Vector3 direction, float length, const Convex& b, float gap, TouchPoint& touch);

// A box on its way, for quick tests against other boxes. The direction needs no unit length. A little too
// large, so that rounding misses nothing.
class MovingBox {
public:
    MovingBox(const Ray& way, Vector3 extents) : start_(way.origin) {
        for (int i = 0; i < 3; ++i) {
            inverse_[i] = way.direction[i] == 0 ? 1e30f : 1 / way.direction[i];
            extents_[i] = extents[i] + 1e-4f;
        }
    }
    bool mayMeet(Vector3 center, Vector3 extents, float length) const {
        float enter = 0, leave = length;
        for (int i = 0; i < 3; ++i) {
            const float reach = extents_[i] + extents[i], from = center[i] - start_[i];
            const float a = (from - reach) * inverse_[i], b = (from + reach) * inverse_[i];
            const float near = a < b ? a : b, far = a < b ? b : a;
            enter = near > enter ? near : enter;
            leave = far < leave ? far : leave;
        }
        return enter <= leave;
    }

private:
    Vector3 start_, inverse_, extents_;
};

}
