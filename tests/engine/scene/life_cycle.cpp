/*
 * Checks scene objects and components by driving them through whole frames and comparing what they
 * wrote down. Tracer and its subclasses append a word and a name to one shared string for each
 * handler or method that reports, and take() hands that string over and empties it, so an expected
 * text fixes both which events came and in what order. Tests therefore also call take() just to
 * drop what their preparation caused. Later tests use plain values instead, for messages, poses,
 * paths, layouts, failed searches and tags.
 */
#include "engine/base/log.h"
#include "engine/scene/component.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

std::string trace;
std::string take() {
    // The exchange leaves the trace empty, so each expectation covers only what happened since the
    // last take().
    return std::exchange(trace, {});
}
// A frame lasts 0.02 s here, and the timed tests count on it: something due after 0.05 s is not
// yet due after two steps (0.04) but is after three (0.06).
void step(int frames = 1) {
    for (int i = 0; i < frames; ++i) frame::advance(0.02f);
}

// Writes down what happens to it: "wake a, enable a, …"
class Tracer : public Component {
    DESCRIBED(Tracer)
public:
    // Replaces the object's name in the trace when set, to tell apart components whose objects
    // have the same or similar names, such as a source and its clone.
    std::string id;
    Ref<SceneObject> target;
    Ref<Tracer> other;
    std::vector<Ref<SceneObject>> targets;
    int hits = 0;

    void note(const char* what) {
        trace += std::string(what) + " " + (id.empty() ? object().name() : id) + ", ";
    }
    void Hit(int n) { hits += n; }
    void Ping() { note("ping"); }
    void HideSelf() { object().setActive(false); }
    // Notes before it waits, so Blink(2) gives "blink" inside the starting call, "blink" one frame
    // later and "done" one frame after that.
    Routine Blink(int times) {
        for (int i = 0; i < times; ++i) {
            note("blink");
            co_await nextFrame();
        }
        note("done");
    }
    Routine Sleep(float time) {
        co_await seconds(time);
        note("awake");
    }
    Routine Outer() {
        co_await Blink(2);
        note("outer");
    }
    // Stops, by name, the routine that is waiting for it, then runs on to its own end. Its note
    // must still appear, while AwaitItsEnd must not be resumed afterwards.
    Routine StopOuter() {
        stopRoutines("AwaitItsEnd");
        note("inner");
        co_return;
    }
    Routine AwaitItsEnd() {
        co_await StopOuter();
        note("never");
    }
    // Hiding the object ends its routines, but this one is in the middle of running: it still gets
    // as far as its next co_await, and is not resumed from there.
    Routine HideWhileRunning() {
        object().setActive(false);
        note("still here");
        co_await nextFrame();
        note("never");
    }

    void onWake() override { note("wake"); }
    void onEnabled() override { note("enable"); }
    // The object already counts as inactive when it is hidden or destroyed, but not when the
    // component alone is switched off. The two texts keep these cases apart.
    void onDisabled() override { note(object().isActive() ? "disable" : "disable inactive"); }
    void onFirstFrame() override { note("start"); }
    void onRemoved() override { note("remove"); }
};
// The tests start routines and send messages by the names listed here. StopOuter is left out
// because it is only called directly, from AwaitItsEnd.
DESCRIBE(Tracer, Component,
         FIELDS(id, target, other, targets)
             METHODS(Hit, Ping, HideSelf, Blink, Sleep, Outer, AwaitItsEnd, HideWhileRunning))

class Stepper : public Tracer {
    DESCRIBED(Stepper)
public:
    void onFixedStep() override { note("fixed"); }
    void onFrame() override { note("frame"); }
    void onLateFrame() override { note("late"); }
};
DESCRIBE(Stepper, Tracer)

class Last : public Stepper {
    DESCRIBED(Last)
public:
    static constexpr uint32_t extraHandlers = RunsLast;
};
DESCRIBE(Last, Stepper)

class Breaker : public Component {
    DESCRIBED(Breaker)
public:
    void onFrame() override { throw std::runtime_error("on purpose"); }
    void onLateFrame() override { throw 5; }
    void onFixedStep() override { frame::advance(0.02f); }
};
DESCRIBE(Breaker, Component)

}

