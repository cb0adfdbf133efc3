/*
 * Applies a render queue to the object's material on waking and again whenever the field changes,
 * which onFrame notices by comparing it with the value last applied.
 */
#include "game/presentation/scripts/render_queue_setter.h"

#include "engine/render/renderer.h"

namespace game {

DESCRIBE(RenderQueueSetter, Component, FIELDS(renderQueue, PrerenderQueue, isSpine))

void RenderQueueSetter::onWake() {
    PrerenderQueue = renderQueue;
    // Goes through material() even with isSpine, which counts only for later changes.
    object().get<engine::Renderer>()->material()->setRenderQueue(renderQueue);
}

void RenderQueueSetter::onFrame() {
    if (renderQueue == PrerenderQueue) return;
    PrerenderQueue = renderQueue;
    const auto renderer = object().get<engine::Renderer>();
    (isSpine ? renderer->sharedMaterial() : renderer->material())->setRenderQueue(renderQueue);
}

}
