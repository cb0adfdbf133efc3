/*
 * Checks how MeshBuilder turns rows of vertices into triangles and meshes. A Start call lays the
 * first row, and an Add call lays another and joins it to the one before, so the order of calls
 * decides the indices. GetMesh hands the result over and empties the builder, while ReuseMesh
 * makes it fill an existing mesh again.
 */
#include "tests/game/track/mesh/road.h"

#include "engine/render/mesh.h"

#include <gmock/gmock.h>

using engine::Vector3;
using testing::ElementsAre;

namespace {

constexpr engine::Color32 white{255, 255, 255, 255};

// Points lie 1 apart along x from 0, so a column's index is also its x.
template <size_t N> MeshRow<N> rowAt(float z) {
    std::array<Vector3, N> points;
    for (size_t i = 0; i < N; ++i) points[i] = {static_cast<float>(i), 0, z};
    return {points, white, {}, {}};
}

}

TEST(MeshBuilder, JoinsRowsFromLeftToRight) {
    MeshBuilder builder;
    builder.StartDefaultTrack(rowAt<4>(0));
    builder.AddDefaultTrack(rowAt<4>(1));
    // The rows are 0 to 3 and 4 to 7. The first square, between columns 0 and 1, is the triangles
    // 1 0 4 and 4 5 1.
    EXPECT_THAT(builder.triangles, ElementsAre(1, 0, 4, 4, 5, 1, 2, 1, 5, 5, 6, 2, 3, 2, 6, 6, 7, 3));
    builder.AddDefaultTrack(rowAt<4>(2));
    EXPECT_EQ(builder.triangles.size(), 36u);
    EXPECT_EQ(builder.trackEndOffset, 12);
    // The two outer columns of each row, where side walls meet the road.
    EXPECT_THAT(builder.sidewallConnectors, ElementsAre(0, 3, 4, 7, 8, 11));

    builder.CreateNewMesh();
    builder.StartSidewallWall(rowAt<4>(0));
    builder.AddSidewallWall(rowAt<4>(1));
    // The four points are two separate walls, so columns 1 and 2 are not joined.
    EXPECT_THAT(builder.triangles, ElementsAre(1, 0, 4, 4, 5, 1, 3, 2, 6, 6, 7, 3));
}

TEST(MeshBuilder, SeveralStripsStayApart) {
    const VerticesAttribute two{{{0, 0, 0}, {1, 0, 0}}, {white, white}, {{}, {}}};
    const VerticesAttribute three{{{5, 0, 0}, {6, 0, 0}, {7, 0, 0}}, {white, white, white}, {{}, {}, {}}};
    const std::array strips{two, three};
    MeshBuilder builder;
    builder.StartSidewallEndless(strips);
    builder.AddSidewallEndless(strips);
    // A row has 2 + 3 = 5 vertices. Nothing joins 1 to 2, where one strip ends and the next
    // begins.
    EXPECT_THAT(builder.triangles, ElementsAre(1, 0, 5, 5, 6, 1, 3, 2, 7, 7, 8, 3, 4, 3, 8, 8, 9, 4));
}

TEST(MeshBuilder, RefillsAMesh) {
    MeshBuilder builder;
    builder.StartSharedQuads4(rowAt<5>(0));
    builder.AddSharedQuads4(rowAt<5>(1));
    const auto mesh = builder.GetMesh();
    EXPECT_TRUE(builder.IsEmpty());
    EXPECT_EQ(mesh->vertexCount(), 10);
    EXPECT_EQ(mesh->normals()[0], Vector3::up());
    builder.ReuseMesh(mesh);
    EXPECT_EQ(mesh->vertexCount(), 0);
    builder.StartSharedQuads1(rowAt<2>(0));
    EXPECT_EQ(builder.GetMesh(), mesh);
    EXPECT_EQ(mesh->vertexCount(), 2);
}

TEST(MeshBuilder, FreeQuadsFaceAsAsked) {
    // The last two corners coincide, which leaves one triangle of area 0.5 and an edge without
    // direction.
    const std::array<Vector3, 4> corners{Vector3(0, 0, 0), {0, 0, 1}, {1, 0, 1}, {1, 0, 1}};
    MeshBuilder builder;
    builder.AddQuadNCT(corners, {}, {}, MeshBuilder::TriangleOrder::Clockwise);
    EXPECT_GT(areaSeenFrom(builder, Vector3::up()), 0.4f);
    // A tangent divided by a length of zero would be NaN, which is not equal to 0.
    EXPECT_EQ(builder.tangents[2].x + builder.tangents[2].y + builder.tangents[2].z, 0);
    builder.CreateNewMesh();
    builder.AddQuadNCT(corners, {}, {}, MeshBuilder::TriangleOrder::Counterclockwise);
    EXPECT_EQ(areaSeenFrom(builder, Vector3::up()), 0);
}

TEST(MeshBuilder, SmoothsBorders) {
    MeshBuilder builder;
    builder.StartDefaultTrack(rowAt<4>(0));
    builder.AddDefaultTrack(rowAt<4>(1));
    const auto mesh = builder.GetMesh();
    builder.ReuseMesh(mesh);
    builder.StartDefaultTrack(rowAt<4>(0));
    builder.AddDefaultTrack(rowAt<4>(1));
    mesh->setNormals(std::vector<Vector3>(8, Vector3::up()));
    builder.SetTrackNormalEndpoints({0, 0, -2}, {});
    builder.SmoothTrackEndpoints();
    EXPECT_EQ(mesh->normals()[3], Vector3(0, 0, -1));
    // An endpoint normal of zero must stay zero, while the one of length 2 came out with length 1.
    EXPECT_EQ(mesh->normals()[4], Vector3());

    builder.mergeSidewall = true;
    builder.MergeSidewallNormals(); // pairs 0 with 4, and 3 with 7
    EXPECT_EQ(mesh->normals()[4], Vector3(0, 0, -1));
    // Five connectors no longer make whole groups of four. Vertex 5 is no connector and must be
    // left alone.
    builder.sidewallConnectors.push_back(0);
    builder.MergeSidewallNormals();
    EXPECT_EQ(mesh->normals()[5], Vector3());
}
