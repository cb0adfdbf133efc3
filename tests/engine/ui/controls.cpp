/*
 * Plays a finger and a keyboard against sliders, toggles, scroll views, layouts and input fields,
 * and checks the values, positions and texts they end up with. Objects are put on a Stage, whose
 * touches run frames themselves, so the outcome can be read right after a tap or drag. A value set
 * directly on a component may need a step before other objects show it, as with a slider's fill or
 * a scroll bar. The Lists tests share a fixture whose place() tells how far the content has been
 * scrolled.
 */
#include "engine/ui/control.h"
#include "engine/ui/input_field.h"
#include "engine/ui/layout.h"
#include "engine/ui/scroll_view.h"
#include "tests/engine/ui/stage.h"

using namespace engine;

namespace {

TEST(Controls, ASliderKeepsItsLimitsAndTellsOfChanges) {
    Stage stage;
    auto& slider = stage.add<TapArea>("Slider", {0, 0}, {200, 40}).object().add<Slider>();
    Image& fill = stage.add<Image>("Fill", {0, 0}, {0, 40}, &slider.object());
    slider.fill = &fill.object();
    std::string told;
    slider.onChanged += [&](float value) { told += std::to_string(static_cast<int>(value)) + " "; };
    // Both 70 and 60 end at 50, so the second call changes nothing and isn't told. NAN becomes 0,
    // which is told.
    slider.max = 50;
    slider.setValue(70);
    slider.setValue(60);
    EXPECT_EQ(slider.value(), 50);
    slider.setValue(NAN);
    EXPECT_EQ(slider.value(), 0);
    EXPECT_EQ(told, "50 0 ");
    slider.setValue(10);
    stage.step();
    // 10 of 50 is a fifth of the slider's 200 units. The fill was made with no width, so the 40
    // comes from the slider.
    EXPECT_FLOAT_EQ(fill.object().rect().width, 40);
    slider.max = 20;
    EXPECT_FLOAT_EQ(slider.share(), 0.5f);
    // The slider spans -100 to 100, so 50 lies at 150 / 200 = 0.75 of the way, and 0.75 * 20 = 15.
    stage.tap({50, 0});
    EXPECT_NEAR(slider.value(), 15, 0.01f);
    stage.drag({0, 0}, {400, 0});
    EXPECT_EQ(slider.value(), 20);
    // A filled image shows its share through fillAmount, here 5 / 20 = 0.25.
    fill.kind = ImageKind::Filled;
    slider.setValue(5);
    stage.step();
    EXPECT_EQ(fill.fillAmount, 0.25f);
}

TEST(Controls, RadioTogglesAreOnOneAtATime) {
    Stage stage;
    Toggle* toggles[3];
    int changes = 0;
    for (int i = 0; i < 3; ++i) {
        toggles[i] =
            &stage.add<Image>("Toggle", {static_cast<float>(i) * 100, 0}, {90, 90}).object().add<Toggle>();
        toggles[i]->isRadio = true;
        toggles[i]->onChanged += [&](bool) { ++changes; };
    }
    stage.tap({0, 0});
    stage.tap({100, 0});
    // Tapping the checked one again neither clears nor reports it. The three changes are the first
    // going on, then the first going off and the second on.
    stage.tap({100, 0});
    EXPECT_FALSE(toggles[0]->isChecked());
    EXPECT_TRUE(toggles[1]->isChecked());
    EXPECT_EQ(changes, 3);
}

// A view 400 high onto content of a chosen size. view must stand before content: members are built
// in the order they are declared, and content takes the view's object as its parent.
struct List : Stage {
    ScrollView& view = add<TapArea>("View", {0, 0}, {300, 400}).object().add<ScrollView>();
    SceneObject& content = add<TapArea>("Content", {0, 0}, {300, 1000}, &view.object()).object();

