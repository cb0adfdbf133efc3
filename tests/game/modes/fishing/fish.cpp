/*
 * Checks the fish table and the catch that FishManager keeps: price rolls, values by level, the
 * pattern of shoals and the grouping of what was caught. The fixture writes two rows, loads them
 * and empties the catch, because the tests share one manager through instance().
 */
#include "game/modes/fishing/fish_manager.h"
#include "tests/game/heroes/gear_test.h"

using namespace game;

struct FishTest : GearTest {
    // Runs while the fixture is constructed, after GearTest and before the test body.
    FishManager& fish = prepared();

    FishManager& prepared() const {
        table("FishAttr", "FishConfig",
              {row("FishConfig", "itemID", 1200, "fishID", 1, "priceMin", 5, "priceMax", 9, "coinNumber",
                   "1,2,3"),
               row("FishConfig", "itemID", 1202, "fishID", 3, "priceMin", 7, "priceMax", 8, "coinNumber",
                   "1,x,3")});
        // The rows have to be in place before LoadConfig() reads them.
        open();
        FishManager::instance().LoadConfig();
        FishManager::instance().clearFishData();
        return FishManager::instance();
    }
};

TEST_F(FishTest, PricesBeginAtTheLowestAndRollWithinTheirRange) {
    const auto first = fish.getFishConfigByFishID(1), second = fish.getFishConfigByFishID(3);
    EXPECT_EQ(first->getCurrentPrice(), 5);
    for (int i = 0; i < 30; ++i) {
        const int32_t before = first->getCurrentPrice();
        fish.randomFishPrice();
        EXPECT_EQ(first->getPreviousPrice(), before);
        EXPECT_GE(first->getCurrentPrice(), 5);
        // priceMax is excluded: fish 3 with 7 to 8 can only cost 7.
        EXPECT_LT(first->getCurrentPrice(), 9);
        EXPECT_EQ(second->getCurrentPrice(), 7);
    }
}

TEST_F(FishTest, ValuesByLevelEndWithTheLastOne) {
    const auto first = fish.getFishConfigByFishID(1);
    EXPECT_EQ(first->getCoinNumberByLevel(2), 2);
    EXPECT_EQ(first->getCoinNumberByLevel(9), 3);
    EXPECT_EQ(first->getCoinNumberShowByLevel(1), 0);
    // The x in "1,x,3" is no number, so level 2 reads 0.
    EXPECT_EQ(fish.getFishConfigByFishID(3)->getCoinNumberByLevel(2), 0);
    EXPECT_FALSE(fish.getFishConfigByFishID(2));
    EXPECT_EQ(fish.getItemIDByFishID(2), -1);
}

TEST_F(FishTest, AShoalComesAtItsCounts) {
    std::string answers;
    for (int i = 0; i < 12; ++i) answers += FishManager::game_isShoalOfFish() ? 'y' : 'n';
    EXPECT_EQ(answers, "ynynnyynnynn");
    EXPECT_EQ(FishManager::s_fishCount(), 13);
}

TEST_F(FishTest, TheCatchIsKeptByKind) {
    for (const int32_t id : {3, 3, 1}) fish.addFishData(id);
    std::vector<std::pair<int32_t, size_t>> kinds;
    for (const auto& [item, list] : fish.getFishDataData()) kinds.emplace_back(item, list.size());
    // The order counts too: 1202, caught first, comes before 1200, so ascending keys would fail.
    EXPECT_EQ(kinds, (std::vector<std::pair<int32_t, size_t>>{{1202, 2}, {1200, 1}}));
    EXPECT_EQ(fish.countCatch(), 3);
}
