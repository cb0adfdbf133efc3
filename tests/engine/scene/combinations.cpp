/*
 * Tests what happens when component handlers move, switch off or destroy objects while the engine
 * is still working on them. Actor runs functions that a test puts into its static slots, and
 * living counts its instances, which shows whether anything outlived its object. Sign does the
 * same service for copying: its setter alters what it is given, so the text tells how often it
 * ran. Most changes need a step() to take effect, while destroyNow works at once.
 */
#include "engine/base/log.h"
#include "engine/scene/component.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <gtest/gtest.h>

using namespace engine;

// Handlers that change the tree under the engine's feet.
namespace {

void step(int frames = 1) {
    for (int i = 0; i < frames; ++i) frame::advance(0.02f);
}

std::vector<std::string> errors;
void listen() {
    // Only errors and exceptions are kept, so other log messages can't fail a test that expects
    // none.
    subscribeLog(&errors, [](void*, std::string_view text, std::string_view, LogKind kind) {
        if (kind == LogKind::Error || kind == LogKind::Exception) errors.emplace_back(text);
    });
}

int living = 0; // how many Actors exist

// Does what a test tells it, at the moment it names.
class Actor : public Component {
    DESCRIBED(Actor)
public:
    using Act = void (*)(Actor&);
    // Shared by all Actors and plain function pointers, so a handler can't capture anything. It
    // gets what it needs from the Actor, from statics or from globals.
    static inline Act wake = nullptr, enabled = nullptr, disabled = nullptr, removed = nullptr,
                      frame = nullptr;

    Ref<SceneObject> target;
    Ref<Actor> other;
    int frames = 0, ends = 0;

    Actor() { ++living; }
    ~Actor() override { --living; }

protected:
    void act(Act what) {
        if (what) what(*this);
    }
    void onWake() override { act(wake); }
    void onEnabled() override { act(enabled); }
    void onDisabled() override { act(disabled); }
    void onRemoved() override { act(removed); }
    void onFrame() override {
        // Counted before the handler runs, which may switch this object off or end it.
        ++frames;
        act(frame);
    }
};
DESCRIBE(Actor, Component, FIELDS(target, other, frames))

Actor& makeActor(const char* name, SceneObject* parent = nullptr) {
    return SceneObject::create(name, parent).add<Actor>();
}

// A record whose text is set through its owner.
class Sign : public Component {
    DESCRIBED(Sign)
public:
    int writes = 0;
    std::string Words() const { return words_; }
    void setWords(const std::string& words) {
        ++writes;
        // Adds to the text each time, so copying twice or past the setter would show. Four letters
        // keep "wall" and drop the "(Clone)" of a copy.
        words_ = words + " on " + object().name().substr(0, 4);
    }
    Ref<SceneObject> Post() const { return post_; }
    void setPost(Ref<SceneObject> post) { post_ = post; }

private:
    std::string words_;
    Ref<SceneObject> post_;
};
// Described by properties, so a copy is filled through the setters. writes isn't described and
// starts at 0 in a copy.
DESCRIBE(Sign, Component, PROPERTY(Words) PROPERTY(Post))

}

TEST(Combinations, WhatIsPutOnAnEndedObjectEndsWithIt) {
    Actor::removed = [](Actor& actor) {
        // Cleared first, as the Actors added below are removed as well and would otherwise add
        // more in turn.
        Actor::removed = nullptr;
        SceneObject::create("late child", &actor.object()).add<Actor>();
        actor.object().add<Actor>();
        actor.target->setParent(&actor.object());
    };
    SceneObject& other = makeActor("other").object();
    Actor& actor = makeActor("actor");
    actor.target = &other;
    // Turns false once the object has ended, though it was moved under the dying one only during
    // its removal.
    const Ref<SceneObject> moved = &other;
    destroy(&actor.object());
    step(3);
    EXPECT_FALSE(moved);
    EXPECT_EQ(living, 0);
}