TEST(LifeCycle, ComesUpInsideTheCallAndStartsAFrameLater) {
    SceneObject& a = SceneObject::create("a");
    a.add<Stepper>();
    EXPECT_EQ(take(), "wake a, enable a, ");
    // The object is active already, so setting it again must raise nothing.
    a.setActive(true);
    EXPECT_EQ(take(), "");
    step();
    EXPECT_EQ(take(), "start a, fixed a, frame a, late a, ");
    // Going off and on again raises disable and enable, but neither a second wake nor, in the step
    // that follows, a second start.
    a.setActive(false);
    a.setActive(true);
    EXPECT_EQ(take(), "disable inactive a, enable a, ");
    step();
    EXPECT_EQ(take(), "fixed a, frame a, late a, ");
}

TEST(LifeCycle, ADisabledComponentComesUpButIsNotEnabled) {
    SceneObject& a = SceneObject::create("a");
    // Nothing is raised on an inactive object, not even wake. That comes when the object is first
    // activated, whether or not the component is enabled.
    a.setActive(false);
    Tracer& tracer = a.add<Tracer>();
    tracer.setEnabled(false);
    EXPECT_EQ(take(), "");
    a.setActive(true);
    EXPECT_EQ(take(), "wake a, ");
    tracer.setEnabled(true);
    tracer.setEnabled(false);
    EXPECT_EQ(take(), "enable a, disable a, ");
    // The component is disabled by now, so its removal is told without another disable before it.
    destroyNow(&a);
    EXPECT_EQ(take(), "remove a, ");
}

TEST(LifeCycle, RunsInTheOrderOfComingUpParentsFirst) {
    SceneObject& last = SceneObject::create("last");
    // Added before all others, yet expected at the end of each phase, because RunsLast outweighs
    // the order of coming up.
    last.add<Last>();
    SceneObject& a = SceneObject::create("a");
    SceneObject& b = SceneObject::create("b", &a);
    // The child gets its component before the parent does, so b runs ahead of a. Switching b off
    // and on below must not move it to the back.
    b.add<Stepper>();
    a.add<Stepper>();
    step();
    take();
    b.setActive(false);
    b.setActive(true);
    take();
    step();
    EXPECT_EQ(take(),
              "fixed b, fixed a, fixed last, frame b, frame a, frame last, late b, late a, late last, ");
    SceneObject& copy = clone(a);
    take();
    EXPECT_EQ(copy.name(), "a(Clone)");
    // The components of a clone come up together, parent first, so copy a runs before copy b
    // although b runs before a in the source.
    copy.child(0)->get<Stepper>()->id = "copy b";
    copy.get<Stepper>()->id = "copy a";
    destroy(&a);
    step(2);
    EXPECT_NE(trace.find("frame copy a, frame copy b, "), std::string::npos) << trace;
}

TEST(LifeCycle, DestroyedAtTheEndOfTheFrame) {
    SceneObject& parent = SceneObject::create("parent");
    SceneObject& child = SceneObject::create("child", &parent);
    const Ref<Stepper> component = &child.add<Stepper>();
    const Ref<SceneObject> object = &child;
    step();
    take();
    // Destroying takes a child out of its parent and out of searches at once, but its component
    // lives on: it runs through one more whole frame, and only then come disable and remove, and
    // the references turn null.
    for (SceneObject* each : parent.children()) destroy(each);
    EXPECT_EQ(parent.childCount(), 0);
    EXPECT_EQ(SceneObject::find("child"), nullptr);
    EXPECT_EQ(parent.child("child"), nullptr);
    EXPECT_TRUE(component);
    SceneObject::create("child", &parent); // the same name again at once
    step();
    EXPECT_EQ(take(), "fixed child, frame child, late child, disable inactive child, remove child, ");
    EXPECT_EQ(component, nullptr);
    EXPECT_EQ(object, nullptr);
    EXPECT_EQ(parent.childCount(), 1);
    SceneObject& later = SceneObject::create("later");
    const Ref<SceneObject> ref = &later;
    // Due after 0.05 s: two steps make 0.04, so the object is still there, and two more make 0.08,
    // so it is gone.
    destroy(&later, 0.05f);
    step(2);
    EXPECT_TRUE(ref);
    step(2);
    EXPECT_FALSE(ref);
}

// Nor does a frame run inside a frame.
TEST(LifeCycle, AnErrorEndsOnlyItsHandler) {
    // Comes up before the Stepper and so throws ahead of it in each phase. The full trace of "a"
    // shows that the errors stop neither the phase nor the frame.
    SceneObject::create("broken").add<Breaker>();
    SceneObject::create("a").add<Stepper>();
    // The fixed step of Breaker calls advance() once more. Had that call run a frame, the count
    // would have risen by more than one.
    const int64_t count = frame::count();
    take();
    step();
    EXPECT_EQ(take(), "start a, fixed a, frame a, late a, ");
    EXPECT_EQ(frame::count(), count + 1);
}

