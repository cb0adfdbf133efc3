/*
 * Finds which trigger contacts began, went on or ended in a fixed step, and tells the components
 * on both objects. A step moves the bodies, gathers entries from what has changed, checks the
 * contacts it already had and turns the results into notices. Only then does it tell anyone, so
 * handlers run when the contacts are settled and the changed list is empty. Each contact is also
 * counted in contacts_ of its two colliders, and these counts must match the list.
 */
#include "engine/physics/body.h"
#include "engine/physics/character_controller.h"
#include "engine/physics/space.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <tuple>

namespace engine {
namespace {

const frame::Hook hook{frame::Phase::Physics, Space::step};

enum class Event : uint8_t { Exit, Enter, Stay };

// Refs rather than plain pointers, because a handler told earlier may have destroyed either
// collider.
struct Notice {
    Ref<Collider> a, b;
    Event event;
};
std::vector<Notice> notices;

// The receiver may end, hide or pool anything.
void tell(const Ref<Collider>& receiver, const Ref<Collider>& other, Event event) {
    if (!receiver) return;
    const Ref<SceneObject> object = &receiver->object();
    for (size_t i = 0; object && object->isActive() && i < object->components().size(); ++i) {
        Collider* entered = other;
        // An entry is told to both, also when the first has already switched something off.
        if (!entered || (event != Event::Enter && !(entered->isOn() && receiver && receiver->isOn()))) return;
        Component* component = object->components()[i];
        if (!component) continue;
        if (event == Event::Enter)
            component->raiseTriggerEnter(*entered);
        else if (event == Event::Stay)
            component->raiseTriggerStay(*entered);
        else
            component->raiseTriggerExit(*entered);
    }
}

// What moves a collider: the controller that it is, or the nearest body above it.
const Component* moverOf(const Collider& collider) {
    if (collider.classOf().isA(Describe::of<CharacterController>())) return &collider;
    // When the nearest body is off, the collider has no mover; bodies further up aren't asked.
    const auto body = collider.object().getInParents<Body>();
    return body && body->isOn() ? body : nullptr;
}

}

std::vector<Space::Contact> Space::contacts;
std::vector<Collider*> Space::changed;

bool Space::counts(const Collider& a, const Collider& b) {
    if (!a.isTrigger() && !b.isTrigger()) return false;
    if (&a.object() == &b.object()) return false;
    // Colliders with the same mover never make a contact. That includes two without one, as null
    // equals null: a trigger and a wall that both stand outside any body stay silent.
    return moverOf(a) != moverOf(b);
}

bool Space::isKnown(const Collider& a, const Collider& b) {
    // The counts spare a walk through the whole list for colliders that touch nothing.
    if (!a.contacts_ || !b.contacts_) return false;
    return std::any_of(contacts.begin(), contacts.end(), [&](const Contact& contact) {
        return (contact.a == &a && contact.b == &b) || (contact.a == &b && contact.b == &a);
    });
}

// `way`: how `a` moved, seen from `b`.
bool Space::haveMet(const Collider& a, const Collider& b, Vector3 way, float& when) {
    const Bounds& box = a.bounds_;
    if (!MovingBox({box.center - way, way}, box.extents).mayMeet(b.bounds_.center, b.bounds_.extents, 1))
        return false;
    const bool isMesh = a.classOf().isA(Describe::of<MeshCollider>());
    if (isMesh && b.classOf().isA(Describe::of<MeshCollider>())) return false;
    const Collider& target = isMesh ? a : b;
    // Only the convex side can be swept, so when `a` is the mesh, `b` moves against it instead,
    // with the way reversed.
    Convex shape = isMesh ? b.shape_ : a.shape_;
    if (isMesh) way = -way;
    shape.center = shape.center - way;
    const float length = way.length();
    TouchPoint touch;
    if (!target.meets(shape, length > 0 ? way / length : Vector3::up(), length, touch)) return false;
    // The share of the way covered before the touch: 0.5 along a way of 2 gives 0.25. Without a
    // way it is 0, which also avoids a division by zero.
    when = length > 0 ? touch.distance / length : 0;
    return true;
}

void Space::checkLast(Contact& contact) {
    Collider &a = *contact.a, &b = *contact.b;
    bool isCounted = true;
    // If neither has changed, the last isInside still holds. A contact that was only on the way
    // therefore ends in the next step.
    if (a.isChanged() || b.isChanged()) {
        float when = 0;
        isCounted = counts(a, b);
        contact.isInside = isCounted && haveMet(a, b, {}, when);
    }
    if (contact.isInside) return;
    // A pair that no longer counts, such as after a change of body, is dropped without an Exit.
    if (isCounted) notices.push_back({&a, &b, Event::Exit});
    --a.contacts_, --b.contacts_;
    contact = {};
}

void Space::findEntries(Collider& mover) {
    const Bounds& box = mover.bounds_;
    // The ray's direction is the whole way, not a unit vector, so a length of 1 covers it all.
    for (Collider* other : along({box.center - mover.way_, mover.way_}, 1, box.extents)) {
        float when = 0;
        if (other == &mover || !haveMet(mover, *other, mover.way_ - other->way_, when)) continue;
        // When both have moved, each finds the other; isKnown keeps the second from adding the
        // pair again.
        if (isKnown(mover, *other) || !counts(mover, *other)) continue;
        float atEnd = 0;
        contacts.push_back({&mover, other, haveMet(mover, *other, {}, atEnd), when});
        ++mover.contacts_, ++other->contacts_;
    }
}

void Space::step() {
    Body::moveAll();
    refresh();
    tidy();
    // checkLast only blanks an ended contact, so that the spans below keep their places; the
    // blanks go here, a step later.
    std::erase_if(contacts, [](const Contact& contact) { return !contact.a; });
    const size_t known = contacts.size();
    for (Collider* collider : changed)
        if (collider) findEntries(*collider);
    const std::span earlier(contacts.data(), known),
        entries(contacts.data() + known, contacts.size() - known);
    // Entries are told in the order in which they happened; ids settle equal times.
    std::sort(entries.begin(), entries.end(), [](const Contact& a, const Contact& b) {
        return std::tuple(a.when, a.a->id(), a.b->id()) < std::tuple(b.when, b.a->id(), b.b->id());
    });
    for (Contact& contact : earlier) checkLast(contact);
    for (const Contact& contact : entries) notices.push_back({contact.a, contact.b, Event::Enter});
    for (const Contact& contact : earlier)
        if (contact.a) notices.push_back({contact.a, contact.b, Event::Stay});
    // way_ may be cleared only now: findEntries subtracts the way of the other collider too,
    // whichever of the two comes first.
    for (Collider* collider : changed) {
        if (!collider) continue;
        collider->stepCenter_ = collider->shape_.center;
        collider->way_ = {};
        collider->hasStepped_ = true;
        collider->changedAt_ = Collider::unchanged;
    }
    changed.clear();

    for (const Notice& notice : notices) {
        tell(notice.a, notice.b, notice.event);
        tell(notice.b, notice.a, notice.event);
    }
    notices.clear();
}

}
