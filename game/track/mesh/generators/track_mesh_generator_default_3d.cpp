/*
 * Builds the road as up to three pipes side by side, each a closed ring of flat sides drawn along
 * the track points. PlaceOf finds where a pipe lies across the road, and GenerateMesh makes the
 * rings from there and, given a colliderBuilder, a flat strip for each shown pipe. The static run
 * carries the texture from chunk to chunk.
 */
#include "game/track/data/track_mesh_generator.h"

#include "game/track/mesh/generators/row_color.h"
#include "game/track/mesh/mesh_builder.h"
#include "game/track/mesh/texture_run.h"
#include "game/track/mesh/track_point.h"

#include <algorithm>

namespace game {
namespace {

TextureRun run;

// The middle of the upper side of a pipe that lies `offset` to the right of the road's middle, and the
// direction across it there.
struct Place {
    Vector3 center, side;
};

Place PlaceOf(const TrackPoint& point, float offset) {
    const Vector3 middle = point.rightSegment - point.leftSegment;
    // Offsets beyond half the middle part go on along the outer part. With a middle 6 wide, 4 lies
    // 1 to the right of rightSegment and -4 lies 1 to the left of leftSegment.
    const float half = middle.length() * 0.5f;
    const auto orElse = [](Vector3 direction, Vector3 other) {
        return direction == Vector3() ? other : direction;
    };
    // Points that coincide give no direction. An outer part then borrows that of the middle, and
    // the middle that of the whole width.
    const Vector3 across = orElse(middle.normalized(), (point.right - point.left).normalized());
    if (offset < -half) {
        const Vector3 side = orElse((point.leftSegment - point.left).normalized(), across);
        return {point.leftSegment + side * (offset + half), side};
    }
    if (offset > half) {
        const Vector3 side = orElse((point.right - point.rightSegment).normalized(), across);
        return {point.rightSegment + side * (offset - half), side};
    }
    return {point.leftSegment + middle * 0.5f + across * offset, across};
}

}

void TrackMeshGeneratorDefault3D::OnStartGeneratorType(const TrackMeshGenerator* last, MeshBuilder&,
                                                       TrackPoints, const TrackMaterial&, const TrackChunk&) {
    if (!last || last->type != type) run.Reset();
}

void TrackMeshGeneratorDefault3D::GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints,
                                               const TrackMaterial& trackMaterial, const TrackChunk&) {
    const int32_t sides = std::max(trisCount, 3);
    // The angle between neighbouring sides of a regular polygon: 90 for 4 sides, 120 for 6. Fewer
    // than 3 sides couldn't enclose anything.
    innerAngle = static_cast<float>((sides * 180 - 360) / sides);
    const TextureWindow window = TextureWindow::Floor(trackMaterial);

    // Worked out once for all pipes: advancing the run inside the pipe loop would move the texture
    // on once per pipe, and they would no longer match.
    std::vector<float> heights; // in the texture
    run.Begin(trackMaterial.FloorTextureLen, trackMaterial);
    for (size_t i = 0; i < trackPoints.size(); ++i) {
        if (i) run.Advance();
        heights.push_back(window.V(run.lastUVoffset));
    }
    // Colliders aren't seen: one colour will do.
    const Color32 colliderColor = RowColor(trackPoints)(trackPoints.size() - 1);

    const bool isShown[] = {showLeftTrack, showCenterTrack, showRightTrack};
    VerticesAttribute ring;
    for (int32_t pipe = 0; pipe < std::min(modelCount, 3); ++pipe) {
        if (!isShown[pipe]) continue;
        // Centres the pipes on the road: at a trackDis of 2, three lie at -2, 0 and 2, two at -1
        // and 1, and a single one at 0.
        const float offset = trackDis * (static_cast<float>(pipe) - static_cast<float>(modelCount - 1) / 2);
        for (size_t i = 0; i < trackPoints.size(); ++i) {
            const TrackPoint& point = trackPoints[i];
            const auto [center, side] = PlaceOf(point, offset);
            const Quaternion turn = Quaternion::angleAxis(innerAngle, -point.forward());
            const Vector3 half = side * (trackWidth * 0.5f);
            ring.vertices = {center - half, center + half};
            for (int32_t k = 2; k < sides; ++k) {
                // Each new vertex looks back along the last side, turns by the inner angle and
                // goes one trackWidth on. The first two vertices are given, so the loop adds sides
                // - 2.
                const Vector3 last = ring.vertices.back(),
                              back = ring.vertices[ring.vertices.size() - 2] - last;
                ring.vertices.push_back(last + turn * back.normalized() * trackWidth);
            }
            // The first vertex comes again at the end, because the seam needs both U 0 and U 1.
            // This makes sides + 1 vertices, as many as the UVs below.
            ring.vertices.push_back(ring.vertices.front());
            ring.uvs.clear();
            for (int32_t k = 0; k <= sides; ++k)
                ring.uvs.push_back({window.U(static_cast<float>(k) / static_cast<float>(sides)), heights[i]});
            ring.colors.assign(ring.vertices.size(), point.trackColor);
            i ? builder.AddEndless(ring) : builder.StartEndless(ring);

            if (!colliderBuilder) continue;
            // Strips are as wide as the pipes are apart, so on a flat road neighbours meet without
            // a gap: -3 to -1, -1 to 1 and 1 to 3 for a trackDis of 2. A hidden pipe has no strip
            // either.
            const Vector3 reach = side * (trackDis * 0.5f);
            const MeshRow<2> strip({center - reach, center + reach}, colliderColor, {}, {});
            i ? colliderBuilder->AddSharedQuads1(strip) : colliderBuilder->StartSharedQuads1(strip);
        }
    }
}

}
