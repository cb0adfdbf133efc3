/*
 * Asks a SpawnManager for pickups, obstacles and buildings, hands them back and checks which
 * object the next request yields. Tests fill the manager's prototype and name lists directly,
 * without a loaded scene. Ids count from 1 while the lists count from 0, so id 1 means the first
 * entry. The tests of themes hand over a plan and then run frames before they look at the pools.
 */
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/types.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/road/pieces/preloading_data.h"
#include "game/road/sequence/ground_manager.h"

#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

struct Pools : testing::Test {
    SpawnManager& pools = SceneObject::create("SpawnManager").add<SpawnManager>();

    static Ref<SceneObject> prototype(const char* name) { return &SceneObject::createPrototype(name); }
};

TEST_F(Pools, WhatComesBackIsTakenAgain) {
    pools.pickups = {prototype("Coin"), prototype("Star")};
    const Ref<SceneObject> coin = pools.GetSpawnObject(SpawnType::收集物, 1);
    EXPECT_EQ(coin->name(), "Coin");
    // A pickup comes out at height 1000, so whoever asked for it has to place it.
    EXPECT_EQ(coin->position().y, 1000);
    pools.PutbackSpawnObject(coin);
    pools.PutbackSpawnObject(coin); // once is enough
    EXPECT_FALSE(coin->activeSelf());
    EXPECT_NE(pools.GetSpawnObject(SpawnType::收集物, 2), coin);
    const Ref<SceneObject> again = pools.GetSpawnObject(SpawnType::收集物, 1);
    EXPECT_EQ(again, coin);
    EXPECT_EQ(again->parent(), nullptr);
    // The coin was put back twice but may be queued only once. With a second entry this request
    // would get it again, and two users would share one object.
    EXPECT_NE(pools.GetSpawnObject(SpawnType::收集物, 1), coin);
}

TEST_F(Pools, CopiesKnowTheirPoolByName) {
    const Ref<SceneObject> crate = prototype("Crate");
    pools.prefabs = {crate};
    const Ref<SceneObject> first = pools.GetSpawnObject(1, BuildStyle::普通);
    EXPECT_EQ(first->name(), "Crate(Clone)");
    // Each cloning adds a suffix to the name, and this copy was never handed out by the manager.
    // It must still reach the pool that id 1 is served from.
    SceneObject& second = engine::clone(*first);
    EXPECT_EQ(second.name(), "Crate(Clone)(Clone)");
    pools.PutbackSpawnObject(&second);
    EXPECT_EQ(pools.GetSpawnObject(1, BuildStyle::普通), &second);
}

TEST_F(Pools, ObstaclesKnowTheirId) {
    const Ref<SceneObject> crate = prototype("Crate");
    crate->add<ObstacleComponent>();
    // The empty first entry shows that the id follows from the place in the list: index 1 gives id
    // 2.
    pools.prefabs = {{}, crate};
    const Ref<SceneObject> made = pools.GetSpawnObject(2, BuildStyle::普通);
    EXPECT_EQ(made->get<ObstacleComponent>()->obstacleID, 2);
}

// Whatever its template says: the place in the list decides what a pickup does.
TEST_F(Pools, PickupsKnowTheirId) {
    const Ref<SceneObject> coin = prototype("Coin"), star = prototype("Star"), manager = prototype("Manager");
    coin->add<PickupSpawn>().spawnID = 1;
    star->add<PickupSpawn>().spawnID = 1;
    manager->add<SpawnManager>().pickups = {coin, star};
    // The lists are set on a prototype and the manager is cloned from it, so this one starts with
    // its pickups in place, unlike the fixture's, which is added empty.
    SpawnManager& woken = *engine::clone(*manager).get<SpawnManager>();
    EXPECT_EQ(woken.GetSpawnObject(SpawnType::收集物, 1)->get<PickupSpawn>()->spawnID, 1);
    EXPECT_EQ(woken.GetSpawnObject(SpawnType::收集物, 2)->get<PickupSpawn>()->spawnID, 2);
}

TEST_F(Pools, DestroyedCopiesArePassedOver) {
    pools.pickups = {prototype("Coin")};
    const Ref<SceneObject> gone = pools.GetSpawnObject(SpawnType::收集物, 1),
                           kept = pools.GetSpawnObject(SpawnType::收集物, 1);
    pools.PutbackSpawnObject(gone);
    pools.PutbackSpawnObject(kept);
    // The copy dies while it waits in the pool, so the pool still has to cope with a reference to
    // it.
    engine::destroyNow(gone);
    EXPECT_EQ(pools.GetSpawnObject(SpawnType::收集物, 1), kept);
}

