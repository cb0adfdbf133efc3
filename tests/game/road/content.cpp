#include "game/road/pieces/asset_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/map_config.h"
#include "game/track/data/segment.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"

#include <gtest/gtest.h>

using namespace game;

// A piece without speed stops the runner, one without a segment is left out.
TEST(RoadContent, EverySequenceCanBeRun) {
    SceneObject& manager = engine::clone(*engine::resources::loadTemplate("Managers/GroundManager"));
    for (MapRandom* sequence : manager.getAllBelow<MapRandom>()) {
        sequence->ResetMapRandom(0, 0);
        for (int i = 0; i < 100; ++i) {
            const auto step = sequence->GetNextMapContent();
            ASSERT_TRUE(step) << sequence->object().name();
            if (step->type != MapType::指定) continue;
            const std::string name = engine::str("Road_", step->sceneID, "_", step->mapID);
            EXPECT_GT(step->speed, 0) << name << " in " << sequence->object().name();
            EXPECT_TRUE(engine::resources::load<engine::TextFile>("Segments/" + name)) << name;
        }
    }
}
