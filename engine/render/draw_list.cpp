/*
 * Sorts the things to draw so that alike ones lie side by side, uploads a record for each one that
 * has a mesh, and draws each run of alike things with one instanced call. prepare() has to come
 * first: it fixes the order and tells each item its place in the instance buffer. draw() then goes
 * through the list run by run, starting where the last call ended. The lists, the buffer and the
 * bone texture are shared by all DrawLists, so one list must be drawn before the next is prepared.
 */
#include "engine/render/draw_list.h"

#include "engine/render/frame_values.h"
#include "engine/render/pass.h"
#include "engine/render/picture.h"
#include "engine/render/program.h"
#include "engine/render/renderer.h"

#include <algorithm>
#include <tuple>

namespace engine {
namespace {

// The first queue drawn from far to near; 2500 still counts as opaque.
constexpr int transparentQueue = 2501;
// Bone 70 lies in texture row 1, at texels 18 to 20, since a row holds 64 * 3 = 192 texels.
constexpr int bonesPerRow = 64;

// One drawn thing: the rows of its matrix, and where its bones begin.
struct Instance {
    // draw() binds these as four attributes spaced by sizeof(Vector4), so their order and number
    // must match its loop.
    Vector4 rows[3], extra;
};

std::vector<Instance> instances;
std::vector<Vector4> boneRows; // three a bone

GLuint instanceBuffer() {
    static const GLuint buffer = [] {
        GLuint name = 0;
        glGenBuffers(1, &name);
        return name;
    }();
    return buffer;
}

// Opaque things by look, nearest kinds first; then transparent ones from far to near.
bool isDrawnBefore(const DrawList::Item& a, const DrawList::Item& b) {
    // When just one is transparent, a comes first exactly if b is that one.
    if (a.isTransparent() != b.isTransparent()) return b.isTransparent();
    if (a.order != b.order) return a.order < b.order;
    if (a.queue != b.queue) return a.queue < b.queue;
    if (a.isTransparent()) return a.depth > b.depth;
    const auto look = [](const DrawList::Item& i) {
        return std::tuple(i.material, i.mesh, i.part, i.isMirrored, i.isSkinned);
    };
    // New items all have nearest 0, so the first sort in prepare() groups by look; the second
    // ranks the finished groups by it.
    if (a.nearest != b.nearest) return a.nearest < b.nearest;
    return look(a) != look(b) ? look(a) < look(b) : a.depth < b.depth;
}

// Returns the place of the renderer's first bone, counted in bones: with 60 rows already there, it
// is 20.
float addBones(const SkinnedMeshRenderer& renderer) {
    const size_t first = boneRows.size() / 3;
    const auto& bindPoses = renderer.mesh()->bindPoses();
    for (size_t i = 0; i < bindPoses.size(); ++i) {
        // The renderer may list fewer bones than the mesh has bind poses, or hold empty ones;
        // those follow the renderer's own object.
        const SceneObject* bone = i < renderer.bones.size() ? renderer.bones[i].get() : nullptr;
        const Matrix move = (bone ? bone->world() : renderer.object().world()) * bindPoses[i];
        for (int k = 0; k < 3; ++k) boneRows.push_back(rowOf(move, k));
    }
    return static_cast<float>(first);
}

void uploadBones() {
    static const GLuint texture = [] {
        GLuint name = 0;
        glGenTextures(1, &name);
        return name;
    }();
    glActiveTexture(GL_TEXTURE0 + bonesUnit);
    glBindTexture(GL_TEXTURE_2D, texture);
    if (boneRows.empty()) return;
    constexpr size_t perRow = bonesPerRow * 3;
    const size_t rows = (boneRows.size() + perRow - 1) / perRow;
    // Pads the last row, because GL reads whole rows: 210 entries make 2 rows, so 384 entries.
    boneRows.resize(rows * perRow);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA32F, perRow, static_cast<GLsizei>(rows), 0, GL_RGBA, GL_FLOAT,
                 boneRows.data());
    // The default filter expects mipmaps, without which the texture would be incomplete; blending
    // neighbouring matrix rows would also be wrong.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
}

}

