/*
 * Applies renderQueue to the material at wake-up and again whenever a frame finds it changed, so
 * setting the field at run time is enough.
 */
#include "game/core/widgets/render_q.h"

#include "engine/render/material.h"
#include "engine/render/renderer.h"

namespace game {

DESCRIBE(RenderQ, engine::Component, FIELDS(renderQueue))

void RenderQ::onWake() {
    PrerenderQueue = renderQueue;
    const auto renderer = object().get<engine::Renderer>();
    if (const auto material = renderer ? renderer->material() : nullptr)
        material->setRenderQueue(renderQueue);
}

void RenderQ::onFrame() {
    if (renderQueue != PrerenderQueue) onWake();
}

}
