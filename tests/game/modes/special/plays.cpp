// The stretches on which the hero doesn't run, as their roads are laid.
#include "game/hud/run/controls_hint.h"
#include "game/modes/special/balance_changer.h"
#include "game/modes/special/drevan_changer.h"
#include "game/modes/special/play_look.h"
#include "game/modes/special/sling_shot_control.h"
#include "game/modes/special/snow_ball_trigger.h"
#include "game/modes/special/swiming_trigger.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/types.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/rainbow_manger.h"
#include "game/road/triggers/game_push_item.h"
#include "game/run/events.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/spline_run.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"
#include "game/ui/panels/ui_manager.h"
#include "tests/game/run/run_test.h"

#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/input/screen.h"
#include "engine/physics/collider.h"
#include "engine/render/renderer.h"
#include "engine/resources/resources.h"

#include <functional>
#include <map>

using namespace game;
using engine::Key;
using engine::SceneObject;
using engine::Vector3;

namespace {

// A road piece as beginOn needs it: the id goes into the plan after piece 1, the theme selects the
// set it belongs to. The name serves only the messages of failed checks.
struct Piece {
    const char* name;
    int32_t theme, id;
};

// Those of tools/roads on which it begins with this plan.
constexpr Piece boat{"boat", 1, 21}, swim{"swim", 1, 22}, snow{"snow", 1, 23}, trunk{"trunk", 2, 21},
    river{"river", 2, 22};

// Common ground of the tests below. They usually lay a piece with beginOn, wait with runUntil
// until isPlaying, do something on the stretch and then call expectOnFoot and expectRuns, which
// together show that nothing of it is left on the hero.
struct Plays : RunTest {
    // The tilt belongs to the engine's input and not to the run, so it would go on steering in the
    // next test.
    void TearDown() override { engine::input::setTilt(0); }

    // A key at 0 means that the hint hasn't been seen, so the next volume of that kind shows it
    // again.
    static void forgetHints() {
        for (const char* key : {"isFirstSwim", "isFirstSnowBall"}) engine::preferences().setInt(key, 0);
    }
    void beginOn(const Piece& piece, float speed) { begin({1, piece.id}, speed, 1, 1, piece.theme); }
    // Any look that is on counts, which gives boat, swim, snowball, trunk and river one common
    // sign.
    static bool isPlaying() {
        for (const auto* look : SceneObject::findComponents<PlayLook>())
            if (look->isOn) return true;
        return false;
    }
    // Runs frames until the condition holds or the time is over, at sixty frames a second. The
    // condition is asked before each frame and once more at the end, so one with side effects has
    // to bear repeated calls. The hero is made invincible before each frame and stays so
    // afterwards; a test in which he should die has to clear the flag first.
    template <class Condition> static bool runUntil(Condition condition, int seconds = 60) {
        for (int i = 0; i < seconds * 60 && !condition(); ++i) {
            state().isInvicinble = true;
            frame();
        }
        return condition();
    }
    // Beyond the flags this checks the hierarchy: the models sit at their origin again and the
    // hero hangs below no other object.
    static void expectOnFoot() {
        EXPECT_FALSE(player().isDrevan);
        EXPECT_FALSE(player().isBalanceShift);
        EXPECT_FALSE(isPlaying());
        EXPECT_FALSE(player().skillControl->isFlyClosed);
        EXPECT_EQ(player().object().child("Models")->localPosition(), Vector3());
        EXPECT_TRUE(player().isEnabled());
        EXPECT_FALSE(player().object().parent());
    }
    static void expectRuns() {
        // Five units from here prove that he really moves, whatever the flags say.
        const Vector3 there = position();
        const auto isRunning = [&] { // wings may lie there
            return Master::IsGameRun() && !player().curFlyingObject && player().flyThroughBackState != 1 &&
                   distance(position(), there) > 5 && isGrounded() && !state().isJump;
        };
        ASSERT_TRUE(runUntil(isRunning)) << "he stands still";
        // The jump comes last because it needs a hero on the ground, which the condition has just
        // made sure of.
        running().Jump();
        EXPECT_TRUE(state().isJump);
    }
};

}

