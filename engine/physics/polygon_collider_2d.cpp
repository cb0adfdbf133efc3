/*
 * Tests flat outlines against each other and tells both objects when one enters a trigger.
 * Outlines that are on stand in one shared list, which step() goes through pair by pair. Each
 * trigger remembers in inside_ whom it met last, so an entry is sent once and again only after the
 * two have parted.
 */
#include "engine/physics/polygon_collider_2d.h"

#include "engine/physics/body.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace engine {

DESCRIBE(PolygonCollider2D, Component, FIELDS(path, offset, isTrigger))

namespace {

std::vector<Ref<PolygonCollider2D>> outlines;

bool isMoved(const PolygonCollider2D& outline) {
    const auto body = outline.object().getInParents<Body>();
    return body && body->isOn();
}

bool isLeft(Vector3 p, Vector3 from, Vector3 to) {
    // A point exactly on the line isn't left of it.
    return cross(to - from, p - from).z > 0;
}

bool cross2D(Vector3 a, Vector3 b, Vector3 c, Vector3 d) {
    // Two segments cross when the ends of each lie on different sides of the other.
    return isLeft(a, c, d) != isLeft(b, c, d) && isLeft(c, a, b) != isLeft(d, a, b);
}

}

bool PolygonCollider2D::contains(Vector3 worldPoint) const {
    const Vector2 p = object().pointToLocal(worldPoint).xy() - offset;
    bool isInside = false;
    // Counts the edges to the right of the point; an odd number means inside. In a square from 0
    // to 1, the point (0.5, 0.5) has only the edge at x = 1 to its right. An empty path never
    // enters the loop.
    for (size_t i = 0, last = path.size() - 1; i < path.size(); last = i++) {
        const Vector2 a = path[i], b = path[last];
        // Comparing the heights this way counts a shared corner once and leaves out level edges,
        // which would divide by 0.
        if ((a.y > p.y) != (b.y > p.y) && p.x < a.x + (b.x - a.x) * (p.y - a.y) / (b.y - a.y))
            isInside = !isInside;
    }
    return isInside;
}

bool PolygonCollider2D::meets(const PolygonCollider2D& other) const {
    if (path.empty() || other.path.empty()) return false;
    // An outline wholly inside the other crosses no edge, but then any one of its corners is
    // inside.
    if (contains(other.corner(0)) || other.contains(corner(0))) return true;
    for (size_t i = 0; i < path.size(); ++i)
        for (size_t k = 0; k < other.path.size(); ++k)
            if (cross2D(corner(i), corner(i + 1), other.corner(k), other.corner(k + 1))) return true;
    return false;
}

void PolygonCollider2D::onEnabled() {
    // Static, so the hook is made once, when the first outline is switched on.
    static const frame::Hook hook{frame::Phase::Outlines, step};
    outlines.emplace_back(this);
}

void PolygonCollider2D::onDisabled() {
    std::erase_if(outlines, [this](const Ref<PolygonCollider2D>& outline) { return outline == this; });
    inside_.clear();
}

void PolygonCollider2D::step() {
    // Receivers may change the list; what it skips then is found a step later.
    for (size_t i = 0; i < outlines.size(); ++i)
        for (size_t k = 0; k < outlines.size(); ++k) {
            // Copies, as a receiver may change the list and with it what its elements are.
            const Ref<PolygonCollider2D> trigger = outlines[i], other = outlines[k];
            if (!trigger->isTrigger) break;
            if (i == k || !(isMoved(*trigger) || isMoved(*other))) continue;
            // Taken out first and put back only if they still meet, so a pair that has parted is
            // forgotten here.
            const bool wasInside = std::erase(trigger->inside_, other) > 0;
            if (!trigger->meets(*other)) continue;
            trigger->inside_.push_back(other);
            if (wasInside) continue;
            // Held before anything is sent, since the first receiver may destroy either object.
            const Ref<SceneObject> objects[] = {&trigger->object(), &other->object()};
            const Ref<Object> outlinesMet[] = {other.get(), trigger.get()};
            for (int side = 0; side < 2; ++side)
                if (objects[side]) objects[side]->send("onTriggerEnter2D", Value(outlinesMet[side]));
            // The inner loop checks only k, but a receiver may have shortened the list below i as
            // well.
            if (i >= outlines.size()) return;
        }
}

}
