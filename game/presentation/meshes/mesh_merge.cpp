/*
 * Joins meshes below an object into one in that object's own space. WithLightMap picks the
 * renderers whose materials equal the object's, passes their meshes to Merged::Add one by one and
 * sets the outcome of ToMesh on the object; removing the pieces is left to the caller. An object
 * without a material needs takePiecesMaterial first, or the comparison finds no match.
 */
#include "game/presentation/meshes/mesh_merge.h"

#include "engine/render/renderer.h"

namespace game {

using engine::Mesh;
using engine::MeshRenderer;

namespace {

// What is known of vertices, in lists that stay as long as the positions.
struct Merged {
    std::vector<Vector3> positions;
    // This list and the next ones stay empty until a piece brings such data.
    std::vector<Vector4> tangents;
    std::vector<Vector2> uvs, lightUvs;
    std::vector<engine::Color32> colors;
    std::vector<uint32_t> triangles;

    void Add(const Mesh& mesh, const engine::Matrix& toRoot, Vector4 lightPlace, bool isTurned) {
        // Added to each index of the new piece: after a mesh of 4 vertices, corner 2 becomes 6.
        const auto first = static_cast<uint32_t>(positions.size());
        for (const Vector3& p : mesh.positions()) positions.push_back(toRoot.point(p));
        const size_t count = positions.size();
        const auto add = [&](auto& list, const auto& more) {
            if (more.empty()) return;
            // Fills the places of earlier pieces that had no such data, so that the new entries
            // line up with their vertices.
            list.resize(first);
            list.insert(list.end(), more.begin(), more.end());
        };
        add(tangents, mesh.tangents());
        add(uvs, mesh.uvs(0));
        // Earlier pieces without colours become white; the resize in add would give them the
        // default colour.
        if (!mesh.colors().empty()) colors.resize(first, {255, 255, 255, 255});
        add(colors, mesh.colors());
        if (!mesh.uvs(1).empty()) lightUvs.resize(first);
        // x and y scale, z and w shift: a scale of 0.5 and a shift of 0.25 move 1 to 0.75.
        for (const Vector2& uv : mesh.uvs(1))
            lightUvs.push_back({lightPlace.z + lightPlace.x * uv.x, lightPlace.w + lightPlace.y * uv.y});
        const std::vector<uint32_t>& corners = mesh.triangles();
        // Reading the list backwards flips each triangle: 0, 1, 2 becomes 2, 1, 0.
        for (size_t i = 0; i < corners.size(); ++i)
            triangles.push_back(first + corners[isTurned ? corners.size() - 1 - i : i]);
        if (!tangents.empty()) tangents.resize(count);
        if (!uvs.empty()) uvs.resize(count);
        if (!lightUvs.empty()) lightUvs.resize(count);
        if (!colors.empty()) colors.resize(count, {255, 255, 255, 255});
    }

    std::shared_ptr<Mesh> ToMesh() const {
        auto mesh = std::make_shared<Mesh>();
        mesh->setPositions(positions);
        mesh->setTriangles(triangles);
        mesh->setTangents(tangents);
        mesh->setUvs(uvs, 0);
        mesh->setUvs(lightUvs, 1);
        mesh->setColors(colors);
        // The pieces' normals aren't gathered, so they are worked out here, once positions and
        // triangles are set.
        mesh->recalculateNormals();
        return mesh;
    }
};

}

std::vector<MeshRenderer*> MeshMerge::WithLightMap(SceneObject& root) const {
    auto& own = root.getOrAdd<MeshRenderer>();
    const engine::Matrix toRoot = root.world().inverse();
    Merged merged;
    int lightmap = -1;
    std::vector<MeshRenderer*> pieces = root.getAllBelow<MeshRenderer>();
    std::erase_if(pieces, [&](const MeshRenderer* piece) {
        return piece == &own || piece->sharedMaterials() != own.sharedMaterials();
    });
    for (const MeshRenderer* piece : pieces) {
        // The last piece with a light map decides for the whole mesh, so merged pieces should
        // share one.
        if (piece->lightmapIndex != -1) lightmap = piece->lightmapIndex;
        // A piece without a mesh adds nothing but is still among those returned.
        if (!piece->mesh()) continue;
        const Vector3 scale = piece->object().localScale();
        // One or three negative factors mirror a piece, two only turn it. Its own scale alone is
        // looked at, not its parents'.
        merged.Add(*piece->mesh(), toRoot * piece->object().world(), piece->lightmapScaleOffset,
                   turnsMirrored && scale.x * scale.y * scale.z < 0);
    }
    own.setMesh(merged.ToMesh());
    own.lightmapIndex = lightmap;
    return pieces;
}

bool takePiecesMaterial(SceneObject& root) {
    auto& own = root.getOrAdd<MeshRenderer>();
    const std::vector<MeshRenderer*> found = root.getAllBelow<MeshRenderer>();
    // The object's own renderer counts as the first, so the first piece is at 1.
    if (found.size() < 2) return false;
    own.setMaterial(found[1]->sharedMaterial());
    return true;
}

}
