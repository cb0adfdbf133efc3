/*
 * Moves bodies under gravity or a velocity and stops them at solid colliders. Enabling, a push or
 * switching gravity on enters a body in one shared list, and moveAll steps that list and then
 * drops those that are gone or off.
 */
#include "engine/physics/body.h"

#include "engine/physics/space.h"
#include "engine/scene/frame.h"

namespace engine {

DESCRIBE(Body, Component, FIELDS(mass, velocity) FIELD_SET("usesGravity", usesGravity_, setGravity))

namespace {

constexpr Vector3 gravity{0, -9.81f, 0};
constexpr float gap = 0.01f;
std::vector<Ref<Body>> moving;

}

void Body::onEnabled() {
    reshapeColliders();
    keepMoving();
}

void Body::onDisabled() {
    reshapeColliders();
}

// They begin or cease to count for triggers.
void Body::reshapeColliders() {
    for (Collider* collider : object().getAllBelow<Collider>(true)) Space::update(*collider);
}

void Body::push(Vector3 impulse) {
    velocity += impulse / mass;
    keepMoving();
}

void Body::keepMoving() {
    // isMoving_ keeps a body from being listed twice, which would move it twice in a step.
    if (isMoving_ || !isOn() || (!usesGravity_ && velocity.lengthSquared() == 0)) return;
    isMoving_ = true;
    moving.emplace_back(this);
}

void Body::moveAll() {
    // By index and with a fresh size, so a body listed during the loop is still reached.
    for (size_t i = 0; i < moving.size(); ++i) {
        Body* body = moving[i];
        if (body) body->isMoving_ = body->isOn();
        if (body && body->isOn()) body->move(frame::fixedStep);
    }
    std::erase_if(moving, [](const Ref<Body>& body) { return !body || !body->isOn(); });
}

void Body::move(float seconds) {
    // Velocity first, then the way: from rest, 0.1 seconds give -0.981 and a fall of 0.0981.
    if (usesGravity_) velocity += gravity * seconds;
    Vector3 way = velocity * seconds;
    const float length = way.length();
    if (length == 0) return;
    const Vector3 direction = way / length;
    TouchPoint nearest;
    // Starts as the whole way; each block found shortens the search for the colliders after it.
    nearest.distance = length;
    for (Collider* collider : object().getAllBelow<Collider>()) {
        TouchPoint touch;
        if (!collider->isOn() || collider->isTrigger()) continue;
        const Convex shape = collider->shape();
        const auto near =
            Space::along({shape.center, direction}, length, shape.bounds().extents + Vector3{gap, gap, gap});
        if (Space::findBlock(near, shape, direction, nearest.distance, gap, object(), touch)) nearest = touch;
    }
    object().setPosition(object().position() + direction * nearest.distance);
    // Rubs along what it meets, until it lies.
    if (nearest.distance < length) velocity = projectOnPlane(velocity, nearest.normal) * 0.9f;
}

}
