/*
 * Builds a slope on each side of the road, rising or falling from the shoulders' outer edges.
 * OnStartGeneratorType notes the length of the hill before, and GenerateMesh blends from it to its
 * own length along the chunk. It has to run before GenerateMesh when the generator changes, since
 * it sets sidewallLengthFrom.
 */
#include "game/track/mesh/generators/sidewall_shape.h"
#include "game/track/mesh/mesh_builder.h"
#include "game/track/mesh/texture_run.h"

namespace game {

static TextureRun run;

void SidewallMeshGeneratorHill::OnStartGeneratorType(const SidewallMeshGenerator* last, MeshBuilder&,
                                                     TrackPoints, const TrackMaterial&, const TrackChunk&) {
    const bool isFirst = !last || last->type != type;
    if (isFirst) run.Reset();
    // The cast is valid because isFirst is false only for a predecessor of the same type. A first
    // hill starts at its own length and so keeps it throughout.
    sidewallLengthFrom =
        isFirst ? sidewallLength : static_cast<const SidewallMeshGeneratorHill*>(last)->sidewallLength;
}

void SidewallMeshGeneratorHill::GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints,
                                             const TrackMaterial& trackMaterial, const TrackChunk&) {
    const TextureWindow window(trackMaterial.HillTextureRect, trackMaterial);
    const float radians = sidewallAngle * engine::degreesToRadians;
    // Sideways and upward share of the slope, relative to the banked road: at 30 degrees a length
    // of 10 goes about 8.7 out and 5 up. A negative angle leads down.
    const Vector2 slope{std::cos(radians), std::sin(radians)};
    ChunkProgress progress(trackPoints.size());
    run.Begin(trackMaterial.HillTextureLen, trackMaterial);
    for (size_t i = 0; i < trackPoints.size(); ++i) {
        if (i) run.Advance(), progress.Advance();
        const TrackPoint& point = trackPoints[i];
        // From 4 to 8, the length is 6 where the factor is 0.5.
        const float length =
            engine::lerp(sidewallLengthFrom, sidewallLength, static_cast<float>(i) * progress.step);
        const ShoulderEdges edges(point, *this);
        // The left side mirrors only the sideways part, so both slopes rise together.
        const Vector3 left = edges.left + ShoulderEdges::Way(point, {-slope.x * length, slope.y * length});
        const Vector3 right = edges.right + ShoulderEdges::Way(point, slope * length);
        const float v = window.V(run.lastUVoffset), half = window.right * 0.5f;
        const MeshRow<4> row(
            {left, edges.left, edges.right, right}, point.sidewallColor,
            UvRow<4>({window.right, window.left, window.left, window.right}, v),
            UvRow<4>({half, window.left, half, window.right}, i ? window.V(progress.share) : v));
        i ? builder.AddSidewallHill(row) : builder.StartSidewallHill(row);
    }
}

}
