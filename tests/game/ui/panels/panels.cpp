/*
 * Checks the life of panels: showing, stacking, focus, keys, closing animations, tips and pools.
 * Two records are compared: the trace, which panels write when they gain or lose focus or are
 * asked to close, and the events that the manager sends. Both are emptied on reading, so each
 * check covers just what happened since the last one. The fixtures build on each other, from bare
 * panels to one that shrinks before it hides.
 */
#include "game/ui/panels/touch_listener.h"
#include "game/ui/panels/ui_alert_item.h"
#include "game/ui/widgets/ui_tween_helper_close.h"
#include "tests/game/ui/panels/interface.h"

#include "engine/device/device.h"
#include "engine/ui/canvas.h"
#include "engine/ui/input_field.h"
#include "engine/ui/text.h"

#include <gmock/gmock.h>

using namespace game;
using testing::ElementsAre;

namespace {

// Put into panels by their markup. Its methods are described, which lets them be called by name.
class Heard : public Component {
    DESCRIBED(Heard)
public:
    void note(const char* what) {
        InterfaceTest::trace += std::string(what) + UIManager::GetPanelPrefabName(&object()) + " ";
    }
    void GainFocus() { note("+"); }
    void LooseFocus() { note("-"); }
    // The back key only asks a panel to close; the panel has to hide itself. The note comes first,
    // so the trace reads "close B -B +A ".
    void OnClose() {
        note("close ");
        GameHelper::HidePanelPoor(UIManager::instance, UIManager::GetPanelPrefabName(&object()), false);
    }
};
DESCRIBE(Heard, Component, METHODS(GainFocus, LooseFocus, OnClose))

// Closes itself while it comes up.
class Shy : public Component {
    DESCRIBED(Shy)
protected:
    // Runs while ShowPanel() is still busy with this very panel.
    void onEnabled() override { UIManager::instance->HidePanel("Shy", false); }
};
DESCRIBE(Shy, Component)

// Opens another one while it comes up.
class Host : public Component {
    DESCRIBED(Host)
protected:
    void onEnabled() override {
        // The height builds on the host's own, so the host must be on the stack before it is
        // turned on.
        UIManager::instance->ShowPanel("B", UIManager::instance->GetTopPanelZ() + 100);
    }
};
DESCRIBE(Host, Component)

}

struct Panels : InterfaceTest {
    std::string events;

    void SetUp() override {
        InterfaceTest::SetUp();
        ui->PanelEvent += [this](const std::string& name, bool isShow, const auto& stack) {
            // Sign, name and the size of the stack at that moment: "+B2 " means that B was shown
            // and two are open.
            events += (isShow ? "+" : "-") + name + std::to_string(stack.size()) + " ";
        };
    }
    std::string takeEvents() { return std::exchange(events, {}); }
};

TEST_F(Panels, StackAndTellWhoIsOnTop) {
    ui->ShowPanel("A", 0);
    EXPECT_EQ(take(), "+A ");
    ui->ShowPanel("B", ui->GetTopPanelZ() + 100);
    EXPECT_EQ(take(), "-A +B ");
    EXPECT_EQ(ui->GetTopPanelZ(), 100);
    // The height goes into z with its sign turned.
    EXPECT_EQ(ui->GetPanel("B")->localPosition().z, -100);
    EXPECT_EQ(ui->GetTopPanel(1), ui->GetPanel("A"));
    EXPECT_EQ(ui->GetTopPanel(2), nullptr);
    EXPECT_EQ(ui->GetTopPanel(-1), nullptr);

    ui->ShowPanel("A", 0); // seen in front, but B stays the top panel
    EXPECT_EQ(take(), "-B +A ");
    EXPECT_EQ(ui->GetTopPanel(), ui->GetPanel("B"));
    // The last sibling is drawn in front.
    EXPECT_EQ(ui->GetPanel("A")->siblingIndex(), ui->object().childCount() - 1);
    // Showing A again is an event, but the stack stays at two since A is already on it.
    EXPECT_EQ(takeEvents(), "+A1 +B2 +A2 ");

    // A leaves from beneath B, so B hears nothing. Shown anew, A goes on top, and this time B gets
    // the focus back when A is hidden.
    ui->HidePanel("A", false);
    EXPECT_EQ(take(), "-A ");
    ui->ShowPanel("A", 0);
    take();
    ui->HidePanel("A", false);
    EXPECT_EQ(take(), "-A +B ");
    EXPECT_FALSE(ui->GetPanel("A")->activeSelf());
}

