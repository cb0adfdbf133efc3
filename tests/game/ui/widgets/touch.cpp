/*
 * Plays presses, drags and guide steps on widgets placed below the interface, by calling their
 * handlers directly and then advancing frames. Touched gives the root a fixed size of 720 × 1280,
 * and Guide adds a screen with a button, a layer to lift it to and a shelter. Each fixture runs
 * its base's SetUp first, because ui has to be there before anything is placed below it.
 */
#include "game/core/helper/game_helper_panels.h"
#include "game/ui/widgets/guid_manager.h"
#include "game/ui/widgets/scroll_rect_custom.h"
#include "game/ui/widgets/ui_mask_hide.h"
#include "game/ui/widgets/ui_on_disable_destroy.h"
#include "game/ui/widgets/ui_transform_change.h"
#include "tests/game/ui/panels/interface.h"

#include "engine/device/device.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"

using namespace game;

namespace {

SceneObject& place(SceneObject& parent, const char* name, Vector2 size) {
    SceneObject& object = SceneObject::create(name, &parent);
    engine::RectLayout layout;
    layout.sizeDelta = size;
    object.setLayout(layout);
    return object;
}

}

struct Touched : InterfaceTest {
    void SetUp() override {
        InterfaceTest::SetUp();
        engine::RectLayout layout;
        layout.sizeDelta = {720, 1280};
        ui->object().setLayout(layout);
    }
};

TEST_F(Touched, AShortDragOfAListStillPressesTheButton) {
    SceneObject& top = place(ui->object(), "List", {400, 400});
    auto& list = top.add<ScrollRectCustom>();
    SceneObject& content = place(top, "Content", {400, 900});
    list.content = &content;
    auto& button = place(content, "Buy", {100, 100}).add<engine::Button>();
    int clicks = 0;
    button.onClick += [&] { ++clicks; };
    ASSERT_EQ(ScrollRectCustom::m_pointScreenMove(), 128);
    // The press lands on a label inside the button, so the list has to look up through the parents
    // to find what to click. Each call adds a fresh label.
    const auto drag = [&](float length) {
        engine::Pointer pointer;
        pointer.pressed = &place(button.object(), "Label", {10, 10});
        list.dragBegin(pointer);
        pointer.position = {0, length};
        list.dragEnd(pointer);
    };
    // 127 is just below the limit of 128 and counts as a click; 128 is a drag.
    drag(127);
    EXPECT_EQ(clicks, 1);
    drag(128);
    EXPECT_EQ(clicks, 1);
    button.isInteractable = false;
    drag(5);
    EXPECT_EQ(clicks, 1) << "one that is switched off stays so";
}

TEST_F(Touched, AMaskOpensAfterItsDelayAndClosesAtOnce) {
    // A width of 7 is neither the start nor the end, so the checks show that init() sets it; the
    // height of 50 must stay.
    auto& mask = place(ui->object(), "Mask", {7, 50}).add<UIMaskHide>();
    mask.m_final = 101;
    mask.m_start = 1;
    mask.m_duration = 0.2f;
    mask.m_delay = 0.1f;
    const auto width = [&] { return mask.object().rect().width; };
    mask.init(true);
    step(5);
    EXPECT_EQ(width(), 1);
    step(6);
    EXPECT_GT(width(), 50);
    mask.init(false); // the first one ends
    EXPECT_EQ(width(), 101);
    // Five steps, which opening spent waiting at its start width, already make it narrower:
    // closing skips the delay.
    step(5);
    EXPECT_LT(width(), 101);
    step(10);
    EXPECT_EQ(width(), 1);
    EXPECT_EQ(mask.object().rect().height, 50);
}

TEST_F(Touched, GrowsWhileItIsPressed) {
    auto& press = place(ui->object(), "Press", {50, 50}).add<UITransformChange>();
    press.m_vec2SizeChange = {100, 100};
    press.m_speed = 10;
    press.OnPointerDown();
    step(3);
    EXPECT_GT(press.object().rect().width, 60);
    EXPECT_LT(press.object().rect().width, 100);
    press.OnPointerUp();
    // Letting go brings the first size back in a single frame, without shrinking bit by bit.
    step();
    EXPECT_EQ(press.object().rect().width, 50);
}

