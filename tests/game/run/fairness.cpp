#include "tests/game/run/pilot.h"
#include "tests/game/run/run_test.h"

using namespace game;

struct Fairness : RunTest {
    // Seconds until the runner's last heart is gone, or the limit.
    template <class Steer> static int32_t survive(int32_t limit, Steer steer) {
        for (int32_t i = 0; i < limit * 60; ++i) {
            if (player().IfDie) return i / 60;
            if (const engine::Key key = steer(i); key != engine::Key::None) press(key);
            frame();
        }
        return limit;
    }
};

TEST_F(Fairness, WhoLooksAheadSurvivesTheGentlePlans) {
    for (const int32_t plan : {1, 2}) {
        begin({1, 7, 2, 3, 5, 6}, 22, 3, plan);
        Pilot pilot;
        EXPECT_EQ(survive(300, [&](int32_t i) { return pilot.decide(player(), i); }), 300)
            << "plan " << plan << " at " << position().z;
    }
}

TEST_F(Fairness, EnemiesCanBeSeenInTimeAndDodged) {
    begin({1, 8, 3, 7}, 25, 3, 7);
    Pilot pilot;
    EXPECT_EQ(survive(240, [&](int32_t i) { return pilot.decide(player(), i); }), 240) << position().z;
}

TEST_F(Fairness, WhoDoesNothingSoonDies) {
    begin();
    EXPECT_LT(survive(60, [](int32_t) { return engine::Key::None; }), 40);
}
