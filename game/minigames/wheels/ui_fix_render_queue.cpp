/*
 * Sets the render queue of its object's shared material on waking and in each frame, or just once
 * with runOnlyOnce.
 */
#include "game/minigames/wheels/ui_fix_render_queue.h"

#include "engine/render/renderer.h"

namespace game {

DESCRIBE(UIFixRenderQueue, Component, FIELDS(renderQueue, runOnlyOnce))

void UIFixRenderQueue::fix() {
    if (const auto renderer = object().get<engine::Renderer>())
        if (const auto material = renderer->sharedMaterial()) material->setRenderQueue(renderQueue);
    if (runOnlyOnce) setEnabled(false);
}

}