    explicit List(Vector2 size = {300, 1000}) {
        RectLayout layout;
        // The content hangs by its top edge from the top of the view, so anchoredPosition.y is 0
        // at the top and 1000 - 400 = 600 when the default content is scrolled to its end.
        layout.anchorMin = layout.anchorMax = layout.pivot = {0.5f, 1};
        layout.sizeDelta = size;
        content.setLayout(layout);
        view.content = &content;
    }
    float place() const { return content.anchoredPosition().y; }
};

TEST(Lists, GiveWayAtTheirEndsAndSpringBack) {
    List list;
    EXPECT_EQ(list.view.position(), (Vector2{0, 1}));
    list.press({0, 0});
    list.moveTo({0, 20});
    list.moveTo({0, 100});
    // The first 20 units go into starting the drag, so a finger at 100 has moved the content by
    // 100 - 20 = 80.
    EXPECT_NEAR(list.place(), 80, 1) << "follows the finger from where the drag began";
    // Beyond its end the content lags behind the finger, which is now 320 below where the drag
    // began.
    list.moveTo({0, -300});
    EXPECT_LT(list.place(), -50);
    EXPECT_GT(list.place(), -300);
    list.release({0, -300});
    list.step(60);
    EXPECT_NEAR(list.place(), 0, 0.01f);
    // Four frames for 200 units is 50 a frame, fast enough for the list to keep moving after the
    // finger has let go.
    list.drag({0, -100}, {0, 100}, 4);
    const float before = list.place();
    list.step(10);
    EXPECT_GT(list.place(), before + 20) << "runs on";
    list.view.setPosition({0, 0});
    EXPECT_FLOAT_EQ(list.place(), 600);
    list.drag({0, -100}, {0, 300}, 4);
    list.step(120);
    EXPECT_NEAR(list.place(), 600, 0.01f);

    // A fixed end doesn't give way even while the finger pulls; a free one lets the content go
    // past 600 and leaves it there.
    list.view.end = ScrollEnd::Fixed;
    list.press({0, 0});
    list.moveTo({0, 20});
    list.moveTo({0, 300});
    EXPECT_NEAR(list.place(), 600, 0.01f);
    list.release({0, 300});
    list.view.end = ScrollEnd::Free;
    list.drag({0, 0}, {0, 600});
    EXPECT_GT(list.place(), 900);
}

TEST(Lists, OpenAtTheTopWithABarIfThereIsMoreToSee) {
    List list;
    list.view.verticalBar = &list.add<TapArea>("Bar", {0, 0}, {20, 400}).object().add<ScrollBar>();
    list.step(1);
    EXPECT_TRUE(list.view.verticalBar->object().isActive());
    for (const bool opensAtTop : {false, true}) {
        // The list is put at the bottom, then switched off and on: it stays there or returns to
        // the top, as opensAtTop says.
        list.view.opensAtTop = opensAtTop;
        list.view.setPosition({0, 0});
        list.view.object().setActive(false);
        list.view.object().setActive(true);
        list.step(1);
        EXPECT_EQ(list.view.position().y, opensAtTop ? 1 : 0);
    }
    // 100 units of content fit into the view's 400, so the next step hides the bar.
    list.content.setSizeDelta({300, 100});
    list.step(1);
    EXPECT_FALSE(list.view.verticalBar->object().isActive());
}

TEST(Lists, ShortContentStaysAtTheTop) {
    List list({300, 100});
    list.drag({0, 0}, {0, -150});
    list.step(120);
    EXPECT_NEAR(list.place(), 0, 0.01f);
    EXPECT_EQ(list.view.position(), (Vector2{0, 1}));
}

TEST(Lists, LeaveDragsAcrossToTheListAround) {
    List outer;
    auto& inner = outer.add<TapArea>("Row", {0, -200}, {300, 200}, &outer.content).object().add<ScrollView>();
    SceneObject& items = outer.add<TapArea>("Items", {0, 0}, {900, 200}, &inner.object()).object();
    inner.content = &items;
    inner.isHorizontal = true;
    inner.isVertical = false;
    // The row's centre is 200 below the centre of the 1000-unit content, hence 700 below its top
    // edge, where the content's own origin lies.
    const Vector2 row{0, outer.content.pointToWorld({0, -700}).y * 128};
    outer.drag(row, row + Vector2{0, 100});
    EXPECT_EQ(items.anchoredPosition().x, 0);
    EXPECT_GT(outer.place(), 50);
    // Back to the top, so that row again names the place where the inner list lies.
    outer.view.setPosition({0, 1});
    outer.drag(row, row + Vector2{-100, 0});
    EXPECT_LT(items.anchoredPosition().x, -50);
    EXPECT_NEAR(outer.place(), 0, 0.01f);
}

TEST(Layouts, ArrangeWhatIsActiveWhenSomethingChanges) {
    Stage stage;
    SceneObject& column = stage.add<TapArea>("Column", {0, 0}, {200, 50}).object();
    auto& layout = column.add<VerticalLayout>();
    layout.spacing = 10;
    layout.padding = {5, 5, 5, 5};
    layout.fillsWidth = true;
    column.add<SizeFitter>().fitsWidth = false;
    SceneObject* rows[3];
    for (auto*& row : rows) row = &stage.add<Image>("Row", {0, 0}, {50, 30}, &column).object();
    rows[1]->setActive(false);
    stage.step();
    // Two active rows make 5 + 30 + 10 + 30 + 5 = 80. The fitter leaves the width alone, and the
    // rows fill it less the padding: 200 - 10 = 190.
    EXPECT_EQ(column.rect().size(), (Vector2{200, 80}));
    EXPECT_EQ(rows[0]->rect().size(), (Vector2{190, 30}));
    EXPECT_EQ(rows[0]->localPosition(), Vector3(0, 20));
    EXPECT_EQ(rows[2]->localPosition(), Vector3(0, -20));
    // Until then its children may be moved about.
    rows[0]->setLocalPosition({300, 0});
    stage.step();
    EXPECT_EQ(rows[0]->localPosition(), Vector3(300, 0));
    rows[1]->setActive(true);
    stage.step();
    // The third row adds 30 and one more gap of 10, which moves the first one's centre to 60 - 5 -
    // 15 = 40.
    EXPECT_EQ(column.rect().height, 120);
    EXPECT_EQ(rows[0]->localPosition(), Vector3(0, 40));
}

TEST(Layouts, AGridFillsRowsFromTheTop) {
    Stage stage;
    SceneObject& object = stage.add<TapArea>("Grid", {0, 0}, {330, 300}).object();
    auto& grid = object.add<GridLayout>();
    grid.spacing = {10, 20};
    grid.alignment = Alignment::Top;
    std::vector<SceneObject*> cells;
    for (int i = 0; i < 4; ++i) cells.push_back(&stage.add<Image>("Cell", {0, 0}, {1, 1}, &object).object());
    grid.arrange();
    // Cells are 100 by 100 whatever size they were given. Three with two gaps take 320 of the 330,
    // so the centred row begins at -160 and its first centre is at -110.
    EXPECT_EQ(cells[0]->localPosition(), Vector3(-110, 100));
    EXPECT_EQ(cells[2]->localPosition(), Vector3(110, 100));
    EXPECT_EQ(cells[3]->localPosition(), Vector3(-110, -20));
    grid.columns = 2;
    grid.arrange();
    // Two columns take 210 units, from -105, so the second centre is at -105 + 100 + 10 + 50 = 55.
    EXPECT_EQ(cells[1]->localPosition(), Vector3(55, 100));
    EXPECT_EQ(grid.preferredSize(), (Vector2{210, 220}));
}

TEST(InputFields, TakeWhatIsTypedUntilEnter) {
    Stage stage;
    auto& field = stage.add<Image>("Field", {0, 0}, {300, 80}).object().add<InputField>();
    field.maxLength = 4;
    std::string ended;
    field.onEndEdit += [&](const std::string& text) { ended += text + ";"; };
    const auto key = [&](Key key) {
        input::feedKey(key, true);
        input::feedKey(key, false);
        stage.step(2);
    };
    // No field has been tapped yet, so this text must not turn up in it later.
    input::feedText("lost");
    stage.step();
    stage.tap({0, 0});
    // Four characters but seven bytes: maxLength counts characters.
    input::feedText("Zoë名");
    stage.step();
    EXPECT_EQ(field.text, "Zoë名");
    key(Key::Left);
    key(Key::Backspace);
    // The caret stands before the last character and one was deleted, so there is room for one
    // more and the x is dropped.
    input::feedText("éx");
    stage.step();
    EXPECT_EQ(field.text, "Zoé名");
    key(Key::Enter);
    EXPECT_EQ(ended, "Zoé名;");
    stage.tap({0, 0});
    // Tapping elsewhere ends the edit as Enter does, and is told even though the text is
    // unchanged.
    stage.tap({0, 300});
    EXPECT_EQ(ended, "Zoé名;Zoé名;");
}

}
