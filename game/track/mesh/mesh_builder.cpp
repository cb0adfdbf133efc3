/*
 * Collects vertices, their attributes and triangle indices in flat arrays and turns them into a
 * mesh. The counter vo ties it together: it is the index that the next row's first vertex will
 * get, so triangles and connectors are worked out from it before the row is appended.
 * CreateNewMesh or ReuseMesh has to come first, then the rows, then GetMesh. Connectors note
 * border vertices on the way, so that normals or tangents can be evened out across two strips
 * afterwards.
 */
#include "game/track/mesh/mesh_builder.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/mesh.h"

#include <utility>

namespace game {

void MeshBuilder::CreateNewMesh() {
    mesh = nullptr;
    vo = sidewallVertexOffset = trackEndOffset = 0;
    mergeSidewall = false;
    vertices.clear(), uvs.clear(), colors.clear(), triangles.clear();
    sidewallConnectors.clear(), tangents.clear();
}

void MeshBuilder::ReuseMesh(std::shared_ptr<engine::Mesh> target) {
    // Must come before the target is stored, as it drops the mesh held so far.
    CreateNewMesh();
    mesh = std::move(target);
    mesh->clear();
}

std::shared_ptr<engine::Mesh> MeshBuilder::GetMesh() {
    // Hands the mesh over, so the builder no longer refers to it. Without one to refill, a new one
    // is made.
    const auto result = mesh ? std::exchange(mesh, nullptr) : std::make_shared<engine::Mesh>();
    result->setPositions(vertices);
    result->setUvs(uvs);
    result->setColors(colors);
    result->setTriangles(triangles);
    // Normals are worked out from positions and triangles, so both have to be set by now.
    result->recalculateNormals();
    // The counter vo, the offsets, connectors and tangents stay as they are. Rows added now would
    // get indices that are too high, hence the reset before the next mesh.
    vertices.clear(), uvs.clear(), uv2s.clear(), colors.clear(), triangles.clear();
    return result;
}

// Colours and texture coordinates may be empty, as for colliders, which leaves their arrays
// shorter than the positions. The counter follows the positions alone.
void MeshBuilder::Append(std::span<const Vector3> points, std::span<const Color32> rowColors,
                         std::span<const Vector2> rowUvs, std::span<const Vector2> rowUv2s) {
    vertices.insert(vertices.end(), points.begin(), points.end());
    colors.insert(colors.end(), rowColors.begin(), rowColors.end());
    uvs.insert(uvs.end(), rowUvs.begin(), rowUvs.end());
    uv2s.insert(uv2s.end(), rowUv2s.begin(), rowUv2s.end());
    vo += static_cast<int32_t>(points.size());
}

template <size_t N> void MeshBuilder::Append(const MeshRow<N>& row, bool hasUv2s) {
    Append(row.points, row.colors, row.uvs,
           hasUv2s ? std::span<const Vector2>(row.uv2s) : std::span<const Vector2>());
}

void MeshBuilder::Join(size_t columns, size_t from, size_t to) {
    // The row before must have been appended last and have the same number of columns. With 4
    // columns and vo at 4, before is 0 and now is 4, so the first quad becomes 1, 0, 4 and 4, 5,
    // 1.
    const uint32_t now = static_cast<uint32_t>(vo), before = now - static_cast<uint32_t>(columns);
    for (uint32_t i = static_cast<uint32_t>(from); i < to; ++i)
        triangles.insert(triangles.end(),
                         {before + i + 1, before + i, now + i, now + i, now + i + 1, before + i + 1});
}

void MeshBuilder::Connect(int32_t left, int32_t right) {
    // Points at vertices that don't exist yet, so it has to run before the row is appended.
    sidewallConnectors.push_back(vo + left);
    sidewallConnectors.push_back(vo + right);
}

void MeshBuilder::StartDefaultTrack(const MeshRow<4>& row) {
    Connect(0, 3);
    trackEndOffset += 4;
    Append(row);
}
void MeshBuilder::AddDefaultTrack(const MeshRow<4>& row) {
    Join(4, 0, 3);
    // The Start operation resets nothing, so it can append later rows too, counting 4 more surface
    // vertices and one more pair of connectors each time.
    StartDefaultTrack(row);
}

void MeshBuilder::StartEmptyTrackCollider(const std::array<Vector3, 4>& points) {
    Connect(0, 3);
    trackEndOffset += 4;
    Append(points, {}, {});
}
void MeshBuilder::AddEmptyTrackCollider(const std::array<Vector3, 4>& points) {
    Join(4, 0, 3);
    StartEmptyTrackCollider(points);
}

void MeshBuilder::StartSharedQuads4(const MeshRow<5>& row) {
    mergeSidewall = true;
    sidewallVertexOffset = vo;
    Connect(0, 4);
    Append(row);
}
void MeshBuilder::AddSharedQuads4(const MeshRow<5>& row) {
    Join(5, 0, 4);
    // StartSharedQuads4 isn't used here, as it would move sidewallVertexOffset from the strip's
    // first row to this one.
    Connect(0, 4);
    Append(row);
}

void MeshBuilder::StartSharedQuads1(const MeshRow<2>& row) {
    sidewallVertexOffset = vo;
    Append(row);
}
void MeshBuilder::AddSharedQuads1(const MeshRow<2>& row) {
    Join(2, 0, 1);
    Append(row);
}

void MeshBuilder::StartSidewallWall(const MeshRow<4>& row) {
    sidewallVertexOffset = vo;
    // The second texture coordinates are left out, and no connectors are noted, so these walls
    // keep hard borders.
    Append(row, false);
}
void MeshBuilder::AddSidewallWall(const MeshRow<4>& row) {
    // Columns 1 and 2 aren't joined, which leaves the gap open for the road.
    Join(4, 0, 1);
    Join(4, 2, 3);
    Append(row, false);
}

void MeshBuilder::StartSidewallHill(const MeshRow<4>& row) {
    mergeSidewall = true;
    sidewallVertexOffset = vo;
    // The inner edges of both strips, the ones next to the gap, are to be merged.
    Connect(1, 2);
    Append(row);
}
void MeshBuilder::AddSidewallHill(const MeshRow<4>& row) {
    Join(4, 0, 1);
    Join(4, 2, 3);
    Connect(1, 2);
    Append(row);
}

void MeshBuilder::StartEndless(const VerticesAttribute& row) {
    mergeSidewall = true;
    sidewallVertexOffset = vo;
    Append(row.vertices, row.colors, row.uvs);
}
void MeshBuilder::AddEndless(const VerticesAttribute& row) {
    Join(row.vertices.size(), 0, row.vertices.size() - 1);
    // Unlike with the shared quads, this moves sidewallVertexOffset on, so it marks the latest
    // row.
    StartEndless(row);
}

void MeshBuilder::StartSidewallEndless(std::span<const VerticesAttribute> strips) {
    for (const VerticesAttribute& strip : strips) Append(strip.vertices, strip.colors, strip.uvs);
}
void MeshBuilder::AddSidewallEndless(std::span<const VerticesAttribute> strips) {
    sidewallVertexOffset = vo;
    // All strips of a row lie one after another and are joined as one long row, leaving out the
    // quads between strips. Strips of 3 and 2 vertices make 5 columns, joined from 0 to 2 and from
    // 3 to 4.
    size_t columns = 0, first = 0;
    for (const VerticesAttribute& strip : strips) columns += strip.vertices.size();
    for (const VerticesAttribute& strip : strips) {
        Join(columns, first, first + strip.vertices.size() - 1);
        first += strip.vertices.size();
    }
    StartSidewallEndless(strips);
}

void MeshBuilder::AddQuadNCT(const std::array<Vector3, 4>& p, const std::array<Color32, 4>& quadColors,
                             const std::array<Vector2, 4>& quadUvs, TriangleOrder order) {
    const uint32_t v = static_cast<uint32_t>(vo);
    if (order == TriangleOrder::Clockwise)
        triangles.insert(triangles.end(), {v, v + 1, v + 2, v + 2, v + 3, v});
    else
        triangles.insert(triangles.end(), {v + 2, v + 1, v, v, v + 3, v + 2});
    const Vector3 last = p[3] - p[2];
    // One tangent per vertex, along the side that starts there. The fourth vertex shares the third
    // one's.
    for (const Vector3 side : {p[1] - p[0], p[2] - p[1], last, last})
        tangents.push_back(GetTangent(side.normalized()));
    Append(p, quadColors, quadUvs);
}

void MeshBuilder::SetTrackNormalEndpoints(Vector3 start, Vector3 end) {
    startNormal = start.normalized();
    endNormal = end.normalized();
}

void MeshBuilder::SmoothTrackEndpoints() {
    std::vector<Vector3> normals = mesh->normals();
    for (size_t i = 0; i < 4; ++i) {
        normals.at(i) = startNormal;
        // With trackEndOffset at 40 the last row is vertices 36 to 39. A single row keeps the
        // start normal.
        if (trackEndOffset > 4) normals.at(static_cast<size_t>(trackEndOffset) - 4 + i) = endNormal;
    }
    mesh->setNormals(normals);
}

template <class Merge> void MeshBuilder::EachConnectedPair(Merge merge) const {
    // The first half of the connectors belongs to one strip, the second half to the other, both in
    // the same row order. Two surface rows followed by two hill rows give 0, 3, 4, 7, 9, 10, 13,
    // 14, which pairs 0 with 9, 3 with 10, 4 with 13 and 7 with 14.
    const size_t count = sidewallConnectors.size();
    if (count % 2)
        engine::logWarning(engine::str("Missing sidewall vertices to merge: ", count));
    else if (mergeSidewall)
        for (size_t i = 0; i < count / 2; ++i)
            merge(static_cast<size_t>(sidewallConnectors[i]),
                  static_cast<size_t>(sidewallConnectors[i + count / 2]));
}

void MeshBuilder::SmoothSidewallTangents() {
    EachConnectedPair([this](size_t a, size_t b) {
        const Vector4 x = tangents.at(a), y = tangents.at(b);
        Vector4 sum{x.x + y.x, x.y + y.y, x.z + y.z, x.w + y.w};
        const float length = std::sqrt(sum.x * sum.x + sum.y * sum.y + sum.z * sum.z + sum.w * sum.w);
        // Opposite tangents cancel out, so a sum near zero becomes zero instead of being divided
        // by its length.
        for (int i = 0; i < 4; ++i) sum[i] = length > 1e-5f ? sum[i] / length : 0;
        tangents[a] = tangents[b] = sum;
    });
}

void MeshBuilder::MergeSidewallNormals() {
    std::vector<Vector3> normals = mesh->normals();
    EachConnectedPair([&](size_t a, size_t b) {
        // Both vertices get the same averaged normal, so the light shows no edge where the strips
        // touch.
        normals.at(a) = normals.at(b) = (normals.at(a) + normals.at(b)).normalized();
    });
    mesh->setNormals(normals);
}

}
