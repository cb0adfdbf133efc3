/*
 * Checks which object a finger reaches and when a touch counts as a click, for buttons, masked
 * panels, 3D colliders and pointer listeners. Buttons made by the fixture write their name into a
 * shared Diary, and the tests compare what it holds after each gesture. Taking the text also
 * empties it, so an expectation covers what happened since the last take. Steps within a test
 * build on each other: scales, active states and the time since the last tap carry over.
 */
#include "engine/physics/collider.h"
#include "engine/render/camera.h"
#include "engine/ui/control.h"
#include "tests/engine/ui/stage.h"

using namespace engine;

namespace {

class Diary : public Component {
    DESCRIBED(Diary)
public:
    std::string text;
    void Write(const std::string& what) { text += what + " "; }
    // Leaves the text empty behind it, so that one gesture's words don't show up in the next
    // expectation.
    std::string take() { return std::exchange(text, {}); }
};
// The bindings below find Write by its name in a string, so renaming it means changing those
// strings too.
DESCRIBE(Diary, Component, METHODS(Write))

struct Pointers : testing::Test {
    Stage stage;
    Diary& diary = SceneObject::create("Diary").add<Diary>();

    Button& button(const std::string& name, Vector2 place, Vector2 size, SceneObject* parent = nullptr) {
        auto& button = stage.add<Image>(name, place, size, parent).object().add<Button>();
        // The button's own name is the argument, so the diary tells which of several was clicked.
        button.onClick.bindings.push_back({&diary, "Write", name});
        return button;
    }
};

TEST_F(Pointers, TheLastDrawnTakesTheTap) {
    Button& under = button("under", {0, 0}, {200, 200});
    under.object().setLocalPosition({0, 0, -900}); // depth doesn't matter
    Button& over = button("over", {50, 0}, {200, 200});
    Image& label = stage.add<Image>("Label", {0, 0}, {100, 100}, &over.object());
    // under spans -100 to 100 and over spans -50 to 150, so 60 lies on both and -80 on under
    // alone.
    stage.tap({60, 0});
    EXPECT_EQ(diary.take(), "over ") << "through its label";
    stage.tap({-80, 0});
    EXPECT_EQ(diary.take(), "under ");
    under.object().setLastSibling();
    stage.tap({60, 0});
    EXPECT_EQ(diary.take(), "under ");
    // Something scaled to nothing covers no place, though it is still active and drawn last.
    under.object().setLocalScale({0, 0, 0});
    stage.tap({60, 0});
    EXPECT_EQ(diary.take(), "over ");
    stage.tap({300, 0});
    EXPECT_EQ(diary.take(), "");

    // An invisible area in front stops it; one that takes no taps doesn't.
    TapArea& area = stage.add<TapArea>("Cover", {0, 0}, {720, 1280});
    stage.tap({60, 0});
    EXPECT_EQ(diary.take(), "");
    area.takesTaps = false;
    // over can be hit through its image or its label. With both refusing and under still scaled to
    // nothing, nobody is left to answer.
    over.target->takesTaps = label.takesTaps = false;
    stage.tap({60, 0});
    EXPECT_EQ(diary.take(), "");
}

TEST_F(Pointers, TurnedAndMaskedThingsAreHitWhereTheyAreSeen) {
    Button& turned = button("turned", {0, 0}, {400, 20});
    turned.object().setLocalEulerAngles({0, 0, 90});
    // Turned by 90 degrees, the 400 by 20 button covers 10 units to each side and 200 up and down.
    stage.tap({0, 150});
    EXPECT_EQ(diary.take(), "turned ");
    stage.tap({150, 0});
    EXPECT_EQ(diary.take(), "");
    SceneObject& window = stage.add<Image>("Window", {0, -300}, {100, 100}).object();
    window.add<Mask>();
    button("masked", {0, 0}, {600, 600}, &window);
    stage.tap({0, -300});
    EXPECT_EQ(diary.take(), "masked ");
    // 80 is well inside the button of 600 but outside the window, which ends at 50.
    stage.tap({80, -300});
    EXPECT_EQ(diary.take(), "");
}

TEST_F(Pointers, ModelsInPanelsAreHitWhereTheirMaskShowsThem) {
    SceneObject& window = stage.add<Image>("Window", {-100, 0}, {200, 200}).object();
    // The window's image gives up taps, so the answer has to come from the collider.
    window.get<Image>()->takesTaps = false;
    window.add<Mask>();
    SceneObject& model = SceneObject::create("Model", &window);
    model.add<SphereCollider>().setRadius(200);
    model.add<PointerEvents>().onClick.bindings.push_back({&diary, "Write", "model"});
    stage.tap({-50, 0});
    EXPECT_EQ(diary.take(), "model ");
    // The sphere reaches from -300 to 100, but the mask ends at 0.
    stage.tap({50, 0});
    EXPECT_EQ(diary.take(), "");
}

TEST_F(Pointers, DraggingAwayOrClosingThePanelCancelsTheClick) {
    SceneObject& panel = stage.add<Image>("Panel", {0, 0}, {600, 600}).object();
    auto& group = panel.add<CanvasGroup>();
    Button& ok = button("ok", {0, 0}, {200, 100}, &panel);
    // A click on ok closes its own panel, which is why the tap after the short drag writes
    // nothing.
    ok.onClick += [&] { group.isInteractable = false; };
    panel.add<PointerEvents>().onDragBegin += [&](const Pointer&) { EXPECT_FALSE(ok.isPressed()); };
    stage.drag({0, 0}, {250, 0});
    EXPECT_EQ(diary.take(), "");
    stage.drag({0, 0}, {8, 0});
    EXPECT_EQ(diary.take(), "ok ") << "a trembling finger still clicks";
    stage.tap({0, 0});
    EXPECT_EQ(diary.take(), "") << "a closing panel clicks once";

    group.isInteractable = true;
    stage.press({0, 0});
    // Switching the button off drops the press, and switching it on again doesn't bring the press
    // back.
    ok.object().setActive(false);
    ok.object().setActive(true);
    EXPECT_FALSE(ok.isPressed());
    stage.release({0, 0});
    ok.isInteractable = false;
    // Empties the diary so that the check below is about the disabled button alone.
    diary.take();
    stage.tap({0, 0});
    EXPECT_EQ(diary.take(), "");
}

TEST_F(Pointers, AFingerThatTapsOnBuysNothingThatComesUp) {
    Button& door = button("door", {0, 0}, {200, 200});
    SceneObject& window = stage.add<Image>("Window", {0, 0}, {600, 600}).object();
    window.setActive(false);
    door.onClick += [&] { window.setActive(true); };
    button("buy", {0, 0}, {200, 200}, &window).ignoresHaste = true;
    button("close", {0, 200}, {200, 100}, &window);
    const auto wait = [](float seconds) { Stage::step(static_cast<int>(seconds * 60)); };

    stage.tap({0, 0});
    // The taps together last over 1.6 seconds, more than the 0.6 that suffice further down. They
    // still buy nothing, because the rest is counted from the latest tap, not from when the window
    // came up.
    for (int i = 0; i < 4; ++i) {
        wait(0.4f);
        stage.tap({10, 10});
    }
    EXPECT_EQ(diary.take(), "door ");
    // Moving 70 units away shows intent, so the button answers without a rest.
    stage.tap({80, 0});
    EXPECT_EQ(diary.take(), "buy ") << "the finger went there";
    stage.tap({80, 0});
    EXPECT_EQ(diary.take(), "buy ") << "again";
    stage.tap({90, 200});
    stage.tap({90, 200});
    EXPECT_EQ(diary.take(), "close close ");

    window.setActive(false);
    stage.tap({0, 0});
    // A single frame of two seconds: a long frame doesn't count as the finger having rested.
    frame::advance(2); // it took long to come up
    stage.tap({0, 0});
    EXPECT_EQ(diary.take(), "door ");
    wait(0.6f);
    stage.tap({0, 0});
    EXPECT_EQ(diary.take(), "buy ");

    window.getBelow<Button>()->ignoresHaste = false;
    window.setActive(false);
    stage.tap({0, 0});
    stage.tap({0, 0});
    EXPECT_EQ(diary.take(), "door buy ") << "what is free takes every tap";
}

TEST_F(Pointers, AButtonThatOffersSomethingElseIsAnotherOne) {
    Button& shop = button("buy", {0, 0}, {200, 200});
    shop.ignoresHaste = true;
    bool isSoldOut = false;
    shop.onClick += [&] {
        // Forgetting the click makes the next tap count as the first on a new button, so haste is
        // ignored again although the object is the same.
        if (isSoldOut) pointers::forgetClick();
    };
    stage.tap({0, 0});
    stage.tap({0, 0});
    EXPECT_EQ(diary.take(), "buy buy ") << "more of the same";
    isSoldOut = true;
    for (int i = 0; i < 4; ++i) {
        stage.tap({0, 0});
        // 15 frames are 0.25 seconds, too short a rest. The last 15 and the 30 below make 0.75,
        // which is enough.
        Stage::step(15);
    }
    EXPECT_EQ(diary.take(), "buy ");
    Stage::step(30);
    stage.tap({0, 0});
    EXPECT_EQ(diary.take(), "buy ") << "the finger had rested";
}

// As buttons of the theme do, some from one edge.
TEST_F(Pointers, AButtonThatShrinksUnderTheFingerIsClickedToItsEdge) {
    SceneObject& window = stage.add<Image>("Window", {0, 0}, {640, 400}).object();
    window.add<Mask>();
    Button& wide = button("wide", {0, 0}, {600, 100}, &window);
    const auto tapAt = [&](float x, float slip = 0) {
        stage.press({x, 0});
        // Shrunk around its middle, the button ends at 279, so a finger at 298 is let go outside
        // what is drawn. With the pivot at one edge, the other moves in to 258.
        wide.object().setLocalScale({0.93f, 0.93f, 1});
        stage.release({x + slip, 0});
        wide.object().setLocalScale({1, 1, 1});
        return diary.take();
    };
    for (const float pivot : {1.0f, 0.5f, 0.0f}) {
        RectLayout layout = wide.object().layout();
        layout.pivot = {pivot, 0.5f};
        // Moving the anchor along with the pivot keeps the button at -300 to 300: a pivot of 1
        // puts it at x = 300.
        layout.anchoredPosition = {(pivot - 0.5f) * 600, 0};
        wide.object().setLayout(layout);
        for (const float edge : {-1.0f, 1.0f}) {
            EXPECT_EQ(tapAt(edge * 298), "wide ") << pivot;
            EXPECT_EQ(tapAt(edge * 302), "") << pivot;
            EXPECT_EQ(tapAt(edge * 298, edge * 40), "") << "let go beside it";
        }
    }
    // Both drags end past the button's edge at 300, but 318 is still inside the mask, which ends
    // at 320, and 322 is not.
    stage.drag({298, 0}, {318, 0});
    EXPECT_EQ(diary.take(), "wide ");
    stage.drag({298, 0}, {322, 0});
    EXPECT_EQ(diary.take(), "") << "the mask ends there";
    button("over", {290, 0}, {40, 100}, &window).object().setActive(false);
    stage.press({290, 0});
    // Press and release land on different buttons, so neither is clicked.
    window.child("over")->setActive(true);
    stage.release({290, 0});
    EXPECT_EQ(diary.take(), "") << "what comes up over it is in front";
}

TEST_F(Pointers, ListenersHearTheWholeStoryOnCollidersToo) {
    auto& camera = SceneObject::create("Camera").add<Camera>();
    camera.object().setPosition({0, 0, -10});
    SceneObject& hero = SceneObject::create("Hero");
    // The collider sits on a child while the listener is on the parent, so hits have to be passed
    // up.
    SceneObject::create("Body", &hero).add<SphereCollider>();
    auto& events = hero.add<PointerEvents>();
    const auto write = [&](Event<const Pointer&>& event, const char* what) {
        event.bindings.push_back({&diary, "Write", what});
    };
    write(events.onDown, "down");
    write(events.onUp, "up");
    write(events.onClick, "click");
    write(events.onEnter, "enter");
    write(events.onLeave, "leave");
    stage.tap({0, 0});
    EXPECT_EQ(diary.take(), "enter down up click leave ");
    // The press begins beside the hero, so the finger coming over it and letting go there is
    // neither a press, a release nor a click to it.
    stage.press({300, 0});
    stage.moveTo({0, 0});
    EXPECT_EQ(diary.take(), "enter ");
    stage.release({0, 0});
    EXPECT_EQ(diary.take(), "leave ");
    write(events.onDragBegin, "begin");
    write(events.onDrag, "drag");
    write(events.onDragEnd, "end");
    // The first of the two moves, 15 units, already begins the drag, and from then on there is no
    // click.
    stage.drag({0, 0}, {30, 0}, 2);
    EXPECT_EQ(diary.take(), "enter down begin drag drag up end leave ");
    // Clear as it is, the cover still takes the tap before any collider.
    stage.add<TapArea>("Cover", {0, 0}, {720, 1280}).color = Color::clear();
    stage.tap({0, 0});
    EXPECT_EQ(diary.take(), "") << "the interface is in front";
}

}
