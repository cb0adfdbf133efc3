/*
 * Feeds values to bars, numbers, timers and rows of icons and checks what they show, as positions,
 * sprites, widths or text. Several widgets start with a single image, make more from it and hide
 * those they don't need, which is why places() skips inactive objects. Counting by the clock is
 * tested with a clock source that follows frame time, which step() advances.
 */
#include "game/ui/panels/image_util.h"
#include "game/ui/widgets/ui_level_star.h"
#include "game/ui/widgets/ui_number.h"
#include "game/ui/widgets/ui_position_point.h"
#include "game/ui/widgets/ui_progress.h"
#include "game/ui/widgets/ui_progress_color.h"
#include "game/ui/widgets/ui_slider_blood.h"
#include "game/ui/widgets/ui_text_add.h"
#include "game/ui/widgets/ui_timer.h"

#include "engine/base/text.h"
#include "engine/scene/frame.h"
#include "engine/ui/text.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

template <class T> T& put(const char* name, SceneObject* parent = nullptr, Vector2 size = {10, 10}) {
    SceneObject& object = SceneObject::create(name, parent);
    engine::RectLayout layout;
    layout.sizeDelta = size;
    object.setLayout(layout);
    return object.add<T>();
}

void step(int frames = 1, float seconds = 0.02f) {
    for (int i = 0; i < frames; ++i) engine::frame::advance(seconds);
}

// Where the shown ones stand.
std::string places(const ImageList& list) {
    std::string text;
    for (const auto& image : list)
        if (image->object().activeSelf())
            text += engine::str(engine::roundToInt(image->object().localPosition().x), " ");
    return text;
}

}

TEST(Progress, FillsAsManySegmentsAsTheValueIsWorth) {
    auto& bar = put<UIProgress>("Bar");
    bar.m_listImageBackground = {&put<engine::Image>("Back", &bar.object())};
    bar.m_listImageForeground = {&put<engine::Image>("Full", &bar.object())};
    bar.m_IImageCount = 5;
    bar.m_vec3Interval = {40, 0, 0};
    // The filled count is (value - min) / (max - min) × 5, rounded down: 4 of 10 gives 2, 9 of 10
    // gives 4.5 and so 4. Below the minimum or with an empty range nothing is filled; 12 of 10
    // gives 6, one more than the background has.
    struct {
        int min, max, value;
        const char* filled;
    } const cases[] = {{0, 10, 4, "-80 -40 "},
                       {0, 10, 0, ""},
                       {10, 20, 5, ""},
                       {0, 0, 3, ""},
                       {0, 10, 9, "-80 -40 0 40 "},
                       {0, 10, 12, "-80 -40 0 40 80 120 "}};
    // One bar goes through all rows, so segments filled by an earlier value must be hidden again
    // by a lower one.
    for (const auto& c : cases) {
        bar.minValue = c.min, bar.maxValue = c.max;
        bar.init(c.value);
        EXPECT_EQ(places(bar.m_listImageForeground), c.filled) << c.value;
        EXPECT_EQ(places(bar.m_listImageBackground), "-80 -40 0 40 80 ");
    }
}

TEST(Progress, LayersLieOverEachOther) {
    using engine::Color;
    auto& bar = put<UIProgressColor>("Bar");
    bar.m_imageBackground = &put<engine::Image>("Back", &bar.object(), {200, 20});
    bar.m_imageForeground = &put<engine::Image>("Front", &bar.object(), {200, 20});
    bar.m_colorInitBackground = Color::black();
    const Color colors[] = {{1, 0, 0, 1}, {0, 1, 0, 1}, {0, 0, 1, 1}};
    bar.m_listColor.assign(std::begin(colors), std::end(colors));
    bar.SetMaxValue(100);
    const auto width = [&] { return bar.m_imageForeground->object().rect().width; };
    // Each layer holds 100. 250 is two full layers and a half, so the front shows half of its 200
    // in the third colour over the second.
    bar.initImmediate(250);
    EXPECT_EQ(width(), 100);
    EXPECT_EQ(bar.m_imageBackground->color, colors[1]);
    EXPECT_EQ(bar.m_imageForeground->color, colors[2]);
    // 300 fills three layers exactly, so the front is the empty fourth, whose colour wraps round
    // to the first.
    bar.initImmediate(300);
    EXPECT_EQ(width(), 0);
    EXPECT_EQ(bar.m_imageBackground->color, colors[2]);
    EXPECT_EQ(bar.m_imageForeground->color, colors[0]);
    bar.init(50);
    step(10, 0.1f);
    EXPECT_LT(width(), 200);
    step(400);
    EXPECT_EQ(bar.m_valueCurrent, 50);
    EXPECT_EQ(width(), 100);
    EXPECT_EQ(bar.m_imageBackground->color, Color::black());
}