TEST_F(Panels, BackKeyClosesTheTopOne) {
    ui->ShowPanel("A", 0);
    ui->ShowPanel("B", 100);
    take();
    press(engine::Key::Escape);
    EXPECT_EQ(take(), "close B -B +A ");
    press(engine::Key::Escape);
    // Nothing is open any more, so this press must pass without a trace.
    press(engine::Key::Escape);
    EXPECT_EQ(take(), "close A -A ");
}

TEST_F(Panels, HearNoKeysWhileATextIsEdited) {
    ui->ShowPanel("A", 0);
    SceneObject* panel = ui->GetPanel("A");
    int pages = 0;
    panel->add<TouchListener>().mOnSliderListener = [&](bool) { ++pages; };
    auto& field = SceneObject::create("Name", panel).add<engine::InputField>();
    step();
    take();
    field.beginEdit();
    // The letter that otherwise turns a page belongs to the field while it is edited.
    press(engine::Key::D);
    press(engine::Key::Escape);
    EXPECT_EQ(take(), "") << "the first one ends the editing";
    EXPECT_FALSE(field.isEdited());
    EXPECT_EQ(pages, 0);
    // With the editing over, the same two keys reach the panel: one page and one request to close.
    press(engine::Key::D);
    press(engine::Key::Escape);
    EXPECT_EQ(take(), "close A -A ");
    EXPECT_EQ(pages, 1);
}

TEST_F(Panels, PreparedOnesWaitUnseen) {
    // Creates the panel but neither activates it nor puts it on the stack, so there is no focus
    // and no event.
    ui->PrefarePanel("A");
    SceneObject* panel = ui->GetPanel("A");
    ASSERT_TRUE(panel);
    EXPECT_FALSE(panel->isActive());
    EXPECT_EQ(ui->GetTopPanel(), nullptr);
    EXPECT_EQ(take() + takeEvents(), "");
    ui->ShowPanel("A", 0);
    EXPECT_EQ(ui->GetPanel("A"), panel);
    EXPECT_TRUE(panel->isActive());

    // A Ref becomes empty when its object is destroyed. The manager forgets the panel at once and
    // makes a new one on request; the frame below gives the engine time to remove the old one.
    const Ref<SceneObject> old = panel;
    ui->HidePanel("A", true);
    EXPECT_EQ(ui->GetPanel("A"), nullptr);
    ui->ShowPanel("A", 0);
    EXPECT_NE(ui->GetPanel("A"), old.get());
    step();
    EXPECT_FALSE(old);
}

TEST_F(Panels, UnknownNamesDoNoHarm) {
    ui->ShowPanel("A", 0);
    take(), takeEvents();
    // The panel on top loses the focus before the name turns out to be unknown. No event is sent,
    // and the stack keeps A.
    ui->ShowPanel("None", 5);
    EXPECT_EQ(take() + takeEvents(), "-A ");
    // Hiding, by contrast, sends its event even for a name that was never shown.
    ui->HidePanel("None", true);
    EXPECT_EQ(take() + takeEvents(), "-None1 ");
    ui->MovePanel("None", 9999);
    EXPECT_EQ(ui->GetTopPanel(), ui->GetPanel("A"));
}

TEST_F(Panels, TheRootsOwnChildrenServeAsPanels) {
    SceneObject& child = SceneObject::create("Loading", &ui->object());
    // Hiding takes over a child of the root that has this name, though it was never shown as a
    // panel.
    ui->HidePanel("Loading", false);
    EXPECT_EQ(ui->GetPanel("Loading"), &child);
    EXPECT_FALSE(child.activeSelf());
    EXPECT_EQ(takeEvents(), "-Loading0 ");

    SceneObject& other = SceneObject::create("Other", &ui->object());
    // Showing clones the child and leaves the original as it was.
    ui->ShowPanel("Other", 7); // a copy
    EXPECT_NE(ui->GetPanel("Other"), &other);
    EXPECT_TRUE(other.activeSelf());
    EXPECT_EQ(ui->GetTopPanelZ(), 7);
}

