/*
 * Keeps a mesh's vertex lists, bones and triangles in memory and marks what the graphics card has
 * to get anew. The setters replace whole lists and don't compare their lengths with the positions.
 * The triangles of all parts lie in one list, and partEnds_ holds where each part ends. Bounds are
 * worked out only when asked for. recalculateNormals() and combine() build their results aside and
 * store them through the setters.
 */
#include "engine/render/mesh.h"

#include "engine/base/log.h"
#include "engine/render/gl.h"

#include <algorithm>

namespace engine {

Mesh::Mesh() = default;

Mesh::~Mesh() {
    // Buffers that were never made are 0, which forgetBuffer() ignores.
    for (const uint32_t buffer : {buffers_.positions, buffers_.rest, buffers_.indices}) forgetBuffer(buffer);
    forgetVertexArray(buffers_.array);
}

void Mesh::markChanged(uint32_t what) {
    // Marks add up, so several setters before an upload lose nothing.
    buffers_.changed |= what;
    ++version_;
}

void Mesh::clear() {
    positions_.clear(), normals_.clear(), tangents_.clear(), colors_.clear(), boneWeights_.clear();
    for (auto& set : uvs_) set.clear();
    bindPoses_.clear(), triangles_.clear(), partEnds_.clear();
    areBoundsNew_ = true;
    markChanged(changedAll);
}

void Mesh::setPositions(std::span<const Vector3> positions) {
    // Has to compare before the list is replaced. With another number of vertices everything is
    // marked, not just the positions.
    markChanged(positions.size() == positions_.size() ? changedPositions : changedAll);
    positions_.assign(positions.begin(), positions.end());
    areBoundsNew_ = true;
}

void Mesh::setNormals(std::span<const Vector3> normals) {
    normals_.assign(normals.begin(), normals.end());
    markChanged(changedRest);
}

void Mesh::setTangents(std::span<const Vector4> tangents) {
    tangents_.assign(tangents.begin(), tangents.end());
    markChanged(changedRest);
}

void Mesh::setUvs(std::span<const Vector2> uvs, int set) {
    // Any set other than 0 means the second one.
    uvs_[set != 0].assign(uvs.begin(), uvs.end());
    markChanged(changedRest);
}

void Mesh::setColors(std::span<const Color32> colors) {
    colors_.assign(colors.begin(), colors.end());
    markChanged(changedRest);
}

void Mesh::setBones(std::span<const BoneWeights> weights, std::span<const Matrix> bindPoses) {
    boneWeights_.assign(weights.begin(), weights.end());
    // Their number decides how many matrices a draw list writes for each renderer of this mesh.
    bindPoses_.assign(bindPoses.begin(), bindPoses.end());
    markChanged(changedRest);
}

void Mesh::setTriangles(std::span<const uint32_t> indices, int part) {
    // The next free number adds a part; a higher one would leave a gap and is refused.
    if (part < 0 || part > partCount()) {
        logError("A mesh with " + std::to_string(partCount()) + " parts got triangles for part " +
                 std::to_string(part));
        return;
    }
    // A new part begins empty at the end of the list, and the code below then fills it like any
    // other.
    if (part == partCount()) partEnds_.push_back(static_cast<uint32_t>(triangles_.size()));
    const std::span<const uint32_t> old = triangles(part);
    const ptrdiff_t from =
        old.empty() ? (part ? partEnds_[static_cast<size_t>(part) - 1] : 0) : old.data() - triangles_.data();
    // With ends 6 and 15, giving part 0 nine indices makes grown 3: three places are inserted,
    // nine indices copied, and the ends become 9 and 18. The indices must not come from this
    // mesh's own list, which moves before they are copied.
    const ptrdiff_t grown = static_cast<ptrdiff_t>(indices.size()) - static_cast<ptrdiff_t>(old.size());
    if (grown > 0)
        triangles_.insert(triangles_.begin() + from, static_cast<size_t>(grown), 0);
    else
        triangles_.erase(triangles_.begin() + from, triangles_.begin() + from - grown);
    std::copy(indices.begin(), indices.end(), triangles_.begin() + from);
    // Ends count from the start of the whole list, so all later parts shift too.
    for (size_t i = static_cast<size_t>(part); i < partEnds_.size(); ++i)
        partEnds_[i] = static_cast<uint32_t>(partEnds_[i] + grown);
    markChanged(changedTriangles);
}

std::span<const uint32_t> Mesh::triangles(int part) const {
    // An unknown part gives an empty span, which DrawList::draw() skips.
    if (part < 0 || part >= partCount()) return {};
    const size_t i = static_cast<size_t>(part), from = i ? partEnds_[i - 1] : 0;
    return {triangles_.data() + from, partEnds_[i] - from};
}

void Mesh::recalculateNormals() {
    std::vector<Vector3> sums(positions_.size());
    for (size_t i = 0; i + 2 < triangles_.size(); i += 3) {
        const uint32_t a = triangles_[i], b = triangles_[i + 1], c = triangles_[i + 2];
        // Skips triangles that point past the positions, as these would be read out of range.
        if (std::max({a, b, c}) >= sums.size()) continue;
        // Left at its full length, which is twice the triangle's area, so large triangles weigh
        // more in the sum.
        const Vector3 normal = cross(positions_[b] - positions_[a], positions_[c] - positions_[a]);
        sums[a] += normal, sums[b] += normal, sums[c] += normal;
    }
    for (Vector3& sum : sums) {
        const float length = sum.length();
        // Vertices that no triangle uses have a sum of length 0 and mustn't be divided by it.
        if (length > 0) sum /= length;
    }
    setNormals(sums);
}

const Bounds& Mesh::bounds() const {
    if (!areBoundsNew_) return bounds_;
    areBoundsNew_ = false;
    Vector3 low, high;
    // Starts at a real vertex; starting at the origin would stretch the bounds of a mesh that lies
    // away from it.
    if (!positions_.empty()) low = high = positions_[0];
    for (const Vector3& p : positions_) low = min(low, p), high = max(high, p);
    bounds_ = Bounds::between(low, high);
    return bounds_;
}

void Mesh::combine(std::span<const Piece> pieces) {
    // Everything is gathered here first, so this mesh may itself be among the pieces. Tangents,
    // bones and parts aren't carried over.
    Mesh all;
    const auto has = [&](auto list) {
        return std::any_of(pieces.begin(), pieces.end(),
                           [&](const Piece& piece) { return piece.mesh && !list(*piece.mesh).empty(); });
    };
    // If one piece has a list, all need entries in it. The spans keep the lambdas from copying
    // whole vectors.
    const bool hasNormals = has([](const Mesh&m) { return std::span(m.normals_); }),
               hasColors = has([](const Mesh&m) { return std::span(m.colors_); }),
               hasUvs[2] = {has([](const Mesh&m) { return std::span(m.uvs_[0]); }),
                            has([](const Mesh&m) { return std::span(m.uvs_[1]); })};
    // Keeps each wanted list as long as the positions: a piece whose own list has another length
    // gets count fillers instead.
    const auto append = [](bool wanted, auto& list, const auto& more, size_t count, auto filler) {
        if (!wanted) return;
        if (more.size() == count)
            list.insert(list.end(), more.begin(), more.end());
        else
            list.insert(list.end(), count, filler);
    };
    for (const Piece& piece : pieces) {
        if (!piece.mesh) continue;
        const Mesh& mesh = *piece.mesh;
        const uint32_t first = static_cast<uint32_t>(all.positions_.size());
        const size_t count = mesh.positions_.size();
        for (const Vector3& p : mesh.positions_) all.positions_.push_back(piece.matrix.point(p));
        append(hasNormals, all.normals_, mesh.normals_, count, Vector3::up());
        // first is also where this piece's normals begin, because append() keeps both lists in
        // step.
        for (size_t i = first; i < all.normals_.size(); ++i)
            all.normals_[i] = piece.matrix.direction(all.normals_[i]).normalized();
        append(hasColors, all.colors_, mesh.colors_, count, Color32{255, 255, 255, 255});
        for (int set = 0; set < 2; ++set)
            append(hasUvs[set], all.uvs_[set], mesh.uvs_[set], count, Vector2{});
        // A negative determinant mirrors the piece and would turn its triangles inside out, so two
        // corners are swapped: 0 1 2 with first 10 becomes 10 12 11.
        const bool isMirrored = piece.matrix.determinant() < 0;
        for (size_t i = 0; i + 2 < mesh.triangles_.size(); i += 3)
            for (const size_t corner : {size_t(0), size_t(isMirrored ? 2 : 1), size_t(isMirrored ? 1 : 2)})
                all.triangles_.push_back(first + mesh.triangles_[i + corner]);
    }
    // Empties the parts too, so the triangles set below form a single one.
    clear();
    setPositions(all.positions_);
    setNormals(all.normals_);
    setColors(all.colors_);
    setUvs(all.uvs_[0], 0);
    setUvs(all.uvs_[1], 1);
    setTriangles(all.triangles_);
}

}
