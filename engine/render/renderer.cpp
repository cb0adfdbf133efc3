/*
 * Gives renderers their materials, their bounds and, for sprites, their triangles. A renderer
 * enters the Scenery list when it is enabled and leaves it when it is disabled or destroyed. Mesh
 * and skinned renderers hand out a mesh through shape(), while a sprite has none and sends a fresh
 * quad to Stream in emit(). Setting a mesh must go through setMesh, because the list keeps a raw
 * pointer to the mesh and a copy of its bounds. Materials may be shared between renderers, and an
 * owner id marks those that belong to one alone.
 */
#include "engine/render/renderer.h"

#include "engine/render/canvas_draw.h"
#include "engine/render/scenery.h"
#include "engine/render/stream.h"

#include <algorithm>

namespace engine {

DESCRIBE(Renderer, Component,
         FIELD_AS("materials", materials_)
             FIELDS(castsShadow, sortingOrder, lightmapIndex, lightmapScaleOffset))
DESCRIBE(MeshRenderer, Renderer, FIELD_SET("mesh", mesh_, setMesh))
DESCRIBE(SkinnedMeshRenderer, Renderer, FIELD_SET("mesh", mesh_, setMesh) FIELDS(bones))
DESCRIBE(SpriteRenderer, Renderer, FIELDS(sprite, color, flipsX, flipsY))

Renderer::~Renderer() {
    // The list holds raw pointers, so a renderer must not outlive its entry. If onDisabled has
    // already taken it out, its place is -1 and this returns at once.
    Scenery::remove(*this);
}

// The clone of a renderer with a material of its own takes a copy of it.
void Renderer::onWake() {
    // A cloned renderer starts out pointing at the same materials as its model. One whose owner is
    // another id is copied here, or a change to the clone would show on the model. Materials
    // without an owner stay shared.
    for (auto& material : materials_)
        if (material && material->owner && material->owner != id()) {
            material = material->copy();
            material->owner = id();
        }
}

void Renderer::onEnabled() {
    Scenery::add(*this);
}
void Renderer::onDisabled() {
    Scenery::remove(*this);
}

std::shared_ptr<Material> Renderer::sharedMaterial(int index) const {
    return index >= 0 && index < static_cast<int>(materials_.size()) ? materials_[static_cast<size_t>(index)]
                                                                     : nullptr;
}

void Renderer::setMaterial(std::shared_ptr<Material> material, int index) {
    if (index < 0 || index > 255) return;
    // Slots that are skipped become null: setting index 2 in an empty list leaves 0 and 1 null,
    // and materialOrPlain answers those with the plain material.
    if (index >= static_cast<int>(materials_.size())) materials_.resize(static_cast<size_t>(index) + 1);
    materials_[static_cast<size_t>(index)] = std::move(material);
}

// With fewer materials than parts, the last one serves the rest.
const Material* Renderer::materialOrPlain(size_t index) const {
    // With two materials, index 5 becomes min(5, 1) = 1. A null slot doesn't fall back to its
    // neighbour but to plainMaterial(), which is null unless a subclass provides one.
    const Material* own =
        materials_.empty() ? nullptr : materials_[std::min(index, materials_.size() - 1)].get();
    return own ? own : plainMaterial();
}

// Replaces the shared material in this slot by a copy marked with this id, so later calls return
// the same copy. An empty slot or an index out of range gives null.
std::shared_ptr<Material> Renderer::material(int index) {
    const auto shared = sharedMaterial(index);
    if (!shared || shared->owner == id()) return shared;
    const auto own = shared->copy();
    own->owner = id();
    materials_[static_cast<size_t>(index)] = own;
    return own;
}

// ---------------------------------------------------------------- meshes

void MeshRenderer::setMesh(std::shared_ptr<Mesh> mesh) {
    // After the swap the parameter keeps the old mesh alive until reshape has replaced the raw
    // pointer in the scenery's entry.
    std::swap(mesh_, mesh);
    Scenery::reshape(*this);
}

Bounds MeshRenderer::bounds() const {
    return mesh_ ? mesh_->bounds().transformed(object().world()) : Bounds{object().position(), {}};
}

void SkinnedMeshRenderer::setMesh(std::shared_ptr<Mesh> mesh) {
    std::swap(mesh_, mesh);
    Scenery::reshape(*this);
}

// Wide enough for a body in motion; asking every bone would cost more than drawing a little too much.
Bounds SkinnedMeshRenderer::bounds() const {
    if (!mesh_) return {object().position(), {}};
    Bounds wide = mesh_->bounds();
    // The largest extent counts for all axes, since limbs may swing any way: extents of 1, 2 and
    // 0.5 become 3.6 on each axis.
    const Vector3 e = wide.extents;
    const float reach = std::max({e.x, e.y, e.z}) * 1.8f;
    wide.extents = {reach, reach, reach};
    return wide.transformed(object().world());
}

// Does on the processor what skinning does to a mesh: each vertex becomes the weighted sum of its
// places under up to four bones. The target is emptied first, so without a mesh it stays empty.
void SkinnedMeshRenderer::pose(Mesh& into) const {
    into.clear();
    if (!mesh_) return;
    const Matrix toLocal = object().world().inverse();
    std::vector<Matrix> moves;
    // From bind pose to the bone's place in the world, then back into this object's space. A
    // missing bone still takes up an entry, or the indices in the weights would slip.
    for (size_t i = 0; i < bones.size() && i < mesh_->bindPoses().size(); ++i)
        moves.push_back(bones[i] ? toLocal * bones[i]->world() * mesh_->bindPoses()[i] : Matrix{});
    std::vector<Vector3> positions = mesh_->positions(), normals = mesh_->normals();
    const auto& weights = mesh_->boneWeights();
    // Vertices beyond the end of the weights keep the place they have in the mesh.
    for (size_t i = 0; i < positions.size() && i < weights.size(); ++i) {
        Vector3 position, normal;
        for (int k = 0; k < 4; ++k) {
            // Weights are stored in 255ths, so 51 counts as 0.2. A weight that names a bone
            // without a matrix adds nothing.
            const float weight = static_cast<float>(weights[i].weights[k]) / 255;
            if (weight == 0 || weights[i].bones[k] >= moves.size()) continue;
            const Matrix& move = moves[weights[i].bones[k]];
            position += move.point(positions[i]) * weight;
            if (i < normals.size()) normal += move.direction(normals[i]) * weight;
        }
        positions[i] = position;
        // A sum of directions that differ is shorter than 1, so it needs its length back.
        if (i < normals.size()) normals[i] = normal.normalized();
    }
    into.setPositions(positions);
    into.setNormals(normals);
    into.setColors(mesh_->colors());
    into.setUvs(mesh_->uvs(0), 0);
    into.setUvs(mesh_->uvs(1), 1);
    for (int part = 0; part < mesh_->partCount(); ++part) into.setTriangles(mesh_->triangles(part), part);
}

// ---------------------------------------------------------------- sprites

namespace {

// The pivot is a fraction of the size and lands on the object's origin: 64 by 32 pixels at 32 per
// unit with pivot 0.5, 0.5 give a rectangle from -1, -0.5 that is 2 wide and 1 high.
Rect spriteRect(const Sprite& sprite) {
    const Vector2 size = sprite.size() / sprite.pixelsPerUnit;
    return {-sprite.pivot.x * size.x, -sprite.pivot.y * size.y, size.x, size.y};
}

}

const Material* SpriteRenderer::plainMaterial() const {
    static const Material plain("Particles/Alpha Blended");
    return &plain;
}

Bounds SpriteRenderer::bounds() const {
    if (!sprite) return {object().position(), {}};
    const Rect rect = spriteRect(*sprite);
    return Bounds::between({rect.x, rect.y}, {rect.right(), rect.top()}).transformed(object().world());
}

void SpriteRenderer::emit(const Camera&) const {
    if (!sprite) return;
    const Rect rect = spriteRect(*sprite);
    Rect uv = sprite->coordinates();
    // Starts at the far edge and runs backwards: x 0.25 with width 0.5 becomes x 0.75 with width
    // -0.5. The corners stay where they are, so bounds() needn't know of flips.
    if (flipsX) uv.x += uv.width, uv.width = -uv.width;
    if (flipsY) uv.y += uv.height, uv.height = -uv.height;
    const Color32 tint = color.bytes();
    const CanvasVertex corners[] = {{{rect.x, rect.y}, {uv.x, uv.y}, tint},
                                    {{rect.x, rect.top()}, {uv.x, uv.top()}, tint},
                                    {{rect.right(), rect.top()}, {uv.right(), uv.top()}, tint},
                                    {{rect.right(), rect.y}, {uv.right(), uv.y}, tint}};
    static constexpr uint32_t triangles[] = {0, 1, 2, 0, 2, 3};
    Stream::Look look{materialOrPlain(), sprite->texture.get()};
    look.testsDepth = true;
    Stream::add(look, corners, triangles, object().world());
}

}
