/*
 * Checks bars that fill, a spinning wheel, sliding texts and flip books frame by frame. Each test
 * builds its object, starts the animation and advances time by hand, by 0.1 s a frame unless it
 * says otherwise, so the expected values follow from speed and number of frames. Where settings
 * must be in place before a component wakes, its object stays inactive until they are.
 */
#include "game/ui/animation/image_sprite_animation.h"
#include "game/ui/animation/kv_pb_bar_sprite.h"
#include "game/ui/animation/kv_rotate_gui.h"
#include "game/ui/animation/kv_text_slide_in.h"
#include "game/ui/panels/image_util.h"

#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

void step(int frames = 1, float seconds = 0.1f) {
    for (int i = 0; i < frames; ++i) engine::frame::advance(seconds);
}

}

TEST(Bars, FillAndEmpty) {
    struct {
        const char* name;
        float before;
        void (*start)(KVPbBarSprite&);
        const char* told; // the filling in percent after each frame
    } const cases[] = {
        {"filled by steps", 0.5f, [](KVPbBarSprite& b) { b.showByDelta(0.3f, 0, 1); },
         "+0 30 60 90 120 100 +"},
        {"filled in a time", 0, [](KVPbBarSprite& b) { b.showByTime(0.4f, 0.2f, 1); },
         "+20 40 60 80 100 100 +"},
        {"filled at once", 0, [](KVPbBarSprite& b) { b.showByTime(0, 0, 1); }, "+0 100 100 +"},
        {"emptied from where it is", 0.5f, [](KVPbBarSprite& b) { b.hideByTime(0, -1, 0); }, "-50 25 0 0 -"},
        {"emptied by the last step", 0.5f, [](KVPbBarSprite& b) { b.hideByDelta(0, 1, 0.5f); },
         "-100 75 50 50 -"},
        {"is empty", 0, [](KVPbBarSprite& b) { b.hideByTime(0, -1, 0); }, "-0 0 -"},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        SceneObject& object = SceneObject::create("Bar");
        auto& image = object.add<engine::Image>();
        auto& bar = object.add<KVPbBarSprite>();
        bar.setSprite(&image);
        bar.curAmount = image.fillAmount = c.before;
        // A hide that passes 0 as its rate falls back on these: hideByDelta goes down by 0.25 a
        // frame, and hideByTime takes 0.5 to 0 in 0.2 s, which is 0.25 a frame too. showByTime
        // with 0 fills the bar in a single frame instead.
        bar.time = 0.2f;
        bar.delta = 0.25f;
        std::string told;
        bar.onStart += [&](bool isShowing) { told += isShowing ? '+' : '-'; };
        bar.onEnd += [&](bool isShown) {
            told += std::to_string(engine::roundToInt(image.fillAmount * 100)) + (isShown ? " +" : " -");
        };
        c.start(bar);
        // Notes the filling before each frame, and onEnd adds the final one, so the goal often
        // appears twice. Steps of 0.3 are seen to overshoot to 120 before the last frame sets 100.
        // The limit on the length ends the loop for a bar that never finishes.
        while (bar.isEnabled() && told.size() < 60) {
            told += std::to_string(engine::roundToInt(image.fillAmount * 100)) + " ";
            step();
        }
        EXPECT_EQ(told, c.told);
    }
}

TEST(Bars, GoOnWhenTheirListenerSaysSo) {
    SceneObject& object = SceneObject::create("Bar");
    auto& bar = object.add<KVPbBarSprite>();
    bar.setSprite(&object.add<engine::Image>());
    bar.onEnd += [&](bool isShown) {
        // Starts the next run from inside the end event. The bar must not switch itself off after
        // telling its listeners, or it would stay full.
        if (isShown) bar.hideByTime(0.2f, 1, 0);
    };
    bar.showByTime(0.2f, 0, 1);
    step(8);
    EXPECT_EQ(bar.progress->fillAmount, 0);
}

TEST(Spinning, ComesToRestAtItsGoal) {
    auto& wheel = SceneObject::create("Wheel").add<KVRotateGUI>();
    step(2);
    EXPECT_NEAR(wheel.object().localEulerAngles().z, 20, 1e-3f);
    wheel.setEnabled(false);
    wheel.setEnabled(true);
    // The wheel has to travel at least 200 and end at 90; 90 itself is too near, so the goal is
    // one round further, 90 + 360 = 450.
    EXPECT_EQ(wheel.RotateToAtLeastRound(90, 200), 450);
    step(22);
    EXPECT_NE(wheel.Speed, 0);
    step(3);
    EXPECT_EQ(wheel.Speed, 0);
    EXPECT_EQ(wheel.angle, 450);
    EXPECT_NEAR(wheel.object().localEulerAngles().z, 90, 1e-2f);
    wheel.RotateFree();
    EXPECT_EQ(wheel.Speed, 100);
    step(3);
    // The angle counts on past 360 without wrapping, so it is beyond 450 by now and a goal of 0
    // isn't met again at the next full round.
    wheel.RotateTo(0);
    step(100);
    EXPECT_EQ(wheel.Speed, 100) << "it never comes to an angle that lies behind";
}

