/*
 * Moves engine time by hand and checks what values, scales and positions the tween and curve
 * components leave behind after a known number of frames. A test makes an object, sets the
 * component's fields, starts it and then calls step(), so the expected figures follow from frame
 * length times frame count. Components and their objects may end themselves on the way, which is
 * why some tests ask whether they are still there before reading them.
 */
#include "game/ui/animation/bezier.h"
#include "game/ui/animation/bezier_path.h"
#include "game/ui/animation/tween.h"
#include "game/ui/animation/tween_pop.h"
#include "game/ui/animation/tween_shake.h"

#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

void step(int frames = 1, float seconds = 0.1f) {
    for (int i = 0; i < frames; ++i) engine::frame::advance(seconds);
}

}

TEST(Tweens, TellTheirValueThroughAllPasses) {
    struct {
        // Frames last 0.1 s, so a duration of 0.3 tells 0, 33, 67 and 100 percent. With isAuto the
        // finished tween removes itself. Zero repeats go on without end, and each new pass tells
        // its 0 again.
        float duration;
        uint32_t repeats;
        bool isReverted, isAuto, isAgain;
        const char* told;
        bool isPlaying, isThere;
    } const cases[] = {
        {0.3f, 1, false, false, false, "0 33 67 100 ", false, true},
        {0.3f, 1, true, false, false, "100 67 33 0 ", false, true},
        {0, 1, false, true, false, "100 ", false, false},
        {0.2f, 2, false, true, false, "0 50 100 50 100 ", false, false},
        {0.2f, 1, false, true, true, "0 50 100 50 100 50 100 50 ", true, true},
        {0.2f, 0, false, true, false, "0 50 100 0 50 100 0 50 ", true, true},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.told);
        SceneObject& object = SceneObject::create("Tween");
        auto& tween = object.add<Tween>();
        std::string told;
        // Whole percents keep float noise out of the compared text.
        tween.OnUpdate = [&](float value) { told += std::to_string(engine::roundToInt(value * 100)) + " "; };
        if (c.isAgain) tween.OnComplete = [] { return true; };
        tween.Duration = c.duration;
        tween.RepeatTimes = c.repeats;
        tween.Revert = c.isReverted;
        tween.m_bAutoManager = c.isAuto;
        tween.Play();
        // The endless rows are cut off after eight frames, which is why their texts hold eight
        // values.
        for (int i = 0; i < 8 && object.get<Tween>(); ++i) step();
        EXPECT_EQ(told, c.told);
        EXPECT_EQ(bool(object.get<Tween>()), c.isThere);
        // tween refers to a component that may be gone by now, so isThere is asked first and
        // m_bPlaying is not read for rows that end with removal.
        EXPECT_EQ(c.isThere && tween.m_bPlaying, c.isPlaying);
        // OnUpdate holds a reference to told, which ends with this pass of the loop, so a tween
        // still playing must not outlive it.
        engine::destroyNow(&object);
    }
}

TEST(Tweens, TakeTheShapeOfACurve) {
    auto& tween = SceneObject::create("Tween").add<Tween>();
    engine::Curve curve;
    curve.keys = {{2, -5, 0, 3}, {6, 15, 3, 0}};
    curve.after = engine::CurveEnd::Loop;
    // The curve is fitted to a length of 2 and to values from 0 to 1: the key at time 6 moves to
    // 2, and the values -5 and 15 become 0 and 1.
    tween.SetCurve(curve, 2);
    ASSERT_EQ(tween.m_pCurve.keys.size(), 2u);
    EXPECT_EQ(tween.m_pCurve.keys[0].value, 0);
    EXPECT_EQ(tween.m_pCurve.keys[1].time, 2);
    EXPECT_EQ(tween.m_pCurve.keys[1].value, 1);
    EXPECT_FLOAT_EQ(tween.m_pCurve.keys[0].outTangent, 3 * 20.0f / 4 / 2);
    EXPECT_EQ(tween.m_pCurve.after, engine::CurveEnd::Loop);
    tween.SetCurve({}, 5);
    EXPECT_EQ(tween.m_pCurve.keys.size(), 2u) << "a curve without keys changes nothing";
    EXPECT_EQ(tween.Duration, 5);
}

