/*
 * Plays the fishing level and checks its rules: shooting until a result, running out of coins, the
 * offer to continue, a timed run and the fish market. SetUp starts the level and waits until the
 * pool is on, so a test body can shoot at once. The coins of a run are in Coin_Collection, which
 * coins() and setCoins() reach; the market trades in the separate Coin item.
 */
#include "tests/game/run/run_test.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/buttons/game_run_prop_button.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/buttons/ui_game_prop_buy.h"
#include "game/hud/death/game_retreat_panel.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_game_result.h"
#include "game/hud/results/ui_high_score.h"
#include "game/hud/run/game_run_ui.h"
#include "game/modes/fishing/fish_pool.h"
#include "game/modes/fishing/game_fish_continue_ui.h"
#include "game/modes/fishing/game_run_fish_ui.h"
#include "game/modes/fishing/ui_fish.h"
#include "game/modes/fishing/ui_fish_buy_sell.h"
#include "game/run/rules/level_model_manager.h"

#include "engine/base/options.h"
#include "engine/ui/text.h"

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
        // Gives the pool 1200 frames, 20 seconds, to open. If it stays closed, the assertion below
        // keeps the test body from running.
        for (int i = 0; i < 1200 && !pool->isOn(); ++i) frame();
        ASSERT_TRUE(pool->isOn());
    }
    void TearDown() override {
        // The options are global, so without this the next fixture would start in the fishing
        // level as well.
        engine::options::set("mode", "");
        engine::options::set("level", "");
    }
    static int32_t coins() { return GameDataManager::getVali(G_DataType::Coin_Collection); }
    static void setCoins(int32_t count) { GameDataManager::setVal(G_DataType::Coin_Collection, count); }
    static bool isShown(const auto& panel) { return panel && panel->object().isActive(); }
    // Shoots at the pool's own target on each 20th frame, three times a second; a target of zero
    // length means no shot. done() is asked before a frame is run, so what comes true only in the
    // very last frame still returns false.
    template <class Done> bool playUntil(Done done, int seconds) {
        for (int i = 0; i < seconds * 60; ++i) {
            if (done()) return true;
            const engine::Vector2 target = pool->Target();
            if (i % 20 == 0 && target.length() > 0) pool->Shoot(target);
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
    // purse is what a run starts with, so the catch has to bring in more than the nets cost.
    EXPECT_GT(coins(), pool->purse);
    EXPECT_LT((position() - place).length(), 0.1f); // he stands and fishes
    for (const auto& [item, caught] : FishManager::instance().getFishDataData())
        for (const auto& fish : caught) {
            EXPECT_GE(fish->length, fish->FfishConfig()->lengthMin);
            EXPECT_LE(fish->weight, fish->FfishConfig()->weightMax);
        }
}

TEST_F(Fishing, PropsAreNeitherUsedUpNorSold) {
    ItemManager& items = *ItemManager::instance;
    items.AddItem(7, 1);
    for (const auto& button : GameRunUI::instance->m_propUI->m_listButton) {
        const int32_t had = items.GetItem(button->m_itemID)->Count();
        button->OnClickProp();
        frames(30);
        EXPECT_EQ(items.GetItem(button->m_itemID)->Count(), had) << button->m_itemID;
        EXPECT_FALSE(isShown(UIGamePropBuy::instance)) << button->m_itemID;
    }
}

TEST_F(Fishing, WithoutCoinsTheLastOnesBuyFreeNetsOnce) {
    setCoins(0);
    // With nothing to pay for a net, the shot closes the pool at once. Coins that come in later
    // open it again without any tap.
    pool->Shoot({300, 400});
    EXPECT_FALSE(pool->isOn());
    setCoins(5); // from a net that was still out
    frames(30);
    EXPECT_TRUE(pool->isOn());

    // Four coins are too few for a net: the shot takes nothing, and the offer appears within 150
    // frames.
    setCoins(4);
    pool->Shoot({300, 400});
    EXPECT_EQ(coins(), 4);
    frames(150);
    ASSERT_TRUE(isShown(GameFishContinueUI::instance));
    GameFishContinueUI::instance->OnClickContinue();
    GameFishContinueUI::instance->OnClickContinue(); // a second tap in the same frame
    GameFishContinueUI::instance->OnClose();
    // Only the first tap pays, 4 - 1 = 3. The second tap and the closing change neither the coins
    // nor s_time.
    EXPECT_EQ(coins(), 3);
    EXPECT_EQ(GameFishContinueUI::s_time, 1);
    frame();
    ASSERT_TRUE(pool->isOn());
    EXPECT_TRUE(pool->display->isFree());
    // The net just bought is free, so the three coins stay.
    pool->Shoot({300, 400});
    EXPECT_EQ(coins(), 3);

    // Who is asked has too few for a shot, and may still have enough for this.
    for (GameFishContinueUI::s_time = 0; GameFishContinueUI::s_time < 4; ++GameFishContinueUI::s_time)
        EXPECT_LT(GameFishContinueUI::instance->costNumber(), pool->display->game_getBulletCoins());
}

TEST_F(Fishing, WhoDoesNotPayIsAskedForTenSecondsAndMayTryAgain) {
    setCoins(0);
    pool->Shoot({300, 400});
    frames(150);
    ASSERT_TRUE(isShown(GameFishContinueUI::instance));
    GameFishContinueUI::instance->OnClickContinue(); // can't pay
    // The two waits look at the offer 8 and 16 seconds after the tap, on either side of its ten.
    frames(8 * 60);
    EXPECT_TRUE(isShown(GameFishContinueUI::instance));
    frames(8 * 60);
    EXPECT_FALSE(isShown(GameFishContinueUI::instance));
    ASSERT_TRUE(isShown(GameRetreatPanel::instance));
    GameRetreatPanel::instance->close();
    GameControl::instance->ResetGame();
    frames(30);
    EXPECT_TRUE(pool->isOn());
    // The reset also fills the coins up to the purse, so the pool doesn't close again for want of
    // them.
    EXPECT_EQ(coins(), pool->purse);
}

TEST_F(Fishing, ARunFromTheActivitiesEndsWithItsTime) {
    // With -1 as the level, the run ends in UIGameOver or UIHighScore and not in the result of a
    // level.
    GameDataManager::setVal(G_DataType::Game_Level, -1);
    GameRunFishUI::setM_isFirstTime(false);
    pool->Begin();
    // After one frame about 10.48 seconds are left and m_objectDrop is still hidden; 60 frames
    // later it is about 9.48 and it shows. The 11 seconds that follow outlast the rest.
    pool->timeLeft = 10.5f;
    frame();
    EXPECT_FALSE(pool->display->m_objectDrop->activeSelf());
    frames(60);
    EXPECT_TRUE(pool->display->m_objectDrop->activeSelf());
    frames(11 * 60);
    EXPECT_TRUE(isShown(UIGameOver::instance) || isShown(UIHighScore::instance));
    EXPECT_FALSE(isShown(UIGameResult::instance));
}

TEST_F(Fishing, TheMarketTradesForLessThanAllCoinsAndWhatIsThere) {
    ItemManager& items = *ItemManager::instance;
    // Reads the count afresh at each call, as the trades change it.
    const auto owned = [&] { return items.GetItem(ItemID::Coin)->Count(); };
    const auto fish = FishManager::instance().getFishConfigByItemID(1200);
    fish->setCurrentPrice(3);
    fish->setWeight(2.5f);
    UIFishBuySell::Show(1200, TypeFishBuySell::Sell);
    UIFishBuySell& trade = *UIFishBuySell::instance;
    const int32_t before = owned();
    // Only 2.5 are there, so selling five is refused as a whole and not cut down to what is left.
    trade.OnClickBuySell5(); // more than there is
    EXPECT_EQ(owned(), before);
    trade.OnClickSellAll();
    trade.OnClickSellAll(); // a second tap
    // 2.5 at a price of 3 make 7.5, and the half coin is dropped. The second tap finds no weight
    // left to sell.
    EXPECT_EQ(owned(), before + 7);
    EXPECT_EQ(fish->weight(), 0);

    trade.init(1200, TypeFishBuySell::Buy);
    // Brings the coins to exactly 15, the price of five at 3 each. A purchase that would take the
    // last coin is refused; with 16 it goes through and leaves one.
    items.AddItem(ItemID::Coin, 15 - owned());
    trade.OnClickBuySell5(); // costs all
    EXPECT_EQ(fish->weight(), 0);
    items.AddItem(ItemID::Coin, 1);
    trade.OnClickBuySell5();
    EXPECT_EQ(fish->weight(), 5);
    EXPECT_EQ(owned(), 1);
    UIManager::instance->ShowPanel(UIFish::c_name, 0); // as a message does
    ASSERT_TRUE(UIFish::instance);
    EXPECT_NE(UIFish::instance->m_buttonfish.at(0)->m_labelName->text.find("5.0"), std::string::npos);
}
