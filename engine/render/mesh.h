#pragma once

#include "engine/base/math.h"
#include "engine/resources/resources.h"

#include <memory>
#include <span>
#include <vector>

namespace engine {

// Up to four bones that move a vertex; the weights add up to 255.
struct BoneWeights {
    uint8_t bones[4] = {}, weights[4] = {};
};

// Positions and triangles, with whatever else is known of each vertex. It can be refilled at any time; lists
// keep their memory.
class Mesh : public Resource {
public:
    Mesh();
    ~Mesh() override;

    void clear();
    // Other lists that no longer fit in length are ignored until they are set again.
    void setPositions(std::span<const Vector3> positions);
    void setNormals(std::span<const Vector3> normals);
    void setTangents(std::span<const Vector4> tangents);
    void setUvs(std::span<const Vector2> uvs, int set = 0); // set 0 or 1
    void setColors(std::span<const Color32> colors);        // (0, 0, 0, 0) is drawn like white
    void setTriangles(std::span<const uint32_t> indices, int part = 0);
    void setBones(std::span<const BoneWeights> weights, std::span<const Matrix> bindPoses);

    const std::vector<Vector3>& positions() const { return positions_; }
    const std::vector<Vector3>& normals() const { return normals_; }
    const std::vector<Vector4>& tangents() const { return tangents_; }
    const std::vector<Vector2>& uvs(int set = 0) const { return uvs_[set]; }
    const std::vector<Color32>& colors() const { return colors_; }
    const std::vector<BoneWeights>& boneWeights() const { return boneWeights_; }
    const std::vector<Matrix>& bindPoses() const { return bindPoses_; }
    // Of all parts; each part is drawn with a material of its own.
    const std::vector<uint32_t>& triangles() const { return triangles_; }
    std::span<const uint32_t> triangles(int part) const;
    int partCount() const { return static_cast<int>(partEnds_.size()); }
    int vertexCount() const { return static_cast<int>(positions_.size()); }

    void recalculateNormals();
    const Bounds& bounds() const;

    // Grows with every change.
    uint32_t version() const { return version_; }

    struct Piece {
        const Mesh* mesh = nullptr;
        Matrix matrix;
    };
    // Replaces the content by all pieces together, in one part.
    void combine(std::span<const Piece> pieces);

    // For the drawing code.
    struct Buffers {
        uint32_t array = 0, positions = 0, rest = 0, indices = 0;
        uint32_t changed = ~0u; // what is to be uploaded
    };
    Buffers& buffers() const { return buffers_; }

private:
    void markChanged(uint32_t what);

    std::vector<Vector3> positions_, normals_;
    std::vector<Vector4> tangents_;
    std::vector<Vector2> uvs_[2];
    std::vector<Color32> colors_;
    std::vector<BoneWeights> boneWeights_;
    std::vector<Matrix> bindPoses_;
    std::vector<uint32_t> triangles_, partEnds_;
    mutable Bounds bounds_;
    mutable bool areBoundsNew_ = true;
    uint32_t version_ = 0;
    mutable Buffers buffers_;
};

}
