// Results that only the developers' list opens.
#include "tests/game/run/run_test.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/hud/results/game_over_summaries.h"
#include "game/hud/results/game_over_ui.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_game_result.h"
#include "game/hud/results/ui_high_score.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/server/rank/rank_manager.h"
#include "game/ui/widgets/reward_item_ui.h"
#include "game/ui/widgets/reward_reveal.h"
#include "game/ui/widgets/ui_level_star.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"

using namespace game;

namespace {

// Opens the result panels directly with Show() on a run of known coins, so no death or finish has
// to be played first.
struct RareResults : RunTest {
    // The coins are set after sixty frames of running, so pickups on the way don't blur the
    // amount. A best score of a million keeps the high score screen from coming first; tests that
    // want that screen lower it again.
    void run(int32_t coins = 120) {
        begin({1});
        frames(60);
        GameDataManager::setVal(G_DataType::Coin_Collection, coins);
        DataController::setHighBestScore(1'000'000);
    }
    static int32_t count(ItemID id) { return ItemManager::instance->GetItem(id)->Count(); }
    template <class Screen> static bool isOpen() {
        return Screen::instance && Screen::instance->object().isActive();
    }
    // The run's coins with additions included, which is the sum a level's result pays. Tests read
    // it before Show().
    static int32_t withBonus() {
        return KVUIInterface::instance->GetPlayerSingleRoundCurrencyWithAdd(ItemID::Coin);
    }
};

}

TEST_F(RareResults, ALevelsCoinsArePaidOnceWhicheverWayOneLeaves) {
    // The unary plus turns each lambda into a plain function pointer, so three different lambdas
    // fit in one list.
    for (void (*leave)(UIGameResult&) :
         {+[](UIGameResult& r) { r.OnClickMap(); }, +[](UIGameResult& r) { r.OnClickMenu(); },
          +[](UIGameResult& r) { r.OnClose(); }}) {
        run();
        Master::setGameState(GameState::Pause);
        const int32_t before = count(ItemID::Coin), coins = withBonus();
        UIGameResult::Show();
        EXPECT_EQ(count(ItemID::Coin), before + coins);
        UIGameResult& result = *UIGameResult::instance;
        // Payment has already happened in Show(), so leaving, even twice, must not change the
        // coins. The new run that follows proves that each way out leaves the game playable.
        leave(result);
        leave(result);
        frames(60);
        EXPECT_EQ(count(ItemID::Coin), before + coins);
        EXPECT_FALSE(isOpen<UIGameResult>());
        runAgain();
        for (int i = 0; i < 900 && !Master::IsGameRun(); ++i) frame();
        EXPECT_TRUE(Master::IsGameRun());
    }
}

TEST_F(RareResults, ABestScoreIsSeenBeforeALevelsResult) {
    run();
    Master::setGameState(GameState::Pause);
    // Five is easy to beat, so the best score screen comes first. Meanwhile the result already
    // exists and has paid, but is scaled to zero; closing the score screen brings it to full size
    // without opening the ordinary result.
    DataController::setHighBestScore(5);
    const int32_t before = count(ItemID::Coin), coins = withBonus();
    UIGameResult::Show();
    EXPECT_EQ(UIGameResult::instance->object().localScale(), Vector3());
    frames(300);
    ASSERT_TRUE(isOpen<UIHighScore>());
    UIHighScore::instance->OnClose();
    EXPECT_EQ(UIGameResult::instance->object().localScale(), Vector3::one());
    EXPECT_FALSE(isOpen<UIGameOver>());
    EXPECT_EQ(count(ItemID::Coin), before + coins);
}

TEST_F(RareResults, WhatNewStarsBringIsSeenOnce) {
    run();
    ModelLevelManager& levels = ModelLevelManager::instance();
    levels.setCurLevelID(1);
    const int32_t before = count(ItemID::Diamond);
    levels.gameOverAndGetReward(1000, true, true, true);
    UIGameResult::Show();
    const auto* first = UIGameResult::instance->gains->object().getAllBelow<RewardItemUI>().at(0);
    EXPECT_TRUE(first->object().isActive());
    // The gain is worked out from the change in owned diamonds, so the label is checked against
    // what was really credited. Repeating the same win brings no new stars and leaves nothing to
    // take.
    EXPECT_EQ(first->m_labNum->text, engine::str("X", count(ItemID::Diamond) - before));
    levels.gameOverAndGetReward(1000, true, true, true);
    EXPECT_TRUE(levels.TakeGains().empty()) << "the stars aren't new";
}

// Both passes hand in the same score and differ in the third argument, whether the level was won.
// The stars go from 0 to 3, so a lost level shows none however good its score.
TEST_F(RareResults, OnlyWhoHasWonHasStars) {
    run();
    ModelLevelManager& levels = ModelLevelManager::instance();
    levels.setCurLevelID(1);
    for (const bool isWon : {false, true}) {
        levels.gameOverAndGetReward(1000, true, isWon, true);
        UIGameResult::Show();
        EXPECT_EQ(UIGameResult::instance->m_stars->GetBloodNumber(), isWon ? 3 : 0);
    }
}

