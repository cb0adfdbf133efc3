/*
 * Runs mesh generators for surfaces, shoulders, walls and halls over short rows of cross sections
 * and checks vertices, texture coordinates and areas. Built takes a generator, points from
 * straight, a material and, where the start depends on it, the chunk before; it then holds the
 * mesh to see and the one for the collider. Unless a test says otherwise the road is 12 wide, with
 * dividers at -2 and 2 and cross sections 8 apart, and the expected numbers follow from that. An
 * area seen from one side also proves which way the triangles face.
 */
#include "tests/game/track/data/errors.h"
#include "tests/game/track/mesh/road.h"

#include "game/track/data/extra_sidewall_mesh_generator.h"
#include "game/track/data/road_shoulder_mesh_generator.h"
#include "game/track/data/sidewall_mesh_generator.h"
#include "game/track/data/waypoint_modifier.h"

#include <gmock/gmock.h>

using engine::Vector3;
using testing::ElementsAre;
using testing::FloatNear;
using testing::Pointwise;

namespace {

// Every n-th value: of one column, when rows have n vertices.
std::vector<float> every(size_t n, const std::vector<float>& values, size_t first = 0) {
    std::vector<float> some;
    for (size_t i = first; i < values.size(); i += n) some.push_back(values[i]);
    return some;
}

// As shares of a texture window.
std::vector<float> shares(std::vector<float> values, float from, float to) {
    // The window may run downwards: from 0.96875 to 0.9072265625, the first becomes 0 and the
    // second 1. The two ends must differ.
    for (float& value : values) value = (value - from) / (to - from);
    return values;
}

void expectNear(const std::vector<float>& values, const std::vector<float>& expected) {
    // Pointwise also fails when the lengths differ, so the number of rows is checked along with
    // the values.
    EXPECT_THAT(values, Pointwise(FloatNear(0.0001f), expected));
}

}

TEST(RoadSurface, TextureRunsToAndFroThroughItsWindow) {
    TrackMeshGeneratorDefault surface;
    const Built built(surface, straight(7), addMaterial(TrackMaterialType::Snow));
    // Each gap of 8 takes a quarter of the window. After four gaps the end is reached, and the
    // texture runs back instead of jumping to the start.
    expectNear(shares(every(4, built.vs()), 0.96875f, 0.9072265625f),
               {0, 0.25f, 0.5f, 0.75f, 1, 0.75f, 0.5f});
    // The dividers lie in it as on the road.
    std::vector<float> us = built.us();
    // One row is enough, as the columns are the same in each.
    us.resize(4);
    expectNear(shares(us, 0, 511 / 1024.0f), {0, 1 / 3.0f, 2 / 3.0f, 1});
    EXPECT_NEAR(areaSeenFrom(built.mesh, Vector3::up()), 12 * 48, 0.01f);
    // Left empty because the visible mesh can serve as collider itself.
    EXPECT_TRUE(built.collider.IsEmpty());
}

TEST(RoadSurface, TextureGoesOnInTheNextChunkOfItsKind) {
    const TrackMaterial& material = addMaterial(TrackMaterialType::Snow);
    // Tells where in the window a chunk begins after a chunk with the given surface. With isSame
    // the chunk before and the new one share one generator object.
    const auto startAfter = [&](std::shared_ptr<TrackMeshGenerator> last, bool isSame = false) {
        TrackChunk lastChunk;
        lastChunk.trackMeshGenerator = last;
        TrackMeshGeneratorDefault first, second;
        // Built just for what it leaves behind: two gaps of a quarter end at 0.5. The next surface
        // is another object and still goes on from there, so the place is not kept in the
        // generator alone.
        static_cast<void>(Built(first, straight(3), material));
        const Built built(isSame ? static_cast<TrackMeshGenerator&>(*last) : second, straight(3), material,
                          &lastChunk);
        return (0.96875f - built.vs()[0]) / (0.96875f - 0.9072265625f);
    };
    EXPECT_NEAR(startAfter(std::make_shared<TrackMeshGeneratorDefault>()), 0.5f, 0.0001f);
    EXPECT_NEAR(startAfter(std::make_shared<TrackMeshGeneratorDefault>(), true), 0.5f, 0.0001f);
    // After another kind of surface, or none, the texture starts afresh.
    EXPECT_NEAR(startAfter(std::make_shared<TrackMeshGeneratorWater>()), 0, 0.0001f);
    EXPECT_NEAR(startAfter(nullptr), 0, 0.0001f);
}