TEST(Tweens, PopAgainAndAgainAndComeToRest) {
    SceneObject& object = SceneObject::create("Pop");
    object.setLocalScale({2, 2, 1});
    auto& pop = object.add<TweenPop>();
    pop.oneTime = false;
    pop.cycleTime = 1;
    pop.duration = 0.4f;
    pop.easeType = engine::Ease::Linear;
    pop.init();
    EXPECT_FLOAT_EQ(object.localScale().x, 0.8f);
    // 0.6 s is past the duration of 0.4 but short of the cycle of 1 s. Six more frames make 1.2 s,
    // which is 0.2 s into the second pop.
    step(6);
    EXPECT_EQ(object.localScale().x, 2);
    step(6);
    EXPECT_LT(object.localScale().x, 2);
    object.setActive(false);
    pop.init();
    EXPECT_EQ(object.localScale().x, 2) << "hidden it only comes to rest";
    step(20);
    EXPECT_EQ(object.localScale().x, 2);
}

TEST(Tweens, ShakesStartAtRestWheneverShown) {
    SceneObject& object = SceneObject::create("Shake");
    object.setLocalPosition({5, 0, 0});
    auto& shake = object.add<TweenShakePosition>();
    shake.delay = 0;
    shake.duration = 0.5f;
    shake.cycleTime = 1;
    object.setActive(false);
    object.setActive(true);
    step(3, 0.033f);
    EXPECT_NE(object.localPosition().x, 5);
    object.setActive(false);
    object.setActive(true);
    EXPECT_EQ(object.localPosition().x, 5);
    // 0.8 s after being shown the shake of 0.5 s is over and the next cycle has not begun. The
    // four frames of 0.08 s below lead to 1.12 s, inside the second shake.
    step(8);
    EXPECT_NEAR(object.localPosition().x, 5, 1e-3f);
    step(4, 0.08f);
    EXPECT_GT(std::abs(object.localPosition().x - 5), 1e-3f) << "a cycle later it shakes again";
}

TEST(Beziers, FlyOnceAndEndTheirObject) {
    SceneObject& object = SceneObject::create("Icon");
    const Ref<SceneObject> icon = &object;
    auto& bezier = object.add<Bezier>();
    bezier.m_duration = 1;
    bezier.initWithVec3({0, 0, 0}, {50, 100, 0}, {100, 0, 0});
    // Halfway, the three points weigh 0.25, 0.5 and 0.25, so x is 25 + 25 and y is 0.5 * 100.
    EXPECT_EQ(bezier.getCurrentPoint(0.5f), Vector3(50, 50, 0));
    bezier.setDelay(0.25f);
    int landed = 0;
    bezier.m_event += [&] { ++landed; };
    // The delay runs out during the third frame, which still shows the start. Five more frames
    // reach the middle, and six more pass the end.
    step(3);
    EXPECT_EQ(icon->localPosition(), Vector3());
    step(5);
    EXPECT_NEAR(icon->localPosition().y, 50, 0.01f);
    step(6);
    EXPECT_EQ(landed, 1);
    EXPECT_FALSE(icon);
}

TEST(Beziers, StayExactWithManyPoints) {
    Bezier::Points line;
    for (int i = 0; i < 30; ++i) line.push_back({static_cast<float>(i), 0, 0});
    // Evenly spaced points on a line give their mean halfway: 29 / 2 = 14.5. The factorial of 29
    // would not fit an integer; that of 12 is the largest that fits 32 signed bits.
    EXPECT_NEAR(Bezier::pointOn(line, 0.5f).x, 14.5f, 1e-3f);
    EXPECT_EQ(Bezier::pointOn({}, 0.5f), Vector3());
    EXPECT_EQ(Bezier::calculate(12), 479001600);
}
