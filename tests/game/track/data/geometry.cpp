/*
 * Checks the geometry of the road with numbers that can be worked out by hand: the random
 * generator, a waypoint's cross section, the interpolators between waypoints, and the chunks and
 * segments built from them, then the circle and spline helpers. Chunks are placed with
 * InitPosition before Init, and a following chunk needs the one before it finished first. Headings
 * are in degrees about y; at 90 the road runs along x and its right side points to −z.
 */
#include "game/track/data/random_generator.h"
#include "game/track/data/road_system_math_utils.h"
#include "game/track/data/segment.h"
#include "game/track/data/spline.h"
#include "game/track/data/track_mesh_generator.h"
#include "game/track/data/waypoint_interpolator.h"

#include "engine/scene/scene_object.h"

#include <gmock/gmock.h>

using namespace game;
using Type = WaypointInterpolatorType;

namespace {

TrackWaypoint at(Vector3 position, float heading = 0) {
    TrackWaypoint waypoint;
    waypoint.position = position;
    waypoint.rotation = Quaternion::euler(0, heading, 0);
    return waypoint;
}

// Takes the waypoints by reference because Generate writes into them: tests read
// trackDistanceAbsolute and interpolatedStartAt afterwards. A spacing of 8 cuts a stretch into the
// next whole number of steps, so 20 gets three.
std::vector<TrackWaypoint> dense(Type type, std::vector<TrackWaypoint>& waypoints, bool isForceY = true) {
    return WaypointInterpolatorFactory::GetInterpolator(type).Generate(waypoints, 8, isForceY);
}

void expectNear(Vector3 a, Vector3 b, float by = 0.001f) {
    EXPECT_LT(distance(a, b), by) << a.x << " " << a.y << " " << a.z << " is not " << b.x << " " << b.y << " "
                                  << b.z;
}

std::shared_ptr<TrackChunk> chunkOf(std::vector<TrackWaypoint> waypoints,
                                    Type type = Type::三次插值样条曲线) {
    auto chunk = std::make_shared<TrackChunk>();
    chunk->waypoints = std::move(waypoints);
    chunk->waypointInterpolatorType = type;
    return chunk;
}

}

TEST(RandomGenerator, IsTheMinimalStandard) {
    RandomGenerator random;
    random.Init(1);
    // Each number is the last one times 16807, modulo 2^31 − 1; from 1 that gives 16807, then
    // 16807 squared.
    EXPECT_EQ(random.NextRandom(), 16807u);
    EXPECT_EQ(random.NextRandom(), 282475249u);
    EXPECT_EQ(random.NextRandom(), 1622650073u);
    random.Reset();
    // Reset goes back to the seed, so this is the first number again, 16807 / (2^31 − 1).
    EXPECT_FLOAT_EQ(random.value(), 7.8263693e-06f);
    EXPECT_EQ(random.Range(5, 5), 5);
    EXPECT_EQ(random.NextRandom(), 1622650073u) << "equal bounds draw too";
    random.Init(-1);
    EXPECT_EQ(random.NextRandom(), 2147466844u);
}

TEST(Waypoint, CrossSection) {
    TrackWaypoint waypoint = at({});
    waypoint.halfWidth = 17;
    waypoint.leftSegment = {-5, -2};
    waypoint.rightSegment = {5, -2};
    // The floor is flat at −2 up to 5 from the middle, then climbs 2 over the 12 to the edge at
    // 17: −2 + 6 · 2/12 = −1 at 11. Past the edge the slope goes on, to 1 at 23.
    for (const Vector3 point : {Vector3(0, -2), Vector3(5, -2), Vector3(11, -1), Vector3(17, 0),
                                Vector3(23, 1), Vector3(-11, -1), Vector3(-23, 1)})
        expectNear(waypoint.GetTrackPosition(point.x), point);
    expectNear(waypoint.GetTrackNormal(0), {0, 1, 0});
    // The ceiling is at height 17 here: 19 above the floor in the middle, 17 above the edge.
    EXPECT_FLOAT_EQ(waypoint.GetFloorCeilDistance(0), 19);
    EXPECT_FLOAT_EQ(waypoint.GetFloorCeilDistance(17), 17);

    waypoint.Transform({100, 0, 0}, Quaternion::euler(0, 90, 0));
    expectNear(waypoint.GetTrackPosition(11), {100, -1, -11});
    // The tangent stays in the waypoint's own axes, whereas the rotation below includes the turn
    // by 90 degrees.
    expectNear(waypoint.GetTrackTangent(11), Vector3(12, 2).normalized());
    expectNear(waypoint.GetTrackRotation(11) * Vector3::right(), Vector3(0, 2, -12).normalized());

    waypoint.rightSegment = {17, 0}; // no right piece: still a place, no slope
    expectNear(waypoint.GetTrackPosition(20), {100, 0, -20});
    // The piece from 17 to 17 has no width to divide by; a zero vector comes back instead of NaN.
    expectNear(waypoint.GetTrackNormal(20), {});

    TrackWaypoint other = waypoint;
    other.position = {1, 2, 3};
    // A difference this small counts as equal, while 0.001 doesn't. The other position plays no
    // part.
    other.leftSegment.x += 0.000001f;
    EXPECT_TRUE(waypoint.EqualsIgnoringPositionAndRotation(other));
    other.leftSegment.x += 0.001f;
    EXPECT_FALSE(waypoint.EqualsIgnoringPositionAndRotation(other));
}

