/*
 * Checks how the boss deals with what lies on the lanes: PlebRoadChecker chooses the lane he moves
 * to, and hitSpawnIdList decides which pickups he takes. The fixture adds a checker to the boss of
 * Throws, and put() places spawned objects relative to him.
 */
#include "tests/game/bosses/running/throws/throws_test.h"

#include "game/bosses/running/throws/pleb_road_checker.h"
#include "game/enemies/types.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/pickups/types.h"

using namespace game;

namespace {

struct Lanes : Throws {
    void SetUp() override {
        Throws::SetUp();
        boss->currentSpeed = 20;
        checker = &boss->object().add<PlebRoadChecker>();
        checker->npcCtrl = boss;
        checker->AIHideObsProbably = checker->AIFindPropProbably = 100;
        checker->Init();
    }
    SceneObject& put(SpawnType type, int32_t id, int32_t lane, float distance = 6) {
        SceneObject& object = *SpawnManager::Instance()->GetSpawnObject(type, id);
        // The offset follows the world's axes: lanes are 3 apart on x, so lane -1 lies at x - 3,
        // and the distance goes along z.
        object.setPosition(boss->object().position() +
                           Vector3(3.0f * static_cast<float>(lane), 0.4f, distance));
        object.setActive(true);
        return object;
    }
    Ref<PlebRoadChecker> checker;
};

}

TEST_F(Lanes, TheBossGoesForAPickup) {
    put(SpawnType::收集物, 1, -1);
    frame();
    checker->checkRoadObstacle();
    EXPECT_TRUE(checker->isMoving);
    EXPECT_EQ(checker->targetPath, -1);
    // Lanes count from -1 but roadObsInfo from 0, so lane -1 is entry 0 and, in the next test,
    // lane 0 is entry 1.
    EXPECT_FALSE(checker->roadObsInfo[0]->isProp); // gone for
}

TEST_F(Lanes, EnemiesAreNothingToTheBoss) {
    put(SpawnType::小怪, 19, 0);
    frame();
    checker->checkRoadObstacle();
    EXPECT_FALSE(checker->isMoving);
    EXPECT_FALSE(checker->roadObsInfo[1]->isHaveObstacle);
}

TEST_F(Lanes, TheBossTakesWhatItsListNames) {
    manager->plebList = {boss};
    boss->hitSpawnIdList = {2};
    // The others differ from ice in one point each: coin has an id that isn't listed, far lies one
    // lane aside, and dropped gets isNpcDrop. So ice alone may vanish.
    SceneObject &coin = put(SpawnType::收集物, 1, 0, 1), &ice = put(SpawnType::收集物, 2, 0, 1),
                &far = put(SpawnType::收集物, 2, 1, 1), &dropped = put(SpawnType::收集物, 2, 0, 1);
    for (SceneObject* pickup : {&coin, &ice, &far, &dropped}) pickup->get<PickupSpawn>()->Init(true);
    dropped.get<PickupSpawn>()->isNpcDrop = true;
    frames(2);
    EXPECT_TRUE(coin.isActive());
    EXPECT_FALSE(ice.isActive());
    EXPECT_TRUE(far.isActive());
    EXPECT_TRUE(dropped.isActive());
    EXPECT_EQ(boss->hitPickupList.size(), 1);
    EXPECT_FALSE(boss->pickList.empty());
}
