/*
 * Checks tweens by stepping frames of known length and comparing positions, scales and callback
 * traces with values worked out by hand. Tweens and sequences made in code run by themselves once
 * created, and a handle is kept only where a test steers one later. The template test goes through
 * the same motions with TweenAnimation components read from markup, which call back to Lantern by
 * name. Most tests use linear easing, so that the share of time passed is also the share of the
 * way.
 */
#include "engine/scene/component.h"
#include "engine/scene/frame.h"
#include "engine/tween/tween_animation.h"
#include "tests/engine/resources/content.h"

using namespace engine;

namespace {

// A frame lasts 0.1 s here, so a duration of 0.4 takes four steps and each covers a quarter.
void step(int frames = 1) {
    for (int i = 0; i < frames; ++i) frame::advance(0.1f);
}
float x(const SceneObject& object) {
    return object.localPosition().x;
}

// Something the Alpha and Color animations can tint without any graphics. Note is described so
// that markup can call it by name.
class Lantern : public Component, public Tintable {
    DESCRIBED(Lantern)
public:
    Color color = Color::white();
    std::string trace;
    void Note(const std::string& what) { trace += what + " "; }
    Color tint() const override { return color; }
    void setTint(Color c) override { color = c; }
};
DESCRIBE(Lantern, Component, FIELDS(color) METHODS(Note))

}

TEST(Tween, RunsFromWhereTheTargetStandsWhenItStarts) {
    SceneObject& a = SceneObject::create("a");
    std::string trace;
    tween::localPosition(a, {10, 0, 0}, 0.4f)
        .delay(0.2f)
        .ease(Ease::Linear)
        .onStart([&] { trace += "start "; })
        .onComplete([&] { trace += "done "; });
    step();
    // Moved during the delay, and the tween must start from here. After three steps it is 0.1 s
    // into its 0.4 s: 2 + (10 - 2) / 4 = 4.
    a.setLocalPosition({2, 0, 0});
    step(2);
    EXPECT_EQ(trace, "start ");
    EXPECT_NEAR(x(a), 4, 1e-4f);
    step(3);
    EXPECT_EQ(x(a), 10);
    EXPECT_EQ(trace, "start done ");
    // Further steps must not complete it a second time.
    step(3);
    EXPECT_EQ(trace, "start done ");
}

TEST(Tween, FromModeJumpsAtOnceAndRunsToThePresentValue) {
    SceneObject& a = SceneObject::create("a");
    a.setLocalScale({2, 2, 2});
    // The 0 is where it starts, and the present 2 is where it ends. The jump to 0 comes at once
    // and is held through the delay; at 0.2 s half of the run has passed, which gives 1.
    tween::scale(a, 0, 0.2f).delay(0.1f).ease(Ease::Linear).from();
    EXPECT_EQ(a.localScale().x, 0);
    step();
    EXPECT_EQ(a.localScale().x, 0);
    step();
    EXPECT_NEAR(a.localScale().x, 1, 1e-4f);
    step();
    EXPECT_EQ(a.localScale().x, 2);
}

TEST(Tween, ADurationOfNoneCompletesAtTheNextStep) {
    SceneObject& a = SceneObject::create("a");
    int completed = 0;
    tween::positionX(a, 3, 0).onComplete([&] { ++completed; });
    // Endless rounds of no length: the step must still return rather than repeat them forever.
    tween::positionX(a, 3, 0).loops(-1);
    EXPECT_EQ(x(a), 0);
    step();
    EXPECT_EQ(x(a), 3);
    EXPECT_EQ(completed, 1);
}

TEST(Tween, LoopsRestartOrTurnBack) {
    SceneObject &a = SceneObject::create("a"), &b = SceneObject::create("b");
    const TweenHandle endless = tween::localPositionX(a, 4, 0.4f).ease(Ease::Linear).loops(-1);
    bool isDone = false;
    // The way back counts as a round, so two loops take 0.8 s and end at 0, and completion is told
    // only then.
    tween::localPositionX(b, 4, 0.4f).ease(Ease::Linear).loops(2, LoopKind::Yoyo).onComplete([&] {
        isDone = true;
    });
    // At 0.5 s both are 0.1 s into their second round: the restarted one is at 1 again, the
    // returning one at 4 - 1 = 3.
    step(5);
    EXPECT_NEAR(x(a), 1, 1e-4f);
    EXPECT_NEAR(x(b), 3, 1e-4f);
    EXPECT_FALSE(isDone);
    step(3);
    EXPECT_NEAR(x(b), 0, 1e-4f);
    EXPECT_TRUE(isDone);
    EXPECT_TRUE(endless.isPlaying());
}