TEST_F(Touched, GoesAfterAWhileOrWhenSwitchedOff) {
    // A Ref turns false when its object is destroyed, so it can still be asked where a plain
    // pointer would dangle.
    const Ref<SceneObject> late = &place(ui->object(), "A", {}), off = &place(ui->object(), "B", {});
    late->add<UIOnDisableDestroy>().init(0.1f);
    // Without init() it has no time limit and goes when it is switched off.
    off->add<UIOnDisableDestroy>();
    off->setActive(false);
    step(2);
    EXPECT_TRUE(late);
    EXPECT_FALSE(off);
    step(6);
    EXPECT_FALSE(late);
}

struct Guide : Touched {
    GuidManager* guide = nullptr;
    SceneObject *screen = nullptr, *layer = nullptr, *buy = nullptr;

    void SetUp() override {
        Touched::SetUp();
        screen = &place(ui->object(), "Screen", {720, 1280});
        buy = &place(*screen, "Buy", {100, 100});
        buy->setLocalPosition({50, 60, 0});
        layer = &place(*screen, "Layer", {720, 1280});
        guide = &screen->add<GuidManager>();
        guide->m_objectShelter = &place(*screen, "Shelter", {720, 1280});
        guide->m_objectShelter->setActive(false);
        guide->spFinger = &place(*guide->m_objectShelter, "Finger", {50, 50}).add<engine::Image>();
        guide->steps.resize(3);
        for (GuidStep& step : guide->steps) {
            step.transformParentFinger = buy;
            step.transformParnetHighLight = layer;
            step.vec3Finger = {10, -20, 0};
        }
        // Just the first step lifts something, so the shelter is moved aside at the second. The
        // third is not forced and is shown only if the channel id allows it.
        guide->steps[0].listHighLight = {buy};
        guide->steps[2].isForce = false;
    }
};

TEST_F(Guide, LiftsWhatIsToBePressedAndPointsAtIt) {
    EXPECT_TRUE(guide->ShowNextStep());
    EXPECT_TRUE(guide->isGuiding());
    // curStep is one ahead of the index shown: after steps[0] it is 1.
    EXPECT_TRUE(guide->isCurStep(1));
    EXPECT_EQ(buy->parent(), layer);
    EXPECT_EQ(buy->localPosition(), Vector3(50, 60, 0));
    EXPECT_GT(buy->siblingIndex(), guide->m_objectShelter->siblingIndex());
    EXPECT_EQ(guide->spFinger->object().parent(), buy);
    EXPECT_EQ(guide->spFinger->object().localPosition(), Vector3(10, -20, 0));
    EXPECT_NE(guide->m_objectShelter->position().x, 1000);
    EXPECT_TRUE(guide->ShowNextStep());
    EXPECT_EQ(guide->m_objectShelter->position().x, 1000) << "the next one is free";

    EXPECT_FALSE(guide->ShowNextStep()) << "the last one is for phone companies only";
    EXPECT_FALSE(guide->isGuiding());
    // The finger goes back to the shelter at the end, or it would stay on the button.
    EXPECT_EQ(guide->spFinger->object().parent(), guide->m_objectShelter);
    EXPECT_FALSE(guide->ShowNextStep());
    EXPECT_TRUE(guide->ShowStep(0));
    guide->SetEnd();
    EXPECT_EQ(guide->curStep, 1);
    // One past the last index shows nothing, yet curStep still moves to 3.
    EXPECT_FALSE(guide->ShowStep(3));
    EXPECT_EQ(guide->curStep, 3);
}

TEST_F(Guide, ShowsItsLastStepToPhoneCompanies) {
    engine::device().channelId = "1000000";
    EXPECT_TRUE(guide->ShowStep(2));
    EXPECT_TRUE(guide->isGuiding());
    EXPECT_FALSE(guide->ShowNextStep());
}
