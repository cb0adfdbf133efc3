/*
 * Sorts the pieces of a model into group objects by name and gives each group of two or more a
 * CombineMeshes. resetRoadChilds sets the tag and the root before Sort walks the tree, because
 * GroupOf needs both, and destroys this component at the end.
 */
#include "game/presentation/meshes/combine_road_mesh_material_utils.h"

#include "game/presentation/meshes/combine_meshes.h"

#include "engine/base/date.h"
#include "engine/base/log.h"
#include "engine/physics/collider.h"
#include "engine/render/renderer.h"

#include <ranges>

namespace game {

using engine::MeshRenderer;

DESCRIBE(CombineRoadMeshMaterialUtils, Component, FIELDS(rootTrans, nameTag) METHODS(resetRoadChilds))

static bool isPiece(const SceneObject& object) {
    const auto renderer = object.get<MeshRenderer>();
    // CombineMeshes destroys the objects it merges, so those with a collider stay out. It also
    // takes over a single material, hence the count of one.
    return renderer && renderer->mesh() && renderer->sharedMaterials().size() == 1 &&
           !object.get<engine::MeshCollider>() && !object.get<engine::BoxCollider>();
}

void CombineRoadMeshMaterialUtils::resetRoadChilds() {
    nameTag = engine::DateTime{engine::uniqueTicks()}.text("yyyy/MM/dd HH:mm:ss.fffffff");
    rootTrans = &object();
    childDic.clear();
    Sort(object());
    for (const auto& [name, group] : childDic) {
        if (group->childCount() < 2) continue;
        group->add(*engine::Class::find("CombineMeshes"));
        group->send("GetChildMaterial");
    }
    engine::destroyNow(this);
}

void CombineRoadMeshMaterialUtils::Sort(SceneObject& parent) {
    for (SceneObject* child : parent.children() | std::views::reverse) {
        if (isPiece(*child)) {
            SceneObject& group = GroupOf(*child);
            child->setParent(&group);
            engine::logInfo(child->name() + " → " + group.name());
        }
        // Runs for moved pieces too, so pieces below a piece get to their own groups.
        if (child->childCount() > 0) Sort(*child);
    }
}

SceneObject& CombineRoadMeshMaterialUtils::GroupOf(const SceneObject& piece) {
    const std::string name = piece.name() + "_" + nameTag;
    // A new name puts an empty entry into the map, and the reference lets the group made below be
    // stored there.
    Ref<SceneObject>& group = childDic[name];
    if (!group) {
        group = &SceneObject::create(name, rootTrans);
        engine::logInfo("创建新组:" + name);
    }
    return *group;
}

}
