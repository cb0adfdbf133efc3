#include "tests/game/run/run_test.h"

#include "game/core/tables/game_data_manager.h"
#include "game/hud/death/game_retreat_panel.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_game_result.h"
#include "game/hud/results/ui_high_score.h"
#include "game/modes/fishing/fish_pool.h"
#include "game/modes/fishing/game_fish_continue_ui.h"
#include "game/modes/fishing/game_run_fish_ui.h"
#include "game/run/rules/level_model_manager.h"

#include "engine/base/options.h"

using namespace game;
using engine::SceneObject;

// The fishing level of the map.
struct Fishing : RunTest {
    FishPool* pool = nullptr;

    void SetUp() override {
        engine::options::set("mode", "level");
        engine::options::set("level", "13");
        begin({}, 20, 5);
        pool = SceneObject::findComponent<FishPool>();
        ASSERT_TRUE(pool);
        for (int i = 0; i < 1200 && !pool->isOn(); ++i) frame();
        ASSERT_TRUE(pool->isOn());
    }
    void TearDown() override {
        engine::options::set("mode", "");
        engine::options::set("level", "");
    }
    static int32_t coins() { return GameDataManager::getVali(G_DataType::Coin_Collection); }
    static void setCoins(int32_t count) { GameDataManager::setVal(G_DataType::Coin_Collection, count); }
    static bool isShown(const auto& panel) { return panel && panel->object().isActive(); }
    template <class Done> bool playUntil(Done done, int seconds) {
        for (int i = 0; i < seconds * 60; ++i) {
            if (done()) return true;
            if (i % 25 == 0) pool->Shoot(pool->Target());
            frame();
        }
        return false;
    }
    static bool isResult() { return isShown(UIGameResult::instance) || isShown(UIHighScore::instance); }
};

TEST_F(Fishing, AGoodShotFillsTheNetAndWins) {
    const auto place = position();
    EXPECT_TRUE(playUntil(&Fishing::isResult, 150));
    EXPECT_GE(FishManager::instance().countCatch(), 16);
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Collect_Item), FishManager::instance().countCatch());
    EXPECT_GT(coins(), pool->purse);
    EXPECT_LT((position() - place).length(), 0.1f); // he stands and fishes
    std::printf("caught %d, coins %d\n", FishManager::instance().countCatch(), coins());
}

TEST_F(Fishing, WithoutCoinsTheLastOnesBuyFreeNetsOnce) {
    setCoins(4);
    pool->Shoot({300, 400});
    EXPECT_EQ(coins(), 4);
    frames(150);
    ASSERT_TRUE(isShown(GameFishContinueUI::instance));
    GameFishContinueUI::instance->OnClickContinue();
    GameFishContinueUI::instance->OnClickContinue(); // a second tap in the same frame
    GameFishContinueUI::instance->OnClose();
    EXPECT_EQ(coins(), 3);
    EXPECT_EQ(GameFishContinueUI::s_time, 1);
    frame();
    ASSERT_TRUE(pool->isOn());
    EXPECT_TRUE(pool->display->isFree());
    pool->Shoot({300, 400});
    EXPECT_EQ(coins(), 3);
}

TEST_F(Fishing, WhoDoesNotPayIsAskedForTenSecondsAndMayTryAgain) {
    setCoins(0);
    pool->Shoot({300, 400});
    frames(150);
    ASSERT_TRUE(isShown(GameFishContinueUI::instance));
    GameFishContinueUI::instance->OnClickContinue(); // can't pay
    frames(8 * 60);
    EXPECT_TRUE(isShown(GameFishContinueUI::instance));
    frames(8 * 60);
    EXPECT_FALSE(isShown(GameFishContinueUI::instance));
    ASSERT_TRUE(isShown(GameRetreatPanel::instance));
    GameRetreatPanel::instance->close();
    GameControl::instance->ResetGame();
    frames(30);
    EXPECT_TRUE(pool->isOn());
    EXPECT_EQ(coins(), pool->purse);
}

TEST_F(Fishing, ARunFromTheActivitiesEndsWithItsTime) {
    GameDataManager::setVal(G_DataType::Game_Level, -1);
    GameRunFishUI::setM_isFirstTime(false);
    pool->Begin();
    pool->timeLeft = 10.5f;
    frame();
    EXPECT_FALSE(pool->display->m_objectDrop->activeSelf());
    frames(60);
    EXPECT_TRUE(pool->display->m_objectDrop->activeSelf());
    frames(11 * 60);
    EXPECT_TRUE(isShown(UIGameOver::instance) || isShown(UIHighScore::instance));
    EXPECT_FALSE(isShown(UIGameResult::instance));
}
