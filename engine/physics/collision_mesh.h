#pragma once

#include "engine/physics/convex.h"
#include "engine/resources/resources.h"

#include <cstdint>
#include <vector>

namespace engine {

// The triangles of a mesh collider with a tree for quick queries. Make a new one when the shape changes.
class CollisionMesh : public Resource {
public:
    CollisionMesh() = default;
    // Three corners a triangle; each is seen from the side on which it runs clockwise.
    CollisionMesh(std::vector<Vector3> positions, std::vector<uint32_t> corners,
                  bool hasTextureCoordinates = false);

    bool isEmpty() const { return corners_.empty(); }
    const Bounds& bounds() const { return bounds_; }
    bool hasTextureCoordinates() const { return hasTextureCoordinates_; }

    // Visits the triangles that a box may meet on its way: visit(a, b, c). It may shorten `length`.
    template <class Visit>
    void eachAlong(const Ray& way, const float& length, Vector3 extents, Visit&& visit) const;

private:
    struct Node {
        Vector3 center, extents;
        uint32_t next = 0;  // after all below it; of a leaf its first triangle
        uint32_t count = 0; // triangles of a leaf
    };
    struct Part {
        Vector3 center, extents;
        uint32_t corners[3];
    };
    Bounds build(Part* begin, Part* end);

    std::vector<Vector3> positions_;
    std::vector<uint32_t> corners_; // in the order of the leaves
    std::vector<Node> nodes_;
    Bounds bounds_;
    bool hasTextureCoordinates_ = false;
};

template <class Visit>
void CollisionMesh::eachAlong(const Ray& way, const float& length, Vector3 extents, Visit&& visit) const {
    const MovingBox box(way, extents);
    for (uint32_t i = 0; i < nodes_.size();) {
        const Node& node = nodes_[i];
        const bool isMet = box.mayMeet(node.center, node.extents, length);
        if (isMet && node.count)
            for (uint32_t corner = node.next * 3, end = corner + node.count * 3; corner < end; corner += 3)
                visit(positions_[corners_[corner]], positions_[corners_[corner + 1]],
                      positions_[corners_[corner + 2]]);
        i = isMet || node.count ? i + 1 : node.next;
    }
}

}
