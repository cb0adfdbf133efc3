#include "game/enemies/npc_looks.h"

#include "engine/render/camera.h"
#include "engine/render/renderer.h"

namespace game {

DESCRIBE(NPCShaderAlpha, Component,
         FIELDS(maaterials, initAlpha, solidShader, clearShader) METHODS(ResetAlpha))
DESCRIBE(NPCLayerChoose, Component, FIELDS(cam, NotChange, playerPrefab) METHODS(SetNPCLayer))

static constexpr char transparency[] = "_Alpha";

void NPCShaderAlpha::onFirstFrame() {
    for (const auto& renderer : maaterials) initAlpha.push_back(renderer->material()->number(transparency));
}

void NPCShaderAlpha::ResetAlpha(float alpha) {
    const auto& shader = alpha == 1 ? solidShader : clearShader;
    for (size_t i = 0; i < initAlpha.size(); ++i) {
        const auto material = maaterials.at(i)->material();
        if (shader && material->shader() != shader) material->setShader(shader);
        material->setNumber(transparency, alpha == 1 ? 1 : initAlpha[i]);
    }
}

void NPCLayerChoose::SetNPCLayer(int32_t index) {
    const char* layer = index % 2 ? "NPC" : "NPC2";
    if (cam) cam->mask = engine::layers::mask({layer});
    playerPrefab->setLayer(layer, true);
    for (const Ref<SceneObject>& part : NotChange) part->setLayer("Default", true);
}

}
