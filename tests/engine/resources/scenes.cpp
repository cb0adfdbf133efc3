/*
 * Loads small XML scenes and checks in which frame, and in which order, their objects wake, start
 * and are removed. Managers write what happens to them into one shared trace, and the tests empty
 * it with take() between steps, so an expected string covers just the time since the last take. A
 * requested scene comes up during a later frame::advance, after the first-frame handlers of that
 * frame. A failed load leaves the current scene in place and reports through takeErrors().
 */
#include "engine/scene/component.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"
#include "tests/engine/resources/content.h"

using namespace engine;

namespace {

std::string trace;
// Global because Travel is started by name without arguments; it has to be assigned before the
// routine starts.
std::shared_ptr<scene::Loading> loading;
std::string take() {
    return std::exchange(trace, {});
}

class Manager : public Component {
    DESCRIBED(Manager)
public:
    Ref<Manager> other;
    bool survives = false;
    std::string next;

    void note(const char* what) { trace += std::string(what) + " " + object().name() + ", "; }
    void onWake() override {
        note("wake");
        if (survives) object().surviveSceneChange();
        // The test scenes all contain an object called Last, so "(alone)" in a trace would mean
        // that handlers ran before the whole scene existed.
        if (!SceneObject::find("Last")) trace += "(alone) ";
    }
    void onFirstFrame() override {
        note("start");
        if (next.empty()) return;
        scene::load(next);
        note("still here");
    }
    void onRemoved() override { note("remove"); }
    Routine Travel() {
        co_await endOf(loading);
        trace += "arrived in " + scene::name() + ", ";
    }
};
DESCRIBE(Manager, Component, FIELDS(other, survives, next) METHODS(Travel))

void step(int frames = 1) {
    for (int i = 0; i < frames; ++i) frame::advance(0.02f);
}

}

class Scene : public ContentTest {
protected:
    void SetUp() override {
        ContentTest::SetUp();
        write("Managers/Music.xml", R"(<object><Manager survives="true"/></object>)");
        // Hidden is inactive, so its Manager neither wakes nor leaves a trace, yet the path
        // /Hidden still has to find it. Last has no Manager and is silent too.
        write("Scenes/Menu.xml", R"(<scene>
            <template path="Managers/Music"/>
            <object name="Menu"><Manager other="/Hidden"/><object name="Button"><Manager/></object></object>
            <object name="Hidden" active="false"><Manager/></object>
            <object name="Last"/>
        </scene>)");
        write("Scenes/Game.xml", R"(<scene>
            <object name="Road"><Manager/></object><object name="Last"><Manager other="/Road"/></object>
        </scene>)");
        // The position is the scene's number: 0 is Loading, 1 is Menu and 2 is Game.
        scene::setNames({"Loading", "Menu", "Game"});
    }
};

TEST_F(Scene, ComesUpInDocumentOrderWhenAllOfItIsThere) {
    SceneObject::create("Old").add<Manager>();
    take();
    loading = scene::load(1);
    EXPECT_EQ(take(), "");
    step();
    // Old still gets its pending first frame before it is removed. The new objects wake in the
    // same frame but start in the next.
    EXPECT_EQ(take(), "start Old, remove Old, wake Music, wake Menu, wake Button, ");
    EXPECT_TRUE(loading->isDone);
    EXPECT_EQ(loading->progress, 1);
    EXPECT_EQ(scene::name(), "Menu");
    EXPECT_EQ(scene::index(), 1);
    step();
    EXPECT_EQ(take(), "start Music, start Menu, start Button, ");

    // Music stays, with the same name and state.
    const Ref<SceneObject> music = SceneObject::find("Music");
    scene::load("Game");
    step();
    EXPECT_EQ(take(), "remove Menu, remove Button, wake Road, wake Last, ");
    EXPECT_TRUE(music);
    EXPECT_EQ(SceneObject::find("Last")->get<Manager>()->other, SceneObject::find("Road")->get<Manager>());
    EXPECT_EQ(takeErrors(), "");
}

