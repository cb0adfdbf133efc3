#pragma once

#include "game/engine.h"

#include "engine/ui/pointer.h"

namespace engine {
class Canvas;
class Image;
class Texture;
}

namespace game {

// A picture that a finger scratches off. Its material masks it by the texture "_RendTex".
class EraserControl : public Component, public engine::PointerListener {
    DESCRIBED(EraserControl)
public:
    Ref<engine::Canvas> canvas;
    Ref<engine::Image> maskImage; // none: the one on this object
    int32_t brushScale = 8;       // side of the brush in pixels
    float completePercent = 0.8f; // as a share
    std::shared_ptr<engine::Texture> texRender;
    Ref<SceneObject> maskRectTransform;
    int32_t allPixel = 0, curPixel = 0; // of the picture, and rubbed out so far
    bool isMove = false;
    Vector2 lastPosition;
    bool isComplete = false;

    void Reset();
    void Clear();
    bool CheckPercent() const;
    void OnPercentComplete() const;

    // A list around it isn't dragged along.
    bool takes(Notice notice, const engine::Pointer&) const override {
        return notice == Notice::Press || notice == Notice::Drag;
    }
    void pointerDown(const engine::Pointer&) override { isMove = true; }
    void pointerUp(const engine::Pointer&) override { isMove = false; }

protected:
    void onFirstFrame() override;
    void onFrame() override;
    void onGui() override;

private:
    void Rub(Vector2 pixel);
    void Apply() const;
};

}
