/*
 * Tests how a Ground places things on its path: which stretch a position belongs to, how a
 * TrackInfo moves forward along it, and which lane results for the player or a boss. Most tests
 * build a small piece with pathOver, whose node positions make the expected numbers easy to work
 * out. Sharp bends, the debug marks and the triangle area are covered too.
 */
#include "game/road/pieces/ground.h"
#include "game/bosses/running/pleb_control.h"
#include "game/road/pieces/ground_util.h"
#include "game/road/pieces/track_info.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/runner/character.h"

#include "engine/render/debug_draw.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace game;

namespace {

// A path of nodes 5 to each side, each looking to the next one.
Ground& pathOver(std::vector<Vector3> points) {
    SceneObject& piece = SceneObject::create("Piece");
    Ground& ground = piece.add<Ground>();
    GroundTrackNode& path = ground.trackNodes.emplace_back();
    for (size_t i = 0; i < points.size(); ++i) {
        SceneObject& node = SceneObject::create("node", &piece);
        node.setPosition(points[i]);
        // The last node has no next one and takes the direction of the stretch before it. This
        // needs at least two points: with a single one, i - 1 would wrap around.
        const size_t from = i + 1 < points.size() ? i : i - 1;
        node.setForward(points[from + 1] - points[from]);
        path.nodes.emplace_back(&node);
        path.waypoints.emplace_back().halfWidth = 5;
    }
    ground.trackNode = path.nodes;
    // Comes after the nodes and waypoints are filled in, so that the piece is reset with its whole
    // path.
    ground.Reset(1);
    return ground;
}

}

TEST(RoadPiece, FindsThePlaceOfARunner) {
    Ground& ground = pathOver({{0, 0, 0}, {0, 0, 10}, {0, 0, 20}, {10, 0, 30}});
    const struct {
        Vector3 at;
        int32_t segment;
    } cases[] = {{{0, 0, 5}, 0},  {{5, 9, 5}, 0},   {{5.1f, 0, 5}, -1}, {{0, 0, 15}, 1},
                 {{5, 0, 25}, 2}, {{0, 0, -1}, -1}, {{20, 0, 40}, -1}};
    for (const auto& each : cases)
        EXPECT_EQ(ground.GetWaypointIndex(each.at), each.segment) << each.at.x << " " << each.at.z;
    TrackInfo info;
    ASSERT_TRUE(ground.MoveDirection({1, 0, 15}, info, true));
    EXPECT_EQ(info.id, 1);
    EXPECT_FLOAT_EQ(info.percent, 0.5f);
    // The place lies 1 to the right, yet the reported position is on the middle line.
    EXPECT_EQ(info.GetCurrentPosition(), Vector3(0, 0, 15));
    // This is the whole stretch after the current one, (10, 0, 30) - (0, 0, 20), and not a unit
    // vector.
    EXPECT_EQ(info.nextDirect, Vector3(10, 0, 10));
    EXPECT_FALSE(ground.MoveDirection({0, 0, 5}, info, true)); // never back
    EXPECT_EQ(info.id, 1);
    // A start index past the four nodes must not block the search, so the move to stretch 0 that
    // was just refused now succeeds.
    ground.startNodeId = 7; // from a longer path
    EXPECT_TRUE(ground.MoveDirection({0, 0, 5}, info, true));
}

TEST(RoadPiece, KnowsSharpBends) {
    EXPECT_FALSE(Ground::IsBreakPoint({0, 0, 0}, {0, 0, 10}, {0, 0, 20}));
    EXPECT_TRUE(Ground::IsBreakPoint({0, 0, 0}, {0, 0, 10}, {10, 0, 10}));
    // The same right angle is no break when the last point lies 1 higher, but it is one when that
    // point lies 9 lower.
    EXPECT_FALSE(Ground::IsBreakPoint({0, 0, 0}, {0, 0, 10}, {10, 1, 10}));
    EXPECT_TRUE(Ground::IsBreakPoint({0, 0, 0}, {0, 0, 10}, {10, -9, 10}));
    // Places on both sides of a right-angled corner must still be found on their own stretch.
    const Ground& corner = pathOver({{0, 0, 0}, {0, 0, 20}, {20, 0, 20}, {40, 0, 20}});
    EXPECT_EQ(corner.GetWaypointIndex({0, 0, 8}), 0);
    EXPECT_EQ(corner.GetWaypointIndex({10, 0, 20}), 1);
}

TEST(RoadPiece, GivesTheLaneOfAPlace) {
    SceneObject& player = SceneObject::create("Player");
    PlayerControl& runner = player.add<PlayerControl>();
    runner.setEnabled(false);
    runner.character = &player.add<Character>();
    runner.roadWidth = 4;
    Ground& ground = pathOver({{0, 0, 0}, {0, 0, 10}});
    TrackInfo info;
    // Puts info on the path before ResetTrackID is given the same info.
    ground.MoveDirection({0, 0, 1}, info, false);
    // The lanes match x / roadWidth rounded to the nearest number: 2 / 4 = 0.5 gives lane 1, 1.96
    // / 4 = 0.49 gives 0 and 4.5 / 4 = 1.125 gives 1.
    const std::pair<float, int32_t> lanes[] = {{2, 1},       {1.96f, 0}, {-1.96f, 0},
                                               {-2.01f, -1}, {4.5f, 1},  {-4.5f, -1}};
    for (const auto& [x, lane] : lanes) {
        ground.ResetTrackID({x, 0, 5}, info);
        EXPECT_EQ(runner.character->trackId, lane) << x;
    }

    // A boss ahead of him has a lane of its own, in every kind of level.
    SceneObject::create("level").add<LevelModelManager>().type = LevelType::RunAfter;
    SceneObject& object = SceneObject::create("Boss");
    PlebControl& boss = object.add<PlebControl>();
    boss.setEnabled(false);
    boss.character = &object.add<Character>();
    // The loop leaves the runner in lane -1; starting from 0 shows whether either call below moves
    // him.
    runner.character->trackId = 0;
    ground.ResetTrackIDNPC({4.5f, 0, 5}, info, &boss);
    ground.ResetTrackID({4.5f, 0, 5}, info);
    EXPECT_EQ(boss.character->trackId, 1);
    // The same x of 4.5 gave lane 1 above, but in this level the runner keeps his lane.
    EXPECT_EQ(runner.character->trackId, 0);
}

TEST(RoadPiece, MarksItsPaths) {
    engine::debugDraw::setSink(engine::debugDraw::Sink::Recorded);
    pathOver({{0, 0, 0}, {0, 0, 10}, {0, 0, 20}}).OnDrawGizmos();
    const auto isQuad = [](const engine::debugDraw::Mark& mark) { return mark.color == Color{1, 0, 1, 1}; };
    // Three nodes make two stretches, with four marks of this colour for each.
    EXPECT_EQ(std::ranges::count_if(engine::debugDraw::marks(), isQuad), 2 * 4);
}

TEST(RoadPiece, MeasuresTriangles) {
    // The legs of 3 and 4 meet at a right angle in the first corner: 3 * 4 / 2 = 6.
    EXPECT_FLOAT_EQ(GroundUtil::TriangleArea({0, 0, 0}, {3, 0, 0}, {0, 0, 4}), 6);
}