TEST(Progress, AFoesHealthShrinksFromWhereItStands) {
    auto& foe = SceneObject::create("Foe").add<UISliderBlood>();
    foe.m_transformScale = &SceneObject::create("Bar");
    foe.m_time = 0.2f;
    foe.init(3, 100, 100, 0);
    const auto shown = [&] { return foe.m_transformScale->localScale().x; };
    EXPECT_TRUE(foe.hurtBlood(40));
    // Five frames are 0.1 s, half of m_time, so the bar is still on its way from 1 to 0.6.
    step(5);
    EXPECT_GT(shown(), 0.6f);
    EXPECT_LT(shown(), 1);
    // 400 is more than the 60 left: the answer is false, as for a hit after that, and the scale
    // ends at 0 instead of below.
    EXPECT_FALSE(foe.hurtBlood(400));
    step(20);
    EXPECT_EQ(shown(), 0);
    EXPECT_FALSE(foe.hurtBlood(1));
}

TEST(Numbers, AreWrittenInSpritesOfAnyWidth) {
    for (const auto& [digit, width] : {std::pair{"1", 20}, {"2", 30}, {"0", 30}})
        ImageUtil::AddSprite(std::string("n") + digit,
                             std::make_shared<engine::Sprite>(std::make_shared<engine::Texture>(width, 40)));
    auto& number = put<UINumber>("Number");
    number.m_listSprite = {&put<engine::Image>("Letter", &number.object())};
    number.m_stringName = "n{0}";
    number.m_anchor = {0.5f, 0.5f};
    number.init("120");
    EXPECT_EQ(number.width(), 80);
    // The widths 20, 30 and 30 make 80, so writing starts at -40 and the centres fall at -30, -5
    // and 25.
    EXPECT_EQ(places(number.m_listSprite), "-30 -5 25 ");
    number.m_anchor = {0, 7};
    number.init("1");
    EXPECT_EQ(places(number.m_listSprite), "10 ");
    // The centre lies 20 below, half the height of 40, so an anchor of 7 is held to the end of its
    // range.
    EXPECT_EQ(number.m_listSprite[0]->object().localPosition().y, -20);
}