TEST_F(Panels, MovedAsideOnesAreNoLongerOpen) {
    ui->ShowPanel("A", 3);
    take();
    // Only x changes and the object stays active, but it leaves the stack without being told.
    // Showing it again brings x back to 0.
    ui->MovePanel("A", 9999);
    EXPECT_EQ(take(), "");
    EXPECT_EQ(ui->GetTopPanel(), nullptr);
    EXPECT_EQ(ui->GetPanel("A")->localPosition(), Vector3(9999, 0, -3));
    EXPECT_TRUE(ui->GetPanel("A")->isActive());
    ui->ShowPanel("A", 3);
    EXPECT_EQ(ui->GetPanel("A")->localPosition(), Vector3(0, 0, -3));
}

TEST_F(Panels, OneThatClosesWhileComingUpLeavesNothingOpen) {
    write("UI/Shy.xml", "<object><Shy/></object>");
    // Twice, since the first round creates the panel and the second one turns on the hidden
    // object. Neither may leave it on the stack or send an event for showing.
    for (int i = 0; i < 2; ++i) {
        ui->ShowPanel("Shy", 0);
        EXPECT_EQ(ui->GetTopPanel(), nullptr);
        EXPECT_EQ(takeEvents(), "-Shy0 ");
    }
}

TEST_F(Panels, WhatOneOpensWhileComingUpLiesAboveIt) {
    write("UI/Host.xml", "<object><Host/></object>");
    for (int i = 0; i < 2; ++i) {
        ui->ShowPanel("Host", 200);
        EXPECT_EQ(ui->GetTopPanel(), ui->GetPanel("B"));
        EXPECT_GT(ui->GetPanel("B")->siblingIndex(), ui->GetPanel("Host")->siblingIndex());
        // 200 for the host and 100 more for what it opened. ShowPanel() must not push the host
        // back to the front after that.
        EXPECT_EQ(ui->GetTopPanelZ(), 300);
        ui->HidePanel("B", false);
        ui->HidePanel("Host", false);
    }
}

TEST_F(Panels, DestroyedBehindItsBackAPanelIsMadeAnew) {
    ui->ShowPanel("A", 0);
    ui->ShowPanel("B", 0);
    // The manager isn't told and no frame passes, so it has to notice by itself that B is gone.
    engine::destroy(ui->GetPanel("B"));
    EXPECT_EQ(ui->GetTopPanel(), ui->GetPanel("A"));
    ui->ShowPanel("B", 0);
    EXPECT_TRUE(ui->GetPanel("B")->isActive());
}

TEST_F(Panels, KnowWhatLiesInThem) {
    ui->ShowPanel("A", 0);
    SceneObject* panel = ui->GetPanel("A");
    SceneObject& leaf = SceneObject::create("Leaf", &SceneObject::create("Branch", panel));
    EXPECT_EQ(ui->GetContainerPanel(&leaf), panel);
    // The search begins with the object itself, so a panel lies in itself.
    EXPECT_EQ(ui->GetContainerPanel(panel), panel);
    EXPECT_EQ(ui->GetContainerPanel(&SceneObject::create("Elsewhere")), nullptr);
    // Clones carry this ending, and the prefab name is what remains without it. The trace relies
    // on that.
    EXPECT_EQ(panel->name(), "A(Clone)");
    EXPECT_EQ(UIManager::GetPanelPrefabName(panel), "A");
}

// ---------------------------------------------------------------- closing

struct Closing : Panels {
    void SetUp() override {
        Panels::SetUp();
        // The dot points the helper to the animation on its own object. The scale runs from 0 to 1
        // in 0.2 s, which is 10 frames, so the 20 frames below end it for sure.
        write("UI/Soft.xml", R"(<object anchors="fill"><Heard/><UITweenHelperClose m_animation="."/>
            <TweenAnimation kind="Scale" from="0" to="1" duration="0.2" autoplay="false"/></object>)");
        GameHelper::ShowPanelPoor(ui, "A", 0);
        GameHelper::ShowPanelPoor(ui, "Soft", 0);
        step(20);
        take(), takeEvents();
    }
    void close() { GameHelper::HidePanelPoor(ui, "Soft", false); }
    // 1 when fully open, less while it shrinks.
    float size() const { return ui->GetPanel("Soft")->localScale().x; }
};