TEST(Tween, EndsSilentlyWithItsTargetAndSparesTheCallbacksOfTheDead) {
    SceneObject &a = SceneObject::create("a"), &b = SceneObject::create("b"),
                &owner = SceneObject::create("owner");
    int calls = 0, values = 0;
    const auto count = [&] { ++calls; };
    const TweenHandle gone = tween::localPositionX(a, 1, 0.2f).onUpdate(count).onComplete(count);
    // The id names an owner besides the target. When the owner dies, b is still moved to its end,
    // but the callback is no longer called.
    tween::localPositionX(b, 1, 0.2f).id(&owner).onComplete(count);
    // Without a target object, the setter itself depends on the owner and must not be called after
    // its death.
    tween::value(0, 1, 0.2f, [&](float) { ++values; }).id(&owner);
    destroyNow(&a);
    destroyNow(&owner);
    EXPECT_FALSE(gone.isPlaying());
    step(3);
    EXPECT_EQ(calls, 0);
    EXPECT_EQ(values, 0);
    EXPECT_EQ(x(b), 1) << "its target is still there";
}

TEST(Tween, PausingAnIdEndsWhatNobodyHolds) {
    SceneObject& a = SceneObject::create("a");
    int completed = 0;
    TweenHandle held =
        tween::localPositionX(a, 1, 0.4f).ease(Ease::Linear).id(&a).onComplete([&] { ++completed; });
    // No handle is kept for this one, so after the pause nothing here can set it going again, and
    // its completion never counts.
    tween::value(0, 1, 0.4f, [](float) {}).id("slider").onComplete([&] { ++completed; });
    step();
    tween::pause(&a);
    tween::pause("slider");
    // Paused after one of four steps, the held one must still stand at 0.25 after nine more. Two
    // steps after play() it is at 0.75.
    step(9);
    EXPECT_EQ(completed, 0);
    EXPECT_NEAR(x(a), 0.25f, 1e-4f);
    held.play();
    step(2);
    EXPECT_NEAR(x(a), 0.75f, 1e-4f);
    held.rewind();
    EXPECT_EQ(x(a), 0);
    held.restart();
    held.complete();
    EXPECT_EQ(x(a), 1);
    EXPECT_EQ(completed, 1);
}

TEST(Tween, SequencesRunInOrderAndEndWithTheNextTarget) {
    SceneObject& coin = SceneObject::create("coin");
    std::string trace;
    // Lasts 0.5 s: a jump of 0.2, a wait of 0.1, the call, then a move of 0.2 with a scaling of
    // 0.1 beside it. So the jump peaks after one step, "fly" comes after three, the scale is done
    // after four and "landed" comes after five.
    const auto sequence = [&](SceneObject& object) {
        return tween::sequence()
            .then(tween::jump(object, {0, 0, 0}, 2, 1, 0.2f))
            .wait(0.1f)
            .call([&] { trace += "fly "; })
            .then(tween::position(object, {5, 0, 0}, 0.2f))
            .together(tween::scale(object, 3, 0.1f))
            .onComplete([&] { trace += "landed "; });
    };
    sequence(coin);
    step();
    EXPECT_NEAR(coin.position().y, 2, 1e-4f);
    step(2);
    EXPECT_NEAR(coin.position().y, 0, 1e-4f);
    EXPECT_EQ(trace, "fly ");
    step(1);
    EXPECT_EQ(coin.localScale().x, 3);
    step(1);
    EXPECT_EQ(x(coin), 5);
    EXPECT_EQ(trace, "fly landed ");

    trace.clear();
    // Two rounds of 0.5 s fill the ten steps. The call in the middle comes in each round, the
    // completion once at the end.
    sequence(coin).loops(2);
    step(10);
    EXPECT_EQ(trace, "fly fly landed ");
    trace.clear();
    sequence(coin);
    // The call has no target of its own, but the sequence ends with the object its tweens move, so
    // "fly" must not come either.
    destroyNow(&coin);
    step(9);
    EXPECT_EQ(trace, "");
}

TEST(Tween, ShakesAroundItsRestAndComesBack) {
    SceneObject& a = SceneObject::create("a");
    a.setLocalPosition({5, 5, 0});
    tween::shakePosition(a, 1, {2, 0, 0}, 10, 45);
    float widest = 0;
    // 49 frames of 0.02 s make 0.98 s, just short of the duration of 1; the last advance of 0.03
    // passes it, and the rest position must then be back exactly.
    for (int i = 0; i < 49; ++i) {
        frame::advance(0.02f);
        widest = std::max(widest, std::abs(x(a) - 5));
        // The strength is 0 along y, so y must not stir at all.
        EXPECT_EQ(a.localPosition().y, 5);
    }
    EXPECT_GT(widest, 0.7f);
    EXPECT_LE(widest, 2);
    frame::advance(0.03f);
    EXPECT_EQ(a.localPosition(), Vector3(5, 5, 0));
}

