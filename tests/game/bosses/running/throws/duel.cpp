#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/bosses/running/pleb_tutorial.h"
#include "game/bosses/running/throws/enemy_throw_from_boss.h"
#include "tests/game/run/run_test.h"

#include "engine/base/options.h"
#include "engine/device/preferences.h"

using namespace game;

namespace {

// The level of the running boss, as it ships.
struct Duel : RunTest {
    void meet(bool isFirstTime, uint64_t seed = 1) {
        engine::options::set("mode", "level");
        engine::options::set("level", "600");
        engine::files::useFreshPersistentFolder();
        engine::preferences().setInt("plebTutorial", isFirstTime);
        beginHere({}, 20, seed);
        state().healthy->setHealthyValue(3);
        ASSERT_TRUE(until(60, [] { return boss() && boss()->isStart; }));
        ASSERT_TRUE(until(30, [] { return !boss()->attackData.empty(); }));
    }
    void TearDown() override {
        engine::options::set("mode", "");
        engine::options::set("level", "");
    }
    static Ref<PlebControl> boss() {
        const auto& bosses = PlebManager::Instance()->plebList;
        return bosses.empty() ? nullptr : bosses[0];
    }
    static int32_t hearts() { return state().healthy->HealthyValue(); }
    template <class Condition> static bool until(float seconds, Condition condition) {
        for (float time = 0; time < seconds && !condition(); time += frameLength) frame();
        return condition();
    }
};

// Sees what comes in the next second, and has the reflexes of a child.
class Reader {
public:
    engine::Key decide() {
        if (++frame_ < ready_ || !Master::IsGameRun()) return engine::Key::None;
        const int32_t lane = RunTest::state().trackId;
        engine::Key key = engine::Key::None;
        if (const float wait = comes(lane, true); wait < 0.3f)
            key = engine::Key::Up;
        else if (const int32_t best = bestLane(lane); best != lane)
            key = best < lane ? engine::Key::Left : engine::Key::Right;
        if (key != engine::Key::None) ready_ = frame_ + 15;
        return key;
    }

private:
    static float secondsTo(const EnemyThrowFromBoss& thing) {
        const bool isFlying = thing.curState == EnemyThrowFromBoss::State_Throw;
        const engine::Vector3 place = isFlying ? thing.m_endPos : thing.object().position();
        const PlayerControl& player = RunTest::player();
        const float ahead = dot(place - player.object().position(), player.object().forward());
        return ahead < -1 ? 99 : ahead / (player.GetCurrentSpeed() + thing.runSpeed);
    }
    // Seconds until the next thing of that lane that hurts; those to jump over, or the others.
    static float comes(int32_t lane, bool canBeAvoided) {
        float soonest = 99;
        for (const auto* thing : engine::SceneObject::findComponents<EnemyThrowFromBoss>()) {
            const bool isWide = thing->object().name().find("Across") != std::string::npos;
            if (thing->m_type == BossThrowTouch::HurtPlayer && (isWide || thing->trackId == lane) &&
                canBeAvoided == (thing->m_typeAvoid == BossThrowAvoid::Both))
                soonest = std::min(soonest, secondsTo(*thing));
        }
        return soonest;
    }
    static bool hasBell(int32_t lane) {
        for (const auto* thing : engine::SceneObject::findComponents<EnemyThrowFromBoss>())
            if (thing->m_type == BossThrowTouch::HurtBoss && thing->trackId == lane &&
                thing->curState != EnemyThrowFromBoss::State_Attack && secondsTo(*thing) < 1.3f)
                return true;
        return false;
    }
    static int32_t bestLane(int32_t lane) {
        int32_t best = lane;
        float most = -1;
        for (int32_t other = -1; other <= 1; ++other) {
            const float wait = std::min(comes(other, false), 1.3f);
            const float worth =
                wait + (hasBell(other) ? 0.6f : 0) - 0.1f * static_cast<float>(std::abs(other - lane));
            if (worth > most) most = worth, best = other;
        }
        return best;
    }

    int32_t frame_ = 0, ready_ = 0;
};

}

struct DuelByChance : Duel, testing::WithParamInterface<uint64_t> {};
INSTANTIATE_TEST_SUITE_P(Seeds, DuelByChance, testing::Values(1, 2, 3, 4));

TEST_P(DuelByChance, WhoReadsTheSignsWins) {
    meet(false, GetParam());
    Reader reader;
    float seconds = 0;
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