TEST(RoadSurface, PaintsWhatNobodyCanRunOn) {
    auto points = straight(4);
    // Two cross sections in one place leave a gap without length. The row that ends it, from
    // vertex 8 on, turns red, while the row before stays white.
    points[2] = points[1];
    TrackMeshGeneratorDefault surface;
    const Built built(surface, points, addMaterial(TrackMaterialType::Snow));
    EXPECT_EQ(built.mesh.colors[4], (engine::Color32{255, 255, 255, 255}));
    EXPECT_EQ(built.mesh.colors[8], (engine::Color32{255, 0, 0, 255}));
}

TEST(RoadSurface, LanesCanBeLeftOut) {
    const TrackMaterial& material = addMaterial(TrackMaterialType::Snow);
    TrackMeshGeneratorDefault surface;
    surface.isEmptyMiddle = true;
    const Built sides(surface, straight(3), material);
    for (const Vector3& vertex : sides.mesh.vertices) EXPECT_GE(std::abs(vertex.x), 2 - 0.001f);
    // Without the middle 4, a width of 8 remains over two gaps of 8.
    EXPECT_NEAR(areaSeenFrom(sides.mesh, Vector3::up()), 8 * 16, 0.01f);

    // Lanes are thirds of the width wherever the dividers are, also when both cuts fall into one part.
    auto points = straight(3);
    for (size_t i = 0; i < points.size(); ++i) {
        // The left divider wanders over -5, -3 and -1 while the cuts stay at -2 and 2. In the
        // first two rows both cuts lie between the dividers; in the last, one lies left of them.
        points[i].leftSegment.x = -5 + static_cast<float>(i) * 2;
        points[i].rightSegment.x = 5;
    }
    surface.isEmptyMiddle = false;
    surface.isEmptyLeft = surface.isEmptyRight = true;
    const Built middle(surface, points, material);
    for (const Vector3& vertex : middle.mesh.vertices) EXPECT_LE(std::abs(vertex.x), 2 + 0.001f);
    EXPECT_NEAR(areaSeenFrom(middle.mesh, Vector3::up()), 4 * 16, 0.01f);

    surface.isEmptyMiddle = true;
    EXPECT_TRUE(Built(surface, points, material).mesh.IsEmpty());
    // A road without width must give an area of 0. A division by the width could give NaN, which
    // would fail here.
    for (TrackPoint& point : points) point.left = point.right = point.leftSegment = point.rightSegment;
    surface.isEmptyMiddle = false;
    EXPECT_EQ(areaSeenFrom(Built(surface, points, material).mesh, Vector3::up()), 0);
}

TEST(RoadSurface, RiversAreGridsOverAFlatCollider) {
    auto points = straight(3);
    points[1].left.x = -9; // 7 beside the divider: two more squares
    TrackMeshGeneratorDefault surface;
    const Built built(surface, points, addMaterial(TrackMaterialType::River));
    EXPECT_EQ(built.collider.vertices.size(), 12u);
    // Squares are about 2 wide: 4 for the widened left lane and 2 for each of the others make 8,
    // so a row has 9 vertices. The widest row sets the number for all three, as a grid needs equal
    // rows.
    ASSERT_EQ(built.mesh.vertices.size(), 3u * 9);
    // The bulge of 3 in the middle row adds two triangles, each 3 wide and 8 long.
    EXPECT_NEAR(areaSeenFrom(built.mesh, Vector3::up()), 12 * 16 + 3 * 8, 0.01f);
    const auto us = built.us();
    EXPECT_NEAR(us[0], 1, 0.0001f);
    EXPECT_NEAR(us[8], 0, 0.0001f);
    expectNear(every(9, built.vs()), {0, 0.25f, 0.5f});
}

