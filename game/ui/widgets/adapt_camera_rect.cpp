#include "game/ui/widgets/adapt_camera_rect.h"

#include "engine/render/camera.h"

namespace game {

DESCRIBE(AdaptCameraRect, Component, METHODS())

void AdaptCameraRect::onWake() {
    m_camera = object().get<engine::Camera>().get();
}

void AdaptCameraRect::setCameraRect(float x, float y, float width, float height) {
    if (m_camera) m_camera->viewport = {x, y, width, height};
}

}
