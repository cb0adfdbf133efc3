/*
 * Gives the collider kinds their world shapes and answers rays and sweeps against them. Being
 * enabled, disabled or reshaped is passed on to Space, while takePose stores the world shape and
 * bounds that the queries read. Boxes, balls and capsules are tested as that one convex shape. A
 * mesh uses its shape just as an enclosing box and tests its triangles instead: rays in the mesh's
 * own space, sweeps against triangles brought into the world.
 */
#include "engine/physics/collider.h"

#include "engine/physics/collision_mesh.h"
#include "engine/physics/space.h"

#include <algorithm>

namespace engine {

DESCRIBE(Collider, Component, FIELD_SET("isTrigger", isTrigger_, setTrigger))
DESCRIBE(BoxCollider, Collider, FIELD_SET("center", center_, setCenter) FIELD_SET("size", size_, setSize))
DESCRIBE(SphereCollider, Collider,
         FIELD_SET("center", center_, setCenter) FIELD_SET("radius", radius_, setRadius))
DESCRIBE(CapsuleCollider, Collider,
         FIELD_SET("center", center_, setCenter) FIELD_SET("radius", radius_, setRadius)
             FIELD_SET("height", height_, setHeight) FIELD_SET("direction", direction_, setDirection))
DESCRIBE_ENUM(CapsuleCollider::Axis, X, Y, Z)
DESCRIBE(MeshCollider, Collider, FIELD_SET("mesh", mesh_, setMesh))

namespace {

float greatest(Vector3 v) {
    return std::max({std::abs(v.x), std::abs(v.y), std::abs(v.z)});
}

// Contacts that the motion leaves, or passes along, don't stop it.
bool isPressed(const TouchPoint& touch, Vector3 direction, float length) {
    // A touch not yet inside the gap counts, and so does any touch when nothing moves. Otherwise
    // the way must lead against the normal: sliding along a floor gives 0 and goes on, falling
    // onto it gives -1 and is stopped.
    return !touch.isInside || length == 0 || dot(direction, touch.normal) < -1e-3f;
}

}

void Collider::onEnabled() {
    Space::add(*this);
}
void Collider::onDisabled() {
    Space::remove(*this);
}
void Collider::reshape() {
    Space::update(*this);
}
void Collider::setTrigger(bool trigger) {
    isTrigger_ = trigger, reshape();
}

// Queries use this stored copy, so a new size, centre or transform doesn't reach them until this
// has run again.
void Collider::takePose() {
    shape_ = shape();
    bounds_ = shape_.bounds();
}

bool Collider::raycast(const Ray& ray, float length, TouchPoint& touch) const {
    return shape_.raycast(ray, length, touch);
}

bool Collider::meets(const Convex& shape, Vector3 direction, float length, TouchPoint& touch) const {
    return sweep(shape, direction, length, shape_, 0, touch);
}

bool Collider::blocks(const Convex& shape, Vector3 direction, float length, float gap,
                      TouchPoint& touch) const {
    return sweep(shape, direction, length, shape_, gap, touch) && isPressed(touch, direction, length);
}

Convex BoxCollider::shape() const {
    const Vector3 half = size_ / 2;
    Convex box = Convex::box(object().pointToWorld(center_), {},
                             {std::abs(half.x), std::abs(half.y), std::abs(half.z)});
    // The axes carry the half sizes and take on the object's rotation and scale here.
    for (Vector3& axis : box.axes) axis = object().vectorToWorld(axis);
    return box;
}

Convex SphereCollider::shape() const {
    // A ball can't be stretched, so the greatest scale counts: radius 0.5 at scale (1, -3, 2)
    // gives 1.5.
    return Convex::ball(object().pointToWorld(center_), std::abs(radius_) * greatest(object().worldScale()));
}

Convex CapsuleCollider::shape() const {
    Vector3 axis, across = object().worldScale();
    axis[direction_] = 1;
    const float length = std::abs(across[direction_]);
    // Takes the capsule's own axis out, so that the radius follows just the two scales across it.
    // Upright, with radius 0.5, height 2 and scale (2, 3, 1), the radius is 1 and `half` is 3 - 1
    // = 2. If the height is less than the two caps, `half` is 0 and a ball remains.
    across[direction_] = 0;
    const float radius = std::abs(radius_) * greatest(across);
    const float half = std::max(0.0f, height_ / 2 * length - radius);
    return Convex::capsule(object().pointToWorld(center_), object().directionToWorld(axis) * half, radius);
}

void MeshCollider::setMesh(std::shared_ptr<const CollisionMesh> mesh) {
    mesh_ = std::move(mesh);
    reshape();
}

Convex MeshCollider::shape() const {
    const Bounds bounds = mesh_ ? mesh_->bounds() : Bounds{};
    Convex box;
    box.kind = Convex::Box;
    box.center = object().pointToWorld(bounds.center);
    for (int i = 0; i < 3; ++i) {
        Vector3 axis;
        axis[i] = bounds.extents[i];
        box.axes[i] = object().vectorToWorld(axis);
    }
    return box;
}

void MeshCollider::takePose() {
    Collider::takePose();
    toWorld_ = object().world();
    // A scale of 0 on some axis leaves no inverse; the queries then report no hit rather than use
    // toLocal_.
    isFlat_ = !toWorld_.invert(toLocal_);
}

bool MeshCollider::raycast(const Ray& ray, float length, TouchPoint& touch) const {
    if (!mesh_ || isFlat_) return false;
    // The direction must keep the scale of the transform, so that distances are the same in both
    // spaces: at scale 2 it is half as long, and a length of 4 still means 4 in the world.
    const Ray way{toLocal_.point(ray.origin), toLocal_.direction(ray.direction)};
    bool isHit = false;
    mesh_->eachAlong(way, length, {}, [&](Vector3 a, Vector3 b, Vector3 c) {
        const Vector3 ab = b - a, ac = c - a, normal = cross(ab, ac);
        const float speed = -dot(way.direction, normal);
        // Drops triangles seen from behind or edge-on and those without area. Written with `!` so
        // that a NaN is dropped too.
        if (!(speed > 0)) return;
        const Vector3 from = way.origin - a;
        const float distance = dot(from, normal) / speed;
        if (!(distance >= 0 && distance <= length)) return;
        // A little beyond the edges: a ray along a common edge must not slip through.
        const Vector3 turn = cross(from, way.direction);
        // `u` and `v` are the shares of ab and ac at the hit. For a (0, 0, 0), b (1, 0, 0), c (0,
        // 1, 0) and a ray from (0.25, 0.5, 2) straight down z, they are 0.25 and 0.5, at distance
        // 2.
        const float u = dot(ac, turn) / speed, v = -dot(ab, turn) / speed, slack = 1e-5f;
        if (u < -slack || v < -slack || u + v > 1 + slack) return;
        // From here on farther triangles fail the distance test, so the nearest hit is left at the
        // end.
        length = distance;
        touch.normal = normal;
        isHit = true;
    });
    if (!isHit) return false;
    // Normals go the way of the inverse's transpose.
    const Vector3 n = touch.normal;
    touch.normal = Vector3{dot(toLocal_.column(0), n), dot(toLocal_.column(1), n), dot(toLocal_.column(2), n)}
                       .normalized();
    touch.distance = length;
    touch.point = ray.at(length);
    touch.isInside = false;
    return true;
}

template <class Test>
bool MeshCollider::eachMet(const Convex& shape, Vector3 direction, float length, float gap, TouchPoint& touch,
                           Test&& test) const {
    if (!mesh_ || isFlat_) return false;
    // Grown by the gap in world units before it goes into the mesh's space, or triangles within
    // the gap could be missed.
    Bounds box = shape.bounds();
    box.extents += {gap, gap, gap};
    box = box.transformed(toLocal_);
    const bool isMirrored = toWorld_.determinant() < 0;
    bool isHit = false;
    mesh_->eachAlong({box.center, toLocal_.direction(direction)}, length, box.extents,
                     [&](Vector3 a, Vector3 b, Vector3 c) {
                         // Mirroring turns the corners' order round; swapping two keeps the front
                         // of the triangle in front.
                         if (isMirrored) std::swap(b, c);
                         const Convex triangle =
                             Convex::triangle(toWorld_.point(a), toWorld_.point(b), toWorld_.point(c));
                         TouchPoint found;
                         // `touch` stays as it was until a first hit; later ones replace it if
                         // they come before it. The shorter length then narrows the tests that
                         // follow.
                         if (!test(triangle, length, found) || (isHit && !found.isBefore(touch))) return;
                         isHit = true;
                         touch = found;
                         length = touch.distance;
                     });
    return isHit;
}

// Doesn't ask which side of a triangle the shape is on, unlike blocks.
bool MeshCollider::meets(const Convex& shape, Vector3 direction, float length, TouchPoint& touch) const {
    return eachMet(shape, direction, length, 0, touch,
                   [&](const Convex& triangle, float reach, TouchPoint& found) {
                       return sweep(shape, direction, reach, triangle, 0, found);
                   });
}

bool MeshCollider::blocks(const Convex& shape, Vector3 direction, float length, float gap,
                          TouchPoint& touch) const {
    return eachMet(shape, direction, length, gap, touch,
                   [&](const Convex& triangle, float reach, TouchPoint& found) {
                       const Vector3 a = triangle.axes[0];
                       const Vector3 front = cross(triangle.axes[1] - a, triangle.axes[2] - a).normalized();
                       const float above = dot(shape.center - triangle.center, front);
                       // Triangles stop from the front alone: a shape whose centre is on or behind
                       // the plane passes through.
                       if (above <= 0) return false;
                       // Mostly it stays above the plane all the way.
                       const float space = above + dot(shape.support(-front), front) - shape.radius - gap;
                       // `space` is what lies between the shape, gap included, and the plane. With
                       // 1.49 and a way straight at the plane, a reach of 1 leaves 0.49 and the
                       // sweep is spared; a reach of 2 needs it.
                       if (space > 0 && space + dot(direction, front) * reach > 0) return false;
                       // isPressed gets the whole length, not `reach`: an earlier hit may have cut
                       // that to 0, which would pass for a shape at rest and let any contact
                       // block.
                       return sweep(shape, direction, reach, triangle, gap, found) &&
                              isPressed(found, direction, length);
                   });
}

}
