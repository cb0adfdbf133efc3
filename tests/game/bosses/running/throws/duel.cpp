/*
 * Plays the boss's level and checks that the fight can be won, lost and learnt. Duel::meet sets
 * the options and preferences, begins the run and waits until the boss has started and holds a
 * schedule of throws. The tests then step frames until an outcome or a time limit, with key
 * presses as their only input.
 */
#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/bosses/running/pleb_tutorial.h"
#include "tests/game/bosses/running/throws/reader.h"

#include "engine/base/options.h"
#include "engine/device/preferences.h"

using namespace game;

namespace {

// The level of the running boss, as it ships.
struct Duel : RunTest {
    void meet(bool isFirstTime, uint64_t seed = 1, const char* level = "600") {
        engine::options::set("mode", "level");
        engine::options::set("level", level);
        engine::files::useFreshPersistentFolder();
        engine::preferences().setInt("plebTutorial", isFirstTime);
        beginHere({}, 20, seed);
        state().healthy->setHealthyValue(3);
        ASSERT_TRUE(until(60, [] { return boss() && boss()->isStart; }));
        ASSERT_TRUE(until(30, [] { return !boss()->attackData.empty(); }));
    }
    // The options outlive the fixture, so they are blanked for the tests that follow.
    void TearDown() override {
        engine::options::set("mode", "");
        engine::options::set("level", "");
    }
    // Null as long as the list is empty, which is why the first wait in meet() tests it before it
    // reads isStart.
    static Ref<PlebControl> boss() {
        const auto& bosses = PlebManager::Instance()->plebList;
        return bosses.empty() ? nullptr : bosses[0];
    }
    static int32_t hearts() { return state().healthy->HealthyValue(); }
    // The condition is tested before each frame and once more at the end: one that already holds
    // costs no frame, and one met by the last frame still counts.
    template <class Condition> static bool until(float seconds, Condition condition) {
        for (float time = 0; time < seconds && !condition(); time += frameLength) frame();
        return condition();
    }
};

}

struct DuelByChance : Duel, testing::WithParamInterface<uint64_t> {};
INSTANTIATE_TEST_SUITE_P(Samples, DuelByChance, testing::Values(1, 2, 3, 4));

TEST_P(DuelByChance, WhoReadsTheSignsWins) {
    // Seeds 1 and 3 play level "600", seeds 2 and 4 level "35".
    meet(false, GetParam(), GetParam() % 2 ? "600" : "35");
    Reader reader;
    float seconds = 0;
    // The loop may run to 200 seconds although a win must come before 120, so a slow win fails
    // with its actual time shown.
    for (; seconds < 200 && hearts() > 0 && boss()->m_HP > 0; seconds += frameLength) {
        if (const engine::Key key = reader.decide(); key != engine::Key::None) press(key);
        frame();
    }
    EXPECT_EQ(boss()->m_HP, 0) << "after " << seconds;
    EXPECT_GT(hearts(), 0);
    EXPECT_GT(seconds, 35);
    EXPECT_LT(seconds, 120);
}

TEST_F(Duel, WhoStandsStillLoses) {
    meet(false);
    EXPECT_TRUE(until(40, [] { return hearts() <= 0; }));
    EXPECT_GT(boss()->m_HP, 0);
}

// Whoever meets him knows how to dodge: he learns to run into a bell.
TEST_F(Duel, TheLessonIsLearntByDoingIt) {
    meet(true);
    const PlebTutorial& lesson = *PlebManager::Instance()->tutorial;
    const float health = boss()->m_HP;
    ASSERT_TRUE(until(20, [&] { return lesson.isPause; }));
    // Up leaves the lesson paused, while Left ends the pause and clears IsFirst.
    press(engine::Key::Up); // wrong
    frames(3);
    EXPECT_TRUE(lesson.isPause);
    press(engine::Key::Left);
    frames(3);
    EXPECT_FALSE(lesson.isPause);
    EXPECT_FALSE(lesson.IsFirst);
    EXPECT_TRUE(until(5, [&] { return boss()->m_HP < health; }));
    EXPECT_EQ(hearts(), 3);
    EXPECT_FALSE(boss()->attackData.empty());
}
