/*
 * Merges a building's pieces into one mesh on its own object and destroys their renderers, while
 * the child objects stay. ResetChildMaterial fills the children's renderers again from a prefab
 * that SpawnManager finds by name.
 */
#include "game/presentation/meshes/combine_build_material.h"

#include "game/pickups/spawn_manager.h"
#include "game/presentation/meshes/mesh_merge.h"

#include "engine/render/renderer.h"

namespace game {

using engine::MeshRenderer;

DESCRIBE(CombineBuildMaterial, Component,
         FIELDS(combinePrefab) METHODS(CombineWithLightMap, GetChildMaterial, ResetChildMaterial))

void CombineBuildMaterial::onWake() {
    if (!combinePrefab) return;
    CombineWithLightMap();
    combinePrefab = false; // a copy has the merged mesh already
}

void CombineBuildMaterial::CombineWithLightMap() {
    // Must come first, since the merge takes only pieces whose materials equal the object's own.
    GetChildMaterial();
    for (MeshRenderer* piece : MeshMerge{.turnsMirrored = true}.WithLightMap(object()))
        engine::destroyNow(piece);
}

void CombineBuildMaterial::GetChildMaterial() {
    takePiecesMaterial(object());
}

void CombineBuildMaterial::ResetChildMaterial() {
    // Needs at least one child. The first one's name chooses the prefab for all of them, so this
    // suits only children of one kind.
    const auto first = object().child(0);
    const Ref<SceneObject> model = SpawnManager::Instance()->GetBuildPrefab(first->name());
    const auto source = model->get<MeshRenderer>();
    for (SceneObject* child : object().children()) {
        auto& renderer = child->getOrAdd<MeshRenderer>();
        renderer.setMesh(source->mesh());
        renderer.setMaterial(source->sharedMaterial());
        renderer.lightmapIndex = source->lightmapIndex;
        renderer.lightmapScaleOffset = source->lightmapScaleOffset;
    }
}

}