TEST(SlidingTexts, SlideInTheirMode) {
    using Mode = KVTextSlideIn::SLIDEMODE;
    struct {
        Mode mode;
        float startSpeed, maxSpeed;
        float half, outroHalf; // after 0.5 of 1 s
    } const cases[] = {
        {Mode::DISTANCE, 0, 0, 25, 75},
        {Mode::ACCELERATE, 110, 0, 55, 45},
        {Mode::TIME, 1, 1, 50, 100},
    };
    for (const auto& c : cases) {
        SceneObject& object = SceneObject::create("Text");
        // Keeps startOnEnable from taking effect before all settings are made.
        object.setActive(false);
        auto& image = object.add<engine::Image>();
        auto& text = object.add<KVTextSlideIn>();
        text.endPos = {100, 0, 0};
        text.timeCount = 1;
        text.timeToStart = 0.15f;
        text.mSlideMode = c.mode;
        text.startSpeed = c.startSpeed;
        text.maxSpeed = c.maxSpeed;
        text.startOnEnable = true;
        object.setActive(true);
        EXPECT_EQ(image.fade, 0);
        // The wait of 0.15 s uses up two whole frames, and the 0.05 s left over is not carried
        // into the movement.
        step(2);
        EXPECT_EQ(object.localPosition().x, 0) << "it waits";
        // Five frames of movement make 0.5 s. For DISTANCE that is a quarter of the way, 25, and
        // for ACCELERATE 110 * 0.5 = 55.
        step(5);
        EXPECT_NEAR(object.localPosition().x, c.half, 1e-3f);
        EXPECT_NEAR(image.fade, c.half / 100, 1e-4f);
        step(6);
        EXPECT_EQ(text.mStatus, KVTextSlideIn::STATUS::Show);
        EXPECT_EQ(object.localPosition().x, 100);
        EXPECT_FALSE(text.isEnabled());
        text.startOutro();
        // The outro waits for two frames as well, so this again looks at 0.5 s of movement:
        // DISTANCE has gone back by 25 to 75, while TIME still stands at 100.
        step(7);
        EXPECT_NEAR(object.localPosition().x, c.outroHalf, 1e-3f);
        step(6);
        EXPECT_EQ(text.mStatus, KVTextSlideIn::STATUS::Hide);
        EXPECT_EQ(image.fade, 0);
    }
}

TEST(SlidingTexts, StayWhereTheyAreWithoutPermission) {
    auto& text = SceneObject::create("Text").add<KVTextSlideIn>();
    text.startPos = {7, 0, 0};
    EXPECT_FALSE(text.isEnabled());
    // Without startOnEnable, startIntro only puts the text at its startPos and leaves it disabled.
    text.startIntro();
    EXPECT_FALSE(text.isEnabled());
    EXPECT_EQ(text.object().localPosition().x, 7);
}

TEST(FlipBooks, ShowTheirPicturesInTurn) {
    ImageUtil::HasLoaded = true;
    for (const char* name : {"run0", "run1", "run2", "run3", "walk0"})
        ImageUtil::AddSprite(name, std::make_shared<engine::Sprite>());
    SceneObject& object = SceneObject::create("Book");
    object.setActive(false);
    auto& image = object.add<engine::Image>();
    auto& book = object.add<ImageSpriteAnimation>();
    book.imagePrefix = "run";
    book.m_loop = false;
    object.setActive(true);
    ASSERT_EQ(book.m_spriteList.size(), 4u);
    std::string shown;
    for (int i = 0; i < 20; ++i) {
        step(1, 0.07f);
        // 9 stands for a picture that is none of the four.
        int number = 9;
        for (int k = 0; k < 4; ++k)
            if (image.sprite == ImageUtil::GetSprite("run" + std::to_string(k))) number = k;
        // Writes a number only when the picture changes. The book goes from none of them to run1,
        // run2, run3 and comes to rest on run0; walk0 is left out by the prefix.
        if (shown.empty() || shown.back() != '0' + number) shown += static_cast<char>('0' + number);
    }
    EXPECT_EQ(shown, "91230");
    EXPECT_FALSE(book.m_play);
}
