/*
 * Swaps a renderer's materials for copies whose _Alpha can change, and keeps the originals for
 * end(). Copies are needed because other renderers may share the originals.
 */
#include "game/presentation/camera/see_through.h"

#include "engine/render/renderer.h"

namespace game {

SeeThrough::SeeThrough(engine::Renderer& renderer) : renderer_(&renderer), own_(renderer.sharedMaterials()) {
    std::vector<std::shared_ptr<engine::Material>> clear;
    for (const auto& material : own_) {
        // Empty slots stay in the list so that the others keep their places.
        clear.push_back(material ? material->copy() : nullptr);
        if (material && !material->has("_Alpha"))
            clear.back()->setShader(engine::Shader::find("Vex/Curved Transparent"));
    }
    renderer.setMaterials(std::move(clear));
}

void SeeThrough::setAlpha(float alpha) {
    if (!renderer_) return;
    // After end() these are the originals again, so setAlpha must not follow it.
    for (const auto& material : renderer_->sharedMaterials())
        if (material) material->setNumber("_Alpha", alpha);
}

void SeeThrough::end() {
    if (renderer_) renderer_->setMaterials(own_);
}

}