// On the plain display a run shows arrows for moves that nobody has made yet.
TEST_F(Plays, OnlyAskForMovesThatDoSomething) {
    // An arrow that isn't wanted is scaled to nothing rather than switched off, so its scale
    // tells.
    const auto isAsked = [](const Ref<SceneObject>& arrow) { return arrow->localScale().x > 0; };
    beginOn(boat, 20);
    const auto hint = SceneObject::findComponent<ControlsHint>();
    ASSERT_TRUE(hint);
    frames(2);
    EXPECT_TRUE(isAsked(hint->jump) && isAsked(hint->slide) && isAsked(hint->left));
    ASSERT_TRUE(runUntil(isPlaying));
    frames(30);
    // The boat can only be steered sideways, so the arrows for jumping and sliding have to go
    // while the one to the left stays.
    EXPECT_FALSE(isAsked(hint->jump) || isAsked(hint->slide));
    EXPECT_TRUE(isAsked(hint->left));
    player().isBalanceShift = true; // as on a trunk
    frames(2);
    EXPECT_FALSE(isAsked(hint->left));
}

TEST_F(Plays, LeadThroughAndEndAgainAndAgain) {
    for (const Piece& piece : {boat, swim, snow, trunk, river})
        for (const float speed : {18.0f, 28.0f}) {
            SCOPED_TRACE(engine::str(piece.name, " at ", speed));
            beginOn(piece, speed);
            // Twice within one run, since a piece that comes round again must work as it did the
            // first time.
            for (int i = 0; i < 2; ++i) {
                ASSERT_TRUE(runUntil(isPlaying));
                EXPECT_TRUE(player().skillControl->isFlyClosed);
                Vector3 last = position();
                float step = 0;
                // This counter hides the fixture's function of the same name, so the loop has to
                // go on by single calls of frame.
                int frames = 0;
                for (; frames < 60 * 30 && isPlaying(); ++frames) {
                    state().isInvicinble = true;
                    // Keys and tilt are both fed because some stretches are steered by one and
                    // some by the other. Right is pressed at frame 0, Left at 90, Right at 180;
                    // the tilt changes sides every 60 frames.
                    if (frames % 90 == 0) press(frames % 180 ? Key::Left : Key::Right);
                    engine::input::setTilt(frames % 120 < 60 ? 0.3f : -0.3f);
                    frame();
                    // Keeps the longest way made in one frame. At speed 28 a plain frame covers
                    // about 0.47, so the limit of 1.4 allows three times that but no leap.
                    step = std::max(step, distance(position(), last));
                    last = position();
                }
                engine::input::setTilt(0);
                // Frames turned into distance: at speed 18 the 150 units take more than 500
                // frames, at 28 more than 321.
                EXPECT_GT(static_cast<float>(frames) * speed / 60, 150) << "it ends too early";
                // Reaching this number would mean that the loop ran out of time, not that the
                // stretch ended.
                EXPECT_LT(frames, 60 * 30);
                EXPECT_LT(step, 1.4f) << "he jumps aside";
                frames = 0;
                expectOnFoot();
                expectRuns();
            }
        }
}

TEST_F(Plays, TiltingLeadsToBothEdgesAndBack) {
    beginOn(trunk, 20);
    ASSERT_TRUE(runUntil([] { return player().isBalanceShift; }));
    frames(30);
    // Holds a tilt for a second and returns the distance to the side: the way from the point on
    // the spline, measured along the hero's right, so left is negative.
    const auto lean = [](float tilt) {
        engine::input::setTilt(tilt);
        frames(60);
        const Vector3 way = position() - player().splineRun->splinePosition;
        return dot(way, player().object().right());
    };
    // The distance is nine times the tilt: 0.5 leads to 4.5 and -0.25 to -2.25.
    EXPECT_NEAR(lean(0.5f), 4.5f, 0.2f);
    EXPECT_NEAR(lean(-0.25f), -2.25f, 0.2f);
    press(Key::Up); // swipes don't count
    EXPECT_NEAR(lean(0), 0, 0.2f);
    EXPECT_FALSE(state().isJump);
    const engine::Vector2 screen = engine::screen::size();
    // A finger steers as well. A quarter of the width lies a quarter left of the middle, which
    // gives the same -2.25 as the tilt of -0.25, although the tilt itself is now 0.
    engine::input::feedTouch(0, engine::TouchPhase::Begin, {screen.x / 4, screen.y / 2});
    EXPECT_NEAR(lean(0), -2.25f, 0.2f);
    engine::input::feedTouch(0, engine::TouchPhase::End, {screen.x / 4, screen.y / 2});
    // Lifting the finger leaves only the tilt, and he comes back to the middle.
    EXPECT_NEAR(lean(0), 0, 0.2f);
}

