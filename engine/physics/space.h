#pragma once

#include "engine/physics/collider.h"

#include <span>

namespace engine {

// All colliders that are on, in a tree of boxes, and the trigger contacts between them. Only engine/physics
// uses it.
class Space {
public:
    static void add(Collider& collider);
    static void remove(Collider& collider);
    static void update(Collider& collider);
    // Takes the poses of what has moved. Every query begins with it.
    static void refresh();
    // Those that a box may meet on its way. The list lasts until the next call.
    static std::span<Collider* const> along(const Ray& way, float length, Vector3 extents);

    // What first stops a shape that must not come closer than `gap`: solid colliders, but none of its own
    // object and below. None when the way is free.
    static Collider* findBlock(const Convex& shape, Vector3 direction, float length, float gap,
                               const SceneObject& own, TouchPoint& touch);

    // A fixed step: notices of triggers.
    static void step();

private:
    struct Contact {
        Collider *a, *b; // none when it has ended
        bool isInside;   // at the end of the step, not only on the way
    };
    static bool counts(const Collider& a, const Collider& b);
    static bool isKnown(const Collider& a, const Collider& b);
    static bool haveMet(const Collider& a, const Collider& b, Vector3 way, float& when);
    static void findEnded(std::span<Contact> earlier);
    static void findEntries(Collider& mover);

    static std::vector<Contact> contacts;
    static std::vector<Collider*> changed; // since the last step; none for what was switched off
};

}