TEST(Interpolation, StraightRoadOfEveryKind) {
    // The Bézier places fit both handles being halfway, at 10: for t = 1/3 that is 4/9 · 10 + 2/9
    // · 10 + 1/27 · 20 = 200/27. The value 9 is no kind of the enum and gives the evenly spaced
    // points.
    const std::pair<Type, std::vector<float>> kinds[] = {
        {Type::三次插值样条曲线, {0, 20 / 3.0f, 40 / 3.0f, 20}},
        {Type::直线, {0, 20 / 3.0f, 40 / 3.0f, 20}},
        {Type::贝塞尔曲线, {0, 200 / 27.0f, 340 / 27.0f, 20}},
        {static_cast<Type>(9), {0, 20 / 3.0f, 40 / 3.0f, 20}},
    };
    for (const auto& [type, places] : kinds) {
        std::vector<TrackWaypoint> waypoints{at({}), at({0, 0, 20})};
        const auto points = dense(type, waypoints);
        ASSERT_EQ(points.size(), places.size());
        for (size_t i = 0; i < places.size(); ++i) {
            expectNear(points[i].position, {0, 0, places[i]});
            // Goes by the distance covered, not by the point's number, which matters for the
            // uneven Bézier points.
            EXPECT_NEAR(points[i].trackDistanceNormalized, places[i] / 20, 0.0001);
        }
        EXPECT_NEAR(waypoints[1].trackDistanceAbsolute, 20, 0.0001);
        expectNear(WaypointInterpolator::InterpolateFromTrackDistance(points, 0.5f).position, {0, 0, 10},
                   0.2f);
        // A distance past 1 stops at the end of the road.
        expectNear(WaypointInterpolator::InterpolateFromTrackDistance(points, 2).position, {0, 0, 20});
    }
}

TEST(Interpolation, ArcThroughThreePoints) {
    std::vector<TrackWaypoint> waypoints{at({}), at({10, 0, 10}), at({20, 0, 0})};
    const auto points = dense(Type::圆弧曲线, waypoints);
    // The half circle of radius 10 is 31.4 long, so four steps of at most 8, and the middle
    // waypoint is point 2.
    ASSERT_EQ(points.size(), 5u);
    for (const TrackWaypoint& point : points) EXPECT_NEAR(distance(point.position, {10, 0, 0}), 10, 0.001);
    EXPECT_EQ(waypoints[1].interpolatedStartAt, 2);

    // No circle fits these: two points are too few, three lie on a line, or the last falls on the
    // first.
    for (std::vector<TrackWaypoint> wrong :
         {std::vector{at({}), at({0, 0, 10})}, std::vector{at({}), at({0, 0, 10}), at({0, 0, 30})},
          std::vector{at({}), at({5, 0, 5}), at({})}})
        EXPECT_TRUE(dense(Type::圆弧曲线, wrong).empty());
}

