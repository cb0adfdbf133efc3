/*
 * Measures how long a runner survives under different ways of steering. survive() asks a given
 * function for a key in each frame, presses it, moves the game on and notes the places where the
 * hearts changed. A scout and a pilot must last the whole time, while a runner without any keys
 * must die soon.
 */
#include "tests/game/run/pilot.h"
#include "tests/game/run/run_test.h"
#include "tests/game/run/scout.h"

using namespace game;

struct Fairness : RunTest {
    // Seconds until the runner's last heart is gone, or the limit.
    template <class Steer> int32_t survive(int32_t limit, Steer steer) {
        int32_t hearts = state().healthy->HealthyValue();
        hits.clear();
        for (int32_t i = 0; i < limit * 60; ++i) {
            // Whole seconds, rounded down: a death at frame 119 gives 1.
            if (player().IfDie) return i / 60;
            if (const engine::Key key = steer(i); key != engine::Key::None) press(key);
            frame();
            // The exchange stores the new number while it compares with the old one, so each
            // change is noted once, a gain as well.
            if (const int32_t now = state().healthy->HealthyValue(); now != std::exchange(hearts, now))
                hits += "\n    " + Scout::place();
        }
        return limit;
    }
    std::string hits;
};

struct FairPlans : Fairness, testing::WithParamInterface<int32_t> {};

// Plans from gentle to hard, at the speed at which they are met.
TEST_P(FairPlans, LetWhoLooksAheadSurvive) {
    const std::vector<int32_t> pieces[] = {{1, 7, 2, 3, 5, 6, 19, 10, 18}, {1, 2, 3, 13, 4, 6, 7}};
    const int32_t plan = GetParam();
    for (int32_t theme = 1; theme <= 2; ++theme) {
        // Plans 1 to 6 run at speeds from 22 to 27.
        begin(pieces[theme - 1], 21 + static_cast<float>(plan), 3, plan, theme);
        Scout scout;
        for (int32_t i = 0; i < 150; ++i) { // a run begins in the middle of such a piece
            state().isInvicinble = true;
            frame();
        }
        state().isInvicinble = false;
        // In seconds; plans 5 and 6 are played for a shorter time.
        const int32_t time = plan < 5 ? 150 : 80;
        EXPECT_EQ(survive(time, [&](int32_t i) { return scout.decide(i); }), time)
            << "theme " << theme << ", hurt" << hits;
    }
}

INSTANTIATE_TEST_SUITE_P(Samples, FairPlans, testing::Range(1, 7));

TEST_F(Fairness, EnemiesCanBeSeenInTimeAndDodged) {
    begin({1, 8, 3, 7}, 25, 3, 7);
    Pilot pilot;
    EXPECT_EQ(survive(240, [&](int32_t i) { return pilot.decide(player(), i); }), 240) << position().z;
}

TEST_F(Fairness, WhoDoesNothingSoonDies) {
    std::vector<int32_t> pieces{1, 7, 2, 3, 8, 10};
    int32_t time = 0;
    for (size_t i = 0; i < pieces.size(); ++i) { // from each of them on
        begin(pieces, 20, 1, 1);
        frames(150); // the calm start
        time += survive(120, [](int32_t) { return engine::Key::None; });
        std::ranges::rotate(pieces, pieces.begin() + 1);
    }
    // On average less than 40 seconds for each start, 240 for the six together; a single lucky run
    // doesn't fail the test.
    EXPECT_LT(time, 40 * std::ssize(pieces));
}
