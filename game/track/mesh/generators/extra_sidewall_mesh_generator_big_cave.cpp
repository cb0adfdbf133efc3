/*
 * Builds a cave of five points per cross-section around the road, with upright walls and a ridge
 * in the middle. OnStartGeneratorType restarts the texture when another type came before;
 * GenerateMesh then carries it on through the file's shared run. Chunks therefore have to be
 * generated in road order, one after the other.
 */
#include "game/track/data/extra_sidewall_mesh_generator.h"

#include "game/track/mesh/generators/cave_texture.h"
#include "game/track/mesh/mesh_builder.h"
#include "game/track/mesh/track_point.h"

#include <algorithm>

namespace game {
namespace {

constexpr int32_t MESH_GENERATION_STEP = 4;

TextureRun run;

}

void ExtraSidewallMeshGeneratorBigCave::OnStartGeneratorType(const ExtraSidewallMeshGenerator* last,
                                                             MeshBuilder&, TrackPoints, const TrackMaterial&,
                                                             const TrackChunk&) {
    if (!last || last->type != type) run.Reset();
}

void ExtraSidewallMeshGeneratorBigCave::GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints,
                                                     const TrackMaterial& trackMaterial, const TrackChunk&) {
    const TextureWindow window(trackMaterial.BigCaveTextureRect, trackMaterial);
    const std::array us = CaveUs(window, trackMaterial.BigCaveTextureWall);
    const Vector3 up = Vector3::up(), down = up * -(heightAboveFloor + heightBelowFloor);
    // Needs at least one track point, as the subtraction would wrap around on an empty list.
    const size_t last = trackPoints.size() - 1;
    ChunkProgress progress(trackPoints.size());
    run.Begin(trackMaterial.BigCaveTextureLen, trackMaterial, MESH_GENERATION_STEP);
    // Takes every fourth point and, through the clamp, the last one too, so the cave reaches the
    // chunk's end: 11 points give rows at 0, 4, 8 and 10.
    for (size_t i = 0;; i = std::min(i + MESH_GENERATION_STEP, last)) {
        if (i) run.Advance(), progress.Advance();
        const TrackPoint& point = trackPoints[i];
        // Upright, however the road banks.
        const Vector3 side = Vector3(point.tangent.x, 0, point.tangent.z).normalized() * width;
        // With heightAboveFloorMiddle 2, heightAboveFloor 5 and heightBelowFloor 1, the walls'
        // tops lie at 2, the ridge at 7 and the feet at 2 - 6 = -4 from the road.
        const Vector3 middle = point.position() + up * heightAboveFloorMiddle;
        const Vector3 right = middle + side, left = middle - side;
        const float v = window.V(run.lastUVoffset);
        const MeshRow<5> row({right + down, right, middle + up * heightAboveFloor, left, left + down},
                             point.sidewallColor, UvRow(us, v), UvRow(us, i ? window.V(progress.share) : v));
        i ? builder.AddSharedQuads4(row) : builder.StartSharedQuads4(row);
        if (i == last) break;
    }
}

}
