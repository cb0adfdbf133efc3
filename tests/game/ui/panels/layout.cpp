/*
 * Checks how a list lines up its rows and how swipes and keys page through a panel. The row tests
 * fill an inactive list, and lineUp() sets the direction, turns the list on and reads the places
 * in order of creation. The swipe tests feed touches frame by frame and collect the words that the
 * panel's callbacks write.
 */
#include "game/core/helper/game_helper_objects.h"
#include "game/ui/panels/auto_sort.h"
#include "game/ui/panels/touch_listener.h"
#include "game/ui/panels/ui_sort_item.h"
#include "tests/game/ui/panels/interface.h"

#include "engine/input/screen.h"

#include <gmock/gmock.h>

using namespace game;
using testing::ElementsAre;

struct Rows : testing::Test {
    SceneObject& list = SceneObject::create("List");

    // Off until the rows and the direction are set, so that nothing is lined up too early.
    void SetUp() override { list.setActive(false); }
    SceneObject& addRow(Vector3 place) {
        SceneObject& row = SceneObject::create("Row", &list);
        row.setLocalPosition(place);
        row.add<UISortItem>();
        return row;
    }
    std::vector<Vector3> lineUp(SortDirect direct) {
        list.getOrAdd<AutoSort>().direct = direct;
        list.setActive(true);
        std::vector<Vector3> places;
        for (const SceneObject* row : list.children()) places.push_back(row->localPosition());
        return places;
    }
};

TEST_F(Rows, CloseUp) {
    // The highest row gives the starting place and the x for all, and the others follow 160 apart:
    // 300, then 140 for the middle one, then -20 for the low one.
    SceneObject &low = addRow({1, 10, 0}), &high = addRow({2, 300, 0}), &middle = addRow({3, 200, 0});
    // A component added later comes up after the children.
    EXPECT_THAT(lineUp(SortDirect::TopToBottm),
                ElementsAre(Vector3(2, -20), Vector3(2, 300), Vector3(2, 140)));
    middle.setActive(false);
    EXPECT_EQ(low.localPosition(), Vector3(2, 140));
    middle.setActive(true);
    EXPECT_EQ(low.localPosition(), Vector3(2, -20));
    // The starting place outlives its row: the middle one moves up to 300 instead of staying at
    // 140.
    high.setActive(false);
    EXPECT_EQ(middle.localPosition(), Vector3(2, 300));
}

TEST_F(Rows, RunInAllDirections) {
    // The leftmost place is shared by two rows, and the one made first leads: -5, 155, then 315
    // for the row that began at 5. All take the leader's y, 2.
    addRow({5, 1, 0}), addRow({-5, 2, 0}), addRow({-5, 3, 0});
    EXPECT_THAT(lineUp(SortDirect::LeftToRight),
                ElementsAre(Vector3(315, 2), Vector3(-5, 2), Vector3(155, 2)));
}

TEST_F(Rows, RunBackwards) {
    addRow({5, 1, 0}), addRow({-5, 2, 0});
    EXPECT_THAT(lineUp(SortDirect::RightToLeft), ElementsAre(Vector3(5, 1), Vector3(-155, 1)));
}

struct Swipes : InterfaceTest {
    std::string swipes;

    void SetUp() override {
        InterfaceTest::SetUp();
        ui->ShowPanel("A", 0);
        GameHelper::addTouchListener(
            ui->GetPanel("A"), [this] { swipes += "left "; }, [this] { swipes += "right "; });
        step();
    }
    static void touch(engine::TouchPhase phase, Vector2 place, int finger = 0) {
        engine::input::feedTouch(finger, phase, place);
    }
    std::string drag(Vector2 way, bool isHeld = false) {
        swipes.clear();
        touch(engine::TouchPhase::Begin, {300, 300});
        step();
        // Five equal moves, a frame each, so that the listener sees a path and not a jump.
        for (int i = 1; i <= 5; ++i) {
            touch(engine::TouchPhase::Move, Vector2(300, 300) + way * (static_cast<float>(i) / 5));
            step();
        }
        if (!isHeld) touch(engine::TouchPhase::End, Vector2(300, 300) + way);
        step(2);
        return swipes;
    }
};

TEST_F(Swipes, PageThroughTheTopPanel) {
    // A finger going left pages right. 25 units are enough and 18 are not, and a mostly upright
    // way counts as no swipe.
    EXPECT_EQ(drag({-25, 10}), "right ");
    EXPECT_EQ(drag({200, 0}), "left ");
    EXPECT_EQ(drag({-18, 0}), "");
    EXPECT_EQ(drag({30, 300}), "");
    press(engine::Key::A);
    press(engine::Key::D);
    EXPECT_EQ(swipes, "left right ");
}

TEST_F(Swipes, NeedOneFinger) {
    // This second finger stays down during the whole drag, which therefore must not count.
    touch(engine::TouchPhase::Begin, {10, 10}, 1);
    step();
    EXPECT_EQ(drag({-200, 0}), "");
}

TEST_F(Swipes, RestWhileAnotherPanelLiesOnTop) {
    ui->ShowPanel("B", 0);
    EXPECT_EQ(drag({-200, 0}, true), "");
    press(engine::Key::D);
    ui->HidePanel("B", false);
    step();
    // The finger went down while B was on top, so its touch stays void even after B has gone. Only
    // a new touch pages again.
    touch(engine::TouchPhase::Move, {500, 300}); // the same finger still
    step(2);
    EXPECT_EQ(swipes, "");
    touch(engine::TouchPhase::End, {500, 300});
    step(2);
    EXPECT_EQ(drag({-200, 0}), "right ");
}
