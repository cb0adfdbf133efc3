/*
 * Checks the states that interface animations pass through, and the group that runs several
 * animations together. TwoSteps is a minimal animation that moves for two steps, calls stop and
 * writes a character into the global trace at its hooks and events. Comparing the trace with a
 * string fixes both the order of the calls and the step in which each comes. The group tests run
 * two such animations and read the group's counts through onGroupEvent.
 */
#include "game/ui/animation/kv_anima_group.h"

#include "engine/base/text.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

#include <string>

using namespace game;

namespace {

std::string trace;

void step(int steps = 1) {
    for (int i = 0; i < steps; ++i) engine::frame::advance(engine::frame::fixedStep);
}

}

// Moves for two steps and writes down what happens.
class TwoSteps : public KVAnimation {
    DESCRIBED(TwoSteps)
public:
    int moved = 0;

    AnimaType getAnimaType() const override { return AnimaType::SCALEBOUND; }

protected:
    void onAwake() override {
        callback += {this, &TwoSteps::tell};
        onTimeReach += {this, &TwoSteps::tellTime};
    }
    void onAnimaStart() override {
        autoEnabled = false;
        // Each run needs its own two steps. Without the reset a second run would count past 2, and
        // the comparison in onUpdate would never call stop.
        moved = 0;
    }
    void onUpdate(float) override {
        trace += '.';
        if (++moved == 2) stop();
    }
    void onAnimationEnd() override { trace += '!'; }

private:
    void tell(KVAnimation*, bool intro, bool finish) {
        trace += finish ? intro ? 'i' : 'o' : intro ? 'I' : 'O';
    }
    void tellTime(KVAnimation*, bool show) { trace += show ? 's' : 'h'; }
};

DESCRIBE(TwoSteps, KVAnimation)

TEST(KVAnimations, GoThroughTheirStatesStepByStep) {
    struct {
        const char* name;
        void (*configure)(TwoSteps&);
        // What stands before the first bar was written by configure itself. The end of a run is
        // told one step after the movement stops: the exclamation mark comes in step 2, the i in
        // step 3.
        const char* told; // "|" after each step
        bool isActive, isEnabled;
    } const cases[] = {
        {"comes and rests", [](TwoSteps& a) { a.startIntro(false); }, "I|.|.!|i||||||||", true, false},
        {"goes and rests", [](TwoSteps& a) { a.startOutro(); }, "O|.|.!|o||||||||", true, false},
        {"nobody starts it", [](TwoSteps&) {}, "|o||||||||||", true, false},
        {"stays awake",
         [](TwoSteps& a) {
             // An animation that stays enabled reports its end again in every step.
             a.disableAfterOutro = false;
             a.startIntro(false);
         },
         "I|.|.!|i|i|i|i|i|i|i|i|", true, true},
        {"hidden after the intro",
         [](TwoSteps& a) {
             a.hideAfterIntro = true;
             // Here the i comes only once although the component stays enabled, because its object
             // is no longer active.
             a.disableAfterOutro = false;
             a.startIntro(false);
         },
         "I|.|.!|i||||||||", false, true},
        {"hidden after the outro",
         [](TwoSteps& a) {
             a.hideAfterFinish = true;
             a.startOutro();
         },
         "O|.|.!|o||||||||", false, false},
        {"waits before it comes",
         [](TwoSteps& a) {
             a.timeToShow = 0.06f;
             // Called after timeToShow is set, so that the wait counts from the new value. Three
             // steps pass in silence; the fourth tells the s and already moves.
             a.reset();
             a.startIntro(false);
         },
         "I||||s.|.!|i|||||", true, false},
        {"leaves by itself",
         [](TwoSteps& a) {
             // The timer holds back the end of the intro: h, i and the O of the outro then come
             // together in step 5.
             a.timerToEnd = 0.04f;
             a.startIntro(false);
         },
         "I|.|.!|||hiO|.|.!|o|||", true, false},
        {"starts when switched on",
         [](TwoSteps& a) {
             a.startOnEnable = true;
             a.setEnabled(false);
             a.setEnabled(true);
         },
         "I|.|.!|i||||||||", true, false},
        {"leaves when switched off",
         [](TwoSteps& a) {
             a.startOnDisable = true;
             // Switching it off starts the outro, which still runs through to its end.
             a.setEnabled(false);
         },
         "O|.|.!|o||||||||", true, false},
        {"sent away by a listener",
         [](TwoSteps& a) {
             // TwoSteps attached its own listener in onAwake, before this one, so the i is written
             // before startOutro adds the O in the same step.
             a.callback += [](KVAnimation* anima, bool intro, bool finish) {
                 if (intro && finish) anima->startOutro();
             };
             a.startIntro(false);
         },
         "I|.|.!|iO|.|.!|o|||||", true, false},
        {"starts anew at any time",
         [](TwoSteps& a) {
             a.startIntro(false);
             // Breaks off the first run after one movement; the new one still takes its full two
             // steps.
             step();
             a.startIntro(true);
         },
         "I.I|.|.!|i||||||||", true, false},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        SceneObject& object = SceneObject::create("Window");
        auto& anima = object.add<TwoSteps>();
        EXPECT_EQ(anima.mType, KVAnimation::AnimaType::SCALEBOUND);
        trace.clear();
        c.configure(anima);
        for (int i = 0; i < 10; ++i) {
            trace += '|';
            step();
        }
        // The loop writes a bar before each step, so the closing bar is added here: ten steps,
        // eleven bars.
        EXPECT_EQ(trace + '|', c.told);
        EXPECT_EQ(object.isActive(), c.isActive);
        EXPECT_EQ(anima.isEnabled(), c.isEnabled);
        engine::destroyNow(&object);
    }
}

