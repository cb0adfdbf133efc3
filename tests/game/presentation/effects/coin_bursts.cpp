/*
 * Follows one coin from the pool on its ways to a runner who has been stopped: spread out in a
 * burst, or thrown in an arc. The fixture takes the coin, a case starts the motion and steps the
 * frames, and the collected count is read before and after. It has to rise by exactly one, and not
 * before the coin arrives.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/coin_shape_effect.h"
#include "tests/game/run/run_test.h"

using namespace game;

// A coin from the pool beside a runner who stands.
struct CoinBursts : RunTest {
    void SetUp() override {
        begin({1});
        player().StopRunTurnBased();
        takeCoin();
    }
    void takeCoin() {
        coin = SpawnManager::Instance()->GetSpawnObject(SpawnType::收集物, 1)->get<PickupSpawn>();
        // Taken out of its parent first, so that the position below is one in the world.
        coin->object().setParent(nullptr);
        coin->object().setPosition(origin);
        coin->object().setActive(true);
        coin->Init(true);
    }
    static int32_t coins() { return GameDataManager::getVali(G_DataType::Coin_Collection); }
    void burst(EnemyLostItemMoveType type, float delay, engine::Vector3 place) {
        // The 0.6 is the time of the way out in seconds. It leads from origin to origin + place.
        coin->coinShapeEffect->ShowCoinShapeEffect(type, delay, 1, 0.6f, origin, {}, place);
    }

    engine::Ref<PickupSpawn> coin;
    engine::Vector3 origin{0, 2, 40};
};

TEST_F(CoinBursts, SpreadHangAndComeToTheRunner) {
    for (const auto type :
         {EnemyLostItemMoveType::匀速, EnemyLostItemMoveType::加速, EnemyLostItemMoveType::减速}) {
        SCOPED_TRACE(static_cast<int>(type));
        const int32_t before = coins();
        burst(type, 0.5f, {3, 0, 0});
        frames(18); // half the way out
        const float half = coin->object().position().x;
        // Half the way is 1.5. After half the time the even motion lies between 1.4 and 1.6, the
        // one that gains speed is still short of that and the one that loses speed is beyond it.
        EXPECT_EQ(half < 1.4f, type == EnemyLostItemMoveType::加速);
        EXPECT_EQ(half > 1.6f, type == EnemyLostItemMoveType::减速);
        // 48 frames are 0.8 seconds. The way out took 0.6 and the coin hangs for another 0.5, so
        // it rests at its end and isn't counted yet.
        frames(30);
        EXPECT_NEAR(distance(coin->object().position(), origin + engine::Vector3{3, 0, 0}), 0, 0.01f);
        EXPECT_EQ(coins(), before);
        frames(90);
        EXPECT_EQ(coins(), before + 1);
        // The last coin has been collected, so the next motion needs a new one.
        takeCoin();
    }
}

TEST_F(CoinBursts, WithoutAWayOrTimeTheyAreStillCollected) {
    const int32_t before = coins();
    // Neither a way nor a time to divide by, and still the coin has to come to the runner.
    coin->coinShapeEffect->ShowCoinShapeEffect(EnemyLostItemMoveType::减速, 0, 2, 0, origin, {}, {});
    frames(60);
    EXPECT_EQ(coins(), before + 1);
}

TEST_F(CoinBursts, AThrownCoinFliesInAnArc) {
    const int32_t before = coins();
    const engine::Vector3 start = position() + engine::Vector3{0, 1, 0};
    coin->coinFlyEffect.ShowCoinEffect(start);
    float highest = 0;
    for (int i = 0; i < 30; ++i) {
        frame();
        highest = std::max(highest, coin->object().position().y - start.y);
    }
    // The top of the arc is measured from the start and lies at the effect's own offset.
    EXPECT_NEAR(highest, coin->coinFlyEffect.heightOffset, 0.1f);
    EXPECT_NEAR(coin->object().position().z, start.z + 5, 0.2f);
    frames(61);
    EXPECT_EQ(coins(), before + 1);
}