bool DrawList::Item::isTransparent() const {
    return queue >= transparentQueue;
}

bool DrawList::Item::looksLike(const Item& other) const {
    return mesh == other.mesh && part == other.part && material == other.material && shader == other.shader &&
           isMirrored == other.isMirrored && isSkinned == other.isSkinned;
}

void DrawList::prepare() {
    // What looks alike stays together, nearest kinds first: they hide much of the rest.
    std::sort(items.begin(), items.end(), isDrawnBefore);
    for (size_t i = 0, end = 0; i < items.size(); i = end) {
        float nearest = items[i].depth;
        for (end = i + 1; end < items.size() && items[i].looksLike(items[end]); ++end)
            nearest = std::min(nearest, items[end].depth);
        // A run with depths 4, 7 and 9 gets 4 throughout, so the second sort keeps it together.
        for (size_t k = i; k < end; ++k) items[k].nearest = nearest;
    }
    std::sort(items.begin(), items.end(), isDrawnBefore);

    instances.clear();
    boneRows.clear();
    for (Item& item : items) {
        // Such items get no instance, and draw() reads the mesh, so it must not be called for
        // them.
        if (!item.mesh) continue;
        const Matrix& world = item.renderer->object().world();
        Instance instance{{rowOf(world, 0), rowOf(world, 1), rowOf(world, 2)}, {}};
        if (item.isSkinned)
            instance.extra.x = addBones(static_cast<const SkinnedMeshRenderer&>(*item.renderer));
        // Given after the last sort: a run's records are then consecutive, which draw() relies on.
        item.instance = instances.size();
        instances.push_back(instance);
    }
    glBindBuffer(GL_ARRAY_BUFFER, instanceBuffer());
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(instances.size() * sizeof(Instance)),
                 instances.data(), GL_STREAM_DRAW);
    uploadBones();
}

size_t DrawList::draw(size_t first, uint32_t variant) const {
    const Item& item = items[first];
    size_t end = first + 1;
    while (end < items.size() && item.looksLike(items[end])) ++end;
    const size_t count = end - first;
    if (item.isSkinned) variant |= Program::Skinned;
    if (item.material->texture()) variant |= Program::Textured;
    const std::span<const uint32_t> triangles = item.mesh->triangles(item.part);
    // The end of the run is returned even when nothing is drawn, so the caller still moves on.
    if (triangles.empty() || !useMaterial(*item.material, *item.shader, variant)) return end;
    Pass::setState(*item.shader, true, item.isMirrored);
    bindMesh(*item.mesh);
    // glVertexAttribPointer takes the buffer bound here, and bindMesh() before it chooses the mesh
    // that gets these attributes.
    glBindBuffer(GL_ARRAY_BUFFER, instanceBuffer());
    for (GLuint i = 0; i < 4; ++i) {
        glEnableVertexAttribArray(atInstance + i);
        glVertexAttribDivisor(atInstance + i, 1);
        // The run's first record goes into the pointer, as ES 3 draw calls take no base instance.
        glVertexAttribPointer(
            atInstance + i, 4, GL_FLOAT, false, sizeof(Instance),
            reinterpret_cast<void*>(item.instance * sizeof(Instance) + i * sizeof(Vector4)));
    }
    // Works because a part's span points into the mesh's one index list.
    const size_t offset = static_cast<size_t>(triangles.data() - item.mesh->triangles().data());
    glDrawElementsInstanced(GL_TRIANGLES, static_cast<GLsizei>(triangles.size()), GL_UNSIGNED_INT,
                            reinterpret_cast<void*>(offset * sizeof(uint32_t)), static_cast<GLsizei>(count));
    countDraw(static_cast<int>(triangles.size() / 3 * count));
    return end;
}

}
