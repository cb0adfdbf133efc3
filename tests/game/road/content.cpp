/*
 * Checks the GroundManager template against the segment files it names. Each test clones the
 * template and resets the MapRandom sequences it walks, then takes their steps one by one. Steps
 * of type 指定 lead to a file through their sceneID and mapID. The last test also measures those
 * files with readPiece and carries heading and boss state from piece to piece, so there the order
 * of steps matters.
 */
#include "game/enemies/npc_level_info.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/map_config.h"
#include "game/track/data/data_serializer.h"
#include "game/track/data/obstacle_records.h"
#include "game/track/data/segment.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <map>

using namespace game;

// A piece without speed stops the runner, one without a segment is left out.
TEST(RoadContent, EverySequenceCanBeRun) {
    SceneObject& manager = engine::clone(*engine::resources::loadTemplate("Managers/GroundManager"));
    for (MapRandom* sequence : manager.getAllBelow<MapRandom>()) {
        sequence->ResetMapRandom(0, 0);
        for (int i = 0; i < 100; ++i) {
            const auto step = sequence->GetNextMapContent();
            ASSERT_TRUE(step) << sequence->object().name();
            // Only 指定 steps name a segment file; a step of another type just has to exist.
            if (step->type != MapType::指定) continue;
            const std::string name = engine::str("Road_", step->sceneID, "_", step->mapID);
            EXPECT_GT(step->speed, 0) << name << " in " << sequence->object().name();
            EXPECT_TRUE(engine::resources::load<engine::TextFile>("Segments/" + name)) << name;
        }
    }
}

TEST(RoadContent, TheHighRoadLeadsHomeToTheBoss) {
    SceneObject& manager = engine::clone(*engine::resources::loadTemplate("Managers/GroundManager"));
    const auto& lists = manager.child("HighRoad")->get<MapRandom>()->mapContentArrList;
    // The fork may stand anywhere in the last list, but its text has to match exactly.
    EXPECT_TRUE(std::ranges::any_of(lists.back().mapContents, [](const MapContent& step) {
        return step.type == MapType::分叉路 && step.info == "-1,-1";
    }));
    MapRandom& home = *manager.get<MapRandom>();
    home.ResetMapRandom(0, 0);
    const auto first = home.GetNextMapContent();
    ASSERT_EQ(first->mapID, GroundManager::Special_Type_Once);
    // The first step's speed serves as a count: SkipMap passes over that many steps and returns
    // the one after them.
    const auto next = home.SkipMap(static_cast<int32_t>(first->speed));
    EXPECT_EQ(next->type, MapType::特殊);
    EXPECT_EQ(next->mapID, GroundManager::Special_Type_Boss);
}

namespace {

struct RoadPiece {
    std::shared_ptr<SegmentSequence> road;
    float turn = 0, bend = 0; // to the right in degrees: at its end, at its worst
};

// Measures the piece along path 0. If the file is missing or holds something other than a
// SegmentSequence, road stays null and both angles stay 0, so callers must check road first.
RoadPiece readPiece(const std::string& name) {
    RoadPiece piece;
    const auto file = engine::resources::load<engine::TextFile>("Segments/" + name);
    if (file)
        piece.road = std::dynamic_pointer_cast<SegmentSequence>(
            DataSerializer::Deserialize(file->bytes, SegmentFactory::Instance(), name));
    for (int32_t i = 0; piece.road && i < piece.road->GetMaxChunkNumber(0); ++i) {
        const auto chunk = piece.road->GetTrackChunkByNumber(i, 0);
        for (const TrackWaypoint& point : chunk->interpolatedWaypoints) {
            // Waypoints are stored relative to their chunk, so the chunk's rotation is needed to
            // compare directions across the whole piece.
            const engine::Vector3 way = chunk->rotation * point.forward();
            // Zero is straight along z and right is positive: a direction of (1, 0, 1) gives 45.
            // Each waypoint overwrites turn, so the last one decides it, while bend keeps the
            // largest angle to either side.
            piece.turn = std::atan2(way.x, way.z) * engine::radiansToDegrees;
            piece.bend = std::max(piece.bend, std::abs(piece.turn));
        }
    }
    return piece;
}

}

// Rivals' places, bosses' offsets and their shows go by the world's axes.
TEST(RoadContent, RacesAndFightsRunStraightAheadAlongZ) {
    SceneObject& manager = engine::clone(*engine::resources::loadTemplate("Managers/GroundManager"));
    std::map<std::string, RoadPiece> pieces;
    int fights = 0;
    for (MapRandom* sequence : manager.getAllBelow<MapRandom>()) {
        const std::string& run = sequence->object().name();
        const bool isLevel = run.starts_with("Level");
        const bool isRace = run == "PK" || (isLevel && sequence->object().getBelow<NpcLevelInfo>());
        bool runsAhead = false; // a boss, until the end
        float bossRoads = 0;    // of the road's boss, still to come
        float heading = 0;
        sequence->ResetMapRandom(0, 0);
        for (int i = 0; i < 100; ++i) {
            const auto step = sequence->GetNextMapContent();
            // One round is enough; a step with a loop count above zero already belongs to a
            // repeat.
            if (step->loop > 0) break;
            if (step->type == MapType::特殊 && step->mapID == GroundManager::Special_Type_Boss)
                bossRoads = step->speed;
            if (step->type != MapType::指定) continue;
            const std::string name = engine::str("Road_", step->sceneID, "_", step->mapID);
            // Sequences share pieces, so each file is read and measured once.
            if (!pieces.contains(name)) pieces[name] = readPiece(name);
            const RoadPiece& piece = pieces[name];
            ASSERT_TRUE(piece.road) << name;
            // obstacleID counts from 1. Zero, a number past the end, or a negative one, which
            // becomes huge as size_t, gives no plan.
            const auto plan = static_cast<size_t>(step->obstacleID);
            const ObstacleGroupData* things = plan > 0 && plan <= piece.road->obstacles.size()
                                                  ? piece.road->obstacles[plan - 1].get()
                                                  : nullptr;
            runsAhead |= things && !things->plebs.empty();
            // The decrement uses up one boss road for each piece that reaches it: a speed of 3
            // covers three pieces, after which the value stays at or below zero until another boss
            // step sets it. Once runsAhead is true the count no longer matters, as it holds for
            // the rest of the sequence.
            const bool isFight = runsAhead || bossRoads-- > 0 || (things && !things->bossList.empty());
            if (isFight || isRace) {
                ++fights;
                EXPECT_LT(piece.bend, 1) << name << " bends, in " << run;
                // Other sequences may have turned before a fight; only the fight's own piece must
                // be straight there.
                if (isRace || isLevel) {
                    EXPECT_NEAR(heading, 0, 1) << "before " << name << ", in " << run;
                }
            }
            // Added after the check, which needs the heading at the start of the piece. The
            // remainder keeps it within 180 to either side, so four right turns of 90 come back to
            // 0 and three give -90.
            heading = std::remainder(heading + piece.turn, 360.0f);
        }
    }
    // Keeps the test from passing because no fights were recognised at all.
    EXPECT_GT(fights, 10);
}
