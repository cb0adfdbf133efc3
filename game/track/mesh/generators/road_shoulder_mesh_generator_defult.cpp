/*
 * Builds the strip of one road shoulder, left or right, with a texture that starts anew in every
 * chunk. The style's window is flipped first, then each track point gives a row of two vertices,
 * plus an extra row wherever the texture starts over.
 */
#include "game/track/data/road_shoulder_mesh_generator.h"

#include "game/track/mesh/mesh_builder.h"
#include "game/track/mesh/texture_run.h"
#include "game/track/mesh/track_point.h"

#include <utility>

namespace game {

void RoadShoulderMeshGeneratorDefult::GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints,
                                                   const TrackMaterial& trackMaterial, const TrackChunk&) {
    if (!(isLeftShoulder ? showLeftShoulder : showRightShoulder)) return;
    const auto& styles = isLeftShoulder ? trackMaterial.leftRoadShoulder : trackMaterial.rightRoadShoulder;
    const RoadShoulderTextureAttribute& style = styles.at(static_cast<size_t>(textureIndex));
    TextureWindow window(style.textureRect, trackMaterial);
    if (style.isFlipX) std::swap(window.left, window.right);
    if (style.isFlipY) std::swap(window.top, window.bottom);

    // Offsets count outwards from the road's edge on both sides, as the left one subtracts the
    // tangent. The two ends swap places for the left shoulder, so both strips run from left to
    // right and their triangles face the same way.
    const Vector2 inner = offset, outer = offset + style.Extent();
    const auto row = [&](const TrackPoint& point, float v, float v2) {
        const auto at = [&](Vector2 place) {
            const Vector3 way = point.tangent * place.x;
            return (isLeftShoulder ? point.left - way : point.right + way) + point.normal * place.y;
        };
        const std::array us{window.left, window.right};
        return MeshRow<2>({at(isLeftShoulder ? outer : inner), at(isLeftShoulder ? inner : outer)},
                          point.trackColor, UvRow(us, window.V(v)), UvRow(us, window.V(v2)));
    };

    // The texture always begins at its start: where it ends, the same cross-section begins the next repeat.
    TextureRun run;
    run.Begin(style.textureLen, trackMaterial);
    ChunkProgress progress(trackPoints.size());
    builder.StartSharedQuads1(row(trackPoints.front(), 0, 0));
    for (size_t i = 1; i < trackPoints.size(); ++i) {
        // With a step of 0.25 the fourth row reaches 1. Before the fifth, point 4 is added again
        // with 0, so the jump back takes up no length.
        if (run.lastUVoffset >= 1) {
            run.lastUVoffset = 0;
            builder.AddSharedQuads1(row(trackPoints[i - 1], 0, progress.share));
        }
        run.lastUVoffset += run.step;
        // Catches sums that rounding leaves just under 1, and cuts larger ones: 0.9 + 0.3 also
        // becomes 1.
        if (run.lastUVoffset >= 0.99f) run.lastUVoffset = 1;
        progress.Advance();
        builder.AddSharedQuads1(row(trackPoints[i], run.lastUVoffset, progress.share));
    }
}

}