TEST_F(Plays, NobodyJumpsOutOfTheBoat) {
    beginOn(boat, 20);
    ASSERT_TRUE(runUntil([] { return player().isDrevan; }));
    frames(30);
    // Taken once he has sat in the boat for half a second, to compare with the speed after the
    // blow.
    const float speed = player().speed;
    for (const Key key : {Key::Up, Key::Down}) {
        press(key);
        frames(5);
        EXPECT_FALSE(state().isJump || state().isRoll);
    }
    player().OnHurt();
    frames(10);
    // A blow must not slow the boat down.
    EXPECT_NEAR(player().speed, speed, 0.5f);
    press(Key::Left);
    // Left still has to work: within a second he must be more than 2.8 to that side.
    ASSERT_TRUE(runUntil([] { return offset() < -2.8f; }, 1));
}

TEST_F(Plays, LeaveNothingBehind) {
    // Two ways out in the middle of a stretch: restarting in place, or leaving and beginning anew.
    // The frame between ExitGame and StartGame gives the exit its turn before the new run is
    // built.
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"again", [] { GameControl::instance->ResetGame(); }}, {"a new run", [] {
                                                                    GameControl::instance->ExitGame();
                                                                    frame();
                                                                    GameControl::instance->StartGame();
                                                                }}};
    for (const Piece& piece : {boat, swim, snow, trunk})
        for (const auto& [how, leave] : ways) {
            SCOPED_TRACE(engine::str(piece.name, ", ", how));
            beginOn(piece, 25);
            ASSERT_TRUE(runUntil(isPlaying));
            // A second into the stretch, so that he is fully in the boat, the snowball or the like
            // when the run is cut off.
            frames(60);
            leave();
            frames(200); // through the opening, if there is one
            ASSERT_TRUE(runUntil([] { return Master::IsGameRun(); }, 10));
            // The new run begins with piece 1, so at this point nothing may be playing yet.
            expectOnFoot();
            expectRuns();
        }
}

TEST_F(Plays, WhoIsRevivedRidesOn) {
    for (const Piece& piece : {boat, snow, trunk}) {
        SCOPED_TRACE(piece.name);
        beginOn(piece, 20);
        ASSERT_TRUE(runUntil(isPlaying));
        frames(60);
        // runUntil has left him invincible, which has to be taken back before he is to die.
        state().isInvicinble = false;
        state().healthy->SetDead(DeathType::普通陆地死亡);
        frames(150);
        player().Resurrection(true, true);
        ASSERT_TRUE(runUntil([] { return Master::IsGameRun(); }, 10));
        frames(60);
        // A revival puts him back on the stretch and not on foot; it then has to end in the
        // ordinary way.
        EXPECT_TRUE(isPlaying());
        ASSERT_TRUE(runUntil([] { return !isPlaying(); }, 30));
        expectOnFoot();
        expectRuns();
    }
}

TEST_F(Plays, RobotsAndFlightsEndBefore) {
    // Both are started with 60, far more than the way to the boat takes, so it has to be the boat
    // that ends them.
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"robot", [] { player().StartChangeToMecha(60); }},
        {"flight", [] { player().skillControl->StartFly(60, 0); }}};
    for (const auto& [how, start] : ways) {
        SCOPED_TRACE(how);
        beginOn(boat, 20);
        frames(60);
        start();
        frames(120);
        // Makes sure that the change has taken hold; otherwise the check that it is over would
        // prove nothing.
        ASSERT_TRUE(state().isChangeToMecha || state().isFly);
        ASSERT_TRUE(runUntil([] { return player().isDrevan; }));
        frames(120);
        EXPECT_FALSE(state().isChangeToMecha || state().isFly);
        // He must have come down as well: a cleared flag alone would leave him above the boat.
        EXPECT_LT(heightOfFeet(), 0.3f);
        ASSERT_TRUE(runUntil([] { return !isPlaying(); }, 30));
        expectRuns();
    }
}

// ---------------------------------------------------------------- volumes and hints

