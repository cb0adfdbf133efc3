/*
 * Gathers triangles in world space and draws each run that shares one Look with a single draw
 * call. drawCanvas() packs its arguments into a Look and hands them to Stream::add(), which
 * flushes the waiting run before it takes triangles of another look. The run and its look are kept
 * file-wide, so the last run stays undrawn until somebody calls Stream::flush(). The look holds
 * bare pointers, so a material or texture must live until its run is drawn.
 */
#include "engine/render/stream.h"

#include "engine/render/material.h"
#include "engine/render/pass.h"
#include "engine/render/picture.h"
#include "engine/render/program.h"
#include "engine/render/texture.h"

#include <vector>

namespace engine {
namespace {

std::vector<CanvasVertex> gathered;
std::vector<uint32_t> indices;
Stream::Look look;

struct Buffers {
    GLuint array = 0, vertices = 0, indices = 0;
};

const Buffers& streamBuffers() {
    static const Buffers buffers = [] {
        Buffers made;
        glGenVertexArrays(1, &made.array);
        glGenBuffers(1, &made.vertices);
        glGenBuffers(1, &made.indices);
        glBindVertexArray(made.array);
        glBindBuffer(GL_ARRAY_BUFFER, made.vertices);
        // The vertex array remembers this binding, so flush() can fill the index buffer after
        // binding nothing but the array.
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, made.indices);
        const auto field = [](Attribute place, int count, GLenum type, bool isNormalized, size_t offset) {
            glEnableVertexAttribArray(place);
            glVertexAttribPointer(place, count, type, isNormalized, sizeof(CanvasVertex),
                                  reinterpret_cast<void*>(offset));
        };
        field(atPosition, 3, GL_FLOAT, false, offsetof(CanvasVertex, position));
        field(atUv, 2, GL_FLOAT, false, offsetof(CanvasVertex, uv));
        // Normalized: a byte of 255 reaches the shader as 1.0.
        field(atColor, 4, GL_UNSIGNED_BYTE, true, offsetof(CanvasVertex, color));
        return made;
    }();
    return buffers;
}

const Material& plainMaterial() {
    static const Material plain("UI/Default");
    return plain;
}

}

bool Stream::Look::operator==(const Look& other) const {
    // The clip counts only where there is one, so a leftover rectangle doesn't split a run.
    return material == other.material && texture == other.texture && hasClip == other.hasClip &&
           testsDepth == other.testsDepth &&
           (!hasClip || (clip.x == other.clip.x && clip.y == other.clip.y && clip.width == other.clip.width &&
                         clip.height == other.clip.height));
}

void Stream::add(const Look& next, std::span<const CanvasVertex> vertices,
                 std::span<const uint32_t> triangles, const Matrix& transform) {
    if (vertices.empty() || triangles.empty()) return;
    // Must come before the look is replaced, as flush() draws the waiting triangles with the old
    // one.
    if (!(next == look)) flush();
    look = next;
    const uint32_t first = static_cast<uint32_t>(gathered.size());
    for (const CanvasVertex& v : vertices) gathered.push_back({transform.point(v.position), v.uv, v.color});
    // Indices are shifted past the vertices already gathered. With 4 gathered and 3 new ones,
    // index 2 becomes 6, while an index of 9 is out of range and falls back to the first new
    // vertex, 4.
    for (const uint32_t index : triangles) indices.push_back(first + (index < vertices.size() ? index : 0));
}

void Stream::flush() {
    if (indices.empty()) return;
    const Material& material = look.material ? *look.material : plainMaterial();
    const bool hasTexture = look.texture || material.texture();
    const uint32_t variant = hasTexture ? uint32_t(Program::Textured) : 0;
    if (useMaterial(material, *material.shader(), variant | (look.testsDepth ? Pass::air() : 0),
                    look.texture)) {
        Pass::setState(*material.shader(), look.testsDepth, false);
        Pass::setClip(look.hasClip ? &look.clip : nullptr);
        const Buffers& buffers = streamBuffers();
        glBindVertexArray(buffers.array);
        glBindBuffer(GL_ARRAY_BUFFER, buffers.vertices);
        glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(gathered.size() * sizeof(CanvasVertex)),
                     gathered.data(), GL_STREAM_DRAW);
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(uint32_t)),
                     indices.data(), GL_STREAM_DRAW);
        Pass::setPlainInstance();
        glDisable(GL_CULL_FACE);
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(indices.size()), GL_UNSIGNED_INT, nullptr);
        countDraw(static_cast<int>(indices.size() / 3));
        Pass::setClip(nullptr);
    }
    // Also reached when useMaterial() says no: that run is dropped, or it would be drawn with the
    // next look.
    gathered.clear();
    indices.clear();
}

void drawCanvas(std::span<const CanvasVertex> vertices, std::span<const uint32_t> triangles,
                const Material* material, const Texture* texture, const Rect* clip, const Matrix& transform) {
    Stream::Look next{material, texture};
    if (clip) next.hasClip = true, next.clip = *clip;
    Stream::add(next, vertices, triangles, transform);
}

}
