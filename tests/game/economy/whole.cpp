// An evening with the shop: what is bought counts in the next run, whichever store the game came from.
#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/ui_deals.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/types.h"
#include "game/pets/records/pet_manager.h"
#include "tests/game/core/world.h"

#include "engine/base/random.h"
#include "engine/device/device.h"
#include "engine/driver/script.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <sstream>

using namespace game;

namespace {

constexpr int32_t firstHero = 100, secondHero = 101, pet = 31;

// Runs once for each store named at the end, and each run loads the whole game scene.
struct ShoppingEvening : CoreTest, testing::WithParamInterface<const char*> {
    // Hands the text to the script runner line by line, with game frames as its way to wait. Any
    // result but 0 fails the test.
    static void play(const std::string& script) {
        std::istringstream lines(script);
        EXPECT_EQ(engine::runScript(lines, "evening",
                                    {[](float seconds) { engine::frame::advance(seconds); }, nullptr}),
                  0);
    }
    static int32_t level(int32_t id) { return ItemManager::instance->GetItem(id)->Level(); }
    // Empties the answers while reading them, so each check sees only the deals since the last
    // one.
    static std::string answers() { return std::exchange(UIDeals::instance->answers, ""); }
    // Of a run in which a thousand coins were picked up.
    static int32_t coinsOfTheRun() {
        // Sets the counter instead of collecting coins, so the result differs only by what is
        // added to the same thousand.
        GameDataManager::setVal(G_DataType::Coin_Collection, 1000);
        return KVUIInterface::instance->GetPlayerSingleRoundCurrencyWithAdd(ItemID::Coin);
    }
};

}

TEST_P(ShoppingEvening, BuysImprovesRunsShortAndTakesAPetAlong) {
    const std::string store = GetParam();
    engine::useProfile(store);
    // A fixed seed makes chance fall the same way each time.
    engine::random::seed(3);
    engine::scene::load("Game");
    play("seconds 3\n"
         "call DeveloperScreens.Open(UIDeals)");
    UIDeals& shop = *UIDeals::instance;

    shop.Buy(firstHero); // a newcomer can pay one step
    EXPECT_EQ(answers(), "+");
    EXPECT_EQ(level(firstHero), 2);
    // There isn't enough left for the second hero. In gp and ios the deal is refused and a view
    // opens; in domestic there is neither an answer nor that view.
    shop.Buy(secondHero);
    EXPECT_EQ(answers(), store == "domestic" ? "" : "-");
    EXPECT_EQ(UIUniversalView::instance && UIUniversalView::instance->object().isActive(),
              store != "domestic");

    // Enough for the four deals that follow, each of which has to answer with a plus.
    ItemManager::instance->AddItem(ItemID::Coin, 50'000);
    ItemManager::instance->AddItem(ItemID::Diamond, 500);
    shop.Buy(secondHero);
    shop.Deal(secondHero, DealReason::QuickUpgrade);
    shop.Buy(secondHero);
    // Measured after the hero's deals and before the pet's. What the hero adds is in both results,
    // so the difference shows the pet.
    const int32_t alone = coinsOfTheRun();
    shop.Buy(pet);
    EXPECT_EQ(answers(), "++++");
    EXPECT_GT(level(secondHero), 5); // the second stage

    PetManager::instance().setM_OnBoatPetId(pet);
    // The menu scene is loaded next, so the purchases and the chosen pet are saved first.
    DataController::instance->SaveGameData(false, false, false); // as the menus do before a run
    KVUIInterface::instance->mInf->EndGame();
    KVUIInterface::instance->GotoMenuScene(0, true);
    // Gives the change of scene time to finish before anything is asked of the interface.
    play("seconds 4");
    // The pet has to bring at least 50 more on 1000 coins, which is 5 percent.
    EXPECT_GE(coinsOfTheRun(), alone + 50);
}

INSTANTIATE_TEST_SUITE_P(Stores, ShoppingEvening, testing::Values("gp", "ios", "domestic"));