TEST(KVAnimations, WakeTheirTargetAndMayEndThemselves) {
    SceneObject &object = SceneObject::create("Window"), &other = SceneObject::create("Other");
    auto& anima = object.add<TwoSteps>();
    other.setActive(false);
    anima.bindTarget(&other);
    anima.removeAnimaAfterFinished = true;
    anima.startIntro(false);
    EXPECT_TRUE(other.isActive());
    // The component is already gone after the second step, in which it calls stop, so the
    // reference must not be used from here on.
    step(2);
    EXPECT_FALSE(object.get<KVAnimation>());
    engine::destroyNow(&object);
    engine::destroyNow(&other);
}

// Two animations on one window and a group on an object of its own. The group starts out inactive,
// so a test can still change settings before it wakes, and its list has an empty place that it
// must skip.
struct AnimationGroups : testing::Test {
    SceneObject& object = SceneObject::create("Group");
    SceneObject& window = SceneObject::create("Window");
    TwoSteps &first = window.add<TwoSteps>(), &second = window.add<TwoSteps>();
    KVAnimaGroup* group = nullptr;
    std::string told;

    void SetUp() override {
        object.setActive(false);
        group = &object.add<KVAnimaGroup>();
        group->animations = {&first, nullptr, &second};
    }
    // Goes by the objects and not by the group pointer, since a test may have destroyed the group
    // already.
    void TearDown() override {
        engine::destroyNow(&object);
        engine::destroyNow(&window);
    }
    void listen() {
        group->onGroupEvent += [this](KVAnimaGroup*, bool show, int in, int out, int shown, int hidden) {
            // Sign and four digits: how many are coming, leaving, shown and hidden. +1001 is one
            // coming and one hidden during a show.
            told += engine::str(show ? '+' : '-', in, out, shown, hidden, ' ');
        };
    }
};

TEST_F(AnimationGroups, TellHowManyOfThemAreWhere) {
    listen();
    group->startBaseOnGroup = true;
    first.startOnEnable = true;
    object.setActive(true);
    // With startBaseOnGroup the group takes over the start and clears the members' own switch, so
    // none of them runs ahead.
    EXPECT_FALSE(first.startOnEnable);
    group->startIntro(false);
    EXPECT_EQ(told, "+0002 +1001 ") << "each tells before it starts";
    EXPECT_EQ(group->mStatus, KVAnimation::AnimaStatus::INTRO);
    told.clear();
    step(4);
    // Both members have reached SHOW before the first one tells its end, so both messages count
    // two shown.
    EXPECT_EQ(told, "+0020 +0020 ");
    EXPECT_EQ(group->mStatus, KVAnimation::AnimaStatus::SHOW);
    EXPECT_FALSE(group->isEnabled());
    told.clear();
    group->startOutro();
    step(4);
    // The start of the outro is told member by member: first both are still shown, then one is
    // leaving. Both ends then count two hidden.
    EXPECT_EQ(told, "-0020 -0110 -0002 -0002 ");
    EXPECT_EQ(group->mStatus, KVAnimation::AnimaStatus::HIDE);
}

// With nobody listening to onGroupEvent, the members arrive but the group stays in INTRO until
// stop is called and one more step has passed.
TEST_F(AnimationGroups, WithoutListenerStayOnTheirWay) {
    object.setActive(true);
    group->startIntro(false);
    step(6);
    EXPECT_EQ(first.mStatus, KVAnimation::AnimaStatus::SHOW);
    EXPECT_EQ(group->mStatus, KVAnimation::AnimaStatus::INTRO);
    group->stop();
    step();
    EXPECT_EQ(group->mStatus, KVAnimation::AnimaStatus::SHOW);
}

TEST_F(AnimationGroups, LeaveTheirMembersInPeace) {
    listen();
    object.setActive(true);
    // The group has to let go of its members' events when it dies, or the next start of a member
    // would call into a destroyed object.
    engine::destroyNow(group);
    first.startIntro(false);
    step(4);
    EXPECT_EQ(told, "");
    EXPECT_EQ(first.mStatus, KVAnimation::AnimaStatus::SHOW);
}
