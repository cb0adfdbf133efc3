/*
 * Checks how a spawn fills its spots with pooled objects and gives them back. Positions, turns and
 * scales lie in parallel lists, objects holds what was put there, and the type picks the template
 * by index. Both filling and emptying are spread over frames, so the tests count what stands after
 * each one.
 */
#include "tests/game/run/run_test.h"

#include "game/obstacles/plans/object_spawn.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"

#include "engine/resources/resources.h"

using namespace game;

struct Spawns : RunTest {
    // By how many of them stand.
    static size_t standing(const SpotSpawn& spawn) {
        size_t count = 0;
        for (const SceneObject* child : spawn.object().children()) count += child->isActive();
        return count;
    }
};

TEST_F(Spawns, PutOneObjectAFrameAndTakeItBack) {
    begin({1});
    SpawnManager& pools = *SpawnManager::Instance();
    // Six empty slots: index 4 gets a template, while index 5 stays empty for the check near the
    // end.
    pools.prefabs.assign(6, {});
    pools.prefabs[4] = engine::resources::loadTemplate("Pickups/Coin");
    auto& spawn = SceneObject::create("spots").add<ObjectSpawn>();
    spawn.type = static_cast<SpawnType>(4);
    for (const char* name : {"a", "b", "c"}) {
        SceneObject& spot = SceneObject::create(name, &spawn.object());
        // The letter's code serves as the place, so "c" stands at 99 and the order of the spots
        // can be checked.
        spot.setLocalPosition({0, 0, static_cast<float>(*name)});
        spot.setLocalScale({2, 2, 2});
    }
    // Reads the poses of the child spots into the lists and removes the spots, which leaves room
    // for the spawned objects.
    spawn.GetObjectTransform();
    EXPECT_EQ(spawn.object().childCount(), 0);
    for (const bool isScaled : {true, false}) {
        // With no scales listed, an object keeps the 1 of its template.
        if (!isScaled) spawn.objScale.clear();
        spawn.CreateObject();
        // The first object stands as soon as CreateObject returns, so the count is read before the
        // frame. Taking back works alike: two are left before a frame has passed.
        for (size_t i = 1; i <= 3; ++i) {
            EXPECT_EQ(standing(spawn), i);
            frame();
        }
        EXPECT_EQ(spawn.objects[2]->localPosition().z, static_cast<float>('c'));
        EXPECT_EQ(spawn.objects[2]->localScale().x, isScaled ? 2 : 1);
        spawn.DestroySpawn();
        for (size_t i = 1; i <= 3; ++i) {
            EXPECT_EQ(standing(spawn), 3 - i);
            frame();
        }
        // The list keeps its three slots after the objects are gone, and the second round fills
        // them again.
        EXPECT_EQ(spawn.objects.size(), 3u);
    }
    spawn.type = static_cast<SpawnType>(5); // of which there is none
    spawn.CreateObject();
    frames(5);
    EXPECT_EQ(standing(spawn), 0u);
    spawn.objPosition.clear();
    spawn.CreateObject();
    EXPECT_TRUE(spawn.objects.empty());
}

TEST_F(Spawns, LeaveAloneWhatSomebodyTookAndNowStandsElsewhere) {
    begin({1});
    auto& spawn = SceneObject::create("spots").add<ObjectSpawn>();
    spawn.type = SpawnType::Gold;
    spawn.objPosition = {{0, 0, 500}, {0, 0, 510}};
    // As many turns as positions; the scales are left out.
    spawn.objRotation.resize(2);
    spawn.CreateObject();
    frames(2);
    const Ref<SceneObject> coin = spawn.objects[0];
    coin->get<PickupSpawn>()->OnContackTroublemaker();
    EXPECT_EQ(standing(spawn), 1u);
    // The coin has a new owner now, but the spawn's list was filled with it earlier. DestroySpawn
    // must take back the other coin and leave this one standing.
    coin->setParent(nullptr); // as the pools hand it out
    coin->setActive(true);
    spawn.DestroySpawn();
    frames(2);
    EXPECT_EQ(standing(spawn), 0u);
    EXPECT_TRUE(coin->isActive());
}

TEST(SpawnsOfTheRoad, AreWhatTheirTemplatesMean) {
    const auto place = [](const char* path) {
        return static_cast<size_t>(engine::resources::loadTemplate(path)->get<SpotSpawn>()->type);
    };
    // A spawn's type is an index into this list, so a shifted list would silently give the road
    // other objects.
    const auto& names =
        engine::resources::loadTemplate("Managers/SpawnManager")->get<SpawnManager>()->prefabNames;
    EXPECT_EQ(names.at(place("Obstacle/Special/Crabs")), "Crab");
    EXPECT_EQ(names.at(place("Obstacle/Special/Pinata")), "GoldCoin");
}