TEST(Clone, InnerReferencesPointIntoTheCopy) {
    SceneObject& outside = SceneObject::create("outside");
    // Components added to a prototype raise nothing, as the empty trace below shows. Only the
    // clone comes up.
    SceneObject& a = SceneObject::createPrototype("a");
    SceneObject& b = SceneObject::createPrototype("b", &a);
    Tracer& first = a.add<Tracer>();
    Tracer& second = b.add<Tracer>();
    first.target = &b;
    first.other = &second;
    // One reference inside the copied tree and one outside it: the first must be turned to the
    // copy, the second must stay as it is.
    first.targets = {&a, &outside};
    second.other = &first;
    b.setActive(false);
    EXPECT_EQ(take(), "");

    // Copies the whole object with its child and returns the counterpart of this component. The
    // child's tracer stays silent because b was copied inactive.
    Tracer& copy = cloneOf(first);
    EXPECT_EQ(take(), "wake a(Clone), enable a(Clone), ");
    SceneObject& copyOfB = *copy.object().child("b");
    EXPECT_FALSE(copyOfB.activeSelf());
    EXPECT_EQ(copy.target, &copyOfB);
    EXPECT_EQ(copy.other, copyOfB.get<Tracer>());
    EXPECT_EQ(copy.targets[0], &copy.object());
    EXPECT_EQ(copy.targets[1], &outside);
    EXPECT_EQ(copy.other->other, &copy);
    EXPECT_EQ(first.target, &b);
    destroyNow(&a);
}

TEST(Clone, MayLieInsideItsSource) {
    SceneObject& a = SceneObject::create("a");
    SceneObject& b = SceneObject::create("b", &a);
    // The copy must be complete before it is hung in, or it would contain itself. Here a has only
    // b, so the copy has 1 child; then a has b and that copy, so the next one has 2.
    EXPECT_EQ(clone(a, &a).childCount(), 1);
    EXPECT_EQ(clone(a, &b).childCount(), 2);
    EXPECT_EQ(b.childCount(), 1);
}

TEST(Messages, ReachInactiveObjectsAndParents) {
    SceneObject& a = SceneObject::create("a");
    SceneObject& b = SceneObject::create("b", &a);
    Tracer& upper = a.add<Tracer>();
    Tracer& lower = b.add<Tracer>();
    a.setActive(false);
    // Arguments are converted to the parameter type: 2.9 arrives as 2 and the text "3" as 3. So
    // lower gets 2 + 3 = 5, and upper only the 3 sent upwards. Names are case sensitive, hence the
    // false for "hit".
    EXPECT_TRUE(b.send("Hit", 2.9));
    EXPECT_FALSE(b.send("hit", 1));
    b.sendUpwards("Hit", "3");
    EXPECT_EQ(lower.hits, 5);
    EXPECT_EQ(upper.hits, 3);
    take();
    // Ping takes no parameter; the argument is dropped and the call still goes through.
    b.send("Ping", 7);
    EXPECT_EQ(take(), "ping b, ");
}

TEST(TimedCalls, GoOnWhileHiddenAndEndWithTheComponent) {
    SceneObject& a = SceneObject::create("a");
    Tracer& tracer = a.add<Tracer>();
    tracer.callLater("Ping", 0.05f);
    // A second call of the same name does not replace the first: both are pending, and both ring
    // in the third step.
    tracer.callLater("Ping", 0.05f);
    a.setActive(false);
    take();
    step(2);
    EXPECT_EQ(take(), "");
    EXPECT_TRUE(tracer.isCallPending("Ping"));
    step(1);
    EXPECT_EQ(take(), "ping a, ping a, ");
    // The first call comes in the next step (0.02 s) and the second 0.04 s after it, in the third
    // step, which makes two pings in three steps.
    tracer.callRepeating("Ping", 0, 0.04f);
    step(3);
    EXPECT_EQ(take(), "ping a, ping a, ");
    tracer.cancelCalls("Ping");
    EXPECT_FALSE(tracer.isCallPending());
    tracer.callLater("Ping", 0);
    destroyNow(&a);
    take();
    step();
    EXPECT_EQ(take(), "");
}

