/*
 * Brings a mesh to the graphics card and leaves its vertex array bound for drawing. bindMesh makes
 * the GL objects at the first call, then uploads only what the flags in Mesh::Buffers name, and
 * clears them. Positions have a buffer of their own; uploadRest turns most other lists into small
 * types and hands them to Packer, which interleaves them in a second buffer. All of it needs a
 * current GL context.
 */
#include "engine/render/gl.h"
#include "engine/render/mesh.h"

#include <algorithm>
#include <cstring>
#include <utility>

namespace engine {
namespace {

// The values of each vertex side by side. So meshes that have the same lists have the same layout, whatever
// their number of vertices: drivers compile a shader anew for each layout.
class Packer {
public:
    explicit Packer(size_t count) : count_(count) {}

    template <class T>
    void add(Attribute place, const std::vector<T>& list, int components, GLenum type, bool isNormalized) {
        // A list of another length than the positions is left out whole and its attribute switched
        // off; the shader then gets one constant value for all vertices.
        if (list.size() != count_ || list.empty()) return glDisableVertexAttribArray(place);
        // A copy, as uploadRest clears and refills the list it passes while this one still waits
        // for upload().
        std::vector<char> bytes(count_ * sizeof(T));
        std::memcpy(bytes.data(), list.data(), bytes.size());
        lists_.push_back({place, components, type, isNormalized, sizeof(T), std::move(bytes)});
    }

    void upload() const {
        size_t stride = 0, offset = 0;
        for (const List& list : lists_) stride += list.size;
        std::vector<char> vertices(count_ * stride);
        for (const List& list : lists_) {
            // With normals (4 bytes) and uvs (8 bytes) the stride is 12, and the uv of vertex 2
            // lies at 2 * 12 + 4 = 28.
            for (size_t i = 0; i < count_; ++i)
                std::memcpy(&vertices[i * stride + offset], &list.bytes[i * list.size], list.size);
            glEnableVertexAttribArray(list.place);
            glVertexAttribPointer(list.place, list.components, list.type, list.isNormalized,
                                  static_cast<GLsizei>(stride), reinterpret_cast<void*>(offset));
            offset += list.size;
        }
        glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertices.size()), vertices.data(),
                     GL_DYNAMIC_DRAW);
    }

private:
    struct List {
        Attribute place;
        int components;
        GLenum type;
        bool isNormalized;
        size_t size; // of a value
        std::vector<char> bytes;
    };

    size_t count_;
    std::vector<List> lists_;
};

struct Packed {
    int8_t x, y, z, w;
};

Packed pack(float x, float y, float z, float w) {
    // -1 to 1 becomes -127 to 127, so 0.5 is stored as 64. Without the clamp a larger value would
    // not fit the byte.
    const auto part = [](float v) { return static_cast<int8_t>(std::lround(clamp(v, -1.0f, 1.0f) * 127)); };
    return {part(x), part(y), part(z), part(w)};
}

void uploadRest(const Mesh& mesh) {
    Packer packer(mesh.positions().size());
    std::vector<Packed> directions;
    for (const Vector3& n : mesh.normals()) directions.push_back(pack(n.x, n.y, n.z, 0));
    packer.add(atNormal, directions, 4, GL_BYTE, true);
    directions.clear();
    for (const Vector4& t : mesh.tangents()) directions.push_back(pack(t.x, t.y, t.z, t.w));
    packer.add(atTangent, directions, 4, GL_BYTE, true);
    std::vector<Color32> colors = mesh.colors();
    std::replace(colors.begin(), colors.end(), Color32{0, 0, 0, 0}, Color32{255, 255, 255, 255});
    packer.add(atColor, colors, 4, GL_UNSIGNED_BYTE, true);
    packer.add(atUv, mesh.uvs(0), 2, GL_FLOAT, false);
    packer.add(atUv2, mesh.uvs(1), 2, GL_FLOAT, false);
    std::vector<Color32> bones, weights;
    for (const BoneWeights& b : mesh.boneWeights()) {
        bones.push_back({b.bones[0], b.bones[1], b.bones[2], b.bones[3]});
        weights.push_back({b.weights[0], b.weights[1], b.weights[2], b.weights[3]});
    }
    // Bone numbers are not normalized, so 7 reaches the shader as 7.0, while a weight of 255
    // arrives as 1.0.
    packer.add(atBones, bones, 4, GL_UNSIGNED_BYTE, false);
    packer.add(atWeights, weights, 4, GL_UNSIGNED_BYTE, true);
    packer.upload();
}

// A triangle that names a missing vertex is drawn as nothing.
void uploadTriangles(const Mesh& mesh) {
    std::vector<uint32_t> indices = mesh.triangles();
    for (size_t i = 0; i < indices.size(); i += 3) {
        const size_t end = std::min(indices.size(), i + 3);
        // With 5 vertices, (0, 1, 9) becomes (0, 0, 0), which covers no area. The last group can
        // be shorter than three.
        for (size_t k = i; k < end; ++k)
            if (indices[k] >= mesh.positions().size())
                std::fill(indices.begin() + static_cast<ptrdiff_t>(i),
                          indices.begin() + static_cast<ptrdiff_t>(end), 0u);
    }
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(uint32_t)),
                 indices.data(), GL_DYNAMIC_DRAW);
}

}

void bindMesh(const Mesh& mesh) {
    Mesh::Buffers& buffers = mesh.buffers();
    if (!buffers.array) {
        glGenVertexArrays(1, &buffers.array);
        for (uint32_t* buffer : {&buffers.positions, &buffers.rest, &buffers.indices})
            glGenBuffers(1, buffer);
        buffers.changed = changedAll;
    }
    glBindVertexArray(buffers.array);
    const uint32_t changed = std::exchange(buffers.changed, 0u);
    if (!changed) return;
    // The vertex array remembers this binding, so the array has to be bound first; a later call
    // without changes needs nothing but the array.
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers.indices);
    if (changed & changedPositions) {
        const auto& positions = mesh.positions();
        glBindBuffer(GL_ARRAY_BUFFER, buffers.positions);
        glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(positions.size() * sizeof(Vector3)),
                     positions.data(), GL_DYNAMIC_DRAW);
        glEnableVertexAttribArray(atPosition);
        glVertexAttribPointer(atPosition, 3, GL_FLOAT, false, sizeof(Vector3), nullptr);
    }
    // Packer measures each list against the number of positions, so a change of that number has to
    // set changedRest too.
    if (changed & changedRest) {
        glBindBuffer(GL_ARRAY_BUFFER, buffers.rest);
        uploadRest(mesh);
    }
    // A new number of vertices decides which triangles are whole.
    if (changed & (changedTriangles | changedRest)) uploadTriangles(mesh);
}

}