TEST(Interpolation, StraightStretchesMeetInACorner) {
    // Forward, then to the right.
    std::vector<TrackWaypoint> waypoints{at({}), at({0, 0, 40}), at({40, 0, 40}, 90)};
    const auto points = dense(Type::直线, waypoints);
    // The corner is the point just before the one where the second stretch starts.
    const size_t corner = static_cast<size_t>(waypoints[1].interpolatedStartAt) - 1;
    EXPECT_EQ(corner, 6u) << "five steps, the stretch's end, then the corner";
    // From the inner corner at (5, 40) to the outer one.
    EXPECT_GT(points[corner].halfWidth, 5.5f);
    expectNear(points[corner].positionRight(), {5, 0, 40}, 0.01f);
    // The copied points have their place in the order of distances.
    for (size_t i = 1; i < points.size(); ++i)
        EXPECT_GE(points[i].trackDistanceNormalized, points[i - 1].trackDistanceNormalized) << i;
    expectNear(points.back().position, {40, 0, 40});
    // Looks between the points as well: the width mustn't collapse on the way into or out of the
    // corner.
    for (int i = 0; i <= 50; ++i)
        EXPECT_GT(
            WaypointInterpolator::InterpolateFromTrackDistance(points, static_cast<float>(i) / 50).halfWidth,
            1);

    // Without a turn no corner is put in: two steps for each 16, and the middle point is shared,
    // which makes 5.
    std::vector<TrackWaypoint> straight{at({}), at({0, 0, 16}), at({0, 0, 32})};
    EXPECT_EQ(dense(Type::直线, straight).size(), 5u);
}

TEST(Interpolation, BankingFollowsTheEdgesUnlessForbidden) {
    std::vector<TrackWaypoint> waypoints{at({}), at({0, 0, 40})};
    for (TrackWaypoint& waypoint : waypoints) waypoint.rotation = Quaternion::euler(0, 0, 30);
    // Point 2 lies between the two waypoints, so its normal is worked out, not taken over.
    expectNear(dense(Type::三次插值样条曲线, waypoints, true)[2].normal(), {0, 1, 0});
    expectNear(dense(Type::三次插值样条曲线, waypoints, false)[2].normal(), waypoints[0].normal());
}

TEST(Interpolation, SurvivesBrokenPoints) {
    const float nan = std::nanf("");
    // The ends close the road on its start, lie too far off to be cut into steps of 8, aren't
    // numbers, or turn back. Any result will do if it stays small.
    for (const Type type : {Type::三次插值样条曲线, Type::直线, Type::贝塞尔曲线, Type::圆弧曲线})
        for (const Vector3 end :
             {Vector3(), Vector3(1e30f, 0, 0), Vector3(nan, nan, nan), Vector3(0, 0, -10)}) {
            std::vector<TrackWaypoint> waypoints{at({}), at({0, 0, 10}), at(end)};
            EXPECT_LT(dense(type, waypoints).size(), 100u);
        }
}

TEST(Chunk, FindsPointsOverTheRoad) {
    const auto chunk = TrackChunk::GetStraightChunk(40, nullptr);
    chunk->absoluteDistance = 100;
    // The road now covers x from 10 to 50 at height 5, with its floor at 3 in the middle.
    chunk->InitPosition({10, 5, 0}, Quaternion::euler(0, 90, 0)); // runs along x
    chunk->Init(8, false);
    EXPECT_FLOAT_EQ(chunk->Length(), 40);
    EXPECT_EQ(chunk->trackMeshGenerator->type, TrackMeshGeneratorType::Default);

    TrackChunkHitInfo hit;
    ASSERT_TRUE(chunk->IsPointInside({30, 8, -11}, hit)); // 11 to the right
    // The floor 11 to the side is 1 below the road's height, so the point at 8 is 4 above it. It
    // is 20 along the chunk, which makes 120 with the 100 before it.
    expectNear(hit.hitPoint, {30, 4, -11});
    EXPECT_NEAR(hit.pathTangetDistance, 11, 0.001);
    EXPECT_NEAR(hit.hitDistance, 4, 0.001);
    EXPECT_NEAR(hit.pathDistanceAbsolute, 120, 0.001);
    expectNear(hit.hitForward, {1, 0, 0});
    expectNear(chunk->CalculateHitInfo(10).hitPoint, {20, 3, 0});

    // 3 lies 7 before the start and −10 lies 20 before it; the allowance is the spacing of 8.
    EXPECT_TRUE(chunk->IsPointInside({3, 0, 0})) << "one step before the start";
    EXPECT_FALSE(chunk->IsPointInside({-10, 0, 0}));
    EXPECT_FALSE(chunk->IsPointInside({51, 0, 0}, hit));
    // A miss also clears the chunk in the hit that was filled above.
    EXPECT_EQ(hit.chunk, nullptr);
    // Height doesn't count here: 99 changes nothing, and 60 is 10 past the end.
    EXPECT_NEAR(chunk->GetMinDistanceToPosition({60, 99, 0}), 10, 0.001);
    EXPECT_NEAR(chunk->GetLastWaypointDistanceToPosition({50, 99, 17}), 34, 0.001);
    EXPECT_TRUE(chunk->IntersectsBounds({{30, 5, 0}, {1, 1, 1}}));
    // A box 9 to the side is refused although the point 11 to the side was over the road, so boxes
    // aren't held against the full width.
    EXPECT_FALSE(chunk->IntersectsBounds({{30, 5, 9}, {1, 1, 1}}));
}

