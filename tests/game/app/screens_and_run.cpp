/*
 * Checks the services that KVUIInterface offers to the screens during a run: the clock text, the
 * price of a revival, the coins and the way back to the menu. The fixture puts a PlayedRun behind
 * it in place of a real run, so calls made on the interface end in plain counters. Prices and
 * level are read from GameDataManager, and the cap on the price can come from
 * ServerData::Dynamicparams.
 */
#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/test_ui_interface.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/player_utils.h"
#include "game/server/server_data.h"

#include "engine/base/files.h"
#include "engine/device/preferences.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

struct PlayedRun : TestUIInterface {
    int32_t coins = 0, revivals = 0;
    bool isDouble = false;
    void addCoin(int32_t num) override { coins += num; }
    bool isDoubleCoin() override { return isDouble; }
    void Resurrection() override {
        ++revivals;
        // The price rises with this count, and the fake has to raise it itself as it stands in for
        // the run.
        GameDataManager::addVal(G_DataType::Resurrect_Count, 1);
    }
};

struct ScreensAndRun : testing::Test {
    std::shared_ptr<PlayedRun> run = std::make_shared<PlayedRun>();
    KVUIInterface* screens = nullptr;

    ScreensAndRun() {
        engine::files::useFreshPersistentFolder();
        engine::preferences().removeAll();
        SceneObject::create("Items").add<ItemManager>();
        engine::clone(*engine::resources::loadTemplate("Managers/Interface"));
        // One is added just when none exists, because the tests reach it through the shared
        // instance.
        if (!DataController::instance) SceneObject::create("Data").add<DataController>();
        screens = KVUIInterface::instance;
        screens->SetUIInterface(run);
        GameDataManager::setVal(G_DataType::Resurrect_Count, 0);
        ServerData::Dynamicparams.clear();
    }
};

}

TEST_F(ScreensAndRun, WritesTheTimeOfARun) {
    const std::pair<float, const char*> cases[] = {
        {0, "00:00:00"}, {59.99f, "00:00:59"}, {3725.9f, "01:02:05"}, {360000, "100:00:00"}};
    for (const auto& [seconds, text] : cases) {
        DynamicData::setRunTime(seconds);
        EXPECT_EQ(screens->GetPlayerRunTime(), text);
    }
    // The run time is shared static state and would otherwise leak into later tests.
    DynamicData::Clear();
}

TEST_F(ScreensAndRun, TheFirstRevivalIsFreeTheOthersCostMoreAndMore) {
    EXPECT_TRUE(screens->isFirstFreeResurrect());
    EXPECT_EQ(screens->getResurrectCost(), 0);
    screens->PayPlayerResurrection(false);
    EXPECT_FALSE(screens->CanFreeResurrect());
    // After the free one the price is 5 * (count + 1), so a count of 1 costs 10 and 2 costs 15. At
    // 30 it would be 155, which the default cap cuts to 50 and the server's to 30.
    EXPECT_EQ(screens->getResurrectCost(), 10);
    screens->PayPlayerResurrection(false);
    EXPECT_EQ(run->revivals, 2);
    EXPECT_EQ(screens->getResurrectCost(), 15);
    GameDataManager::setVal(G_DataType::Resurrect_Count, 30);
    EXPECT_EQ(screens->getResurrectCost(), 50);
    ServerData::Dynamicparams["resurrectMax"] = "30";
    EXPECT_EQ(screens->getResurrectCost(), 30);
    // The free revival is remembered apart from the count, so going back to 0 gives the lowest
    // price, 5, and not a free one.
    GameDataManager::setVal(G_DataType::Resurrect_Count, 0);
    EXPECT_EQ(screens->getResurrectCost(), 5);
}

TEST_F(ScreensAndRun, CoinsCountTwiceWhileTheyAreDoubled) {
    screens->AddPlayerSingleRoundCurrency(ItemID::Coin, 7);
    // Doubling is asked for at the moment coins are added: 7 before and 14 after make 21.
    run->isDouble = true;
    screens->AddPlayerSingleRoundCurrency(ItemID::Coin, 7);
    EXPECT_EQ(run->coins, 21);
}

// The game's first scene is none of the menus, and there is none to load.
TEST_F(ScreensAndRun, LeavingARunEndsItsLevelAndSlowMotion) {
    GameDataManager::setVal(G_DataType::Game_Level, 7);
    engine::frame::setTimeScale(0.2f);
    const int32_t games = DataController::instance->GameTimes();
    screens->GotoMenuScene(4, true);
    // Leaving takes some frames, here 0.4 seconds' worth, before its results can be read.
    for (int i = 0; i < 20; ++i) engine::frame::advance(0.02f);
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Level), -9999);
    EXPECT_EQ(engine::frame::timeScale(), 1);
    EXPECT_EQ(screens->getLoadScene(), 1);
    EXPECT_EQ(DataController::instance->GameTimes(), games + 1);
}
