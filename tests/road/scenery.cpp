/*
 * Checks the scenery along the road in two ways: one test reads the stored segments and looks up a
 * template for each building they name, the other runs the road for two minutes and watches how
 * many objects stand.
 */
#include "game/road/asset_manager.h"
#include "game/road/ground.h"
#include "game/road/ground_manager.h"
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
        // The loader gets the bare file name. Without a slash rfind gives npos, and adding 1 makes
        // it 0, which keeps the whole path.
        const auto segment = AssetManager::LoadRoadSystemSegment(path.substr(path.rfind('/') + 1));
        ASSERT_TRUE(segment) << path;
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

TEST(RoadScenery, StandsNearTheRunnerOnly) {
    engine::random::seed(1);
    engine::scene::load("road");
    size_t most = 0;
    // 2400 steps of 0.05 s are 120 s, and a count every 200 steps makes twelve samples.
    for (int i = 0; i < 120 * 20; ++i) {
        engine::frame::advance(0.05f);
        const SceneObject* scenery = SceneObject::find("Managers/PlainScenery");
        if (i % 200 == 199) most = std::max(most, scenery->children().size());
    }
    const SceneObject& piece = GroundManager::instance->curGround->object();
    EXPECT_GT(piece.childCount(), 20);
    EXPECT_LT(most, 1500u);
}