namespace {

// Right before the hero, so that he enters it in the next frames.
template <class Volume> Volume& place() {
    SceneObject& object = SceneObject::create("Volume");
    object.setPosition(RunTest::position() + RunTest::player().object().forward() * 3);
    // A trigger lets the hero pass through. The box is 20 wide and high, so he can't miss it from
    // any lane, and only 2 deep, so he is soon out of it again.
    object.add<engine::BoxCollider>().setTrigger(true);
    object.get<engine::BoxCollider>()->setSize({20, 20, 2});
    // Added last, when the collider it depends on is in place.
    return object.add<Volume>();
}

}

TEST_F(Plays, AVolumeActsOnceUntilItIsLaidAgain) {
    begin({1});
    frames(60);
    auto& volume = place<DrevanChanger>();
    SceneObject& other = SceneObject::create("Pet");
    // Has the hero's tag but not his name, and stands right inside the volume: the tag alone must
    // not set it off.
    other.setTag("Player");
    other.add<engine::BoxCollider>();
    other.setPosition(volume.object().position());
    frame();
    EXPECT_TRUE(volume.isEnable) << "who isn't called Player doesn't count";
    engine::destroy(&other);
    frames(30);
    EXPECT_TRUE(player().isDrevan);
    EXPECT_FALSE(volume.isEnable);

    // Cleared by hand, so that a flag found set later can only come from another entry.
    player().isDrevan = false;
    const auto enter = [&] {
        // He has run past the volume, so it is put before him again; moving it alone must not arm
        // it.
        volume.object().setPosition(position() + player().object().forward() * 3);
        frames(30);
        return player().isDrevan;
    };
    EXPECT_FALSE(enter());
    // Being switched off and on is what happens to a piece that is laid again, and this is what
    // arms the volume.
    volume.object().setActive(false);
    volume.object().setActive(true);
    EXPECT_TRUE(enter());
}

TEST_F(Plays, TheFirstSwimWaitsForThreeTilts) {
    begin({1});
    // Has to come before the volume is placed, since the trigger reads the key when the hero
    // enters.
    forgetHints();
    frames(60);
    TutorialManager& hints = *TutorialManager::instance;
    auto& volume = place<SwimingTrigger>();
    frames(30);
    ASSERT_TRUE(hints.isShowUI);
    EXPECT_EQ(hints.curGesture, Gesture::River);
    // The key is written as soon as the hint is shown, before it has been answered.
    EXPECT_EQ(engine::preferences().getInt("isFirstSwim"), 1);
    const Vector3 there = position();
    // What counts is the change from one tilt to the next: 0 to 0.2 counts, 0.2 to 0.25 is only
    // 0.05 and doesn't, 0.25 to -0.1 does. That makes two, and he still stands.
    for (const float tilt : {0.2f, 0.25f, -0.1f}) { // the second one is too small
        engine::input::setTilt(tilt);
        frames(5);
    }
    EXPECT_EQ(volume.shakeCount, 2);
    EXPECT_LT(distance(position(), there), 0.1f);
    // From -0.1 to 0.2 is the third change that is large enough, so the hint closes and he goes
    // on.
    engine::input::setTilt(0.2f);
    frames(30);
    EXPECT_FALSE(hints.isShowUI);
    EXPECT_GT(distance(position(), there), 5);

    // The same kind of volume again: its key is set now, so he passes without stopping.
    place<SwimingTrigger>();
    frames(30);
    EXPECT_FALSE(hints.isShowUI);
    place<SnowBallTrigger>();
    frames(30);
    EXPECT_TRUE(hints.isShowUI) << "the other hint has a key of its own";
}

TEST_F(Plays, AFingerThatWipesAnswersTheHintToo) {
    begin({1});
    forgetHints();
    frames(60);
    place<SwimingTrigger>();
    frames(30);
    ASSERT_TRUE(TutorialManager::instance->isShowUI);
    engine::input::feedTouch(0, engine::TouchPhase::Begin, {200, 600});
    // Nineteen points at one height, a frame for each, 360 from first to last: a slow wipe rather
    // than a leap.
    for (float x = 200; x <= 560; x += 20) {
        engine::input::feedTouch(0, engine::TouchPhase::Move, {x, 600});
        frame();
    }
    engine::input::feedTouch(0, engine::TouchPhase::End, {560, 600});
    frame();
    EXPECT_FALSE(TutorialManager::instance->isShowUI);
}

