/*
 * Builds the tree of boxes that eachAlong() walks to find a mesh's triangles. The constructor
 * drops unusable triangles and boxes the others as parts; build() then splits the parts in place
 * and, at each leaf, appends their corners to corners_, so that a leaf needs just its first
 * triangle and a count. Nodes are stored parent first, then the first half, then the second, which
 * lets a walk skip a whole branch by jumping to `next`.
 */
#include "engine/physics/collision_mesh.h"

#include <algorithm>

namespace engine {
namespace {

constexpr std::ptrdiff_t leafSize = 4;

// Box of what was added; inline, as building a tree does little else.
struct Extent {
    Vector3 low, high;

    explicit Extent(Vector3 p) : low(p), high(p) {}
    void add(Vector3 p) {
        low = {std::min(low.x, p.x), std::min(low.y, p.y), std::min(low.z, p.z)};
        high = {std::max(high.x, p.x), std::max(high.y, p.y), std::max(high.z, p.z)};
    }
    Bounds bounds() const { return {(low + high) / 2, (high - low) / 2}; }
};

}

CollisionMesh::CollisionMesh(std::vector<Vector3> positions, std::vector<uint32_t> corners,
                             bool hasTextureCoordinates)
    : positions_(std::move(positions)), hasTextureCoordinates_(hasTextureCoordinates) {
    std::vector<Part> parts;
    parts.reserve(corners.size() / 3);
    for (size_t i = 0; i + 2 < corners.size(); i += 3) {
        const uint32_t a = corners[i], b = corners[i + 1], c = corners[i + 2];
        // A corner beyond the positions drops its triangle, so the walk can index positions_
        // without a check.
        if (std::max({a, b, c}) >= positions_.size()) continue;
        Extent extent(positions_[a]);
        extent.add(positions_[b]);
        extent.add(positions_[c]);
        const auto [center, extents] = extent.bounds();
        // One sum tests all six numbers, as a NaN or an infinity in any of them carries through.
        if (std::isfinite(center.lengthSquared() + extents.lengthSquared()))
            parts.push_back({center, extents, {a, b, c}});
    }
    if (parts.empty()) return;
    corners_.reserve(parts.size() * 3);
    nodes_.reserve(parts.size());
    bounds_ = build(parts.data(), parts.data() + parts.size());
}

Bounds CollisionMesh::build(Part* begin, Part* end) {
    // Kept as an index, since the recursion below grows nodes_ and may move its elements.
    const size_t node = nodes_.size();
    nodes_.emplace_back();
    Bounds bounds;
    if (end - begin <= leafSize) {
        nodes_[node].next = static_cast<uint32_t>(corners_.size() / 3);
        nodes_[node].count = static_cast<uint32_t>(end - begin);
        Extent extent(begin->center);
        for (const Part* part = begin; part != end; ++part) {
            corners_.insert(corners_.end(), part->corners, part->corners + 3);
            extent.add(part->center - part->extents);
            extent.add(part->center + part->extents);
        }
        bounds = extent.bounds();
    } else {
        Extent centers(begin->center);
        for (const Part* part = begin + 1; part != end; ++part) centers.add(part->center);
        const auto [center, spread] = centers.bounds();
        const int axis = spread.x > spread.y ? (spread.x > spread.z ? 0 : 2) : (spread.y > spread.z ? 1 : 2);
        // Splits at the middle of the centres' box, not at the median: centres at 0, 1, 2, 3 and
        // 10 give border 5, so four go left and one right.
        const float border = center[axis];
        Part* middle =
            std::partition(begin, end, [=](const Part& part) { return part.center[axis] < border; });
        // Centres that coincide all land on one side; halving by count then still makes both parts
        // smaller, so the recursion ends.
        if (middle == begin || middle == end) middle = begin + (end - begin) / 2;
        const Bounds first = build(begin, middle), second = build(middle, end);
        Extent extent(first.min());
        extent.add(first.max());
        extent.add(second.min());
        extent.add(second.max());
        bounds = extent.bounds();
        // Only now are both halves stored, so the size is the index just after this branch.
        nodes_[node].next = static_cast<uint32_t>(nodes_.size());
    }
    nodes_[node].center = bounds.center;
    nodes_[node].extents = bounds.extents;
    return bounds;
}

}
