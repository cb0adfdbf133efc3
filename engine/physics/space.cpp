/*
 * Keeps the boxes of colliders in a Bullet tree and picks from them what a query or a moving shape
 * may meet. update() refits a collider's leaf and lists it once in `changed`; refresh() does so
 * for objects reported as moved, and has to run before along() for the tree to match the scene.
 * findBlock() then tests given colliders exactly and returns the first one in the way.
 */
#include "engine/physics/space.h"

#include "engine/physics/character_controller.h"

#include <BulletCollision/BroadphaseCollision/btDbvt.h>

#include <algorithm>

namespace engine {
namespace {

// 100 units a second in the slowest frame. Who gets farther was put there and met nothing on the way.
constexpr float farthestStep = 12;

// Never destroyed, so colliders that are removed while the program exits still find it.
btDbvt& tree() {
    static btDbvt* instance = new btDbvt;
    return *instance;
}

// Coins only spin.
bool isSameBall(const Convex& last, const Collider& collider) {
    // A spin leaves a ball as it was, while any other kind has to be updated. The comparison is
    // with the stored shape, so tiny moves add up until they count.
    if (last.kind != Convex::Ball) return false;
    const Convex now = collider.shape();
    return now.kind == Convex::Ball && distance(now.center, last.center) < 1e-4f &&
           std::abs(now.radius - last.radius) < 1e-4f;
}

btDbvtVolume volumeOf(const Bounds& bounds) {
    const Vector3 low = bounds.min(), high = bounds.max();
    return btDbvtVolume::FromMM({low.x, low.y, low.z}, {high.x, high.y, high.z});
}

}

void Space::add(Collider& collider) {
    collider.object().watchMoves(SceneObject::Watcher::Physics);
    // A newcomer has no earlier place, so update() gives it no way. The leaf has to be set before
    // that call, which does nothing without one.
    collider.hasStepped_ = false;
    collider.contacts_ = 0;
    collider.takePose();
    collider.leaf_ = tree().insert(volumeOf(collider.bounds_), &collider);
    update(collider);
}

void Space::remove(Collider& collider) {
    if (!collider.leaf_) return;
    tree().remove(static_cast<btDbvtNode*>(collider.leaf_));
    collider.leaf_ = nullptr;
    // The place is emptied, not erased, because the others remember theirs by index.
    if (collider.isChanged()) changed[collider.changedAt_] = nullptr;
    collider.changedAt_ = Collider::unchanged;
    for (Contact& contact : contacts) {
        // The count tells when its last contact is gone, which saves going through the rest.
        if (collider.contacts_ == 0) break;
        if (contact.a != &collider && contact.b != &collider) continue;
        --contact.a->contacts_;
        --contact.b->contacts_;
        contact = {};
    }
}

void Space::update(Collider& collider) {
    if (!collider.leaf_) return;
    collider.takePose();
    collider.way_ = collider.hasStepped_ ? collider.shape_.center - collider.stepCenter_ : Vector3{};
    // Written as a negation so that a NaN also ends up as no way.
    if (!(collider.way_.lengthSquared() < farthestStep * farthestStep)) collider.way_ = {};
    // The box holds its way since the last step, for others that look for who crossed theirs.
    Bounds bounds = collider.bounds_;
    // A box of half size 1 that went from x = 0 to 3 now reaches from -1 to 4.
    bounds.include({bounds.center - collider.way_, bounds.extents});
    btDbvtVolume volume = volumeOf(bounds);
    tree().update(static_cast<btDbvtNode*>(collider.leaf_), volume);
    // Already listed since the last step; a second entry would leave one behind on removal.
    if (collider.isChanged()) return;
    collider.changedAt_ = static_cast<uint32_t>(changed.size());
    changed.push_back(&collider);
}

// A road laid piece by piece makes a lopsided tree; some leaves find a better place each step.
void Space::tidy() {
    tree().optimizeIncremental(10);
}

void Space::refresh() {
    static std::vector<Ref<SceneObject>> moved;
    SceneObject::takeMoved(SceneObject::Watcher::Physics, moved);
    for (const Ref<SceneObject>& ref : moved) {
        SceneObject* object = ref;
        if (!object || !object->isActive()) continue;
        for (Component* component : object->components())
            if (component && component->isOn() && component->classOf().isA(Describe::of<Collider>())) {
                auto& collider = static_cast<Collider&>(*component);
                if (!isSameBall(collider.shape_, collider)) update(collider);
            }
    }
}

std::span<Collider* const> Space::along(const Ray& way, float length, Vector3 extents) {
    // The result points into this list, so it holds only until the next call; a caller that needs
    // it longer must copy it.
    static std::vector<Collider*> found;
    static std::vector<const btDbvtNode*> open;
    found.clear();
    open.clear();
    if (tree().m_root) open.push_back(tree().m_root);
    const MovingBox box(way, extents);
    while (!open.empty()) {
        const btDbvtNode* node = open.back();
        open.pop_back();
        const btVector3 center = node->volume.Center(), half = node->volume.Extents();
        if (!box.mayMeet({center.x(), center.y(), center.z()}, {half.x(), half.y(), half.z()}, length))
            continue;
        if (node->isleaf()) {
            found.push_back(static_cast<Collider*>(node->data));
        } else {
            // The last one pushed is visited first, so the first child comes before the second.
            open.push_back(node->childs[1]);
            open.push_back(node->childs[0]);
        }
    }
    return found;
}

bool Space::isLeftOut(const Collider& collider, const SceneObject* ignored) {
    if (collider.isCondemned()) return true;
    // Going up through the parents leaves out everything below `ignored`, and everything below an
    // object that is condemned.
    for (const SceneObject* object = &collider.object(); object; object = object->parent())
        if (object->isCondemned() || object == ignored) return true;
    return false;
}

Collider* Space::findBlock(std::span<Collider* const> colliders, const Convex& shape, Vector3 direction,
                           float length, float gap, const SceneObject& own, TouchPoint& touch,
                           bool meetsControllers) {
    Collider* nearest = nullptr;
    // Grown by the gap, as blocks() also counts shapes that come closer than that without
    // touching.
    const MovingBox box({shape.center, direction}, shape.bounds().extents + Vector3{gap, gap, gap});
    for (Collider* collider : colliders) {
        TouchPoint found;
        if (collider->isTrigger() ||
            !box.mayMeet(collider->bounds_.center, collider->bounds_.extents, length))
            continue;
        if (!meetsControllers && collider->classOf().isA(Describe::of<CharacterController>())) continue;
        if (isLeftOut(*collider, &own) || !collider->blocks(shape, direction, length, gap, found)) continue;
        // At equal distance the deeper one wins: of two overlaps at the start, 0.2 deep beats 0.1.
        if (nearest && !found.isBefore(touch)) continue;
        nearest = collider;
        touch = found;
        // Whatever comes later has to be met no farther than this, so each find makes the
        // remaining tests shorter.
        length = touch.distance;
    }
    return nearest;
}

}
