/*
 * Scrolls the texture offset of a material and puts defOffset back when the component is removed.
 * SetMaterial stores the starting offset, and onWake calls it with the renderer's shared material
 * when none was given. Without a texture the component disables itself.
 */
#include "game/core/widgets/tobrin_uv_anim.h"

#include "engine/base/describe.h"
#include "engine/render/material.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(TobrinUVAnim, Component, FIELDS(animMaterial, offsetSpeed, offsetMin, offsetMax))

bool TobrinUVAnim::hasTexture() const {
    return animMaterial && animMaterial->texture();
}

void TobrinUVAnim::SetMaterial(std::shared_ptr<engine::Material> material) {
    animMaterial = std::move(material);
    if (!hasTexture()) return setEnabled(false);
    defOffset = currOffset = animMaterial->textureOffset();
}

// Steps back by one whole texture rather than to the other limit, so a repeating texture shows no
// jump: with limits -1 and 1, 1.02 becomes 0.02 and -1.02 becomes -0.02.
float TobrinUVAnim::GetOffset(float value, float min, float max) {
    return value > max ? value - 1 : value < min ? value + 1 : value;
}

void TobrinUVAnim::onWake() {
    const auto renderer = object().get<engine::Renderer>();
    if (!renderer) return setEnabled(false);
    if (!animMaterial) SetMaterial(renderer->sharedMaterial());
}

void TobrinUVAnim::onFrame() {
    if (!hasTexture()) return setEnabled(false);
    for (int axis = 0; axis < 2; ++axis)
        if (const float speed = offsetSpeed[axis]; speed != 0)
            currOffset[axis] = GetOffset(currOffset[axis] + speed * engine::frame::delta(), offsetMin[axis],
                                         offsetMax[axis]);
    animMaterial->setTextureOffset(currOffset);
}

void TobrinUVAnim::onRemoved() {
    // The material is shared and can outlive this component, so the shift would otherwise remain
    // on it.
    if (hasTexture()) animMaterial->setTextureOffset(defOffset);
}

}