TEST(RoadSurface, PipesHangBelowTheRoad) {
    TrackMeshGeneratorDefault3D pipes;
    pipes.showCenterTrack = true;
    const Built middle(pipes, straight(3), addMaterial(TrackMaterialType::钢管));
    ASSERT_EQ(middle.mesh.vertices.size(), 15u);
    // The pipe is 1 thick with its top at road height. The ring ends where it began, so a row has
    // 5 vertices and three rows make 15.
    const std::array ring{Vector3(-0.5f, 0), Vector3(0.5f, 0), Vector3(0.5f, -1), Vector3(-0.5f, -1),
                          Vector3(-0.5f, 0)};
    for (size_t i = 0; i < ring.size(); ++i)
        EXPECT_LT(distance(middle.mesh.vertices[i], ring[i]), 0.001f) << i;
    // From each side one face is seen, 1 wide and 16 long, so no face is missing or turned
    // inwards.
    for (const Vector3 side : {Vector3::up(), -Vector3::up(), Vector3::right(), -Vector3::right()})
        EXPECT_NEAR(areaSeenFrom(middle.mesh, side), 16, 0.01f);
    // The strip to run on is as wide as the distance between pipes.
    EXPECT_NEAR(areaSeenFrom(middle.collider, Vector3::up()), 2 * 16, 0.01f);

    pipes.showLeftTrack = pipes.showRightTrack = true;
    pipes.trackDis = 5;
    auto points = straight(2);
    for (TrackPoint& point : points)
        point.left = point.leftSegment + Vector3(0, 4); // steep beside the divider
    const Built all(pipes, points, addMaterial(TrackMaterialType::Snow));
    // The distance is measured along the cross section: of the 5, 2 lead to the divider and the
    // other 3 go up the steep part.
    EXPECT_LT(distance((all.mesh.vertices[0] + all.mesh.vertices[1]) / 2, Vector3(-2, 3)), 0.001f);
    // Pipes follow one another whole. With two rows of 5 each, the third begins at vertex 20.
    EXPECT_LT(distance((all.mesh.vertices[20] + all.mesh.vertices[21]) / 2, Vector3(5, 0)), 0.001f);
}

TEST(RoadSurface, WaterIsASheet) {
    const TrackMaterial& water =
        addMaterial(TrackMaterialType::Water, engine::Describe::of<TrackMaterialWater>());
    TrackMeshGeneratorWater sheet;
    const Built narrow(sheet, straight(4, 3), water);
    // The texture covers 64, so a gap of 8 is an eighth. The second argument of straight is half
    // the width, which gives 6 / 64 across.
    expectNear(every(2, narrow.vs()), {0, 0.125f, 0.25f, 0.375f});
    EXPECT_NEAR(narrow.us()[1], 6 / 64.0f, 0.0001f);
    // A very wide sheet is one single square, whatever the number of cross sections.
    EXPECT_EQ(Built(sheet, straight(10, 600), water).mesh.triangles.size(), 6u);

    Errors errors;
    // A material of the wrong kind is reported and leaves the mesh empty.
    EXPECT_TRUE(Built(sheet, straight(4), addMaterial(TrackMaterialType::Snow)).mesh.IsEmpty());
    EXPECT_THAT(errors.lines, ElementsAre("错误: 道路类型应设为Water类型!"));
}

TEST(RoadSurface, EmptyOnesMayStillCarry) {
    const TrackMaterial& material = addMaterial(TrackMaterialType::Snow);
    TrackMeshGeneratorEmpty empty;
    EXPECT_TRUE(Built(empty, straight(3), material).collider.IsEmpty());
    empty.needCollider = true;
    const Built built(empty, straight(3), material);
    EXPECT_TRUE(built.mesh.IsEmpty());
    EXPECT_EQ(built.collider.vertices.size(), 12u);
    // The collider is not drawn, so it carries no texture coordinates.
    EXPECT_TRUE(built.collider.uvs.empty());
}

