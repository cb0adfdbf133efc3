/*
 * Checks the buildings beside the road in two ways: that the names stored in the segment files
 * have templates, and that the pieces passed in a simulated run carry enough of them. Both tests
 * collect names in a set and compare it with an empty one, so a failure lists the names concerned,
 * once each, and not just the first.
 */
#include "game/obstacles/buildings/build_group.h"
#include "game/obstacles/plans/obstacles.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/track/data/building_records.h"
#include "game/track/data/segment.h"

#include "engine/base/random.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <gtest/gtest.h>

#include <set>

using namespace game;

TEST(RoadScenery, EveryBuildingHasItsTemplate) {
    std::set<std::string> missing;
    for (const std::string& path : engine::resources::list("Segments", ".bytes")) {
        // The loader takes the bare file name. Without a slash, rfind gives npos, and adding 1
        // wraps to 0, which keeps the whole path.
        const auto segment = AssetManager::LoadRoadSystemSegment(path.substr(path.rfind('/') + 1));
        ASSERT_TRUE(segment) << path;
        // Generic, so that the same check serves all three building lists of a plan.
        const auto check = [&](const auto& records) {
            for (const auto& build : records)
                if (!engine::resources::loadTemplate("Build/" + build->buildName))
                    missing.insert(build->buildName);
        };
        for (const auto& plan : segment->GetBuilds()) {
            check(plan->buildList);
            check(plan->buildPathSelect);
            check(plan->buildHoleControl);
        }
    }
    EXPECT_EQ(missing, std::set<std::string>());
}

TEST(RoadScenery, StandsAllAlongTheWay) {
    // Seeded before the scene loads, so that draws made while loading repeat as well.
    engine::random::seed(1);
    engine::scene::load("road");
    std::set<std::string> bare;
    // 3600 frames of 0.05 seconds make 180 seconds of running.
    for (int i = 0; i < 180 * 20; ++i) {
        engine::frame::advance(0.05f);
        const Ref<Ground> piece = GroundManager::instance->curGround;
        // Leaves out the first 3 seconds, then looks once a second, on every 20th frame.
        if (i < 60 || i % 20 || !piece) continue;
        const auto plans = piece->object().get<Obstacles>();
        // The order matters: the group can only be asked for its children once both pointers are
        // known to be set.
        if (!plans || !plans->buildGroup || plans->buildGroup->object().childCount() < 20)
            bare.insert(piece->object().name());
    }
    EXPECT_EQ(bare, std::set<std::string>());
}
