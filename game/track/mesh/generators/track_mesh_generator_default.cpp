/*
 * Builds the road's surface, either as one strip, as lanes of which some are left out, or as a
 * river with a grid of squares. A strip goes to the builder row by row; rows with gaps are first
 * collected for the whole chunk, made equally long and then added without the empty lanes. For a
 * river with a colliderBuilder, the fine grid goes to the builder and the plain strip becomes the
 * collider. The static run keeps the texture's position between chunks.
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

using Row = std::array<Vector3, 4>;
using Lanes = std::array<VerticesAttribute, 3>;

Row RowOf(const TrackPoint& p) {
    return {p.left, p.leftSegment, p.rightSegment, p.right};
}

// Cuts a row into three lanes that are equally wide, seen along the line between its ends.
Lanes GetTrackVertex(const Row& row) {
    // Positions are measured along the chord, but the cuts lie on the row itself, so bends are
    // kept. Points at 0, 2, 7 and 9 have borders at 3 and 6 and give the lanes {0, 2, 3}, {3, 6}
    // and {6, 7, 9}.
    const Vector3 across = row[3] - row[0], chord = across.normalized();
    const float third = across.length() / 3;
    Lanes lanes;
    size_t lane = 0;
    lanes[0].vertices = {row[0]};
    for (size_t i = 1; i < row.size(); ++i) {
        const Vector3 from = row[i - 1], way = row[i] - from;
        const float start = dot(chord, from - row[0]), length = dot(chord, way);
        float cut = 0;
        // A loop, not a single test, since one part can hold both borders, as from 2 to 7 above.
        while (lane < 2 && start + length >= third * static_cast<float>(lane + 1)) {
            // A part without length along the chord would divide by zero; its border falls on its
            // start.
            cut = length > 0 ? (third * static_cast<float>(lane + 1) - start) / length : 0;
            const Vector3 border = from + way * cut;
            lanes[lane].vertices.push_back(border);
            lanes[++lane].vertices = {border};
        }
        // At a cut of 1 the border is the row's point itself, which must not be added twice.
        if (cut < 1) lanes[lane].vertices.push_back(row[i]);
    }
    lanes[2].vertices.back() = row[3];
    return lanes;
}

// Texture coordinates by the way along the row. These lanes have no colours of their own.
void Paint(Lanes& lanes, const TextureWindow& window, float width, float v) {
    // way runs on through all lanes. A lane's first vertex adds nothing, because it repeats the
    // last one of the lane before, so both get the same U.
    float way = 0;
    for (VerticesAttribute& lane : lanes) {
        for (size_t i = 0; i < lane.vertices.size(); ++i) {
            if (i) way += distance(lane.vertices[i - 1], lane.vertices[i]);
            lane.uvs.push_back({window.U(way / width), v});
        }
        lane.colors.resize(lane.vertices.size());
    }
}

// A part of the surface between its dividers can move from one lane to another along the chunk; strips need
// rows of one length.
void MakeEquallyLong(std::vector<Lanes>& rows) {
    // Short rows repeat their last vertex, which adds triangles without area: where the longest
    // row of a lane has 3 vertices, one with 2 gets its border twice.
    for (size_t lane = 0; lane < 3; ++lane) {
        size_t longest = 0;
        for (const Lanes& row : rows) longest = std::max(longest, row[lane].vertices.size());
        for (Lanes& row : rows) {
            VerticesAttribute& strip = row[lane];
            strip.vertices.resize(longest, strip.vertices.back());
            strip.uvs.resize(longest, strip.uvs.back());
            strip.colors.resize(longest, strip.colors.back());
        }
    }
}

// A started square counts: length 5 with spacing 2 gives 3. A part without length has none, and
// without a spacing each part is one square.
int32_t SquaresIn(float length, float spacing) {
    return spacing > 0 ? engine::ceilToInt(length / spacing) : 1;
}

// One row of a river, from its left edge. Each of the three parts has squares of its own, counted from the
// right.
VerticesAttribute RiverRow(const TrackPoint& point, float spacing, const std::array<int32_t, 3>& counts,
                           Color32 color, float v) {
    const Row ends = RowOf(point);
    const float width = distance(ends[0], ends[1]) + distance(ends[1], ends[2]) + distance(ends[2], ends[3]);
    VerticesAttribute row;
    float way = 0;
    const auto add = [&](Vector3 place) {
        // U grows from 0 at the right edge to 1 at the left one; the clamp takes off what rounding
        // adds to the sum.
        if (!row.vertices.empty()) way += distance(row.vertices.back(), place) / width;
        row.vertices.push_back(place);
        row.uvs.push_back({engine::clamp01(way), v});
    };
    add(ends[3]);
    // Each part adds exactly counts[part] vertices, fillers included, which gives all rows of the
    // chunk the same length. With spacing 2, a part of length 5 has corners at 2, 4 and 5, so the
    // narrow square lies at its left end.
    for (size_t part = 3; part-- > 0;) {
        const Vector3 from = ends[part + 1], way = ends[part] - from;
        const float length = way.length();
        const int32_t own = SquaresIn(length, spacing);
        const auto corner = [&](int32_t k) {
            return k < own ? from + way * (static_cast<float>(k) * spacing / length) : ends[part];
        };
        // Rows with fewer squares fill up with empty ones at the first corner.
        const Vector3 first = part == 2 || own == 0 ? from : corner(1);
        for (int32_t i = own; i < counts[part]; ++i) add(first);
        for (int32_t i = 1; i <= own; ++i) add(corner(i));
    }
    row.colors.assign(row.vertices.size(), color);
    // Built from the right but handed over from the left. Colours needn't be turned round, as they
    // are all the same.
    std::reverse(row.vertices.begin(), row.vertices.end());
    std::reverse(row.uvs.begin(), row.uvs.end());
    return row;
}

}

void TrackMeshGeneratorDefault::OnStartGeneratorType(const TrackMeshGenerator* last, MeshBuilder&,
                                                     TrackPoints, const TrackMaterial&, const TrackChunk&) {
    if (!last || last->type != type) run.Reset();
}

void TrackMeshGeneratorDefault::GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints,
                                             const TrackMaterial& trackMaterial, const TrackChunk&) {
    const bool isRiver = trackMaterial.type == TrackMaterialType::River;
    if (isRiver) GenerateMeshRiver(builder, trackPoints, trackMaterial);
    // The collider ignores the empty lanes, so it stays closed across the whole width.
    const bool isCollider = isRiver && colliderBuilder;
    const bool hasGaps = !isCollider && (isEmptyLeft || isEmptyMiddle || isEmptyRight);
    MeshBuilder& target = isCollider ? *colliderBuilder : builder;

    const TextureWindow window = TextureWindow::Floor(trackMaterial);
    const RowColor colorOf(trackPoints);
    ChunkProgress progress(trackPoints.size());
    std::vector<Lanes> lanes;
    run.Begin(trackMaterial.FloorTextureLen, trackMaterial);
    for (size_t i = 0; i < trackPoints.size(); ++i) {
        if (i) run.Advance(), progress.Advance();
        const Row row = RowOf(trackPoints[i]);
        const float a = distance(row[0], row[1]), c = distance(row[2], row[3]);
        const float width = a + distance(row[1], row[2]) + c, v = window.V(run.lastUVoffset);
        if (hasGaps) {
            lanes.push_back(GetTrackVertex(row));
            Paint(lanes.back(), window, width, v);
            continue;
        }
        // Shares of the width as seen along the surface: parts of 1, 4 and 1 put the inner
        // vertices at 1/6 and 5/6 of the window.
        const std::array us{window.left, window.U(a / width), window.U(1 - c / width), window.right};
        const MeshRow<4> section(row, colorOf(i), UvRow(us, v), UvRow(us, i ? window.V(progress.share) : v));
        i ? target.AddDefaultTrack(section) : target.StartDefaultTrack(section);
    }
    if (!hasGaps) return;

    // Needs the rows of the whole chunk, as the longest one may come last.
    MakeEquallyLong(lanes);
    const std::array isEmpty{isEmptyLeft, isEmptyMiddle, isEmptyRight};
    std::vector<VerticesAttribute> shown;
    for (size_t i = 0; i < lanes.size(); ++i) {
        shown.clear();
        for (size_t lane = 0; lane < 3; ++lane)
            if (!isEmpty[lane]) shown.push_back(std::move(lanes[i][lane]));
        i ? target.AddSidewallEndless(shown) : target.StartSidewallEndless(shown);
    }
}

void TrackMeshGeneratorDefault::GenerateMeshRiver(MeshBuilder& builder, TrackPoints trackPoints,
                                                  const TrackMaterial& trackMaterial) const {
    const float spacing = trackMaterial.RIVER_MESH_WIDTH;
    std::array<int32_t, 3> counts{};
    // The largest number of squares in each part has to be known before the first row, since
    // RiverRow fills up to it.
    for (const TrackPoint& point : trackPoints) {
        const Row ends = RowOf(point);
        for (size_t part = 0; part < 3; ++part)
            counts[part] = std::max(counts[part], SquaresIn(distance(ends[part], ends[part + 1]), spacing));
    }
    const RowColor colorOf(trackPoints);
    run.Begin(trackMaterial.FloorTextureLen, trackMaterial);
    for (size_t i = 0; i < trackPoints.size(); ++i) {
        // On and on, without turning back.
        if (i) run.lastUVoffset += run.step;
        // V is the plain offset here, not a place in a texture window.
        const VerticesAttribute row = RiverRow(trackPoints[i], spacing, counts, colorOf(i), run.lastUVoffset);
        i ? builder.AddEndless(row) : builder.StartEndless(row);
    }
}

}
