#include "game/core/values/dynamic_data.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_high_score.h"
#include "tests/game/bosses/fight/choice.h"

#include "engine/base/options.h"

using namespace game;
using engine::SceneObject;

TEST_F(Fight, WhoReadsTheSignsWins) {
    meet();
    ASSERT_TRUE(fights());
    state().healthy->setHealthyValue(3);
    for (int strokes = 0; BossControl::instance && hearts() > 0 && strokes < 1000; ++strokes) {
        if (const auto* target = choose()) cut(*target);
        frames(8); // as fast as a hand is
    }
    EXPECT_FALSE(BossControl::instance);
    EXPECT_GT(hearts(), 0);
    EXPECT_FALSE(player().isStopRun) << "he runs on";
}

TEST_F(Fight, WhoStandsStillLoses) {
    meet();
    ASSERT_TRUE(fights());
    state().healthy->setHealthyValue(3);
    EXPECT_TRUE(until(40, [] { return hearts() <= 0; }));
    EXPECT_TRUE(BossControl::instance);
}

// From its start to its result, with three strokes a second.
TEST_F(RunTest, AQuickFingerWinsTheQueensLevel) {
    engine::options::set("mode", "level");
    engine::options::set("level", "502");
    begin();
    engine::options::set("mode", "");
    state().healthy->setHealthyValue(3);
    const auto isOver = [] { return UIHighScore::instance || UIGameOver::instance; };
    for (int i = 0; i < 60 * 240 && !isOver() && !player().IfDie; ++i) {
        const engine::Collider* target = BossControl::instance ? choose() : nullptr;
        if (!target) target = nearest(SceneObject::findComponents<EnemyBase>());
        if (target && Master::IsGameRun() && i % 14 == 0)
            Fight::cut(*target);
        else
            frame();
    }
    EXPECT_TRUE(isOver());
    EXPECT_FALSE(player().IfDie);
    EXPECT_LT(DynamicData::RunTime(), 170);
    EXPECT_GT(GameDataManager::getVali(G_DataType::Coin_Collection), 150) << "they lie between the waves";
}
