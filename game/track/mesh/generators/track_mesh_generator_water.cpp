/*
 * Builds the surface of water chunks as a strip with two vertices per track point and, for empty
 * tracks, a collider alone. The position in the water texture is kept in one run outside the
 * generators, so it carries on from chunk to chunk and depends on the order in which they are
 * generated. It starts afresh when there is no chunk before or that one had another type.
 */
#include "game/track/data/track_mesh_generator.h"

#include "game/track/mesh/mesh_builder.h"
#include "game/track/mesh/texture_run.h"
#include "game/track/mesh/track_point.h"

#include <algorithm>

namespace game {
namespace {

TextureRun run;

// From here on a sheet is the open sea: two triangles do.
constexpr float openWidth = 1000;

}

void TrackMeshGeneratorWater::OnStartGeneratorType(const TrackMeshGenerator* last, MeshBuilder&, TrackPoints,
                                                   const TrackMaterial&, const TrackChunk&) {
    if (!last || last->type != type) run.Reset();
}

void TrackMeshGeneratorWater::GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints,
                                           const TrackMaterial& trackMaterial, const TrackChunk&) {
    const auto* water = dynamic_cast<const TrackMaterialWater*>(&trackMaterial);
    if (!water) return engine::logError("错误: 道路类型应设为Water类型!");

    const TrackPoint& first = trackPoints.front();
    // Texture repeats across the strip, taken from the first point for the whole chunk: a width of
    // 30 with a texture width of 10 gives 3.
    const float right = first.width() / water->WaterTextureWidth;
    ChunkProgress progress(trackPoints.size());
    // Keeps the direction of the last chunk and sets a new step. With four rows to a texture
    // length, v goes from 0 to 0.25, 0.5, 0.75 and 1, then back to 0.75.
    run.Begin(water->WaterTextureLen, trackMaterial);
    const float start = engine::clamp01(run.lastUVoffset);
    const auto row = [&](const TrackPoint& point, Color32 color, float v, float v2) {
        return MeshRow<2>({point.left, point.right}, color, UvRow<2>({0, right}, v),
                          UvRow<2>({0, right}, v2));
    };
    builder.StartSharedQuads1(row(first, first.trackColor, start, start));

    const auto later = trackPoints.subspan(1);
    // One quad may stand for the rows only if the colour doesn't change between them. Alpha isn't
    // compared.
    const bool isOpen = std::all_of(later.begin(), later.end(), [&](const TrackPoint& point) {
        const Color32 a = point.trackColor, b = first.trackColor;
        return point.width() >= openWidth && a.r == b.r && a.g == b.g && a.b == b.b;
    });
    // The run isn't advanced here, so the next water chunk goes on from the same v.
    if (isOpen) return builder.AddSharedQuads1(row(trackPoints.back(), first.trackColor, start, start));
    for (const TrackPoint& point : later) {
        run.Advance();
        progress.Advance();
        builder.AddSharedQuads1(row(point, point.trackColor, run.lastUVoffset, progress.share));
    }
}

void TrackMeshGeneratorEmpty::GenerateMesh(MeshBuilder&, TrackPoints trackPoints, const TrackMaterial&,
                                           const TrackChunk&) {
    // Nothing goes to the mesh builder, so the track has no visible surface.
    if (!needCollider || !colliderBuilder) return;
    for (const TrackPoint& point : trackPoints) {
        const std::array row{point.left, point.leftSegment, point.rightSegment, point.right};
        &point == &trackPoints.front() ? colliderBuilder->StartEmptyTrackCollider(row)
                                       : colliderBuilder->AddEmptyTrackCollider(row);
    }
}

}
