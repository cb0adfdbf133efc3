/*
 * Checks that lines of coins and pickups are laid evenly along a curve through guide points. Each
 * test sets up the guides, lets the line create its objects and has the group turn them into
 * stored places with Serialize, which are then compared with the curve. The stored guides also
 * allow a copy to be opened and laid again.
 */
#include "game/pickups/boxes/gold_spawn.h"
#include "game/pickups/lines/line_spline.h"
#include "game/pickups/lines/pickup_line.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/quality_manager.h"

#include "engine/scene/scene_object.h"

#include <gtest/gtest.h>

using namespace game;
using engine::Ref;
using engine::SceneObject;
using engine::Vector3;

namespace {

const std::vector<Vector3> guides{{0, 0, 0}, {3, 0, 10}, {0, 0, 20}};

struct Line : testing::Test {
    SceneObject& object = SceneObject::create("Line");

    void guide(PickupLine& line) {
        std::vector<Ref<SceneObject>> points;
        for (const Vector3 place : guides) {
            SceneObject& point = SceneObject::create("point_" + std::to_string(points.size()), &object);
            point.setLocalPosition(place);
            points.emplace_back(&point);
        }
        line.SetupSplineController(points);
    }
    // Five places over three guides put every second one on a guide. The one between the first two
    // follows the spline (-a + 9b + 9c - d) / 16 with a = b: x is 27 / 16 = 1.6875 and z is (90 -
    // 20) / 16 = 4.375.
    static void expectCurve(const std::vector<Vector3>& laid) {
        ASSERT_EQ(laid.size(), 5u);
        for (size_t i = 0; i < 3; ++i) EXPECT_LT(distance(laid[i * 2], guides[i]), 1e-4f) << i;
        // Half way, the first point doubled.
        EXPECT_LT(distance(laid[1], {1.6875f, 0, 4.375f}), 1e-3f);
    }
};

}

TEST_F(Line, OfCoinsLiesEvenlyOnItsCurve) {
    object.setPosition({50, 2, 0}); // their places are the group's own
    auto& group = object.add<GoldSpawn>();
    auto& line = object.add<GoldCreater>();
    guide(line);
    EXPECT_FALSE(line.CreateGolds()) << "of nothing";
    line.goldPrefab = &SceneObject::createPrototype("Coin");
    line.goldNum = 5;
    group.Serialize();
    expectCurve(group.goldPosition);
    // Once stored, neither coins nor guide points remain as children.
    EXPECT_EQ(object.childCount(), 0);
}

TEST_F(Line, OfPickupsCanBeOpenedAgain) {
    auto& manager = SceneObject::create("SpawnManager").add<SpawnManager>();
    manager.pickups = {nullptr, &SceneObject::createPrototype("Shield")};
    auto& group = object.add<PickupSpawnGroup>();
    auto& line = object.add<SpawnCreater>();
    guide(line);
    // Ids count from 1: 0 is none, 1 meets the empty entry and 3 is past the end, so only 2 finds
    // the shield.
    for (const int32_t missing : {0, 1, 3}) {
        group.spawnID = missing;
        EXPECT_FALSE(line.CreateSpawn()) << missing;
    }
    group.spawnID = 2;
    line.goldNum = 5;
    ASSERT_TRUE(line.CreateSpawn());
    group.Serialize();
    expectCurve(group.position);
    EXPECT_EQ(group.splinePointsPos, guides);

    SceneObject& copy = engine::clone(object);
    auto& again = *copy.get<SpawnCreater>();
    // The guide points are gone after Serialize, so they are rebuilt from the stored ones before
    // the line is laid again.
    again.CreateSpawnCreater();
    again.ShowSpineController();
    ASSERT_TRUE(again.CreateSpawn());
    copy.get<PickupSpawnGroup>()->Serialize();
    expectCurve(copy.get<PickupSpawnGroup>()->position);
}

TEST_F(Line, IsHalfAsDenseOnWeakDevices) {
    auto& line = object.add<GoldCreater>();
    guide(line);
    line.goldPrefab = &SceneObject::createPrototype("Coin");
    line.localGoldNum = 7;
    QualityManager::isLow = true;
    for (int i = 0; i < 2; ++i) {
        ASSERT_TRUE(line.CreateGolds());
        // Half of 7 is 3 in whole numbers. A repeat must neither halve again nor add to the coins
        // already there.
        EXPECT_EQ(line.golds.size(), 3u) << "also the second time";
    }
}