TEST_F(Closing, HidesOnceWhenTheAnimationHasEnded) {
    EXPECT_EQ(size(), 1);
    press(engine::Key::Escape);
    // No "-Soft" yet: the focus is kept until the animation has ended.
    EXPECT_EQ(take(), "close Soft ");
    press(engine::Key::Escape); // neither it nor the one below hears
    close();
    EXPECT_TRUE(engine::CanvasGroup::bars(*ui->GetPanel("Soft")));
    EXPECT_LT(size(), 1);
    EXPECT_EQ(take() + takeEvents(), "");
    step(20);
    // The repeated requests add nothing: the focus passes on once and one event is sent, with only
    // A left.
    EXPECT_EQ(take() + takeEvents(), "-Soft +A -Soft1 ");
    EXPECT_FALSE(ui->GetPanel("Soft")->activeSelf());

    GameHelper::ShowPanelPoor(ui, "Soft", 0);
    step(20);
    EXPECT_EQ(size(), 1);
    EXPECT_FALSE(engine::CanvasGroup::bars(*ui->GetPanel("Soft")));
    EXPECT_EQ(takeEvents(), "+Soft2 ");
}

TEST_F(Closing, ShownAgainItStays) {
    close();
    // 0.1 s, halfway through the closing.
    step(5);
    GameHelper::ShowPanelPoor(ui, "Soft", 0);
    EXPECT_FALSE(engine::CanvasGroup::bars(*ui->GetPanel("Soft")));
    step(30);
    EXPECT_TRUE(ui->GetPanel("Soft")->isActive());
    EXPECT_EQ(size(), 1);
    // There is no "-Soft" event, so showing the panel has called off the pending hide and not
    // merely undone it.
    EXPECT_EQ(takeEvents(), "+Soft2 ");
    close();
    step(20);
    EXPECT_FALSE(ui->GetPanel("Soft")->isActive());
}

TEST_F(Closing, ShownAgainInTheSameFrameItIsThereToSee) {
    close();
    // No frame has passed since close(), so the animation is turned round before it has moved.
    GameHelper::ShowPanelPoor(ui, "Soft", 0);
    step(30);
    EXPECT_TRUE(ui->GetPanel("Soft")->isActive());
    EXPECT_EQ(size(), 1);
}

TEST_F(Closing, SeveralAnimationsCloseItOnce) {
    write("UI/Twice.xml",
          R"(<object><UITweenHelperClose m_animation="."/><UITweenHelperClose m_animation="."/>
        <TweenAnimation kind="Scale" from="0" duration="0.1" autoplay="false"/></object>)");
    GameHelper::ShowPanelPoor(ui, "Twice", 0);
    step(20);
    takeEvents();
    GameHelper::HidePanelPoor(ui, "Twice", true);
    step(20);
    // Both helpers wait for the one animation, but the panel is hidden once. A and Soft remain,
    // hence the 2.
    EXPECT_EQ(takeEvents(), "-Twice2 ");
    EXPECT_EQ(ui->GetPanel("Twice"), nullptr);
}

TEST_F(Closing, WithoutAnimationItHidesAtOnce) {
    // The helper has no animation to wait for. It logs one error on opening and one on closing,
    // and the panel still goes at once.
    write("UI/Broken.xml", "<object><UITweenHelperClose/></object>");
    GameHelper::ShowPanelPoor(ui, "Broken", 0);
    GameHelper::HidePanelPoor(ui, "Broken", false);
    EXPECT_FALSE(ui->GetPanel("Broken")->isActive());
    EXPECT_EQ(takeErrors(), "name: Broken(Clone) 打开脚本异常 \nname: Broken 关闭脚本异常 \n");
}

// ---------------------------------------------------------------- tips

struct Tips : InterfaceTest {
    SceneObject* layer = nullptr;

    void SetUp() override {
        InterfaceTest::SetUp();
        write("UI/Tip.xml", "<object><Text/></object>");
        // The manager clones this for each tip and puts the clones under the layer, where the
        // tests count and measure them.
        ui->AlertTip = engine::resources::loadTemplate("UI/Tip");
        ui->AlertTipPanel = layer = &SceneObject::create("Tips");
    }
    std::vector<int> heights() const {
        std::vector<int> result;
        for (const SceneObject* tip : layer->children())
            result.push_back(engine::roundToInt(tip->localPosition().y));
        return result;
    }
};