TEST(Routines, RunToTheirFirstWaitAtOnceThenAFrameAtATime) {
    SceneObject& a = SceneObject::create("a");
    Tracer& tracer = a.add<Tracer>();
    step();
    take();
    // Outer goes on in the same step in which the Blink it awaits ends, so "done" and "outer"
    // appear together, with no frame lost between them.
    const RoutineHandle handle = tracer.startRoutine("Outer");
    EXPECT_EQ(take(), "blink a, ");
    step();
    EXPECT_EQ(take(), "blink a, ");
    step();
    EXPECT_EQ(take(), "done a, outer a, ");
    EXPECT_FALSE(handle.isRunning());

    tracer.startRoutine(tracer.Sleep(0.05f));
    step(2);
    // Switching the component off and on leaves its routines running, unlike hiding its object.
    // Two steps make 0.04 s, so Sleep(0.05) wakes in the third.
    tracer.setEnabled(false);
    tracer.setEnabled(true);
    take();
    step(1);
    EXPECT_EQ(take(), "awake a, ");
}

TEST(Routines, EndWithTheirObjectsActivity) {
    SceneObject& a = SceneObject::create("a");
    Tracer& tracer = a.add<Tracer>();
    tracer.startRoutine("Blink", 9);
    tracer.startRoutine("Blink", 9);
    step();
    take();
    step();
    EXPECT_EQ(take(), "blink a, blink a, ");
    // Hiding the object ends both routines for good; activating it again does not bring them back.
    a.setActive(false);
    a.setActive(true);
    take();
    step(2);
    EXPECT_EQ(take(), "");
    tracer.startRoutine("HideWhileRunning");
    EXPECT_EQ(take(), "disable inactive a, still here a, ");
    a.setActive(true);
    take();
    step(2);
    EXPECT_EQ(take(), "");
    tracer.startRoutine("Outer");
    // Stopping Outer must end the Blink it awaits as well. The message below tells what would have
    // gone wrong if something were still traced.
    tracer.stopRoutines("Outer");
    take();
    step(2);
    EXPECT_EQ(take(), "") << "the inner one goes on";
    tracer.startRoutine("AwaitItsEnd");
    step(2);
    EXPECT_EQ(take(), "inner a, ") << "stopped by what it awaited";
    a.setActive(false);
    // A routine cannot be started on an inactive object: the handle that comes back is not
    // running.
    EXPECT_FALSE(tracer.startRoutine("Blink", 1).isRunning());
    a.setActive(true);
    tracer.startRoutine("Blink", 9);
    tracer.startRoutine("Sleep", 0.01f);
    tracer.stopRoutines("Blink");
    take();
    step(2);
    EXPECT_EQ(take(), "awake a, ");
}

namespace {

float pulse = 0;
std::string seen;
void lookAtPulse() {
    seen += pulse > 0 ? "1" : "0";
}
// Looks at the pulse in the Animators phase and adds a digit to seen, "1" if the pulse is up.
const frame::Hook lookHook{frame::Phase::Animators, lookAtPulse};

class Pulser : public Component {
    DESCRIBED(Pulser)
public:
    bool isLate = false;
    // Up from the start of the routine until it is resumed a frame later. One animator evaluation
    // must fall in between, whether the start came from onFrame or from onLateFrame.
    Routine Pulse() {
        pulse = 1;
        co_await nextFrame();
        pulse = 0;
    }
    void onFrame() override {
        if (!isLate && frame::count() % 4 == 0) startRoutine(Pulse());
    }
    void onLateFrame() override {
        if (isLate && frame::count() % 4 == 0) startRoutine(Pulse());
    }
};
DESCRIBE(Pulser, Component, METHODS(Pulse))

}

TEST(Routines, AValueSetForOneFrameIsSeenByOneAnimatorEvaluation) {
    Pulser& pulser = SceneObject::create("a").add<Pulser>();
    for (bool isLate : {false, true}) {
        pulser.isLate = isLate;
        while (frame::count() % 4 != 1) step();
        // Drops what was seen while stepping into position. The next 8 frames hold exactly two
        // whose count is divisible by 4, so two pulses and two "1" are due.
        seen.clear();
        step(8);
        EXPECT_EQ(std::count(seen.begin(), seen.end(), '1'), 2) << isLate << " " << seen;
    }
}