TEST_F(Plays, OnlyTheBeginningOfASnowballStretchShowsItsHeap) {
    for (const bool isBegin : {true, false}) {
        SceneObject& volume = SceneObject::create("Volume");
        // Built while inactive, so that isSnowBall and the heap are in place before the volume
        // wakes and looks at them.
        volume.setActive(false);
        volume.add<SnowBallTrigger>().isSnowBall = isBegin;
        SceneObject& heap = SceneObject::create("Heap", &volume);
        heap.add<engine::MeshRenderer>();
        volume.setActive(true);
        EXPECT_EQ(heap.activeSelf(), isBegin);
        // The heap's renderer has to follow as well as the object itself.
        EXPECT_EQ(heap.get<engine::MeshRenderer>()->isEnabled(), isBegin);
        engine::destroyNow(&volume);
    }
}

TEST_F(Plays, WhoDiesOnASnowballSitsOnTheRoad) {
    begin({1});
    // The parent of the ships is the node that the snowball lifts and that has to come down again.
    const SceneObject& models = *player().shipsContrl->object().parent();
    const SnowBallChangeEvent ball(true, 2, 1, &player());
    // The event is sent by hand, so the test needs no trigger and no snowy road.
    GameEventDispatcher::dispatcherEvent({}, &ball);
    frames(60);
    // Proves that the ball has lifted him, without which the check after his death would mean
    // nothing.
    ASSERT_GT(models.localPosition().y, 0.5f);
    state().healthy->setHealthyValue(0);
    player().OnDead(DeathType::普通陆地死亡);
    frames(30);
    EXPECT_EQ(models.localPosition(), Vector3());
}

// Wings and the icon of the first flight lie on the road before it, not where the road leads him.
TEST_F(Plays, NobodyTakesOffBeforeAMelonOrASlingshot) {
    constexpr int32_t with = 20;
    for (const int32_t plan : {1, 2}) {
        begin({1, with}, 20, 1, plan);
        GroundManager& road = *GroundManager::instance;
        // Reading a piece that was never counted yields 0, so the checks below need no search.
        std::map<int32_t, int> wings, icons; // by piece
        // The counting is done inside the condition, which sees the road before each frame; it
        // ends when he is on the special piece and the one after it has been laid.
        ASSERT_TRUE(runUntil([&] {
            // Set again each time, because laying wings moves this point on; this far back, the
            // next ones are due at once.
            road.curFlyPropCreatePoint = -1e6f; // due everywhere
            for (const PickupSpawn* pickup : SceneObject::findComponents<PickupSpawn>()) {
                if (pickup->spawnID != pickupID::wings) continue;
                ++wings[pickup->object().getInParents<Ground>()->mapID];
                // Put to sleep once counted, which keeps the same wings from being counted again
                // in the next frame.
                pickup->object().setActive(false);
            }
            return road.curGround->mapID == with && road.curGround->nextGround;
        }));
        frames(60); // so that the next piece is dressed
        // The push items are set up by hand here, with an interface and the tutorial not skipped,
        // so that they may create their icons.
        SceneObject::create("Interface").add<UIManager>();
        TutorialManager::instance->isSkip = false;
        for (GamePushItem* item : SceneObject::findComponents<GamePushItem>()) {
            item->Init();
            // Adds 0 or 1, so a piece with items but no icon still stays at 0.
            icons[item->object().getInParents<Ground>()->mapID] += bool(item->icon);
        }
        // The interface was made only for this check, so it is taken out of the singleton before
        // the next plan begins.
        UIManager::instance = nullptr;
        // Piece 1 must have wings and icons, or the zeros for the special piece would also hold if
        // none were laid anywhere.
        EXPECT_GT(wings[1], 0);
        EXPECT_GT(icons[1], 0);
        EXPECT_EQ(wings[with], 0) << plan;
        EXPECT_EQ(icons[with], 0) << plan;
    }
}

// ---------------------------------------------------------------- the slingshot

namespace {

struct Slingshot : Plays {
    // Set by stepIn and good only for that slingshot; every further stepIn replaces it.
    SlingShotControl* sling = nullptr;

