/*
 * Checks how the runner answers to keys and how his pace behaves on single pieces of road. The
 * tests begin a run, let some frames pass until he is under way, press a key or start a skill, and
 * then compare place, height and flags frame by frame. The limits are tight because they describe
 * how quick the control feels to the player.
 */
#include "tests/game/run/run_test.h"

#include "game/skills/skill_control.h"

#include "engine/render/particles.h"

using namespace game;
using engine::Key;

TEST_F(RunTest, ARunStartsByItselfAndGainsSpeed) {
    begin({1});
    const float start = position().z;
    frames(200); // before the first obstacle
    EXPECT_GT(position().z - start, 40);
    EXPECT_TRUE(isGrounded());
    EXPECT_GT(player().GetCurrentSpeed(), 0.95f * player().currentSpeed);
}

TEST_F(RunTest, ALaneChangeBeginsAtOnceAndIsQuick) {
    begin({1});
    frames(240);
    const struct {
        Key key;
        float lane;
    } ways[] = {{Key::Left, -1}, {Key::D, 0}, {Key::Right, 1}, {Key::Right, 1}, {Key::A, 0}};
    // One run goes through all the ways, each from where the last one ended: left, middle, right,
    // right again, middle. The second swipe to the right finds no further lane and must leave him
    // where he is.
    for (const auto& way : ways) {
        const float from = position().x, to = way.lane * player().roadWidth;
        press(way.key);
        frames(2);
        if (from != to) {
            EXPECT_GT(std::abs(position().x - from), 0.1f) << "to lane " << way.lane;
        }
        // With the two frames before, the whole change takes at most 12 frames, a fifth of a
        // second.
        frames(10);
        EXPECT_NEAR(position().x, to, 0.01f);
        frames(20);
    }
}

TEST_F(RunTest, AJumpRisesInTheNextFrameAndASecondOneFollowsTheLanding) {
    begin({1});
    frames(240);
    press(Key::Up);
    frame();
    EXPECT_GT(heightOfFeet(), 0.2f);
    float highest = 0;
    int inAir = 1;
    const auto land = [&] {
        while (!isGrounded() && inAir < 200) {
            highest = std::max(highest, heightOfFeet());
            frame();
            ++inAir;
        }
    };
    frames(10);
    // This key comes too early to be obeyed at once. It is kept and starts the second jump after
    // the landing.
    press(Key::W); // while it is in the air
    land();
    EXPECT_NEAR(highest, 2.4f, 0.2f);
    EXPECT_NEAR(inAir * frameLength, 0.7f, 0.15f);
    frames(3);
    EXPECT_TRUE(state().isJump) << "the second one";
    // land() gives up when inAir reaches 200, so the second jump needs a new count.
    inAir = 0;
    land();
    frames(10);
    EXPECT_FALSE(state().isJump) << "there is no third one";
}

TEST_F(RunTest, ASlideEndsAJumpAndItself) {
    begin({1});
    frames(240);
    press(Key::Up);
    frames(12);
    press(Key::Down);
    int falling = 0;
    while (!isGrounded() && ++falling < 60) frame();
    // The slide pulls him down: he is on the ground in less than 10 frames and goes on rolling
    // there.
    EXPECT_LT(falling, 10);
    EXPECT_TRUE(state().isRoll);
    frames(70);
    EXPECT_FALSE(state().isRoll);
}

// While he becomes a plane he stands, on a slope too.
TEST_F(RunTest, WhoTakesOffOnAHillStaysWhereHeIs) {
    for (const int32_t piece : {4, 19, 7, 13}) {
        begin({piece}, 20, 1, 0, piece == 7 || piece == 13 ? 2 : 1);
        for (int i = 0; i < 8; ++i) {
            SCOPED_TRACE(engine::str("piece ", piece, ", flight ", i));
            // Waits at least two seconds between flights, so that the eight of them begin at
            // different places of the slope.
            for (int wait = 0; wait < 120 || !isGrounded() || !player().IsRuning(); ++wait) {
                state().isInvicinble = true;
                frame();
                ASSERT_LT(wait, 6000);
            }
            player().skillControl->StartFly(3, 2);
            while (!state().isPlayFlyAni) frame();
            const engine::Vector3 start = position();
            float way = 0;
            while (state().isPlayFlyAni) {
                frame();
                const engine::Vector3 gone = position() - start;
                // Only the way along the ground counts, as he may rise while he changes.
                way = std::max(way, std::hypot(gone.x, gone.z));
            }
            EXPECT_LT(way, 4);
            while (state().isFly) frame();
        }
    }
}

TEST_F(RunTest, PipesKeepThePace) {
    begin({6}, 30, 1, 0, 2);
    state().isInvicinble = true;
    for (int i = 0; i < 900 && !player().isPipeRun; ++i) frame();
    ASSERT_TRUE(player().isPipeRun);
    frames(60);
    // The pace with which the run began has to hold a second after he entered the pipe.
    EXPECT_NEAR(player().currentSpeed, 30, 0.5f);
}

TEST_F(RunTest, FeetRaiseDustOnlyWhileTheyRun) {
    begin({1}, 20);
    const auto isDusty = [] { return player().runSmoke->get<engine::ParticleSystem>()->isPlaying(); };
    frames(30);
    EXPECT_TRUE(isDusty());
    Master::setGameState(GameState::Pause);
    frames(2);
    EXPECT_FALSE(isDusty());
    Master::setGameState(GameState::Running);
    frames(2);
    EXPECT_TRUE(isDusty());
}
