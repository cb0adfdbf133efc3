/*
 * Puts a tree of objects through 400 seeded runs of 25 frames each, with changes made between
 * frames and also from inside handlers, calls and routines while another change is still under
 * way. Each Fool follows its own life as a small state machine and records a fault when a handler
 * comes in a state it should not. After a run the acting is switched off, the tree is compared
 * with its own lists and flags, and everything is ended.
 */
#include "engine/base/log.h"
#include "engine/scene/component.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <gtest/gtest.h>

#include <random>

using namespace engine;

// Every handler does something drawn at random to a small tree. The sanitizers see what dies too early; the
// checks see what is raised in a wrong order, or not at all.
namespace {

// Seeded anew for each run, so the seed named in a failure draws the same numbers again.
std::mt19937 source;
// Gives 0 to count - 1; count must be above zero, as the remainder by zero is undefined.
int draw(int count) {
    return static_cast<int>(source() % static_cast<uint32_t>(count));
}

bool isBusy = false; // else all is left in peace
// How many acts are nested through handlers. An act raises handlers that may act in turn, and this
// keeps the recursion finite.
int depth = 0;
std::vector<Ref<SceneObject>> objects;
std::vector<std::string> faults;

void actAtRandom();

class Fool : public Component {
    DESCRIBED(Fool)
public:
    Ref<SceneObject> target;
    // Goes New, Up, On, then between Up and On as often as it likes, and from Up to Removed.
    // Faults show the number: "frame in 1" is an onFrame in a component that was only Up.
    enum State { New, Up, On, Removed } state = New;

    void expect(bool isRight, const char* what) {
        if (!isRight) faults.push_back(what + std::to_string(state));
    }
    // Does one to three rounds, as draw(3) starts i at 0 to 2. Half of the waits are for another
    // Wander, so nested routines also get stopped or lose their object midway.
    Routine Wander() {
        for (int i = draw(3); i >= 0; --i) {
            actAtRandom();
            if (draw(2))
                co_await Wander();
            else
                co_await nextFrame();
        }
    }
    void Meddle() { actAtRandom(); }

protected:
    void onWake() override {
        expect(state == New, "wake in ");
        // Set before acting, here and in the handlers below, because the act may raise this
        // component's next handler before this one returns.
        state = Up;
        actAtRandom();
    }
    void onEnabled() override {
        expect(state == Up && isEnabled(), "enabled in ");
        state = On;
        actAtRandom();
    }
    void onDisabled() override {
        expect(state == On, "disabled in ");
        state = Up;
        actAtRandom();
    }
    void onRemoved() override {
        // Expects that an enabled component was disabled first, and that one which never woke is
        // not told of its removal.
        expect(state == Up, "removed in ");
        state = Removed;
        actAtRandom();
    }
    void onFirstFrame() override { expect(state == On, "first frame in "), actAtRandom(); }
    void onFixedStep() override { expect(state == On, "fixed step in "), actAtRandom(); }
    void onFrame() override { expect(state == On, "frame in "), actAtRandom(); }
    void onLateFrame() override { expect(state == On, "late frame in "), actAtRandom(); }
};
DESCRIBE(Fool, Component, FIELDS(target) METHODS(Wander, Meddle))

SceneObject* any() {
    // Clears out references to dead objects first, so that the index drawn lands on a living one.
    std::erase_if(objects, [](const Ref<SceneObject>& object) { return !object; });
    return objects.empty() ? nullptr
                           : objects[static_cast<size_t>(draw(static_cast<int>(objects.size())))].get();
}

// Takes in the children too, since a clone brings its whole subtree along.
void know(SceneObject& object) {
    objects.emplace_back(&object);
    for (SceneObject* child : object.children()) know(*child);
}

void act() {
    SceneObject* const object = any();
    // Below six living objects it only creates, so that the other acts have something to work on.
    if (!object || objects.size() < 6) {
        SceneObject& made = SceneObject::create("o", draw(3) ? object : nullptr);
        know(made);
        made.add<Fool>().target = any();
        return;
    }
    Fool* const fool = object->get<Fool>();
    switch (draw(17)) {
    case 0:
        return object->setActive(false);
    case 1:
    // Two of the 17 numbers activate and only one hides, so the tree does not fall asleep.
    case 2:
        return object->setActive(true);
    case 3:
        return object->setParent(nullptr);
    case 4:
    case 5:
        // The new parent may be the object itself or one from its own subtree.
        return object->setParent(any(), draw(2));
    case 6:
        return destroy(object, draw(2) ? 0 : 0.03f);
    case 7:
        return destroyNow(object);
    case 8:
        return fool ? destroyNow(fool) : void(object->add<Fool>());
    case 9:
        return destroy(fool);
    case 10:
        // Clones can multiply a subtree quickly; from 40 objects on, one is destroyed instead.
        return objects.size() < 40 ? know(clone(*object, draw(2) ? any() : nullptr)) : destroyNow(object);
    case 11:
    case 12:
        if (fool) fool->setEnabled(draw(2));
        return;
    case 13:
        if (fool && object->isActive()) fool->startRoutine("Wander");
        return;
    case 14:
        if (fool) fool->stopRoutines(draw(2) ? "Wander" : "");
        return;
    case 15:
        if (fool) fool->callLater("Meddle", 0.01f);
        return;
    default:
        object->setSiblingIndex(draw(3));
    }
}

void actAtRandom() {
    // Acts one time in three, and not at all when six acts are already nested.
    if (!isBusy || depth > 5 || draw(3)) return;
    ++depth;
    act();
    --depth;
}

// The tree and its lists agree, and whoever should be on is.
void check(SceneObject& object, bool isActiveAbove) {
    const bool isActive = isActiveAbove && object.activeSelf();
    if (object.isActive() != isActive) faults.push_back("activity");
    for (Component* component : object.components()) {
        // The cast holds only as long as the tree contains no components other than Fools.
        const auto* fool = static_cast<const Fool*>(component);
        if (fool && !fool->isCondemned() && (fool->state == Fool::On) != (isActive && fool->isEnabled()))
            faults.push_back("at rest in " + std::to_string(fool->state));
    }
    for (SceneObject* child : object.children()) {
        if (child->parent() != &object) faults.push_back("parent");
        check(*child, isActive);
    }
}

}

TEST(LifeCycle, HoldsWhateverHandlersDo) {
    setLogOn(false); // some acts are refused
    for (uint32_t seed = 1; seed <= 400 && faults.empty(); ++seed) {
        source.seed(seed);
        isBusy = true;
        for (int frame = 0; frame < 25; ++frame) {
            for (int i = 0; i < 4; ++i) act();
            frame::advance(0.02f);
        }
        // Off before the last frame, so that what was put off until the end of a frame can happen
        // without new acts. It must stay off during endAll(), or onRemoved could create objects
        // again.
        isBusy = false;
        frame::advance(0.02f);
        for (SceneObject* root : SceneObject::roots()) check(*root, true);
        scene::endAll();
        EXPECT_TRUE(SceneObject::roots().empty());
        // References to destroyed objects are empty and go; whatever is left has outlived
        // endAll().
        std::erase_if(objects, [](const Ref<SceneObject>& object) { return !object; });
        EXPECT_TRUE(objects.empty()) << "seed " << seed;
        if (!faults.empty()) ADD_FAILURE() << "seed " << seed << ": " << faults.front();
    }
}