TEST(Chunk, WithoutRoadHoldsNoPoint) {
    // An arc needs three points.
    const auto chunk = chunkOf({at({}), at({0, 0, 40})}, Type::圆弧曲线);
    chunk->InitPosition(nullptr);
    chunk->Init(8, false);
    EXPECT_FALSE(chunk->IsPointInside({0, 0, 20}));
}

TEST(Chunk, JoinsTheOneBefore) {
    const auto first = chunkOf({at({}), at({0, 0, 30})});
    first->waypoints[1].rotation = Quaternion::euler(0, 90, 20); // rolled, too
    first->waypoints[1].halfWidth = 9;
    // The first chunk needs its place and its length before the second can be joined to it.
    first->InitPosition(nullptr);
    first->Init(8, false);
    const auto second = chunkOf({at({}), at({0, 0, 30})});
    second->InitPosition(first.get());
    second->MatchLastChunkLastWaypoint(first.get());
    expectNear(second->position, {0, 0, 30});
    // The heading of 90 is taken over but not the roll of 20, so up stays up.
    expectNear(second->rotation * Vector3::up(), {0, 1, 0});
    expectNear(second->TransformLocalPositionToGlobal({0, 0, 10}), {10, 0, 30});
    EXPECT_FLOAT_EQ(second->absoluteDistance, first->Length());
    // The shape of the last waypoint is copied, but the direction stays the chunk's own; copying
    // that too would turn the road twice.
    EXPECT_EQ(second->waypoints[0].halfWidth, 9);
    expectNear(second->waypoints[0].forward(), {0, 0, 1});
}

TEST(Chunk, FlippedTwiceIsTheSame) {
    const auto chunk = chunkOf({at({3, 1, 0}, 25)});
    chunk->waypoints[0].leftSegment = {-5, -2};
    const auto mirrored = chunk->CloneConfiguration();
    // Mirrors left and right: x and the heading change sign, and the left floor corner (−5, −2)
    // becomes the right one (5, −2).
    mirrored->Flip();
    expectNear(mirrored->waypoints[0].position, {-3, 1, 0});
    expectNear(mirrored->waypoints[0].forward(), at({}, -25).forward());
    EXPECT_EQ(mirrored->waypoints[0].rightSegment, Vector2(5, -2));
    // The original is untouched, so the clone has waypoints of its own.
    expectNear(chunk->waypoints[0].position, {3, 1, 0});
    mirrored->Flip();
    expectNear(mirrored->waypoints[0].forward(), chunk->waypoints[0].forward());
}