TEST_F(RareResults, ALevelBeginsOnceMoreIfItCan) {
    run();
    UIGameResult::Show();
    UIGameResult& result = *UIGameResult::instance;
    ModelLevelManager& levels = ModelLevelManager::instance();
    // Returns the stamina that was spent. Zero can mean a refusal as well as a free level, so the
    // callers also look at whether the panel has closed.
    const auto restart = [&](int32_t level) {
        levels.setCurLevelID(level);
        GameDataManager::setVal(G_DataType::Game_Level, level);
        const int32_t stamina = levels.getPhysicalNumber();
        result.OnClickRestart();
        return stamina - levels.getPhysicalNumber();
    };
    // Level 5 is refused and leaves the panel open, which is why the same panel can then be used
    // to restart level 1.
    EXPECT_EQ(restart(5), 0) << "levels before it aren't done";
    EXPECT_TRUE(isOpen<UIGameResult>());
    EXPECT_GT(restart(1), 0);
    frames(30);
    EXPECT_FALSE(isOpen<UIGameResult>());
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Mode), 1);
    for (int i = 0; i < 1500 && !Master::IsGameRun(); ++i) frame();
    EXPECT_TRUE(Master::IsGameRun());
    EXPECT_EQ(levels.CurLevelID(), 1);
    EXPECT_LT(GameDataManager::getVali(G_DataType::Coin_Collection), 120) << "its own coins only";

    UIGameResult::Show();
    // Level 600 also costs nothing, but here the panel closes and the mode becomes 4, which tells
    // a free start from a refusal.
    EXPECT_EQ(restart(600), 0) << "the special level is free";
    frames(30);
    EXPECT_FALSE(isOpen<UIGameResult>());
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Mode), 4);
}

TEST_F(RareResults, ASmallResultGoesHomeOrOn) {
    run();
    GameDataManager::setVal(G_DataType::Game_Mode, static_cast<int32_t>(GameModel::经典模式));
    RankManager::instance->highestScore = 0;
    DynamicData::setRunTime(3725);
    Master::setGameState(GameState::Pause);
    const int32_t before = count(ItemID::Coin);
    // True means the run may go on: closing resumes it, and neither the rank score nor the coins
    // may change. The time of 3725 seconds is one hour, two minutes and five seconds, shown as
    // 01:02:05.
    GameOverUI::Show(true);
    GameOverUI& result = *GameOverUI::instance;
    EXPECT_EQ(result.m_runUI->m_textTime->text, "01:02:05");
    EXPECT_EQ(RankManager::instance->highestScore, 0) << "it may go on";
    result.OnClose();
    frames(60);
    EXPECT_TRUE(Master::IsGameRun());
    EXPECT_EQ(count(ItemID::Coin), before);

    GameDataManager::setVal(G_DataType::Game_Mode, static_cast<int32_t>(GameModel::冒险模式));
    GameDataManager::setVal(G_DataType::Coin_Collection, 120);
    Master::setGameState(GameState::Pause);
    // False makes it final. The rank score is now recorded and the run's times are hidden in this
    // mode. Unlike a level's result, this one pays on the way out, exactly the 120 collected, and
    // once for two clicks.
    GameOverUI::Show(false);
    EXPECT_FALSE(result.m_runUI->object().isActive());
    EXPECT_GT(RankManager::instance->highestScore, 0);
    result.OnClickMenu();
    result.OnClickMenu();
    EXPECT_EQ(count(ItemID::Coin), before + 120) << "without a bonus";
    frames(60);
    EXPECT_FALSE(isOpen<GameOverUI>());
    EXPECT_FALSE(Master::IsGameRun());
}

TEST_F(RareResults, EachBossShowsWhatItGives) {
    run();
    // One boss with three rewards, listed out of id order. The row must keep that order, X7 X5 X2,
    // so it isn't sorted by item.
    GameRunBossUI::s_bossCount.assign(1, {{2, 7}, {1, 5}, {3, 2}});
    GameOverUI::Show(false);
    auto& bosses = *GameOverUI::instance->object().getBelow<GameOverShootUI>(true);
    // Joins the labels of the active cells alone, since a row may keep hidden cells from an
    // earlier filling.
    const auto shown = [](const GameOverShootUI::Cells& row) {
        std::string counts;
        for (const Ref<RewardItemUI>& cell : row)
            if (cell->object().isActive()) counts += cell->m_labNum->text + " ";
        return counts;
    };
    bosses.Show();
    EXPECT_EQ(shown(bosses.m_RewardItem0), "X7 X5 X2 ");
    EXPECT_EQ(bosses.m_listObjectGet[0]->sprite, bosses.m_spriteGet);
    EXPECT_EQ(bosses.m_listObjectGet[1]->sprite, bosses.m_spriteNotGet);
    EXPECT_NE(shown(bosses.m_RewardItem3), "");
    // Four bosses with one reward each. The first row falls from three visible cells to one, while
    // its size stays 3: spare cells are hidden and kept for reuse, not removed.
    GameRunBossUI::s_bossCount.assign(4, {{2, 100}});
    bosses.Refresh();
    EXPECT_EQ(shown(bosses.m_RewardItem0) + shown(bosses.m_RewardItem3), "X100 X100 ");
    EXPECT_EQ(bosses.m_RewardItem0.size(), 3U);
}
