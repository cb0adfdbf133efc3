/*
 * Tests how coins behave in a run: counting and doubling, the magnet, delayed flight to the
 * runner, appearing, falling and being used again. The Pickups fixture begins a run, and coinAt
 * takes a coin from SpawnManager, places it relative to the runner and calls Init. The tests then
 * start a behaviour, step frames and look at the coin or at the stored coin total. Frame counts
 * rest on 60 frames a second.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "tests/game/run/run_test.h"

#include "engine/physics/collider.h"
#include "game/run/player/player_flags.h"

using namespace game;

namespace {

struct Pickups : RunTest {
    void SetUp() override { begin({1}); }

    static int coins() { return GameDataManager::getVali(G_DataType::Coin_Collection); }
    // Far above the coins of the road.
    static PickupSpawn& coinAt(Vector3 fromPlayer) {
        const Ref<SceneObject> coin = SpawnManager::instance->GetSpawnObject(SpawnType::收集物, 1);
        coin->setParent(nullptr);
        coin->setPosition(player().object().position() + fromPlayer);
        coin->setActive(true);
        PickupSpawn& pickup = *coin->get<PickupSpawn>();
        pickup.Init(true);
        return pickup;
    }
};

TEST_F(RunTest, TheFirstCoinsLieInTheWay) {
    begin();
    frames(60 * 10);
    EXPECT_GE(GameDataManager::getVali(G_DataType::Coin_Collection), 10);
}

// The first coin adds 1 and 10 points of score. The doubled one adds 2, which makes before + 3.
// The flag is set before coinAt because the Double child must show as soon as that returns.
TEST_F(Pickups, CoinsCountTwiceWhileTheyAreDoubled) {
    const int before = coins();
    const float score = DynamicData::RunScore();
    coinAt({0, 50, 0}).OnContackPlayer();
    EXPECT_EQ(coins(), before + 1);
    EXPECT_EQ(DynamicData::RunScore(), score + 10);
    PlayerFlags::instance->isDoubleCoin = true;
    PickupSpawn& coin = coinAt({0, 50, 0});
    EXPECT_TRUE(coin.object().child("Double")->activeSelf());
    coin.OnContackPlayer();
    EXPECT_EQ(coins(), before + 3);
    EXPECT_FALSE(coin.object().activeSelf());
}

// With a reach of 8, the coin at 7.9 is caught and the one at 8.1 is not. Once caught, a coin
// stays caught after isMagnet goes off, so the order of these checks matters.
TEST_F(Pickups, AMagnetPullsWhatIsNearAndKeepsPulling) {
    state().magnetDis = 8;
    PickupSpawn &near = coinAt({0, 7.9f, 0}), &far = coinAt({0, 8.1f, 0});
    EXPECT_FALSE(near.canMagnet());
    state().isMagnet = true;
    EXPECT_TRUE(near.canMagnet());
    EXPECT_FALSE(far.canMagnet());
    state().isMagnet = false;
    EXPECT_TRUE(near.canMagnet());
    const int before = coins();
    frames(60);
    EXPECT_GT(coins(), before);
    EXPECT_FALSE(near.object().activeSelf());
}

TEST_F(Pickups, FliesToTheRunnerAfterItsDelay) {
    PickupSpawn& coin = coinAt({0, 60, 30});
    coin.SetNeedAutoToPlayer(0.5f);
    const Vector3 start = coin.object().position();
    // The delay of 0.5 seconds is 30 frames, so after 28 the coin must not have moved at all.
    frames(28);
    EXPECT_EQ(coin.object().position(), start);
    frames(90);
    EXPECT_FALSE(coin.object().activeSelf());
    // The next one who gets it finds it as new.
    EXPECT_FALSE(coin.isAutoToPlayer);
}

TEST_F(Pickups, AppearsAndEndsInItsPlace) {
    for (const auto type : {SpawnGroupEffectType::匀速下落, SpawnGroupEffectType::抛物线}) {
        PickupSpawn& coin = coinAt({0, 60, 30});
        const Vector3 place = coin.object().position();
        coin.SetParabolaAttribute(type, 4, 2, 0.5f, 1, 3);
        // Both types lift the coin 2 above its place at once and have it back there within 40
        // frames.
        EXPECT_NEAR(coin.object().position().y, place.y + 2, 0.001f);
        coin.rotateSpeed = 0;
        frames(40);
        EXPECT_LT((coin.object().position() - place).length(), 0.01f);
    }
}

TEST_F(Pickups, FallsNoFartherThanItsHeight) {
    PickupSpawn& coin = coinAt({0, 60, 30});
    const float height = coin.object().position().y;
    coin.SetFallAttribute(1, 30, 3);
    frames(60);
    EXPECT_NEAR(coin.object().position().y, height - 3, 0.001f);
    EXPECT_FALSE(coin.isFall);
}

// Rows turn in step, whoever of them lay on the road before.
TEST_F(Pickups, ALostOneTurnsAsANewOne) {
    PickupSpawn& coin = coinAt({0, 50, -30});
    frames(7); // nobody sees it there
    // A changed scale shows whether the next use restores that of the prefab.
    coin.object().setLocalScale({0.5f, 0.5f, 0.5f});
    coin.DestroySelf();
    coin.object().setPosition(player().object().position() + Vector3(0, 50, 20));
    coin.object().setRotation({});
    coin.object().setActive(true);
    coin.Init(true);
    frames(1);
    // One frame turns it by a sixtieth of rotateSpeed. Any turning kept from the seven frames
    // before would make the angle larger.
    EXPECT_NEAR(engine::angle(coin.object().rotation(), {}), coin.rotateSpeed / 60, 0.1f);
    EXPECT_EQ(coin.object().localScale(), SpawnManager::instance->pickups[0]->localScale());
}

}
