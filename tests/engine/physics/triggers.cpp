/*
 * Checks when colliders tell each other about entering, staying and leaving, and how a Body falls.
 * Watcher components append each call to the shared trace, step() advances frames, and take()
 * returns the trace and empties it, so a check sees only what happened since the last one.
 * Movement is judged between steps: a test places an object, steps to make that place known, moves
 * it and steps again. The last test counts changes in Space directly instead of reading the trace.
 */
#include "engine/physics/body.h"
#include "engine/physics/character_controller.h"
#include "engine/physics/polygon_collider_2d.h"
#include "engine/physics/space.h"
#include "tests/engine/physics/scenery.h"

using namespace engine;

namespace {

std::string trace;
// Leaves the trace empty, so notes that a test does not take would show up in the next check.
std::string take() {
    return std::exchange(trace, {});
}
void step(int count = 1) {
    for (int i = 0; i < count; ++i) frame::advance(0.02f);
}

// Writes down "enter self/other, " and may act on it.
class Watcher : public Component {
    DESCRIBED(Watcher)
public:
    // Runs after the note is written, because it may destroy or hide either object.
    std::function<void(Collider&)> onEntry;

    void note(const char* what, Collider& other) {
        trace += std::string(what) + " " + object().name() + "/" + other.object().name() + ", ";
    }
    void onTriggerEnter(Collider& other) override {
        note("enter", other);
        if (onEntry) onEntry(other);
    }
    void onTriggerStay(Collider& other) override { note("stay", other); }
    // Not an override: the method is made known by name through METHODS below. It notes the pair
    // without a leading "enter".
    void onTriggerEnter2D(PolygonCollider2D* other) {
        trace += object().name() + "/" + other->object().name() + ", ";
    }
    void onTriggerExit(Collider& other) override { note("exit", other); }
};
DESCRIBE(Watcher, Component, METHODS(onTriggerEnter2D))

SceneObject& makeRunner(Vector3 position) {
    // The controller keeps its default centre, so the capsule surrounds the position instead of
    // standing on it.
    SceneObject& runner = SceneObject::create("runner");
    runner.setPosition(position);
    runner.add<CharacterController>();
    return runner;
}

}

// The gate's Watcher sits on the parent of the volume and must stay silent, as only the two
// objects that meet are told.
TEST(Triggers, EnterStayExitReachBothObjectsOnly) {
    SceneObject& gate = SceneObject::create("gate");
    gate.add<Watcher>();
    Collider& volume = makeBox("volume", {}, {1, 1, 1}, true, &gate);
    volume.object().add<Watcher>();
    SceneObject& runner = makeRunner({5, 0, 0});
    step(2);
    EXPECT_EQ(take(), "");
    runner.setPosition({0.2f, 0, 0});
    step();
    EXPECT_EQ(take(), "enter volume/runner, ");
    // A disabled Watcher is still told, as the "stay volume/runner" below shows, and one added
    // during the contact joins in with "stay".
    volume.object().get<Watcher>()->setEnabled(false);
    runner.add<Watcher>();
    step();
    EXPECT_EQ(take(), "stay runner/volume, stay volume/runner, ");
    runner.setPosition({5, 0, 0});
    step(2);
    EXPECT_EQ(take(), "exit runner/volume, exit volume/runner, ");
}

// Two overlapping triggers say nothing until a Body above one of them makes it a mover. Only a has
// a Watcher, so each note is told from its side.
TEST(Triggers, CountOnlyWithATriggerAndSomethingThatMoves) {
    Collider& a = makeBox("a", {}, {1, 1, 1}, true);
    Collider& b = makeBox("b", {0.5f, 0, 0}, {1, 1, 1}, true);
    a.object().add<Watcher>();
    step(2);
    EXPECT_EQ(take(), "");
    SceneObject& mover = SceneObject::create("mover");
    b.object().setParent(&mover);
    Body& body = mover.add<Body>(); // above the collider, at run time
    step();
    EXPECT_EQ(take(), "enter a/b, ");
    // One trigger in the pair is enough, so the contact goes on with "stay".
    a.setTrigger(false);
    step();
    EXPECT_EQ(take(), "stay a/b, ");
    // Without a trigger the pair ends silently, with no "exit", and making b a trigger again
    // counts as a new entry.
    b.setTrigger(false);
    step();
    EXPECT_EQ(take(), "");
    b.setTrigger(true);
    step();
    EXPECT_EQ(take(), "enter a/b, ");
    destroyNow(&body);
    step(2);
    EXPECT_EQ(take(), "");
}

