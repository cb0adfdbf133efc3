/*
 * Takes two kinds of food from the spawner in a started run, lets the player touch each and
 * compares the coins gained with the coin entries in its own data.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "tests/game/run/run_test.h"

using namespace game;

TEST_F(RunTest, FoodIsWorthItsCoins) {
    begin({1});
    for (const int32_t food : {2, 7}) {
        PickupSpawn& taken =
            *SpawnManager::Instance()->GetSpawnObject(SpawnType::收集物, food)->get<PickupSpawn>();
        int32_t worth = 0;
        for (const PickupData& data : taken.pickupDatas)
            if (data.type == LocalPickUpType::金币) worth += data.num;
        const int32_t before = GameDataManager::getVali(G_DataType::Coin_Collection);
        taken.OnContackPlayer();
        // Without this, food that holds no coins would pass too.
        EXPECT_GT(worth, 0);
        EXPECT_EQ(GameDataManager::getVali(G_DataType::Coin_Collection), before + worth);
    }
}