TEST(Segment, HandsOutCopiesTrackByTrack) {
    SegmentSequence segment;
    const auto a = chunkOf({at({}), at({0, 0, 20})}), b = chunkOf({at({}), at({0, 0, 30})});
    // The second track names b twice, which shows whether chunks are told apart by number or by
    // object.
    segment.chunks = {{a}, {a, b, b}};
    segment.Init(1);
    std::vector<int32_t> numbers;
    while (segment.HasNextChunk(1)) {
        const auto chunk = segment.GetNextChunk(1);
        numbers.push_back(chunk->debugInfo.chunkNumber);
        // The chunk handed out is a copy, so looking for its address in the track finds nothing.
        EXPECT_EQ(segment.GetFirstTrackChunkNumber(chunk.get(), 1), -1);
    }
    EXPECT_THAT(numbers, testing::ElementsAre(0, 1, 2));
    // b is at 1 and 2; the first is given.
    EXPECT_EQ(segment.GetFirstTrackChunkNumber(b.get(), 1), 1);
    EXPECT_FALSE(segment.HasNextChunk(2));

    // The lengths before it add up: 20 + 30 = 50.
    expectNear(segment.GetTrackChunkByNumber(2, 1)->position, {0, 0, 50});
    EXPECT_FALSE(segment.GetTrackChunkByNumber(3, 1));
    EXPECT_FALSE(segment.GetTrackChunkByNumber(-1, 1));
    int32_t number;
    // The second chunk covers z from 20 to 50, so 35 falls into it, and it is placed at its start.
    expectNear(segment.FindClosestTrackChunk({0, 3, 35}, number, 1)->position, {0, 0, 20});
    EXPECT_EQ(number, 1);
    EXPECT_TRUE(segment.FindClosestTrackChunk({{0, 0, 60}, {1, 1, 1}}, number, 1));
    EXPECT_EQ(number, 2);
    EXPECT_FALSE(segment.FindClosestTrackChunk({{0, 0, 600}, {1, 1, 1}}, number, 1));
    // A failed search overwrites the number of the last hit.
    EXPECT_EQ(number, -1);

    // A chunk of one point ends every look-up, unless it's the one asked for.
    segment.chunks[1][2] = chunkOf({at({})});
    EXPECT_FALSE(segment.FindClosestTrackChunk({0, 3, 35}, number, 1));
    EXPECT_EQ(number, -1);
    EXPECT_FALSE(segment.GetTrackChunkByNumber(2, 1));
    // Here false goes in as the second argument, and the chunk comes back despite its single
    // point.
    EXPECT_TRUE(segment.GetTrackChunkByNumber(2, false, 1));
}

TEST(RoadMath, CircleThroughThreePoints) {
    // In a right triangle the centre is the middle of the longest side, here 2√2 long, so the
    // radius is √2.
    expectNear(Triangle::Excenter({}, {2, 0, 0}, {0, 2, 0}), {1, 1, 0});
    EXPECT_NEAR(Triangle::CircumcircleRaduis({}, {2, 0, 0}, {0, 2, 0}), std::sqrt(2.0f), 0.0001f);
}

TEST(Spline, IsMeasuredAlongItsLength) {
    auto& object = engine::SceneObject::create("Road");
    Spline& spline = object.add<Spline>();
    for (int i = 0; i < 3; ++i) {
        spline.nodes.push_back(&engine::SceneObject::create("Node", &object));
        spline.nodes[i]->setPosition({0, 0, 10.0f * i});
        spline.nodes[i]->setRotation(Quaternion::euler(0, 30.0f * i, 0));
    }
    // Called after the nodes are in place, as the lengths asked for below are measured from them.
    spline.Init();
    EXPECT_EQ(spline.lengthTotal, 20);
    const SplineTrackInfo place = spline.GetPointAtDistance(15);
    expectNear(place.position, {0, 0, 15});
    // 15 is past the node at 10, which has index 1, by 5.
    EXPECT_EQ(place.wayPointIndex, 1);
    EXPECT_EQ(place.deltaDistance, 5);
    expectNear(spline.GetPointAtDistance(25).position, {0, 0, 20});
    // Unlike the call above, this one goes on straight past the last node.
    expectNear(spline.GetPointAtLineDistance(25).position, {0, 0, 25});
    expectNear(spline.GetPointAtDistance(-1).position, {});
    // The 3 to the side doesn't count; a place before the start gives 0.
    EXPECT_EQ(spline.GetDistanceByPosition({3, 0, 12}), 12);
    EXPECT_EQ(spline.GetDistanceByPosition({0, 0, -5}), 0);
    expectNear(spline.GetForward(10, 20), {0, 0, 1});
    // Two equal distances span no direction, so the result is zero.
    expectNear(spline.GetForward(20, 20), {});
    // The turn runs a node ahead of the place: between nodes 0 and 1 it goes from node 1's heading
    // of 30 to node 2's 60, which gives 45 halfway, at 5.
    EXPECT_NEAR(spline.GetQuaternionAtDistance(0).eulerAngles().y, 30, 0.01);
    EXPECT_NEAR(spline.GetQuaternionAtDistance(5).eulerAngles().y, 45, 0.01);
}
