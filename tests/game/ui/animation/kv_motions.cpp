/*
 * Checks how the different interface animations move: slides, scales, turns, fades, shakes and
 * flights. The helpers put an animation on an object of its own and step it until it leaves INTRO
 * and OUTRO; the tests compare position, size or angle and the number of steps. A step lasts 0.02
 * s, which shows in the numbers: a turn of 95 degrees a second has gone 19 after ten steps. Many
 * expected values are worked out from the law of the motion, so they also fix whether the speed
 * changes before or after the object moves.
 */
#include "game/ui/animation/kv_alpha_anima.h"
#include "game/ui/animation/kv_pop_up_animation.h"
#include "game/ui/animation/kv_rotate_anima.h"
#include "game/ui/animation/kv_round_anima.h"
#include "game/ui/animation/kv_scale_anima.h"
#include "game/ui/animation/kv_slide_anima.h"
#include "game/ui/animation/kv_slide_anima2.h"

#include "engine/scene/frame.h"
#include "engine/ui/image.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <string>

using namespace game;

namespace {

using Status = KVAnimation::AnimaStatus;

void step(int steps = 1) {
    for (int i = 0; i < steps; ++i) engine::frame::advance(engine::frame::fixedStep);
}

// The animation is already on its object when configure runs, so this suits settings that are read
// at the start of a run and not on waking.
template <class T> T& make(void (*configure)(T&) = nullptr) {
    auto& anima = SceneObject::create("Moving").add<T>();
    if (configure) configure(anima);
    return anima;
}

// Steps until it rests, 1000 for one that doesn't.
int finish(const KVAnimation& anima) {
    int steps = 0;
    // An animation at rest gives 0. The limit turns one that never ends into a result that tests
    // can expect.
    while (steps < 1000 && (anima.mStatus == Status::INTRO || anima.mStatus == Status::OUTRO))
        step(), ++steps;
    return steps;
}

float x(const SceneObject& o) {
    return o.localPosition().x;
}
float y(const SceneObject& o) {
    return o.localPosition().y;
}
float size(const SceneObject& o) {
    return o.localScale().x;
}
float angle(const SceneObject& o) {
    // Brings the angle into the range around 0, so that a turn backwards reads -19 and not 341.
    return engine::deltaAngle(0, o.localEulerAngles().z);
}

template <class T> KVAnimation& slide(float speed, float acceleration) {
    T& anima = make<T>();
    anima.startPos = {0, 0, 0};
    anima.endPos = {100, 0, 0};
    anima.startSpeed = speed;
    anima.accelerate = acceleration;
    return anima;
}
template <class T> KVAnimation& grow(float speed, float acceleration) {
    T& anima = make<T>();
    anima.startScale = {};
    // Only x grows, which is the part that size() reads.
    anima.endScale = {2, 0, 0};
    anima.startSpeed = speed;
    anima.accelerate = acceleration;
    return anima;
}
KVAnimation& turn(float speed, float acceleration) {
    auto& anima = make<KVRotateAnima>();
    anima.rotateAngle = 90;
    anima.startSpeed = speed;
    anima.accelerate = acceleration;
    return anima;
}

}