TEST(Triggers, NothingThinIsMissedAtAHundredUnitsASecond) {
    // Distance covered in one fixed step, far more than the sheet's thickness of 0.01.
    constexpr float pace = 100 * frame::fixedStep;
    // A standing paper-thin trigger, and a thin one that comes towards the runner.
    for (bool isMoving : {false, true})
        for (float start = 0; start < pace; start += 0.13f) {
            Collider& sheet = makeBox("sheet", {0, 0, 30}, {3, 3, 0.01f}, true);
            sheet.object().add<Watcher>();
            SceneObject& runner = makeRunner({0, 0, start});
            runner.get<CharacterController>()->setRadius(0.1f);
            take();
            for (int i = 0; i < 30; ++i) {
                // Steps before moving, so that the starting place is known before the first
                // stride.
                step();
                runner.setPosition(runner.position() + Vector3{0, 0, pace});
                if (isMoving) sheet.object().setPosition(sheet.object().position() - Vector3{0, 0, pace});
            }
            // The first 20 characters are exactly one entry note. What follows it is not compared.
            EXPECT_EQ(take().substr(0, 20), "enter sheet/runner, ") << start;
            destroyNow(&sheet.object());
            destroyNow(&runner);
        }
}

TEST(Triggers, ComeInTheOrderOfTheWayAndOnceEach) {
    // Created out of order at 2.2, 1.4 and 1.8, so the order of creation cannot pass for the order
    // along the way.
    for (int i : {3, 1, 2}) {
        Collider& sheet = makeBox(std::to_string(i).c_str(), {0, 0, i * 0.4f + 1}, {3, 3, 0.01f}, true);
        sheet.object().add<Watcher>();
    }
    SceneObject& runner = makeRunner({});
    step();
    // Crosses all three sheets within one step. The capsule is clear of them before and after, so
    // each gives an entry and an exit but no "stay".
    runner.setPosition({0, 0, 4});
    step(3);
    EXPECT_EQ(
        take(),
        "enter 1/runner, enter 2/runner, enter 3/runner, exit 1/runner, exit 2/runner, exit 3/runner, ");
    // Put far away, it has met nothing between.
    runner.setPosition({0, 0, -40});
    step(2);
    EXPECT_EQ(take(), "");
}

TEST(Triggers, SwitchingOnInsideIsAnEntryEachTime) {
    Collider& volume = makeBox("volume", {}, {1, 1, 1}, true);
    volume.object().add<Watcher>();
    SceneObject& runner = makeRunner({});
    for (int i = 0; i < 2; ++i) {
        step();
        EXPECT_EQ(take(), "enter volume/runner, ");
        // Switching the volume off ends the contact without an "exit".
        volume.setEnabled(false);
        step();
        EXPECT_EQ(take(), "");
        volume.setEnabled(true);
        step();
        EXPECT_EQ(take(), "enter volume/runner, ");
        // Off and on again between two steps still breaks the contact, so the next round begins
        // with an entry.
        runner.setActive(false);
        runner.setActive(true);
    }
}

// The coin's Watcher acts on either side in the middle of an entry. The expected text shows who is
// still told: a runner that was destroyed or hidden is not, and neither is one whose coin was
// destroyed, but one whose coin was hidden or pooled is.
TEST(Triggers, ReceiversMayEndHideOrPoolEitherSide) {
    const auto destroySelf = [](SceneObject& self, Collider&) { destroyNow(&self); };
    const auto destroyOther = [](SceneObject&, Collider& other) { destroyNow(&other.object()); };
    const auto hideSelf = [](SceneObject& self, Collider&) { self.setActive(false); };
    const auto hideOther = [](SceneObject&, Collider& other) { other.object().setActive(false); };
    // Hides the coin, moves it away and shows it again within the callback, as a pool would reuse
    // it. No exit and no second entry may follow.
    const auto pool = [](SceneObject& self, Collider&) {
        self.setActive(false);
        self.setPosition({50, 0, 0});
        self.setActive(true);
    };
    const struct {
        const char* name;
        std::function<void(SceneObject&, Collider&)> act;
        const char* seen;
    } cases[] = {
        {"destroySelf", destroySelf, "enter coin/runner, "},
        {"destroyOther", destroyOther, "enter coin/runner, "},
        {"hideSelf", hideSelf, "enter coin/runner, enter runner/coin, "},
        {"hideOther", hideOther, "enter coin/runner, "},
        {"pool", pool, "enter coin/runner, enter runner/coin, "},
    };
    for (const auto& c : cases) {
        SceneObject& coin = makeBox("coin", {}, {1, 1, 1}, true).object();
        coin.add<Watcher>().onEntry = [&](Collider& other) { c.act(coin, other); };
        SceneObject& runner = makeRunner({});
        runner.add<Watcher>();
        // Either object may be gone after the steps, and a Ref notices that where a plain
        // reference would dangle.
        const Ref<SceneObject> refs[] = {&coin, &runner};
        step(3);
        EXPECT_EQ(take(), c.seen) << c.name;
        for (const Ref<SceneObject>& ref : refs) destroyNow(ref);
        take();
    }
}

