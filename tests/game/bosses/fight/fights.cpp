/*
 * Plays whole fights with simple players: one cuts what choose() names, one does nothing, and one
 * goes through a full level. Each loop ends on the outcome or on a fixed limit, so a fight that
 * hangs fails instead of running forever.
 */
#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/values/dynamic_data.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_game_result.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "tests/game/bosses/fight/choice.h"

#include "engine/base/options.h"
#include "engine/ui/text.h"

using namespace game;
using engine::SceneObject;

TEST_F(Fight, WhoReadsTheSignsWins) {
    meet();
    ASSERT_TRUE(fights());
    state().healthy->setHealthyValue(3);
    // The instance is asked first, as choose() reads the boss without a check.
    for (int strokes = 0; BossControl::instance && hearts() > 0 && strokes < 1000; ++strokes) {
        if (const auto* target = choose()) cut(*target);
        // cut() takes 6 frames itself, so a stroke comes every 14 frames, about four a second.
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
TEST_F(RunTest, AQuickFingerBeatsAllQueens) {
    engine::options::set("mode", "level");
    engine::options::set("level", "502");
    begin();
    // Options outlive the run, so the mode is cleared as soon as begin() is done with it.
    engine::options::set("mode", "");
    state().healthy->setHealthyValue(3);
    DataController::setHighBestScore(1'000'000); // its show would come first
    const auto isOver = [] { return UIGameResult::instance || UIGameOver::instance; };
    for (int i = 0; i < 60 * 300 && !isOver() && !player().IfDie; ++i) {
        const engine::Collider* target = BossControl::instance ? choose() : nullptr;
        // Between bosses, or while a boss offers nothing to cut, the nearest ordinary enemy is
        // taken.
        if (!target) target = nearest(SceneObject::findComponents<EnemyBase>());
        // A cut lasts 6 frames but counts as one pass, so a stroke comes every 13 + 6 = 19 frames.
        if (target && Master::IsGameRun() && i % 14 == 0)
            Fight::cut(*target);
        else
            frame();
    }
    ASSERT_TRUE(UIGameResult::instance);
    EXPECT_FALSE(player().IfDie);
    EXPECT_EQ(GameRunBossUI::s_bossIndex, 4);
    EXPECT_EQ(GameRunBossUI::s_bossCount.size(), 4) << "each left her treasure";
    EXPECT_EQ(UIGameResult::instance->title->text, GameHelper::GetStrByCHS("胜利！"));
    EXPECT_GT(GameDataManager::getVali(G_DataType::Coin_Collection), 150) << "they lie between the waves";
}
