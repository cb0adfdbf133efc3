/*
 * Gathers cameras as their marked objects wake, and gives the gathered ones one common viewport on
 * request. A camera that wakes after setCameraRect keeps its own viewport until the next call.
 */
#include "game/ui/widgets/adapt_camera_rect.h"

#include "engine/render/camera.h"
#include "engine/ui/canvas.h"

#include <algorithm>

namespace game {

DESCRIBE(AdaptCameraRect, Component, METHODS(setCameraRect))

namespace {

std::vector<Ref<engine::Camera>> cameras;

}

void AdaptCameraRect::onWake() {
    // Refs that have become empty go first, so they don't pile up.
    std::erase_if(cameras, [](const auto& camera) { return !camera; });
    if (const Ref<engine::Canvas> canvas = object().get<engine::Canvas>()) {
        cameras.push_back(canvas->camera);
    } else {
        m_camera = object().get<engine::Camera>();
        cameras.push_back(m_camera);
    }
}

void AdaptCameraRect::setCameraRect(float x, float y, float width, float height) {
    for (const auto& camera : cameras)
        if (camera) camera->viewport = {x, y, width, height};
}

}