TEST(RoadShoulder, RepeatsItsTexture) {
    TrackMaterial& material = addMaterial(TrackMaterialType::Snow);
    // A rectangle of 1025 makes the window run from 0 to 1, so the values can be read directly.
    material.rightRoadShoulder = {{{0, 0, 1025, 1025}, 32, 3, 90, false, false}};
    material.leftRoadShoulder = {{{0, 0, 1025, 1025}, 8, 3, 0, true, true}};
    RoadShoulderMeshGeneratorDefult shoulder;
    shoulder.SetRoadShoulderAttribute(false, {1, 0.5f}, 0);
    const Built right(shoulder, straight(6), material);
    // The texture is 32 long, or four gaps. Where it ends the row is laid twice, with 0 and again
    // with 1, so six cross sections make seven rows.
    expectNear(every(2, right.vs()), {1, 0.75f, 0.5f, 0.25f, 0, 1, 0.75f});
    // The road's edge at 6 moves by the offset of 1 and 0.5. Upright, the width of 3 becomes
    // height.
    EXPECT_LT(distance(right.mesh.vertices[0], Vector3(7, 0.5f)), 0.001f);
    EXPECT_LT(distance(right.mesh.vertices[1], Vector3(7, 3.5f)), 0.001f);

    shoulder.SetRoadShoulderAttribute(true, {}, 0);
    const Built left(shoulder, straight(4), material);
    // At a length of 8 the texture ends at each cross section, so the two inner ones are doubled:
    // six rows out of four. The flags turn both directions round.
    expectNear(every(2, left.vs()), {0, 1, 0, 1, 0, 1});
    expectNear({left.us()[0], left.us()[1]}, {1, 0});
    EXPECT_NEAR(areaSeenFrom(left.mesh, Vector3::up()), 3 * 24, 0.01f);
    shoulder.showLeftShoulder = false;
    EXPECT_TRUE(Built(shoulder, straight(4), material).mesh.IsEmpty());
}

TEST(SideWall, WallsCloseWhereTheyEnd) {
    const TrackMaterial& material = addMaterial(TrackMaterialType::Snow);
    const auto built = [&](std::shared_ptr<SidewallMeshGenerator> last, float height) {
        TrackChunk lastChunk;
        lastChunk.sidewallMeshGenerator = last;
        SidewallMeshGeneratorWall wall;
        wall.sideWallHeight = height;
        return Built(wall, straight(3), material, &lastChunk).mesh;
    };
    const auto ahead = [](const MeshBuilder& mesh) { return areaSeenFrom(mesh, Vector3::forward()); };
    const auto behind = [](const MeshBuilder& mesh) { return areaSeenFrom(mesh, -Vector3::forward()); };
    const auto high = std::make_shared<SidewallMeshGeneratorWall>();
    // Three rows of 4 and nothing more: a wall as high as the one before, or without one before,
    // is not closed.
    EXPECT_EQ(built(high, 200).vertices.size(), 12u);
    EXPECT_EQ(built(nullptr, 200).vertices.size(), 12u);

    const MeshBuilder lower = built(high, 150);
    // The panel spans the 12 between the walls. From ahead it closes the last wall at 200, and
    // from behind it closes this one at 150.
    EXPECT_NEAR(ahead(lower), 12 * 200, 0.1f);
    EXPECT_NEAR(behind(lower), 12 * 150, 0.1f);
    const MeshBuilder afterCave = built(std::make_shared<SidewallMeshGeneratorCave>(), 150);
    // After a cave just the new wall is closed.
    EXPECT_EQ(ahead(afterCave), 0);
    EXPECT_NEAR(behind(afterCave), 12 * 150, 0.1f);
    // Low walls show the upper part of their texture.
    const MeshBuilder low = built(nullptr, 100);
    // A height of 100 is half of the full 200 and takes half of the window.
    EXPECT_NEAR(low.uvs[1].y - low.uvs[0].y, 255 / 1024.0f / 2, 0.0001f);
}