// Per step, the slide's speed grows by 5 percent before each move: 4 * (1.05 + ... + 1.05^10) = 4
// * 21 * 0.6288946, about 52.8. Per second, 110 gains 2 in each step: (112 + ... + 130) * 0.02 =
// 24.2. The bouncing slide begins its outro at speed 0, so ten steps take it back by only 2.2.
// Both pop up rows watch the same motion: at progress p the size is p and the height -350 * (1 -
// p).
TEST(KVMotions, KeepTheirLaws) {
    struct {
        const char* name;
        KVAnimation& (*make)();
        float (*measure)(const SceneObject&);
        float atStart, afterTen;
        int steps;
        float atEnd;
        // and back
        float outroAfterTen;
        int outroSteps;
        float outroEnd;
    } const cases[] = {
        {"slide, per step", []() -> KVAnimation& { return slide<KVSlideAnima>(4, 0.05f); }, x, 0,
         4 * 21 * 0.6288946f, 17, 100, 100 - 4 * 21 * 0.6288946f, 17, 0},
        {"slide, per second", []() -> KVAnimation& { return slide<KVSlideAnima2>(110, 100); }, x, 0, 24.2f,
         35, 100, 75.8f, 35, 0},
        {"bouncing slide", []() -> KVAnimation& { return slide<KVSlideBoundAnima>(110, 100); }, x, 0, 24.2f,
         35, 100, 97.8f, 71, 0},
        {"scale, per step", []() -> KVAnimation& { return grow<KVScaleAnima>(0.15f, 0); }, size, 0, 1.5f, 14,
         2, 0.5f, 14, 0},
        {"star", []() -> KVAnimation& { return grow<KVStarAnima>(3, 0); }, size, 0, 0.6f, 34, 2, 2, 1, 2},
        {"pop up, scale", []() -> KVAnimation& { return make<KVPopUpAnimation>(); }, size, 0,
         0.62f / 1.7320508f, 21, 1, 1 - 1.46f / 1.7320508f, 12, 0},
        {"pop up, height", []() -> KVAnimation& { return make<KVPopUpAnimation>(); }, y, -350,
         -350 * (1 - 0.62f / 1.7320508f), 21, 0, -350 * 1.46f / 1.7320508f, 12, -350},
        {"turn", []() -> KVAnimation& { return turn(95, 0); }, angle, 0, 19, 48, 90, -19, 48, 90},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        KVAnimation& anima = c.make();
        const SceneObject& object = anima.object();
        anima.startIntro(false);
        EXPECT_NEAR(c.measure(object), c.atStart, 1e-3f);
        step(10);
        EXPECT_NEAR(c.measure(object), c.afterTen, 1e-2f);
        // The ten steps already taken count too, so an intro in this table has to last longer than
        // ten.
        EXPECT_EQ(10 + finish(anima), c.steps);
        EXPECT_NEAR(c.measure(object), c.atEnd, 1e-3f);
        EXPECT_EQ(anima.mStatus, Status::SHOW);
        anima.startOutro();
        // The star's outro is over after one step, so there is nothing to measure halfway.
        if (c.outroSteps > 10) {
            step(10);
            EXPECT_NEAR(c.measure(object), c.outroAfterTen, 1e-2f);
        }
        EXPECT_EQ((c.outroSteps > 10 ? 10 : 0) + finish(anima), c.outroSteps);
        EXPECT_NEAR(c.measure(object), c.outroEnd, 1e-3f);
        EXPECT_EQ(anima.mStatus, Status::HIDE);
        engine::destroyNow(&anima.object());
    }
}

// In each step the fade is the alpha of the colour plus speed * 0.02; it isn't summed up. A
// constant -2 therefore stays at 1 - 0.04 = 0.96 for good. With an acceleration of -10 the speed
// is -0.6 after three steps, which gives 0.988, and it takes 250 steps to reach -50 and so 0. From
// -50 with 50, the fade rises by 0.02 a step.
TEST(KVMotions, FadeFromTheAlphaOfTheColour) {
    struct {
        const char* name;
        float start, end, speed, acceleration, colour;
        int steps;
        float afterThree, atEnd;
    } const cases[] = {
        {"at once", 0, 1, 2, 0, 1, 1, 1, 1},
        {"never", 1, 0, -2, 0, 1, 1000, 0.96f, 0.96f},
        {"when it has become fast", 1, 0, 0, -10, 1, 250, 0.988f, 0},
        {"smoothly", 0, 1, -50, 50, 1, 50, 0.06f, 1},
        {"back to the nearer bound", 0.5f, 1, -5, 0, 0.2f, 1, 0.5f, 0.5f},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        auto& anima = make<KVAlphaAnima>();
        auto& image = anima.object().add<engine::Image>();
        image.color.a = c.colour;
        anima.startAlpha = c.start;
        anima.endAlpha = c.end;
        anima.startSpeed = c.speed;
        anima.accelerate = c.acceleration;
        anima.startIntro(false);
        EXPECT_EQ(image.fade, c.start);
        step(3);
        EXPECT_NEAR(image.fade, c.afterThree, 1e-4f);
        // Starts afresh, so the three steps above don't count towards the total.
        anima.startIntro(false);
        EXPECT_NEAR(finish(anima), c.steps, 1);
        EXPECT_NEAR(image.fade, c.atEnd, 1e-4f);
        // The animation writes only the image's fade; the colour it starts from must stay as it
        // was.
        EXPECT_EQ(image.color.a, c.colour);
        engine::destroyNow(&anima.object());
    }
}