TEST(Numbers, CountToTheirValueByTheClock) {
    // Ties the clock to frame time, in ticks of 1e-7 s, so that step() moves it and nothing has to
    // wait. The source outlasts this scope, so it is reset at the end.
    engine::setClockSource(
        [] { return static_cast<int64_t>(engine::frame::realtime() * 1e7) + 1'000'000'000; });
    auto& count = put<UITextAdd>("Count");
    count.m_text = &put<engine::Text>("Text");
    count.init(500, ResultType::Coin, 0);
    EXPECT_EQ(count.m_text->text, "1 ") << "the first step is one";
    step(25);
    EXPECT_NEAR(count.m_numberTemp, 250, 15);
    step(30);
    EXPECT_EQ(count.m_text->text, "500 ");
    count.m_isFromZero = true;
    // Counts down from 20 to 10: half way at 15 after four frames, done within thirteen.
    count.init(10, ResultType::None, 20);
    step(4);
    EXPECT_EQ(count.m_text->text, "15");
    step(9);
    EXPECT_EQ(count.m_text->text, "10");
    engine::setClockSource(nullptr);
}

TEST(Timers, ShowWhatIsLeftAndCallAtTheEnd) {
    engine::setClockSource(
        [] { return static_cast<int64_t>(engine::frame::realtime() * 1e7) + 1'000'000'000; });
    auto& timer = put<UITimer>("Timer");
    timer.m_textTime = &put<engine::Text>("Text");
    int finished = 0;
    const auto begin = [&](double seconds, TypeTimer type, bool isClear = true) {
        timer.init([&] { ++finished; }, {}, engine::DateTime::now().plusSeconds(seconds), type, isClear);
    };
    // The half second keeps the times clear of a whole one; the fraction is cut off. Minutes go
    // past 59 when hours aren't shown, and 26 hours lose their full day to become 02.
    struct {
        double seconds;
        TypeTimer type;
        const char* text;
    } const cases[] = {{3725.5, TypeTimer::Hours_Minuts_Seconds, "01:02:05"},
                       {3725.5, TypeTimer::Minuts_Seconds, "62:05"},
                       {3725.5, TypeTimer::Seconds, "3725"},
                       {26 * 3600 + 0.5, TypeTimer::Hours_Minuts_Seconds, "02:00:00"}};
    for (const auto& c : cases) {
        begin(c.seconds, c.type);
        EXPECT_EQ(timer.m_textTime->text, c.text);
    }
    // The end stays 26 hours away, but the new type does take effect: 26 × 3600 is 93600 seconds.
    begin(5, TypeTimer::Seconds, false);
    EXPECT_EQ(timer.m_textTime->text, "93600") << "a running one keeps its end";
    timer.object().setActive(false);
    step(130);
    timer.object().setActive(true);
    step(2);
    // 132 frames are 2.64 s, and 93600.5 less that is 93597.86.
    EXPECT_EQ(timer.m_textTime->text, "93597") << "shown again it counts on";
    begin(2, TypeTimer::Seconds);
    step(130);
    EXPECT_EQ(finished, 1);
    timer.m_textTime->text = "-";
    // An end already past calls back inside init() and leaves the text alone.
    begin(-1, TypeTimer::Seconds);
    EXPECT_EQ(finished, 2);
    EXPECT_EQ(timer.m_textTime->text, "-");
    timer.object().setActive(false);
    begin(-1, TypeTimer::Seconds);
    EXPECT_EQ(finished, 2) << "hidden it does nothing";
    engine::setClockSource(nullptr);
}

TEST(ValueRows, ShowFilledOtherAndEmptyOnes) {
    for (const char* name : {"full", "other", "empty"})
        ImageUtil::AddSprite(name, std::make_shared<engine::Sprite>(std::make_shared<engine::Texture>(1, 1)));
    auto& row = put<UILevelStar>("Row");
    for (int i = 0; i < 5; ++i) row.m_listBlood.push_back(&put<engine::Image>("Star"));
    row.m_stringBlood = "full", row.m_stringOther = "other", row.m_stringEmpty = "empty";
    const auto shown = [&] {
        std::string text;
        for (const auto& image : row.m_listBlood)
            text += image->sprite == ImageUtil::GetSprite("full")    ? "*"
                    : image->sprite == ImageUtil::GetSprite("other") ? "o"
                                                                     : ".";
        return text;
    };
    // The second number counts from the start of the row, not from the last filled one: 4 gives
    // two others after two full.
    row.init(2, 4);
    EXPECT_EQ(shown(), "**oo.");
    row.init(7, 0);
    EXPECT_EQ(shown(), "*****");
    EXPECT_EQ(row.GetBloodNumber(), 5);

    auto& dots = put<UIPositionPoint>("Dots");
    dots.m_listNode = {&put<engine::Image>("Dot", &dots.object())};
    dots.m_spriteNodesFill = ImageUtil::GetSprite("full");
    dots.m_spriteNodesEmpty = ImageUtil::GetSprite("empty");
    // Three dots 50 apart are centred on the row; the index counts from zero, so 1 fills the
    // middle one.
    dots.init(1, 3);
    EXPECT_EQ(places(dots.m_listNode), "-50 0 50 ");
    EXPECT_EQ(dots.m_listNode[1]->sprite, dots.m_spriteNodesFill);
    dots.init(0, 0);
    EXPECT_EQ(places(dots.m_listNode), "");
}