TEST_F(Tips, RiseOneAfterTheOtherAndVanish) {
    for (const char* text : {"one", "two", "three"}) ui->showAlertTip(text);
    ASSERT_EQ(layer->childCount(), 3);
    EXPECT_EQ(layer->child(1)->get<engine::Text>()->text, "two");
    step(9); // 0.18 s
    EXPECT_THAT(heights(), ElementsAre(100, 100, 100));
    // 18 frames are 0.36 s: the first tip rises and the second waits. At 28 frames, 0.56 s, the
    // second is on its way and the third waits.
    step(9);
    EXPECT_GT(heights()[0], 100);
    EXPECT_EQ(heights()[1], 100);
    step(10);
    EXPECT_GT(heights()[1], 100);
    EXPECT_EQ(heights()[2], 100);
    step(60); // 1.76 s: the first has reached its top
    EXPECT_GT(heights()[0], 250);
    ui->showAlertTip("four"); // waits for the two that still rise
    step(14);
    EXPECT_EQ(heights().back(), 100);
    // Three more seconds are enough for the last tip to rise and for all of them to be removed.
    step(150);
    EXPECT_EQ(layer->childCount(), 0);
}

// ---------------------------------------------------------------- pools of panels

struct PanelPools : Panels {
    // True for prepared panels as well as for open ones.
    bool isReady(const char* name) const { return ui->GetPanel(name); }
};

TEST_F(PanelPools, KeepTheStatesPanelsReady) {
    GameHelper::addPoor(ui, "UI", {"A", "B"});
    GameHelper::addPoor(ui, "GAME", {"B"});
    GameHelper::addPoorDontClear(ui, {"C"});
    // Adding to a pool creates nothing; that is left to initPoor().
    EXPECT_FALSE(isReady("C"));
    GameHelper::initPoor(ui, "GAME");
    EXPECT_TRUE(!isReady("A") && isReady("B") && isReady("C"));
    GameHelper::initPoor(ui, "UI");
    EXPECT_TRUE(GameHelper::isPoorState(ui, "UI"));
    // B is in both groups: the one for UI would keep it, but the one for GAME, added after it,
    // clears it away.
    EXPECT_TRUE(isReady("A") && !isReady("B") && isReady("C")); // the later group has the last word
    EXPECT_FALSE(ui->GetPanel("A")->isActive());
    GameHelper::HidePanelPoor(ui, "A", false);
    EXPECT_TRUE(isReady("A"));
}

TEST_F(PanelPools, SmallDevicesKeepNothing) {
    engine::device().memory = 512;
    GameHelper::addPoor(ui, "UI", {"A"});
    // The first addPoor() has settled that memory is short, so the larger value comes too late to
    // matter.
    engine::device().memory = 4096; // is asked once
    GameHelper::addPoor(ui, "UI", {"B"});
    GameHelper::initPoor(ui, "UI");
    EXPECT_TRUE(GameHelper::isPoorState(ui, "UI"));
    EXPECT_FALSE(isReady("A"));
    GameHelper::ShowPanelPoor(ui, "A", 0);
    // Asks to keep the panel, but on a small device it is destroyed all the same.
    GameHelper::HidePanelPoor(ui, "A", false);
    EXPECT_FALSE(isReady("A"));
}

TEST_F(PanelPools, DevicesAreSmallBelow513Megabytes) {
    // The smallest amount that isn't low; the test above covers 512, the largest that is.
    engine::device().memory = 513;
    GameHelper::addPoor(ui, "UI", {});
    EXPECT_FALSE(GameHelper::s_isLowRAM);
}

TEST_F(PanelPools, UnknownMemoryIsEnough) {
    // Negative, so a bare comparison with the limit would take it for a small device.
    engine::device().memory = -1;
    GameHelper::addPoor(ui, "UI", {});
    EXPECT_FALSE(GameHelper::s_isLowRAM);
}

TEST_F(PanelPools, OpenPanelsAreKnownLatestFirst) {
    const Callback_I_ListString place = [](const std::vector<std::string>& list) {
        return list.empty() ? 77 : list.front() == "B" ? 14 : 1;
    };
    // The second call must not make the panels count twice.
    for (int i = 0; i < 2; ++i) GameHelper::initLOG(place);
    ui->ShowPanel("A", 0);
    EXPECT_TRUE(GameHelper::IsOnlyPanel());
    ui->ShowPanel("B", 0);
    // Already open, so A moves to the front of the list instead of being entered again.
    ui->ShowPanel("A", 0);
    EXPECT_THAT(GameHelper::s_listPanel, ElementsAre("A", "B"));
    EXPECT_FALSE(GameHelper::IsOnlyPanel());
    ui->HidePanel("A", false);
    EXPECT_THAT(GameHelper::s_listPanel, ElementsAre("B"));
}
