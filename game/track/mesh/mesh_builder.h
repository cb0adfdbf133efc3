#pragma once

#include "engine/base/math.h"

#include <array>
#include <memory>
#include <span>
#include <vector>

namespace engine {
class Mesh;
}

namespace game {

using engine::Color32;
using engine::Vector2;
using engine::Vector3;
using engine::Vector4;

// One cross-section of a strip, from left to right.
template <size_t N> struct MeshRow {
    std::array<Vector3, N> points;
    std::array<Color32, N> colors;
    std::array<Vector2, N> uvs, uv2s;

    MeshRow(const std::array<Vector3, N>& points, Color32 color, const std::array<Vector2, N>& uvs,
            const std::array<Vector2, N>& uv2s)
        : points(points), uvs(uvs), uv2s(uv2s) {
        colors.fill(color);
    }
};

// A row of vertices of any length.
struct VerticesAttribute {
    std::vector<Vector3> vertices;
    std::vector<Color32> colors;
    std::vector<Vector2> uvs;
};

// Collects one mesh, row by row along the road. The first row of a strip is given to a Start operation, each
// later one to the Add operation of the same name, which joins it to the row before. Reset it before each
// mesh.
class MeshBuilder {
public:
    enum class TriangleOrder : int32_t { Clockwise, Counterclockwise };

    std::vector<Vector3> vertices;
    std::vector<Vector2> uvs, uv2s; // the second ones don't reach the mesh
    std::vector<Color32> colors;
    std::vector<uint32_t> triangles;
    std::vector<Vector4> tangents;
    std::vector<int32_t> sidewallConnectors; // vertices that MergeSidewallNormals pairs
    bool mergeSidewall = false;
    int32_t trackEndOffset = 0; // behind the surface's vertices
    Vector3 startNormal, endNormal;
    int32_t vo = 0; // vertices added so far
    int32_t sidewallVertexOffset = 0;

    void CreateNewMesh();
    // Empties the mesh and fills it again.
    void ReuseMesh(std::shared_ptr<engine::Mesh> mesh);
    // Writes what was collected, with normals and bounds, and forgets it.
    std::shared_ptr<engine::Mesh> GetMesh();
    bool IsEmpty() const { return vertices.empty(); }
    void Clear() { mesh = nullptr; }

    // The running surface.
    void StartDefaultTrack(const MeshRow<4>& row);
    void AddDefaultTrack(const MeshRow<4>& row);
    void StartEmptyTrackCollider(const std::array<Vector3, 4>& points);
    void AddEmptyTrackCollider(const std::array<Vector3, 4>& points);
    // A strip of four, and of one.
    void StartSharedQuads4(const MeshRow<5>& row);
    void AddSharedQuads4(const MeshRow<5>& row);
    void StartSharedQuads1(const MeshRow<2>& row);
    void AddSharedQuads1(const MeshRow<2>& row);
    // Two strips, with a gap between the second and the third point.
    void StartSidewallWall(const MeshRow<4>& row);
    void AddSidewallWall(const MeshRow<4>& row);
    void StartSidewallHill(const MeshRow<4>& row);
    void AddSidewallHill(const MeshRow<4>& row);
    // A strip of any width, and several side by side. Rows of one strip are equally long.
    void StartEndless(const VerticesAttribute& row);
    void AddEndless(const VerticesAttribute& row);
    void StartSidewallEndless(std::span<const VerticesAttribute> strips);
    void AddSidewallEndless(std::span<const VerticesAttribute> strips);
    // On its own.
    void AddQuadNCT(const std::array<Vector3, 4>& points, const std::array<Color32, 4>& colors,
                    const std::array<Vector2, 4>& uvs, TriangleOrder order);

    // For smooth borders. They work on the mesh that is being refilled and its normals as they are.
    void SetTrackNormalEndpoints(Vector3 start, Vector3 end);
    void SmoothTrackEndpoints();
    void SmoothSidewallTangents();
    void MergeSidewallNormals();
    static Vector4 GetTangent(Vector3 v) { return {v.x, v.y, v.z, 0}; }

private:
    void Append(std::span<const Vector3> points, std::span<const Color32> colors,
                std::span<const Vector2> uvs, std::span<const Vector2> uv2s = {});
    template <size_t N> void Append(const MeshRow<N>& row, bool hasUv2s = true);
    // Joins the columns `from` to `to` of the next row, which has `columns`, to the row before.
    void Join(size_t columns, size_t from, size_t to);
    void Connect(int32_t left, int32_t right);
    template <class Merge> void EachConnectedPair(Merge merge) const;

    std::shared_ptr<engine::Mesh> mesh;
};

}
