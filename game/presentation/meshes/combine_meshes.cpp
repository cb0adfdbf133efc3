/*
 * Merges the pieces below an object in one of two ways. CombineWithLightMap, called on waking,
 * leaves the work to MeshMerge and then destroys the merged objects and this component.
 * combineMesh builds the mesh itself and only switches the pieces' renderers off, listing them in
 * meshFilters.
 */
#include "game/presentation/meshes/combine_meshes.h"

#include "game/presentation/meshes/mesh_merge.h"

#include "engine/base/log.h"
#include "engine/physics/collider.h"
#include "engine/render/renderer.h"

namespace game {

using engine::MeshRenderer;

DESCRIBE(CombineMeshes, Component,
         FIELDS(meshFilters, isCombined, mMesh)
             METHODS(CombineWithLightMap, GetChildMaterial, combineMesh, disableThis, ableThis))

void CombineMeshes::onWake() {
    if (!isEnabled() || isCombined) return;
    isCombined = true;
    CombineWithLightMap();
}

// What stops a runner isn't seen.
void CombineMeshes::onEnabled() {
    const bool isSolid = object().get<engine::MeshCollider>() || object().get<engine::BoxCollider>();
    const auto renderer = object().get<MeshRenderer>();
    if (isSolid && renderer) renderer->setEnabled(false);
}

void CombineMeshes::CombineWithLightMap() {
    // A material already set on the object is kept, and then only pieces that have it are merged.
    if (!object().getOrAdd<MeshRenderer>().sharedMaterial()) takePiecesMaterial(object());
    for (MeshRenderer* piece : MeshMerge().WithLightMap(object())) engine::destroy(&piece->object());
    engine::destroy(this);
}

void CombineMeshes::GetChildMaterial() {
    if (takePiecesMaterial(object())) engine::logInfo("添加完毕");
}

void CombineMeshes::combineMesh() {
    std::vector<std::pair<Vector3, Quaternion>> places;
    const std::vector<SceneObject*> children = object().children();
    // World places are noted before the object moves and given back afterwards, since children
    // move along with their parent.
    for (const SceneObject* child : children) places.emplace_back(child->position(), child->rotation());
    object().setPose({}, {});
    for (size_t i = 0; i < children.size(); ++i) children[i]->setPose(places[i].first, places[i].second);

    takePiecesMaterial(object());
    auto& own = object().getOrAdd<MeshRenderer>();
    // Taken after the move, as it must match the object's new pose.
    const engine::Matrix toRoot = object().world().inverse();
    std::vector<engine::Mesh::Piece> combine;
    meshFilters.clear();
    for (MeshRenderer* piece : object().getAllBelow<MeshRenderer>()) {
        // Without this check a second call would merge the earlier result into the new mesh.
        if (piece == &own || !piece->mesh()) continue;
        // The merged renderer has room for one light map place, so the first piece's is used.
        if (combine.empty()) {
            own.lightmapIndex = piece->lightmapIndex;
            own.lightmapScaleOffset = piece->lightmapScaleOffset;
        }
        meshFilters.emplace_back(piece);
        combine.push_back({piece->mesh().get(), toRoot * piece->object().world()});
        piece->setEnabled(false);
    }
    mMesh = std::make_shared<engine::Mesh>();
    mMesh->combine(combine);
    own.setMesh(mMesh);
}

void CombineMeshes::ableThis() {
    engine::logGame("camera true 111111111");
    setEnabled(true);
}

}