TEST(Combinations, OffAndOnAgainCostsNoFrame) {
    Actor& first = makeActor("first");
    Actor& second = makeActor("second");
    first.other = &second;
    step();
    Actor::frame = [](Actor& actor) {
        // Only first has another to switch; second just counts its frames.
        if (!actor.other) return;
        actor.other->object().setActive(false);
        actor.other->object().setActive(true);
        actor.setEnabled(false);
        actor.setEnabled(true);
    };
    step(5);
    // One frame before the handler was set and five with it: going off and on within a frame may
    // not lose or repeat one.
    EXPECT_EQ(first.frames, 6);
    EXPECT_EQ(second.frames, 6);
}

TEST(Combinations, HandlersMoveSwitchAndEndTheirOwnObjects) {
    SceneObject& shelf = SceneObject::create("shelf");
    shelf.setActive(false);
    static Ref<SceneObject> pool;
    pool = &shelf;
    // Straight into the pool while coming up: its children never do.
    Actor::wake = [](Actor& actor) {
        if (actor.object().name() == "parent") actor.object().setParent(pool);
    };
    SceneObject& parent = SceneObject::create("parent");
    // Built while inactive, so that parent and child would come up together in the setActive(true)
    // below.
    parent.setActive(false);
    Actor& child = makeActor("child", &parent);
    parent.add<Actor>();
    parent.setActive(true);
    EXPECT_FALSE(parent.isActive());
    EXPECT_FALSE(child.isOn());
    step();
    EXPECT_EQ(child.frames, 0);
    Actor::wake = nullptr;

    // Ending one's own object while it is switched off.
    Actor::disabled = [](Actor& actor) { destroyNow(&actor.object()); };
    shelf.setActive(true);
    EXPECT_TRUE(child.isOn());
    const Ref<SceneObject> gone = &parent;
    // Each Actor destroys its object in the middle of the engine's walk over the shelf. The check
    // follows without a step, because destroyNow doesn't wait.
    shelf.setActive(false);
    EXPECT_FALSE(gone);
    step(2);
    EXPECT_EQ(living, 0);
}

TEST(Combinations, PropertiesAreCopiedOnceWithTheirReferences) {
    listen();
    SceneObject& wall = SceneObject::create("wall");
    Sign& sign = wall.add<Sign>();
    SceneObject::create("post", &wall);
    sign.setWords("Sale");
    sign.setPost(wall.child("post"));
    Sign& copy = *clone(wall).get<Sign>();
    // The setter got "Sale on wall" and added its ending once more.
    EXPECT_EQ(copy.Words(), "Sale on wall on wall");
    EXPECT_EQ(copy.writes, 1);
    // A reference to a child of the original has to lead to the same child of the copy, also when
    // a copy is copied.
    EXPECT_EQ(copy.Post().get(), copy.object().child("post"));
    Sign& second = *clone(copy.object()).get<Sign>();
    EXPECT_EQ(second.Post().get(), second.object().child("post"));
    EXPECT_EQ(second.object().name(), "wall(Clone)(Clone)");
    EXPECT_TRUE(errors.empty()) << errors.front();
}

TEST(Combinations, NothingIsLeftAtTheEndOfTheProgram) {
    static int removed = 0;
    Actor::removed = [](Actor&) { ++removed; };
    makeActor("a").object().surviveSceneChange();
    makeActor("b", &makeActor("c").object());
    destroy(&makeActor("d").object());
    step();
    // No step follows, so this object is still waiting to be destroyed when endAll runs.
    destroy(&makeActor("e").object());
    scene::endAll();
    // One for each of a to e: the survivor, the nested one, the one already gone and the one still
    // waiting are each removed exactly once.
    EXPECT_EQ(removed, 5);
    EXPECT_EQ(living, 0);
    EXPECT_TRUE(SceneObject::roots().empty());
}
