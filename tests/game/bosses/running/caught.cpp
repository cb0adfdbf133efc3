/*
 * Covers the moment when the runner has caught the boss and strokes across the screen hurt him.
 * The fixture catches him; the tests then call the stroke callback directly and end the scene by
 * time, by number of strokes or by his death. The last test feeds finger positions to the part
 * that recognises the strokes.
 */
#include "tests/game/bosses/running/brute_test.h"

#include "game/bosses/running/pleb_slide.h"

using namespace game;

namespace {

struct Caught : Brute {
    void SetUp() override {
        Brute::SetUp();
        meet();
        boss->m_timeSlideMax = 3;
        player().SetPleb(boss, 20, {});
        // Noted before the catch, which doubles his speed.
        speed = boss->speed;
        boss->OnHurtByPlayer(20);
    }
    float speed = 0;
};

}

TEST_F(Caught, StrokesHurtHimUntilHeRunsOff) {
    EXPECT_TRUE(boss->isSlide());
    EXPECT_FLOAT_EQ(boss->speed, 2 * speed);
    const engine::Vector3 place = position();
    frames(30);
    EXPECT_EQ(position(), place) << "the runner is held";
    boss->callback_slide();
    EXPECT_EQ(boss->m_HP, 90);
    // The 3 seconds set in the fixture, plus a frame. They don't run while no stroke has been
    // made.
    frames(181); // from the first stroke on
    EXPECT_FALSE(boss->isSlide());
    frames(5);
    EXPECT_GT(position().z, place.z);
    EXPECT_TRUE(until(5, [&] { return !boss->m_isSpeedUp; }));
    EXPECT_FLOAT_EQ(boss->currentSpeed, speed);
}

TEST_F(Caught, EnoughStrokesEndIt) {
    // Far more than ten strokes of 10 can take, so here their number ends it and not his death.
    boss->m_HP = 1000;
    for (int i = 0; i < 10; ++i) boss->callback_slide();
    EXPECT_FALSE(boss->isSlide());
    EXPECT_EQ(boss->m_HP, 900);
}

TEST_F(Caught, TheLastStrokeKills) {
    // Six strokes use this up, before the tenth could end it.
    boss->m_HP = 60;
    for (int i = 0; i < 6; ++i) boss->callback_slide();
    EXPECT_TRUE(boss->isDead());
    EXPECT_FALSE(boss->isSlide());
    EXPECT_TRUE(isShowing());
}

TEST_F(Caught, EachTurnOfTheFingerIsAStroke) {
    int strokes = 0;
    PlebSlide& slide = boss->object().getOrAdd<PlebSlide>();
    auto& eye = engine::SceneObject::create("Eye").add<engine::Camera>();
    eye.object().setPosition(boss->object().position() + engine::Vector3(0, 2.5f, -8));
    slide.init([] { return true; }, [&] { ++strokes; }, &eye);
    const engine::Vector2 middle =
        eye.worldToScreen(boss->object().position() + engine::Vector3(0, 2.5f, 0)).xy();
    // Right to 30, left to 10, right again: three directions, three strokes, however many points
    // each has.
    for (const float x : {0.0f, 10.0f, 20.0f, 30.0f, 20.0f, 10.0f, 20.0f})
        slide.UpdatePosition(middle + engine::Vector2(x, 0));
    EXPECT_EQ(strokes, 3);
    slide.UpdatePosition(middle + engine::Vector2(0, 5000)); // beside him
    EXPECT_FALSE(slide.m_isTouch);
    // Called without arguments it switches the recogniser off.
    slide.init();
    EXPECT_FALSE(slide.isEnabled());
}