TEST_F(Scene, BeginsAsAnotherAndChangesWhatDiffers) {
    write("Scenes/Night.xml", R"(<scene base="Game">
        <object name="Road"><Manager other="/Moon"/><object name="Lamp"/></object>
        <object name="Moon"><Manager other="/Last"/></object>
    </scene>)");
    scene::load("Night");
    // A frame of no length is enough to bring the scene up.
    frame::advance(0);
    EXPECT_EQ(take(), "wake Road, wake Last, wake Moon, ");
    const Ref<SceneObject> road = SceneObject::find("Road");
    // The Manager written in Night.xml changes the one inherited from Game instead of adding a
    // second.
    EXPECT_EQ(road->components().size(), 1u);
    EXPECT_EQ(road->get<Manager>()->other, SceneObject::find("Moon")->get<Manager>());
    EXPECT_TRUE(road->child("Lamp"));
    // Last is inherited untouched, and its /Road leads to the Road of this scene.
    EXPECT_EQ(SceneObject::find("Last")->get<Manager>()->other, road->get<Manager>());
    EXPECT_EQ(takeErrors(), "");

    // A scene that is its own base is reported when it is brought up, and Night stays.
    write("Scenes/Moon.xml", R"(<scene base="Moon"/>)");
    EXPECT_TRUE(scene::load("Moon"));
    frame::advance(0);
    EXPECT_NE(takeErrors(), "");
    EXPECT_EQ(scene::name(), "Night");
}

TEST_F(Scene, WhatSurvivesIsntMadeAgain) {
    scene::load("Menu");
    frame::advance(0);
    const Ref<SceneObject> music = SceneObject::find("Music");
    take();
    scene::load("Menu");
    frame::advance(0);
    // There is no second "wake Music": the survivor takes the place of the one Menu.xml would
    // make.
    EXPECT_EQ(take(),
              "start Music, start Menu, start Button, remove Menu, remove Button, wake Menu, wake Button, ");
    EXPECT_EQ(SceneObject::find("Music"), music);
}

// The same seed gives the same run, whatever was played before.
TEST_F(Scene, BeginsWithAWholeFixedStepToCome) {
    static int steps;
    static const frame::Hook hook{frame::Phase::Physics, [] { ++steps; }};
    for (const float before : {0.0f, 0.013f, 0.019f}) {
        frame::advance(before);
        scene::load("Game");
        frame::advance(0);
        // Steps taken before or during the load don't count. Time left over from before must not
        // count either: 0.019 carried over would make the next 0.015 into 0.034.
        steps = 0;
        frame::advance(0.015f);
        EXPECT_EQ(steps, 0) << before;
    }
}

TEST_F(Scene, MayBeChangedFromItsOwnHandlers) {
    write("Scenes/Loading.xml", R"(<scene><object name="Last"><Manager next="Game"/></object></scene>)");
    scene::load(0);
    step(2);
    // The load asked for in the second frame waits until the handler has returned, hence "still
    // here" before "remove".
    EXPECT_EQ(take(), "wake Last, start Last, still here Last, remove Last, wake Road, wake Last, ");
}

TEST_F(Scene, LoadsInTheBackgroundWithProgress) {
    std::string items;
    for (int i = 0; i < 400; ++i)
        items += "<object name='Item" + std::to_string(i) + "'><Manager next=''/></object>";
    write("Scenes/Big.xml", "<scene>" + items + "</scene>");
    SceneObject& traveller = SceneObject::create("Traveller");
    // The routine has to outlive the change of scenes to report its arrival.
    traveller.surviveSceneChange();
    loading = scene::loadInBackground("Big");
    traveller.add<Manager>().startRoutine("Travel");
    take();
    int frames = 0;
    // Until the load is done, progress may not fall or reach 1, and nothing of the new scene can
    // be found. The limit of 100 frames ends the loop if loading stalls.
    for (float last = 0; !loading->isDone && frames < 100; ++frames) {
        EXPECT_GE(loading->progress, last);
        EXPECT_LT(loading->progress, 1);
        EXPECT_FALSE(SceneObject::find("Item1"));
        last = loading->progress;
        step();
    }
    EXPECT_GT(frames, 10);
    EXPECT_EQ(loading->progress, 1);
    EXPECT_TRUE(SceneObject::find("Item1"));
    // Drops the wake messages of the 400 items; the routine goes on in the following frame, after
    // their first-frame handlers.
    take();
    step();
    EXPECT_TRUE(take().ends_with("arrived in Big, "));
}

TEST_F(Scene, AMissingOrBrokenOneLeavesTheOldAlone) {
    scene::load("Menu");
    step();
    write("Scenes/Broken.xml", "<scene><object></scene>");
    // Three failures wait for the same frame, and each must keep its own result and message.
    const auto missing = scene::load("Nowhere"), broken = scene::load("Broken"), none = scene::load(7);
    step();
    EXPECT_TRUE(missing->isDone && missing->hasFailed && broken->hasFailed && none->hasFailed);
    EXPECT_EQ(scene::name(), "Menu");
    EXPECT_TRUE(SceneObject::find("Menu/Button"));
    EXPECT_EQ(takeErrors(), "There is no scene \"Nowhere\"\n"
                            "Scenes/Broken.xml:1: Start-end tags mismatch\n"
                            "There is no scene \"number 7\"\n");
}