TEST(Tween, EveryEaseRunsFromZeroToOne) {
    // Goes through the described names of the enum, so an ease added there is tested as well.
    for (const auto& entry : enumNames(static_cast<Ease*>(nullptr)).entries) {
        const Ease ease = static_cast<Ease>(entry.value);
        EXPECT_NEAR(eased(ease, 0), 0, 1e-5f) << entry.name;
        EXPECT_NEAR(eased(ease, 1), 1, 1e-5f) << entry.name;
        if (std::string_view(entry.name).starts_with("InOut")) {
            EXPECT_NEAR(eased(ease, 0.5f), 0.5f, 1e-4f) << entry.name;
        }
    }
    EXPECT_LT(eased(Ease::InCubic, 0.5f), 0.5f);
    // This ease shoots past its goal before settling, so values above 1 are right.
    EXPECT_GT(eased(Ease::OutBack, 0.8f), 1);
}

using TweenTemplate = ContentTest;

TEST_F(TweenTemplate, PlaysForwardsAndBackAndTellsOnlyTheEndOfForwardPlay) {
    write("Card.xml", R"xml(<object anchors="center" size="10 10" at="3 4">
        <Lantern/>
        <TweenAnimation from="-97" duration="0.4" delay="0.2" ease="Linear" onComplete="Lantern.Note('in')"/>
        <TweenAnimation kind="Alpha" to="0" duration="0.2" ease="Linear" autoplay="false" onComplete="Lantern.Note('out')"/>
        <TweenAnimation kind="Color" to="red" autoplay="false"/>
    </object>)xml");
    SceneObject& card = clone(*resources::loadTemplate("Card"));
    EXPECT_EQ(takeErrors(), "");
    Lantern& lamp = *card.get<Lantern>();
    const std::vector<TweenAnimation*> tweens = card.getAll<TweenAnimation>();
    EXPECT_EQ(card.anchoredPosition(), (Vector2{-97, 4}));
    // 0.4 s less the delay of 0.2 is half of the run, and half of the way from -97 to 3 is -47.
    step(4);
    EXPECT_NEAR(card.anchoredPosition().x, -47, 1e-3f);
    step(2);
    EXPECT_EQ(card.anchoredPosition(), (Vector2{3, 4}));
    EXPECT_EQ(lamp.trace, "in ");

    tweens[0]->playBackwards();
    step(2);
    EXPECT_NEAR(card.anchoredPosition().x, -47, 1e-3f);
    // One step covers 25 of the 100 units, so it goes from -47 to -22. Running back to -97 then
    // needs three steps, and reaching the beginning must not call onComplete.
    tweens[0]->play();
    step();
    EXPECT_NEAR(card.anchoredPosition().x, -22, 1e-3f) << "turns round where it stands";
    tweens[0]->playBackwards();
    step(5);
    EXPECT_NEAR(card.anchoredPosition().x, -97, 1e-3f);
    EXPECT_EQ(lamp.trace, "in ");

    EXPECT_EQ(lamp.color.a, 1);
    // Changed after loading and used by the next play(): two steps are now half of the run. The
    // card is hidden as well, which must not hold the tween up.
    tweens[1]->duration = 0.4f;
    card.setActive(false);
    tweens[1]->play();
    // Added beside the call from the markup, not in its place: both are told, the one from the
    // markup first.
    tweens[1]->tween().onComplete({&lamp, [&] { lamp.Note("hung on"); }});
    step(2);
    EXPECT_NEAR(lamp.color.a, 0.5f, 1e-4f);
    step(2);
    EXPECT_EQ(lamp.trace, "in out hung on ");

    // The value "red" was accepted without an error on loading and is reported only when the
    // animation is played.
    tweens[2]->play();
    EXPECT_NE(takeErrors().find("red"), std::string::npos);

    SceneObject& other = SceneObject::create("other");
    tweens[0]->target = &other;
    tweens[0]->restart();
    // The target dies while it is being moved. Neither the running tween nor the restart after it
    // may log an error.
    destroyNow(&other);
    step();
    tweens[0]->restart();
    step(9);
    EXPECT_EQ(takeErrors(), "");
}

TEST(Sequence, AnEmptyOneDoesNothing) {
    SceneObject& a = SceneObject::create("a");
    // Made without tween::sequence(), so it takes nothing in: the tween handed to it still runs
    // alone and reaches 10.
    TweenSequence none;
    none.then(tween::localPosition(a, {10, 0, 0}, 0.2f)).wait(1).call([] {}).together(TweenHandle());
    none.play();
    tween::sequence().play();
    step(3);
    EXPECT_EQ(x(a), 10) << "it runs by itself";
}

TEST(Tween, SentBackAtItsBeginningItStaysThere) {
    SceneObject& a = SceneObject::create("a");
    TweenHandle tween = tween::localPosition(a, {10, 0, 0}, 0.4f);
    tween.playBackwards(); // shown and closed in one frame
    // Played back at time zero it has nowhere to go, but it must not be used up by that: play()
    // still takes it to the end afterwards.
    step(3);
    EXPECT_EQ(x(a), 0);
    tween.play();
    step(6);
    EXPECT_EQ(x(a), 10);
}