TEST(Triggers, MeshVolumesTellToo) {
    SceneObject& water = SceneObject::create("water");
    auto& surface = water.add<MeshCollider>();
    // A flat sheet at height 0 without any thickness. The runner falls from 8 to -3 in one step,
    // so both notes come from crossing it.
    surface.setMesh(makeRoad(10, 1, 12, [](float) { return 0.0f; }));
    surface.setTrigger(true);
    water.add<Watcher>();
    SceneObject& runner = makeRunner({0, 8, 5});
    step();
    runner.setPosition({0, -3, 5});
    step(2);
    EXPECT_EQ(take(), "enter water/runner, exit water/runner, ");
}

TEST(Triggers, FlatOutlinesTellOnEntry) {
    SceneObject& gate = SceneObject::create("gate");
    SceneObject& cursor = SceneObject::create("cursor");
    for (SceneObject* object : {&gate, &cursor}) {
        // Thin bars that form a cross once the cursor is turned and moved, so their edges
        // intersect while no corner of one lies in the other. Their different z does not matter.
        object->add<PolygonCollider2D>().path = {{-2, -0.1f}, {2, -0.1f}, {2, 0.1f}, {-2, 0.1f}};
        object->add<Watcher>();
    }
    gate.get<PolygonCollider2D>()->isTrigger = true;
    cursor.setPose({5, 0, 9}, Quaternion::euler(0, 0, 90));
    step();
    cursor.setPosition({1, 0, 9}); // across, with no corner inside
    step();
    EXPECT_EQ(take(), "");
    // As with solid colliders, one side needs a Body before anything is told. Three steps give a
    // single note per side, since there is no "stay" for outlines here.
    cursor.add<Body>();
    step(3);
    EXPECT_EQ(take(), "gate/cursor, cursor/gate, ");
}

TEST(Body, FallsAfterAPushAndLiesDown) {
    makeBox("floor", {0, -0.5f, 0}, {100, 1, 100});
    Collider& can = makeBox("can", {0, 1, 0}, {1, 1, 1});
    Body& body = can.object().add<Body>();
    // Without gravity or a push the body must stay exactly in place, which is why the comparison
    // has no tolerance.
    step(10);
    EXPECT_EQ(can.object().position(), (Vector3{0, 1, 0})) << "moved by code only";
    body.setGravity(true);
    body.push({0, 1, 1});
    step(2);
    EXPECT_GT(can.object().position().y, 1);
    step(300);
    // The can is 1 high, so at rest on the floor its centre is at 0.5.
    EXPECT_NEAR(can.object().position().y, 0.5f, 0.03f);
    EXPECT_GT(can.object().position().z, 0.3f);
    EXPECT_NEAR(body.velocity.length(), 0, 0.3f);
}

// Hundreds of coins spin at once.
TEST(Triggers, ABallThatOnlySpinsHasNotMoved) {
    SceneObject& coin = SceneObject::create("coin");
    coin.setPosition({3, 1, 2});
    coin.add<SphereCollider>().setTrigger(true);
    step();
    const size_t before = Space::changedCount();
    // A ball centred on its object fills the same space however it is turned, so a turn must not
    // count as a change, while a shift of 0.01 must.
    coin.turn({0, 30, 0});
    Space::refresh();
    EXPECT_EQ(Space::changedCount(), before);
    coin.setPosition({3, 1, 2.01f});
    Space::refresh();
    EXPECT_EQ(Space::changedCount(), before + 1);
    step();
    coin.setLocalScale({2, 2, 2});
    Space::refresh();
    EXPECT_EQ(Space::changedCount(), before + 1);
}
