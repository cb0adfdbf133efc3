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

    // What is destroyed at the end of the frame no longer counts, nor does an ignored object with all below
    // it.
    static bool isLeftOut(const Collider& collider, const SceneObject* ignored);
    // What among `colliders` first stops a shape that must not come closer than `gap`: solid ones, but none
    // of its own object and below, and controllers only if asked for. None when the way is free.
    static Collider* findBlock(std::span<Collider* const> colliders, const Convex& shape, Vector3 direction,
                               float length, float gap, const SceneObject& own, TouchPoint& touch,
                               bool meetsControllers = true);

    // How many have moved or changed since the last step.
    static size_t changedCount() { return changed.size(); }
    // A fixed step: notices of triggers.
    static void step();

private:
    struct Contact {
        Collider *a = nullptr, *b = nullptr; // none when it has ended
        bool isInside = false;               // at the end of the step, not only on the way
        float when = 0;                      // it began on the way of that step, 0 to 1
    };
    static bool counts(const Collider& a, const Collider& b);
    static bool isKnown(const Collider& a, const Collider& b);
    static bool haveMet(const Collider& a, const Collider& b, Vector3 way, float& when);
    static void checkLast(Contact& contact);
    static void findEntries(Collider& mover);
    static void tidy();

    static std::vector<Contact> contacts;
    static std::vector<Collider*> changed; // since the last step; none for what was switched off
};

}