TEST(KVMotions, WithoutGraphicAFadeEndsAtOnce) {
    auto& anima = make<KVAlphaAnima>([](KVAlphaAnima& a) { a.revert = true; });
    anima.startIntro(false);
    EXPECT_EQ(finish(anima), 1);
}

TEST(KVMotions, FlickerSomeTimes) {
    for (const bool isHidden : {false, true}) {
        auto& anima = make<KVFlickerAnima>();
        anima.object().add<engine::Image>();
        anima.endAlpha = 1;
        anima.startSpeed = -50;
        anima.accelerate = 100;
        anima.startAtIntro = isHidden;
        int starts = 0;
        // Counts the starts of intros and outros alike. As they take turns, an odd number rests at
        // SHOW and an even one at HIDE.
        anima.callback += [&](KVAnimation*, bool, bool isFinished) { starts += !isFinished; };
        anima.startIntro(false);
        finish(anima);
        EXPECT_EQ(starts, isHidden ? 6 : 5);
        EXPECT_EQ(anima.mStatus, isHidden ? Status::HIDE : Status::SHOW);
        // The counter is back at 0, ready for another run.
        EXPECT_EQ(anima.curTimes, 0);
    }
}

TEST(KVMotions, SwingAroundTheirEndScale) {
    auto& anima = make<KVScaleBoundAnima>([](KVScaleBoundAnima& a) { a.endScale = {1, 1, 1}; });
    anima.startIntro(false);
    finish(anima);
    // The intro counts as finished at the outermost point of the swing and not at the end scale of
    // 1.
    EXPECT_FLOAT_EQ(size(anima.object()), 1.1f);
    anima.startIntro(false);
    finish(anima);
    EXPECT_FLOAT_EQ(size(anima.object()), 0.95f) << "the next swing goes the other way";
    anima.startOutro();
    float largest = 0;
    // The outro first grows to 1.2 and then shrinks to 0, so the peak has to be caught on the way.
    for (int i = 0; i < 50; ++i) step(), largest = std::max(largest, size(anima.object()));
    EXPECT_FLOAT_EQ(largest, 1.2f);
    EXPECT_EQ(size(anima.object()), 0);
    anima.boundInIntro = false;
    anima.startIntro(false);
    finish(anima);
    EXPECT_EQ(size(anima.object()), 1);
}

TEST(KVMotions, ANearScaleIsThere) {
    auto& anima = make<KVScaleAnima>();
    anima.init({}, {1, 0, 0}, 0.098f, 0);
    anima.startIntro(false);
    // Ten steps reach only 0.98; that is near enough, and the scale is set to exactly 1. Without
    // this tolerance it would take an eleventh step.
    EXPECT_EQ(finish(anima), 10);
    EXPECT_EQ(size(anima.object()), 1);
}