    void stepIn() {
        begin({1}, 20, 1, 0); // perhaps out of another one
        // A slingshot of the run before may still have held the hero when this one began; there
        // must be exactly one of him.
        EXPECT_EQ(SceneObject::findComponents<PlayerControl>().size(), 1u);
        frames(60);
        SceneObject& object = clone(*engine::resources::loadTemplate("Obstacle/Special/Slingshot"));
        // Forty ahead of him, with his own x taken off, so that on this straight road the
        // slingshot stands on the middle line even if he doesn't.
        object.setPosition(position() + player().object().forward() * 40 - Vector3{position().x, 0, 0});
        sling = object.get<SlingShotControl>().get();
        ASSERT_TRUE(runUntil([&] { return sling->isPlayerInSlingShot; }, 5));
    }
    void expectThrown() {
        const Vector3 start = sling->object().position();
        float highest = 0;
        // Follows the flight until the slingshot lets go of him, four seconds at most, and keeps
        // the greatest height above it.
        for (int i = 0; i < 60 * 4 && sling->isEnable; ++i) {
            frame();
            highest = std::max(highest, position().y - start.y);
        }
        EXPECT_FALSE(sling->isEnable);
        EXPECT_GT(highest, 12);
        // He lands 88 beyond the slingshot, give or take 3, however he was let go.
        EXPECT_NEAR(position().z - start.z, 88, 3);
        frames(60);
        EXPECT_TRUE(state().isCanControl);
        expectOnFoot();
        expectRuns();
    }
};

}

TEST_F(Slingshot, ThrowsHimBeforeARainbowTakesHim) {
    stepIn();
    player().TakeOver(); // as the road before it does
    // The rainbow is asked for while he still sits in the slingshot, so the throw has to be
    // finished before the road changes.
    RainbowManger::instance->EnterRainbowRoad(1);
    ASSERT_TRUE(runUntil([] { return GroundManager::instance->groundType == GroundType::Rainbow; }, 15));
    frames(60);
    // Two things want to move him here, so it is checked that he is still there and can be
    // steered.
    ASSERT_TRUE(PlayerControl::instance);
    EXPECT_TRUE(state().isCanControl);
    expectRuns();
}

TEST_F(Slingshot, ThrowsHimWithKeysFingerOrNothing) {
    // Pulls, holds for 20 frames and lets go; the hold gives the slingshot time to follow the
    // finger.
    const auto drag = [](Vector3 from, Vector3 to) {
        engine::input::feedTouch(0, engine::TouchPhase::Begin, {from.x, from.y});
        frame();
        engine::input::feedTouch(0, engine::TouchPhase::Move, {to.x, to.y});
        frames(20);
        engine::input::feedTouch(0, engine::TouchPhase::End, {to.x, to.y});
        frame();
    };
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"keys",
         [&] {
             press(Key::Down);
             frames(20);
             // Down only draws the slingshot, with him still in it; it takes Up to let him go.
             EXPECT_TRUE(sling->isInSlingShotReady && sling->isPlayerInSlingShot);
             press(Key::Up);
             frames(2);
         }},
        {"finger",
         [&] {
             drag({300, 600}, {300, 300});
         }},
        {"nothing", [&] {
             // Left alone, it draws itself after about three seconds: not yet at frame 170, but by
             // frame 190. Three more seconds and it lets go without any input.
             frames(60 * 3 - 10);
             EXPECT_FALSE(sling->isInSlingShotReady);
             frames(20);
             EXPECT_TRUE(sling->isInSlingShotReady);
             frames(60 * 3);
         }}};
    for (const auto& [how, play] : ways) {
        SCOPED_TRACE(how);
        stepIn();
        play();
        // He has to be out before the flight is measured, whichever way was used.
        EXPECT_FALSE(sling->isPlayerInSlingShot);
        expectThrown();
    }
}

TEST_F(Slingshot, LetsGoOfWhoLeavesAndWaitsInAPause) {
    stepIn();
    Master::setGameState(GameState::Pause);
    // Eight seconds are more than the three after which it would draw itself, so its clock must
    // stop in a pause.
    frames(60 * 8);
    EXPECT_FALSE(sling->isInSlingShotReady);
    Master::setGameState(GameState::Running);
    // Leaves at three stages: at 10 frames he has just sat down, at 240 the slingshot has drawn
    // itself, and at 400 he has been thrown and is on his way.
    for (const int after : {10, 60 * 4, 60 * 6 + 40}) {
        SCOPED_TRACE(after);
        stepIn();
        frames(after);
        GameControl::instance->ExitGame();
        frame();
        GameControl::instance->StartGame();
        ASSERT_TRUE(runUntil([] { return Master::IsGameRun(); }, 10));
        frames(30);
        // The new run has to find him out of the slingshot, whichever stage the old one was in.
        expectOnFoot();
        expectRuns();
    }
}