TEST_F(Pools, WhatIsntThereIsNone) {
    pools.pickups = {prototype("Coin")};
    // With one entry the only valid id is 1; 0 and 2 lie just outside. Each miss gives an empty
    // reference and doesn't throw.
    EXPECT_FALSE(pools.GetSpawnObject(SpawnType::收集物, 0));
    EXPECT_FALSE(pools.GetSpawnObject(SpawnType::收集物, 2));
    EXPECT_FALSE(pools.GetSpawnObject(SpawnType::道具, 1));
    EXPECT_FALSE(pools.GetSpawnObject(SpawnType::Num, 1));
    EXPECT_FALSE(pools.GetSpawnObject(7, BuildStyle::普通));
    EXPECT_FALSE(pools.GetBuildObjectByName("House"));
}

TEST_F(Pools, SnowHasPoolsOfItsOwn) {
    pools.prefabs = {prototype("城市Tree")};
    pools.prefabsSnow = {prototype("雪地Tree")};
    const Ref<SceneObject> tree = pools.GetSpawnObject(1, BuildStyle::雪地);
    pools.PutbackSpawnObject(tree);
    // Id 1 exists in both styles. This request comes first and must leave the returned snow tree
    // for the next one.
    EXPECT_NE(pools.GetSpawnObject(1, BuildStyle::普通), tree);
    EXPECT_EQ(pools.GetSpawnObject(1, BuildStyle::雪地), tree);
}

TEST_F(Pools, AnotherThemeReplacesAllThatIsntKept) {
    const auto fill = [&](const char* name, int count) {
        for (int i = 0; i < count; ++i) pools.PutbackSpawnObject(&SceneObject::create(name));
    };
    pools.firstBuildPrefabs = {{"Few", prototype("Few")}, {"Enough", prototype("Enough")}};
    fill("Few", 4);
    fill("Enough", 6);
    fill("Old", 40);
    const auto data = std::make_shared<PreloadingData>();
    data->buildDataList = {{"Few", 6}, {"Enough", 6}, {"Lamp", 3}, {"NoSuchThing", 3}};
    data->obstacleDataList = {{99, 2}}; // beyond the table
    pools.LoadSceneObject(2, data, {});
    for (int i = 0; i < 10; ++i) engine::frame::advance(0.02f);
    EXPECT_EQ(pools.objectDicPool["Old"].size(), 0u);
    // Few had 4 and ends at the 6 asked for, while Enough already had its 6 and ends at 6 + 6 =
    // 12. With 3 lamps that makes the 21 children below, so nothing of Old is left there.
    EXPECT_EQ(pools.objectDicPool["Few"].size(), 6u);
    EXPECT_EQ(pools.objectDicPool["Enough"].size(), 12u);
    EXPECT_EQ(pools.objectDicPool["Lamp"].size(), 3u);
    EXPECT_EQ(pools.object().childCount(), 21);
    EXPECT_EQ(pools.buildsName, (std::vector<std::string>{"Few", "Enough", "Lamp"}));
}

TEST_F(Pools, TheFirstThemeHasItsObstaclesAgain) {
    SceneObject::create("Road").add<GroundManager>().firstSceneID = 1;
    pools.prefabNames = {"Crate"};
    // The entry exists but is empty. Only the name at the same index tells what belongs there.
    pools.prefabs.resize(1);
    const auto data = std::make_shared<PreloadingData>();
    data->obstacleDataList = {{1, 2}};
    pools.LoadSceneObject(1, data, {});
    for (int i = 0; i < 10; ++i) engine::frame::advance(0.02f);
    EXPECT_TRUE(pools.prefabs[0]);
}

// On weak devices the plan of a run names one theme alone, and the road leads on.
TEST_F(Pools, WhatAPlanDidntNameComesWhenItIsNeeded) {
    pools.hasPreloadingData = QualityManager::isResourceLow = true;
    pools.prefabNames = {"NoSuchThing", "Crate"};
    pools.prefabs.resize(2);
    EXPECT_FALSE(pools.GetSpawnObject(1, BuildStyle::普通));
    ASSERT_TRUE(pools.GetSpawnObject(2, BuildStyle::普通));
    EXPECT_FALSE(pools.GetBuildObjectByName("NoSuchThing"));
    const Ref<SceneObject> lamp = pools.GetBuildObjectByName("Lamp");
    ASSERT_TRUE(lamp);
    pools.PutbackSpawnObject(lamp);
    EXPECT_EQ(pools.GetBuildObjectByName("Lamp"), lamp);
}

}