TEST(Tree, PosesFollowTheirParents) {
    SceneObject& a = SceneObject::create("a");
    SceneObject& b = SceneObject::create("b", &a);
    b.setLocalPosition({0, 0, 2});
    a.setPose({10, 0, 0}, Quaternion::euler(0, 90, 0));
    a.setLocalScale({2, 2, 2});
    // The local offset of 2 is doubled by the scale to 4, and a quarter turn about y carries z
    // onto x: 10 + 4 = 14.
    EXPECT_LT(distance(b.position(), Vector3{14, 0, 0}), 1e-4f);
    // Leaving the parent keeps the pose in the world, so the parent's scale of 2 passes into the
    // local scale.
    b.setParent(nullptr);
    EXPECT_LT(distance(b.position(), Vector3{14, 0, 0}), 1e-4f);
    EXPECT_LT(distance(b.localScale(), Vector3{2, 2, 2}), 1e-4f);
    a.setPosition({});
    // With false the local values are kept instead: (14, 0, 0) is now read in the space of a, and
    // b moves in the world.
    b.setParent(&a, false);
    EXPECT_LT(distance(b.position(), a.pointToWorld({14, 0, 0})), 1e-3f);
    // An object cannot hang below its own child; the call changes nothing.
    a.setParent(&b);
    EXPECT_EQ(a.parent(), nullptr);
}

TEST(Tree, FindsByNameAndPath) {
    SceneObject& a = SceneObject::create("a");
    SceneObject& b = SceneObject::create("b", &a);
    SceneObject& deep = SceneObject::create("x", &SceneObject::create("c", &b));
    SceneObject& wide = SceneObject::create("x", &SceneObject::create("d", &a));
    EXPECT_EQ(SceneObject::find("a/b/c"), deep.parent());
    EXPECT_EQ(SceneObject::find("b/c/x"), &deep);
    EXPECT_EQ(a.findDepthFirst("x"), &deep);
    // find() skips inactive objects, so "x" now means the other one and "a/b" is gone. Paths
    // followed with child() still lead through them.
    b.setActive(false);
    EXPECT_EQ(SceneObject::find("x"), &wide);
    EXPECT_EQ(SceneObject::find("a/b"), nullptr);
    EXPECT_EQ(a.child("b/c/x"), &deep);
    EXPECT_EQ(deep.child("../.."), &b);
    EXPECT_EQ(a.findBreadthFirst("a", true), &a);
    wide.parent()->setFirstSibling();
    EXPECT_EQ(a.child(0), wide.parent());
}

TEST(Tree, RectanglesStretchWithTheirParent) {
    SceneObject& panel = SceneObject::create("panel");
    panel.setLayout({{0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, 0.5f}, {}, {200, 100}});
    SceneObject& bar = SceneObject::create("bar", &panel);
    // Anchored along the whole top edge of the panel: the width is 200 - 20 = 180, and the top
    // lies at 50 - 10 = 40 above the panel's centre. At 300 by 200 this becomes 280 and 100 - 10 =
    // 90.
    bar.setLayout({{0, 1}, {1, 1}, {0.5f, 1}, {0, -10}, {-20, 30}});
    EXPECT_FLOAT_EQ(bar.rect().width, 180);
    EXPECT_LT(distance(bar.localPosition(), Vector3{0, 40, 0}), 1e-4f);
    panel.setSize({300, 200});
    EXPECT_FLOAT_EQ(bar.rect().width, 280);
    EXPECT_LT(distance(bar.position(), Vector3{0, 90, 0}), 1e-4f);
}

TEST(Searches, ThatFindNothingThrowWhenUsed) {
    SceneObject& object = SceneObject::create("Alone");
    // A search without a result can be tested like a null pointer, but using it throws Missing
    // rather than touching memory that is not there.
    EXPECT_FALSE(object.get<Tracer>());
    EXPECT_THROW(object.get<Tracer>()->Hit(1), Missing);
    EXPECT_THROW(object.child("Hinge")->setActive(true), Missing);
    EXPECT_THROW(object.parent()->name(), Missing);
    EXPECT_THROW(clone(*SceneObject::find("Nowhere")), Missing);

    object.add<Tracer>();
    const Ref<Component> kept = object.get<Tracer>();
    EXPECT_TRUE(kept);
    object.get<Tracer>()->Hit(2);
    EXPECT_EQ(object.get<Tracer>()->hits, 2);
}

TEST(Tags, AnUnknownOneIsAnErrorOnce) {
    // Static because the listener is a lambda without captures and could not reach a local
    // variable.
    static int errors = 0;
    subscribeLog(nullptr, [](void*, std::string_view, std::string_view, LogKind) { ++errors; });
    tags::name({"Prop", "Player"});
    // "Untagged" is accepted without having been named. "Playr" is unknown and comes twice, but
    // only its first use is logged.
    for (const char* tag : {"Player", "Untagged", "Playr", "Prop", "Playr"})
        SceneObject::create("b").setTag(tag);
    EXPECT_EQ(errors, 1);
}
