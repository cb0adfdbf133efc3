/*
 * Writes a bend vector into the materials of the listed renderers and keeps the component known to
 * SpawnManager while it is enabled.
 */
#include "game/presentation/effects/distort_control.h"

#include "game/pickups/spawn_manager.h"
#include "game/road/sequence/ground_manager.h"

#include "engine/render/renderer.h"

namespace game {

DESCRIBE(DistortControl, Component, FIELDS(distortRenderers) METHODS(SetDistortValue))

void DistortControl::onEnabled() {
    SpawnManager::AddDistortControl(this);
    const Ref<GroundManager> road = GroundManager::Instance();
    // A piece enabled after the bend was set takes the road's current value here, if there is a
    // road and it asks for that.
    if (road && road->useDistortImmediate) SetDistortValue(road->distort);
}

void DistortControl::onDisabled() {
    SpawnManager::RemoveDisortControl(this);
}

void DistortControl::SetDistortValue(Vector3 value) {
    for (const Ref<engine::Renderer>& renderer : distortRenderers) {
        // Empty entries are passed over, as are materials without the _Distort property.
        if (!renderer) continue;
        for (const auto& material : renderer->sharedMaterials())
            if (material && material->has("_Distort"))
                material->setVector("_Distort", {value.x, value.y, value.z, 0});
    }
}

}
