/*
 * On enabling, this puts DataController's render texture on its own object: into a RawImage if
 * there is one, otherwise into the material of the renderer.
 */
#include "game/menu/models/camera_texture.h"

#include "game/app/data_controller.h"

#include "engine/base/describe.h"
#include "engine/render/renderer.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(CameraTexture, Component, FIELDS(_render))

std::shared_ptr<engine::RenderTexture> CameraTexture::t() {
    return DataController::instance->m_render();
}

Ref<engine::Renderer> CameraTexture::renderer() {
    // Looked up once; a renderer that is already set stays.
    if (!_render) _render = object().get<engine::Renderer>();
    return _render;
}

void CameraTexture::onEnabled() {
    if (const auto picture = object().get<engine::RawImage>())
        picture->picture = t();
    else
        renderer()->material()->setTexture(t());
}

}
