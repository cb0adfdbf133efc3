#pragma once

#include "game/ui/localisation/auto_fit_language.h"

#include <memory>

namespace engine {
class Animator;
class Image;
class Texture;
}

namespace game {

// Base of screens that hide something under a mask, until an eraser sweeps over it.
//     class UITurnBasedVS : public Panel<UITurnBasedVS, EraserReveal>
class EraserReveal : public AutoFitLanguage {
    DESCRIBED(EraserReveal)
public:
    Ref<SceneObject> m_objectEraser;
    Ref<engine::Animator> m_animatiorEraser;
    std::shared_ptr<engine::Texture> m_texRender; // its alpha is what is left of the mask
    Ref<SceneObject> m_maskRectTransform;         // around the mask
    Ref<engine::Image> m_maskImage;
    int32_t m_brushScale = 8; // side of the brush in pixels of the mask

    void ResetA(float alpha); // 1: all is hidden
    void OnEraserMove(Vector2 previous, Vector2 current, Vector2 maskSize);
    void OnEraserMove1(Vector2 point, Vector2 maskSize);

protected:
    void onWake() override;
    Routine Erase(); // ends when nothing of the mask is left

private:
    bool eraserPoint(Vector2& point) const; // within the mask's surroundings
};

}
