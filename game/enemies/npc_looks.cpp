/*
 * Decides how rivals are drawn. NPCShaderAlpha picks shader and transparency every late frame from
 * where he runs relative to the player; NPCLayerChoose puts a figure and its camera on one of two
 * layers.
 */
#include "game/enemies/npc_looks.h"

#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"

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

// Any alpha but 1 brings back the values stored on the first frame, so 0 doesn't hide him. Before
// that frame initAlpha is empty and nothing changes.
void NPCShaderAlpha::ResetAlpha(float alpha) {
    const auto& shader = alpha == 1 ? solidShader : clearShader;
    for (size_t i = 0; i < initAlpha.size(); ++i) {
        const auto material = maaterials.at(i)->material();
        if (shader && material->shader() != shader) material->setShader(shader);
        material->setNumber(transparency, alpha == 1 ? 1 : initAlpha[i]);
    }
}

// He is seen through while he runs between the player and the camera.
void NPCShaderAlpha::onLateFrame() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player) return;
    // Positive when he is behind: 4 is four units back along the player's forward direction.
    const float behind = dot(player->object().position() - object().position(), player->object().forward());
    ResetAlpha(Master::IsGameRun() && behind > 0.5f && behind < 10 ? 0 : 1);
}

void NPCLayerChoose::SetNPCLayer(int32_t index) {
    // Consecutive numbers alternate: 7 gives "NPC", 8 gives "NPC2".
    const char* layer = index % 2 ? "NPC" : "NPC2";
    if (cam) cam->mask = engine::layers::mask({layer});
    playerPrefab->setLayer(layer, true);
    // Last, so that these parts keep "Default" even when they belong to playerPrefab.
    for (const Ref<SceneObject>& part : NotChange) part->setLayer("Default", true);
}

}
