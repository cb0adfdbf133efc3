/*
 * Builds the vertical side walls below the shoulders' edges and closes the road's cross-section
 * where a wall begins, ends or changes its height. Here the texture runs along the road in U,
 * while V spans the wall's height. At a change the old wall's end cap comes first, then the new
 * wall's start cap, then its rows; all of them read the shared run.
 */
#include "game/track/mesh/generators/sidewall_shape.h"
#include "game/track/mesh/mesh_builder.h"
#include "game/track/mesh/texture_run.h"

namespace game {
namespace {

TextureRun run;

// Low walls show the upper part of the texture, high ones stretch all of it.
TextureWindow WindowOf(float height, const TrackMaterial& material) {
    // A wall of height 1 with WallTextureMinHeight 4 gets the top quarter of the window. The
    // division is reached only below the minimum, so for heights from 0 up the divisor is
    // positive.
    TextureWindow window(material.WallTextureRect, material);
    if (height < material.WallTextureMinHeight)
        window.bottom = window.top + (window.bottom - window.top) * (height / material.WallTextureMinHeight);
    return window;
}

// Closes the road's cross-section, seen from behind or from ahead.
void AddCap(const SidewallMeshGeneratorWall& wall, MeshBuilder& builder, const TrackPoint& point,
            const TrackMaterial& material, MeshBuilder::TriangleOrder order) {
    const ShoulderEdges outer(point, wall);
    const Vector3 left = point.leftSegment + outer.left - point.left;
    const Vector3 right = point.rightSegment + outer.right - point.right;
    const Vector3 down = point.normal * -wall.sideWallHeight;
    const TextureWindow window = WindowOf(wall.sideWallHeight, material);
    // The whole cap takes a single U, the place the run has reached, so the texture varies only
    // from top to bottom.
    const Vector2 top{window.U(run.lastUVoffset), window.top}, bottom{top.x, window.bottom};
    std::array<Color32, 4> colors;
    colors.fill(point.sidewallColor);
    // Three quads: left shoulder, right shoulder and the road's middle between them.
    for (const auto& [from, to] : {std::pair{outer.left, left}, {right, outer.right}, {left, right}})
        builder.AddQuadNCT({from, to, to + down, from + down}, colors, {top, top, bottom, bottom}, order);
}

// The type is compared first, as the cast is valid only for another wall. Heights must match
// exactly; the slightest difference gives caps.
bool IsSameWall(const SidewallMeshGeneratorWall& wall, const SidewallMeshGenerator& other) {
    return other.type == wall.type &&
           static_cast<const SidewallMeshGeneratorWall&>(other).sideWallHeight == wall.sideWallHeight;
}

}

void SidewallMeshGeneratorWall::OnStartGeneratorType(const SidewallMeshGenerator* last, MeshBuilder& builder,
                                                     TrackPoints trackPoints,
                                                     const TrackMaterial& trackMaterial, const TrackChunk&) {
    // Between two walls of different height the texture goes on, and both caps lie at the same
    // seam. With no predecessor there is no cap.
    if (!last || last->type != type) run.Reset();
    if (last && !IsSameWall(*this, *last))
        AddCap(*this, builder, trackPoints.front(), trackMaterial, MeshBuilder::TriangleOrder::Clockwise);
}

void SidewallMeshGeneratorWall::OnEndGeneratorType(const SidewallMeshGenerator& next, MeshBuilder& builder,
                                                   TrackPoints trackPoints,
                                                   const TrackMaterial& trackMaterial, const TrackChunk&) {
    // The points belong to the next chunk, so its first one is where this wall ends.
    if (!IsSameWall(*this, next))
        AddCap(*this, builder, trackPoints.front(), trackMaterial,
               MeshBuilder::TriangleOrder::Counterclockwise);
}

void SidewallMeshGeneratorWall::GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints,
                                             const TrackMaterial& trackMaterial, const TrackChunk&) {
    const TextureWindow window = WindowOf(sideWallHeight, trackMaterial);
    const Vector3 down{0, -sideWallHeight, 0};
    run.Begin(trackMaterial.WallTextureLen, trackMaterial);
    for (const TrackPoint& point : trackPoints) {
        const bool isFirst = &point == &trackPoints.front();
        if (!isFirst) run.Advance();
        const ShoulderEdges edges(point, *this);
        const float u = window.U(run.lastUVoffset);
        const Vector2 top{u, window.top}, bottom{u, window.bottom};
        // Up the outside on the left, across, and down on the right: the order of vertices and of
        // their UVs must stay the same.
        const MeshRow<4> row({edges.left + down, edges.left, edges.right, edges.right + down},
                             point.sidewallColor, {bottom, top, top, bottom}, {});
        isFirst ? builder.StartSidewallWall(row) : builder.AddSidewallWall(row);
    }
}

}