TEST(KVMotions, BounceWhileTheyAreFast) {
    struct {
        float speed;
        bool bounces;
        KVAnimation::CURVE curve;
        Status status;
    } const cases[] = {
        {1.58f, true, KVAnimation::CURVE::LINE, Status::INTRO},
        {1.41f, true, KVAnimation::CURVE::COS, Status::SHOW},
        {1.58f, false, KVAnimation::CURVE::LINE, Status::SHOW},
    };
    for (const auto& c : cases) {
        auto& anima = make<KVSlideBoundAnima>();
        anima.endPos = {0.01f, 0, 0};
        anima.startSpeed = c.speed;
        anima.boundIntro = c.bounces;
        anima.mCurve = c.curve;
        anima.startIntro(false);
        // The end is only 0.01 away and even 1.41 covers 0.028 in a step, so each case arrives at
        // once. What differs is whether it turns back, which the second step shows.
        step();
        EXPECT_EQ(anima.mStatus, c.status) << c.speed;
        EXPECT_FLOAT_EQ(x(anima.object()), 0.01f);
        step();
        EXPECT_EQ(x(anima.object()) < 0.01f, c.status == Status::INTRO);
    }
    auto& ball = make<KVSlideBoundAnima>();
    ball.endPos = {0, -100, 0};
    ball.startSpeed = 0;
    ball.accelerate = 2000;
    // The bounces die out with this factor, so the ball comes to rest exactly at -100 instead of
    // bouncing on.
    ball.boundFactory = -0.5f;
    ball.boundIntro = true;
    ball.startIntro(false);
    EXPECT_LT(finish(ball), 60);
    EXPECT_EQ(y(ball.object()), -100);
}

TEST(KVMotions, ScaleAndTurnOnTheWay) {
    auto& anima = make<KVSlideScaleRotAnima>();
    anima.endPos = {100, 0, 0};
    anima.startSpeed = 50;
    anima.endScale = {3, 3, 3};
    anima.rotaTotal = 80;
    anima.rotaDiect = {0, 0, 1};
    const auto measure = [&](float revert) {
        anima.revertProgress = revert;
        anima.startIntro(false);
        // At 50 a second each step moves by 1. The turn is 80 * 0.25 = 20 whatever revertProgress
        // says, and without a revert the scale is 1 + 2 * 0.25 = 1.5.
        step(51); // half of the way: a quarter, squared
        EXPECT_NEAR(x(anima.object()), 51, 1e-3f);
        EXPECT_NEAR(angle(anima.object()), 20, 1e-2f);
        return size(anima.object());
    };
    EXPECT_NEAR(measure(0), 1.5f, 1e-3f);
    EXPECT_NEAR(measure(0.2f), 3, 1e-3f);
    EXPECT_NEAR(measure(0.5f), 2, 1e-3f);
    finish(anima);
    EXPECT_EQ(size(anima.object()), 1) << "it was back before the end";
    // The turn is taken back as well; it doesn't stay at 80.
    EXPECT_EQ(angle(anima.object()), 0);
    anima.mCurve = KVAnimation::CURVE::LN;
    anima.startIntro(false);
    EXPECT_EQ(finish(anima), 1000) << "curves don't move it";
}

TEST(KVMotions, ACardTellsWhenToChangeItsFace) {
    struct {
        float speed;
        const char* told;
    } const cases[] = {{460, "90:1 180:2 "}, {10000, "180:2 90:1 180:2 "}};
    // A speed of 460 makes 9.2 degrees a step, so the half and the end come in separate steps.
    // 10000 makes 200, more than the whole 180: the end is then told first, the half after it and
    // the end once more.
    for (const auto& c : cases) {
        auto& card = make<CardAnima>([](CardAnima& a) { a.rotateAngle = 180; });
        std::string told;
        card.SetHalfEvent([&](int times) {
            told += std::to_string(engine::roundToInt(card.mCurAngle)) + ":" + std::to_string(times) + " ";
        });
        card.startSpeed = c.speed;
        card.startIntro(false);
        finish(card);
        EXPECT_EQ(told, c.told);
    }
}