TEST(SideWall, CavesAreSeenFromInside) {
    TrackMaterial& material = addMaterial(TrackMaterialType::Snow);
    SidewallMeshGeneratorCave cave;
    cave.roofWidthPercent = 0.5f;
    cave.Offset({1, 0}, {3, 0});
    const Built built(cave, straight(2), material);
    // The offsets move the feet from 6 to 9 and from -6 to -7, so the middle lies at 1. The points
    // run from right to left.
    const std::array section{Vector3(9, 0), Vector3(6, 17), Vector3(1, 22), Vector3(-4, 17), Vector3(-7, 0)};
    for (size_t i = 0; i < section.size(); ++i)
        EXPECT_LT(distance(built.mesh.vertices[i], section[i]), 0.001f) << i;
    // From below the whole width of 16 between the feet is covered; from above there is nothing to
    // see.
    EXPECT_NEAR(areaSeenFrom(built.mesh, -Vector3::up()), 16 * 8, 0.01f);
    EXPECT_EQ(areaSeenFrom(built.mesh, Vector3::up()), 0);
}

TEST(SideWall, HillsGrowFromTheLastOne) {
    const TrackMaterial& material = addMaterial(TrackMaterialType::Snow);
    TrackChunk lastChunk;
    const auto last = std::make_shared<SidewallMeshGeneratorHill>();
    last->sidewallLength = 100;
    lastChunk.sidewallMeshGenerator = last;
    SidewallMeshGeneratorHill hill;
    // Upright, so that the length of the slope can be read as height.
    hill.sidewallAngle = 90;
    const Built built(hill, straight(9), material, &lastChunk);
    EXPECT_NEAR(built.mesh.vertices[0].y, 100, 0.01f);
    // Growing from 100 to 200 over eight gaps adds 12.5 per row. With 4 vertices to a row, vertex
    // 4 begins the second row and 35 ends the last.
    EXPECT_NEAR(built.mesh.vertices[4].y, 112.5f, 0.01f);
    EXPECT_NEAR(built.mesh.vertices[35].y, 200, 0.01f);
}

TEST(SideWall, HallsTakeEveryFourthCrossSection) {
    const TrackMaterial& material = addMaterial(TrackMaterialType::Snow);
    ExtraSidewallMeshGeneratorBigCave hall;
    const auto places = [&](size_t count) {
        std::vector<int> rows;
        const Built built(hall, straight(count), material);
        // A cross section of the hall has 5 vertices, so the first of each tells which cross
        // section of the road it stands on.
        for (size_t i = 0; i < built.mesh.vertices.size(); i += 5)
            rows.push_back(engine::roundToInt(built.mesh.vertices[i].z / 8));
        return rows;
    };
    // The last cross section is always taken, so that the hall reaches the end of the chunk, but
    // not twice when it is a fourth one anyway.
    EXPECT_THAT(places(10), ElementsAre(0, 4, 8, 9));
    EXPECT_THAT(places(9), ElementsAre(0, 4, 8));
    EXPECT_THAT(places(3), ElementsAre(0, 2));
    const Built built(hall, straight(2), material);
    EXPECT_LT(distance(built.mesh.vertices[0], Vector3(200, -370)), 0.001f);
    EXPECT_LT(distance(built.mesh.vertices[2], Vector3(0, 130)), 0.001f);
}

TEST(WaypointModifier, LampsStandApart) {
    std::vector<TrackWaypoint> waypoints(5);
    const std::array distances{0.0f, 10.0f, 20.0f, 30.0f, 51.0f};
    for (size_t i = 0; i < 5; ++i) waypoints[i].trackDistanceAbsolute = distances[i];
    TrackChunk chunk;
    WaypointModifierCaveLighting().Modify(chunk, waypoints);
    std::vector<int> light;
    for (const TrackWaypoint& waypoint : waypoints) light.push_back(waypoint.sidewallColor.r);
    // 255 is lit and 128 is dark. Counted from the last lamp, 20 is still too near, while 30 and
    // then 51 - 30 = 21 are far enough.
    EXPECT_THAT(light, ElementsAre(255, 128, 128, 255, 255));
}
