/*
 * Builds a cave that follows the road's banking: two walls from the shoulders' outer edges and a
 * roof that rises to a ridge. Every track point gives one row of five vertices, from the right
 * foot to the left one, in the order CaveUs expects. The texture's position lives in a static run
 * that outlasts the chunk.
 */
#include "game/track/mesh/generators/cave_texture.h"
#include "game/track/mesh/generators/sidewall_shape.h"
#include "game/track/mesh/mesh_builder.h"

namespace game {

static TextureRun run;

void SidewallMeshGeneratorCave::OnStartGeneratorType(const SidewallMeshGenerator* last, MeshBuilder&,
                                                     TrackPoints, const TrackMaterial&, const TrackChunk&) {
    if (!last || last->type != type) run.Reset();
}

void SidewallMeshGeneratorCave::GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints,
                                             const TrackMaterial& trackMaterial, const TrackChunk&) {
    const TextureWindow window(trackMaterial.CaveTextureRect, trackMaterial);
    // us is constant along the chunk; only V changes from row to row.
    const std::array us = CaveUs(window, trackMaterial.CaveTextureWall);
    // The ridge follows the shoulders when they differ.
    const Vector2 shift = isTopCenter ? Vector2() : (offset_right - offset_left) * 0.5f;
    ChunkProgress progress(trackPoints.size());
    run.Begin(trackMaterial.CaveTextureLen, trackMaterial);
    for (const TrackPoint& point : trackPoints) {
        const bool isFirst = &point == &trackPoints.front();
        // The first row takes the offset where the previous chunk stopped, so the texture has no
        // seam there.
        if (!isFirst) run.Advance(), progress.Advance();
        const ShoulderEdges edges(point, *this);
        const Vector3 up = point.normal * point.height;
        // Narrows the roof evenly: a width of 10 and a roofWidthPercent of 0.6 move each upper
        // corner 2 inwards, which leaves 6.
        const Vector3 inwards = point.tangent * (point.width() * (1 - roofWidthPercent) * 0.5f);
        const Vector3 left = point.left + up + inwards, right = point.right + up - inwards;
        // The ridge starts from the corners without their shoulder offsets, so shift has to add
        // the sideways part: offsets of 3 on the right and 1 on the left move it 1 to the right.
        const Vector3 ridge =
            (left + right) * 0.5f + point.normal * roofHeight + ShoulderEdges::Way(point, shift);
        const float v = window.V(run.lastUVoffset);
        const MeshRow<5> row({edges.right, right + edges.right - point.right, ridge,
                              left + edges.left - point.left, edges.left},
                             point.sidewallColor, UvRow(us, v),
                             UvRow(us, isFirst ? v : window.V(progress.share)));
        isFirst ? builder.StartSharedQuads4(row) : builder.AddSharedQuads4(row);
    }
}

}
