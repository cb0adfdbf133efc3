/*
 * Declares the component that puts one shared render texture on a raw image or a renderer.
 */
#pragma once

#include "game/engine.h"

namespace engine {
class Renderer;
class RenderTexture;
}

namespace game {

// Shows what the preview stage's camera sees.
class CameraTexture : public Component {
    DESCRIBED(CameraTexture)
public:
    // May stay empty: renderer() fills it on first use.
    Ref<engine::Renderer> _render;

    static std::shared_ptr<engine::RenderTexture> t();
    Ref<engine::Renderer> renderer();

protected:
    void onEnabled() override;
};

}