TEST(KVMotions, SwingUpAndBack) {
    auto& anima = make<KVRotateRevertAnima>();
    anima.startIntro(false);
    step(15);
    EXPECT_NEAR(angle(anima.object()), 19.8f, 1e-2f);
    step();
    EXPECT_NEAR(angle(anima.object()), 20, 1e-3f);
    // It turns back by itself at the top, without a call of startOutro.
    EXPECT_EQ(anima.mStatus, Status::OUTRO);
    float least = 20;
    for (int i = 0; i < 200; ++i) step(), least = std::min(least, angle(anima.object()));
    EXPECT_NEAR(least, 7.5f, 0.6f) << "too slow to come further back";
    anima.startSpeed = 200;
    // A faster start gets it all the way back, so the run ends; with loop it goes on until the
    // limit of finish.
    anima.startIntro(false);
    EXPECT_LT(finish(anima), 100);
    anima.loop = true;
    anima.startIntro(false);
    EXPECT_EQ(finish(anima), 1000);
}

TEST(KVMotions, ShakeWithPauses) {
    auto& anima = make<KVShakeAnima>();
    anima.direction = {0, 0, 1};
    anima.startSpeed = 1100; // a turn takes up to two steps
    anima.minAngle = -10;
    anima.maxAngle = 10;
    anima.timeBetween = 0.05f;
    anima.timeBeteenTimes = 2;
    anima.startIntro(false);
    std::string told;
    for (int i = 0; i < 14; ++i) {
        step();
        told += std::to_string(engine::roundToInt(angle(anima.object()))) + " ";
    }
    // The pause of 0.05 s takes three steps at 0. After the first turn, three turns follow between
    // two pauses, each to the side opposite the last one.
    EXPECT_EQ(told, "10 0 0 0 -10 10 -10 0 0 0 10 -10 10 0 ");
    anima.angleAfterOutro = 5;
    // Takes effect without a step: the angle is set to angleAfterOutro, and the status is SHOW,
    // not HIDE.
    anima.startOutro();
    EXPECT_NEAR(angle(anima.object()), 5, 1e-3f);
    EXPECT_EQ(anima.mStatus, Status::SHOW);
}

TEST(KVMotions, FlyAround) {
    auto& anima = make<KVRoundAnima>();
    anima.startIntro(false);
    EXPECT_EQ(anima.object().localPosition(), Vector3(100, 0, 0)) << "the least radius";
    // A quarter turn in 45 steps is 2 degrees a step, and the radius has grown from 100 to 190,
    // also 2 a step. The full turn ends after about 181 steps, at radius 300.
    step(45);
    EXPECT_NEAR(x(anima.object()), 0, 0.01f);
    EXPECT_NEAR(y(anima.object()), -190, 0.01f);
    EXPECT_NEAR(finish(anima), 136, 1);
    EXPECT_NEAR(x(anima.object()), 300, 0.01f);

    // Now the radius and not the full turn ends the flight, after about 26 steps.
    anima.stopBaseOnRadio = true;
    anima.radio = 250;
    anima.startIntro(false);
    EXPECT_NEAR(finish(anima), 26, 1);

    SceneObject& place = SceneObject::create("Place");
    // The tags are read when the object is switched on, so they have to be set before.
    place.setActive(false);
    auto& tagged = place.add<KVRoundAnima>();
    tagged.useTag = true;
    tagged.tag1 = &SceneObject::create("A");
    tagged.tag2 = &SceneObject::create("B");
    tagged.tag2->setLocalPosition({60, 80, 5});
    place.setActive(true);
    // The centre is the middle between the tags and the radius half their distance in x and y: 60
    // and 80 give 100, so 50. The z of 5 doesn't count.
    EXPECT_EQ(tagged.origon, Vector2(30, 40));
    EXPECT_EQ(tagged.radio, 50);
}
