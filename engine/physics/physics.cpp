/*
 * Answers ray, box and ball queries in two stages: Space::along() gives the colliders whose boxes
 * may be met, then each collider that passes the layer and `ignored` filters tests its own shape.
 * Space::refresh() has to come first, or objects moved since would be sought at their old place.
 * Nearest keeps the hits sorted in the caller's span.
 */
#include "engine/physics/physics.h"

#include "engine/physics/space.h"

#include <algorithm>

namespace engine::physics {
namespace {

bool isAsked(const Collider& collider, LayerMask layers, const SceneObject* ignored) {
    return layers.has(collider.object().layer()) && !Space::isLeftOut(collider, ignored);
}

// The hits so far, nearest first.
struct Nearest {
    std::span<Hit> hits;
    float length;
    size_t count = 0;

    // While places are free, the full length counts. Once the span is full, only hits up to the
    // last kept one matter: with two places and hits at 3 and 7, the next collider is tested up to
    // 7.
    float reach() const { return count < hits.size() ? length : hits.back().distance; }
    void add(Collider& collider, const TouchPoint& touch) {
        // A hit at an equal distance goes behind those already there. The end of the span is
        // reached only when it is full and the new hit is no nearer.
        const auto place =
            std::upper_bound(hits.begin(), hits.begin() + static_cast<std::ptrdiff_t>(count), touch.distance,
                             [](float distance, const Hit& hit) { return distance < hit.distance; });
        if (place == hits.end()) return;
        count = std::min(count + 1, hits.size());
        // Makes room by moving the farther hits back one place; in a full span the last falls out,
        // so 5 turns 3, 7 into 3, 5.
        std::move_backward(place, hits.begin() + static_cast<std::ptrdiff_t>(count) - 1,
                           hits.begin() + static_cast<std::ptrdiff_t>(count));
        *place = {&collider, touch.point, touch.normal, touch.distance};
    }
};

}

int raycastAll(const Ray& ray, float length, std::span<Hit> hits, LayerMask layers,
               const SceneObject* ignored) {
    // With a unit direction, distances along the ray are in world units. A zero direction has no
    // way to follow and finds nothing.
    const Ray way{ray.origin, ray.direction.normalized()};
    if (hits.empty() || way.direction.lengthSquared() == 0) return 0;
    Space::refresh();
    Nearest nearest{hits, length};
    for (Collider* collider : Space::along(way, length, {})) {
        TouchPoint touch;
        if (isAsked(*collider, layers, ignored) && collider->raycast(way, nearest.reach(), touch))
            nearest.add(*collider, touch);
    }
    return static_cast<int>(nearest.count);
}

bool raycast(const Ray& ray, float length, Hit& hit, LayerMask layers, const SceneObject* ignored) {
    return raycastAll(ray, length, {&hit, 1}, layers, ignored) > 0;
}

bool raycast(const Ray& ray, float length, LayerMask layers, const SceneObject* ignored) {
    Hit hit;
    return raycast(ray, length, hit, layers, ignored);
}

int boxCastAll(Vector3 center, Vector3 extents, Vector3 direction, Quaternion rotation, float length,
               std::span<Hit> hits, LayerMask layers, const SceneObject* ignored) {
    if (hits.empty()) return 0;
    Space::refresh();
    direction = direction.normalized();
    // A box that goes nowhere just asks what it overlaps.
    if (direction.lengthSquared() == 0) length = 0;
    const Convex box = Convex::box(center, rotation, extents);
    Nearest nearest{hits, length};
    for (Collider* collider : Space::along({center, direction}, length, box.bounds().extents)) {
        TouchPoint touch;
        if (isAsked(*collider, layers, ignored) && collider->meets(box, direction, nearest.reach(), touch))
            nearest.add(*collider, touch);
    }
    return static_cast<int>(nearest.count);
}

std::vector<Collider*> overlapSphere(Vector3 center, float radius, LayerMask layers,
                                     const SceneObject* ignored) {
    Space::refresh();
    std::vector<Collider*> result;
    const Convex ball = Convex::ball(center, radius);
    // No way and no length: this finds the boxes that touch the ball's box.
    for (Collider* collider : Space::along({center, {}}, 0, {radius, radius, radius})) {
        TouchPoint touch;
        // At length 0 nothing moves, so up merely fills the place of a direction.
        if (isAsked(*collider, layers, ignored) && collider->meets(ball, Vector3::up(), 0, touch))
            result.push_back(collider);
    }
    return result;
}

}
